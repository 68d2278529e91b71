import { fireEvent, screen } from '@testing-library/react-native';

import { loadStudio, saveStudio } from '@/core/documents';
import { press, showScreen, wait } from '@/testing/showScreen';

import { ProductScreen } from './ProductScreen';

const COFFEE = { params: { product: 'espresso-50' } };
const OFFER = 'espresso-50-1';

const inCart = async () =>
  (await loadStudio()).cart.find(({ offer }) => offer === OFFER)?.quantity ?? 0;

test('a piece more goes into the cart, whatever was there before', async () => {
  const { address } = await showScreen(<ProductScreen />, { ...COFFEE, as: 'buyer' });
  await saveStudio('cart.set', { offer: OFFER, quantity: 3 });
  await press('أضف للسلة');
  screen.getByText('أضيف إلى السلة.');
  expect(await inCart()).toBe(4);
  await press('الذهاب إلى السلة');
  expect(address()).toBe('/studio?section=cart');
});

test('what went through is said, though the page could not be loaded again', async () => {
  const { marketplace } = await showScreen(<ProductScreen />, { ...COFFEE, as: 'buyer' });
  marketplace.misbehave({ path: /products/, how: { status: 503, error: 'الخدمة متوقفة.' } });
  await press('أضف للسلة');
  screen.getByText('أضيف إلى السلة.');
  screen.getByText('الخدمة متوقفة.');
  screen.getByText('المواصفات');
});

test('a guest who wants to buy is asked to sign in, and nothing is sent', async () => {
  const { address, sent } = await showScreen(<ProductScreen />, COFFEE);
  await press('أضف للسلة');
  expect(address()).toBe('/auth');
  expect(sent('POST /api/m/studio')).toEqual([]);
});

test('the governorate of a link counts, and the page stays while another one is asked for', async () => {
  const { sent } = await showScreen(<ProductScreen />, {
    params: { product: 'corner-6', gov: 'damietta' },
  });
  const calls = () => sent('GET /api/m/commerce/products/corner-6');
  expect(calls()).toEqual([{ gov: 'damietta', sort: 'helpful' }]);
  fireEvent.press(screen.getByLabelText('محافظة التوصيل'));
  fireEvent.press(await screen.findByLabelText('اختر محافظتك لموعد التسليم والشحن'));
  screen.getByText('المواصفات');
  await wait();
  expect(calls().at(-1)).toEqual({ sort: 'helpful' });
});

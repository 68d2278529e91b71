/*
 * Tests the product screen as a whole: adding to the cart, the notice and its link, several
 * offers, device compatibility and the governorate. The tests press and read what a shopper sees,
 * then check the stored cart, the address or the requests sent. Some make the marketplace slow or
 * failing to pin down what stays on the page meanwhile.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { PREVIEW_ONLY_ROUTES } from '@/core/build';
import { commerce } from '@/core/commerceApi';
import { loadStudio, saveStudio } from '@/core/documents';
import { readShopProduct } from '@/core/wire/shop/product';
import { press, showScreen, wait } from '@/testing/showScreen';

import { ProductScreen } from './ProductScreen';

const COFFEE = { params: { product: 'espresso-50' } };
const OFFER = 'espresso-50-1';

/**
 * Reads the stored cart rather than the screen; an offer that isn't in it counts as 0.
 */
const inCart = async () =>
  (await loadStudio()).cart.find(({ offer }) => offer === OFFER)?.quantity ?? 0;

// Needed between tests: the first one opens the cart route through a spy, and the next relies on
// that route being closed.
afterEach(() => jest.restoreAllMocks());

test('the button adds one piece to the quantity in the cart, and the notice links to the cart', async () => {
  // No route counts as preview-only here, so the link to the cart may appear.
  jest.spyOn(PREVIEW_ONLY_ROUTES, 'has').mockReturnValue(false);
  const { address } = await showScreen(<ProductScreen />, { ...COFFEE, as: 'buyer' });
  // Starts from 3, so the expected 4 proves that the button adds to the stored quantity instead of
  // setting it to 1.
  await saveStudio('cart.set', { offer: OFFER, quantity: 3 });
  await press('أضف للسلة');
  screen.getByText('أضيف إلى السلة.');
  expect(await inCart()).toBe(4);
  await press('الذهاب إلى السلة');
  expect(address()).toBe('/studio?section=cart');
});

test('after adding to the cart there is no link to it if this build closes its route', async () => {
  await showScreen(<ProductScreen />, { ...COFFEE, as: 'buyer' });
  await press('أضف للسلة');
  screen.getByText('أضيف إلى السلة.');
  expect(screen.queryByText('الذهاب إلى السلة')).toBeNull();
});

test('a product with several offers has one cart button in each offer, and none in the bar', async () => {
  const { sent } = await showScreen(<ProductScreen />, {
    params: { product: 'dress-layla' },
    as: 'buyer',
  });
  const { offers } = await commerce.product('dress-layla', '', 'helpful').then(readShopProduct);
  // Offers out of stock get no button, so the expected list leaves them out but keeps the order of
  // the page.
  const inStock = offers.filter(({ stock }) => stock > 0);
  const buttons = screen.getAllByLabelText('أضف للسلة');
  // Guards the test itself: with a single offer in stock, the button would not have to be in the
  // cards.
  expect(inStock.length).toBeGreaterThan(1);
  // The buttons share one label, so the accessibility value, store and variant, tells them apart.
  expect(buttons.map(({ props }) => props.accessibilityValue.text)).toEqual(
    inStock.map(({ store, variant }) => `${store.name} · ${variant}`),
  );
  await press('أضف للسلة');
  // The first of the equal buttons was pressed, so the request must name the first offer in stock.
  expect(sent('POST /api/m/studio')).toMatchObject([{ offer: inStock[0]!.id }]);
});

test('the page shows all specs, and which of the shopper’s devices an accessory fits', async () => {
  // Both devices have the same brand and model, so only `fits` can cause the different verdicts,
  // and only the label tells them apart.
  const device = { brand: 'Apple', model: 'iPhone 13' };
  jest.spyOn(commerce, 'product').mockResolvedValue({
    product: { id: 'cable', title: 'كابل', specs: { modules: '2', biosVersion: 'F12' } },
    offers: [],
    reviewStats: { average: 4.5, count: 2 },
    compat: ['apple/iphone 13'],
    personal: {
      devices: [
        { id: 1, ...device, label: 'هاتفي', fits: [{ offer: 7 }] },
        { id: 2, ...device, label: 'القديم', fits: [] },
      ],
    },
  });
  await showScreen(<ProductScreen />, { params: { product: 'cable' }, as: 'buyer' });
  screen.getByText('4.5 من 5 · تقييمان لشراء مؤكد');
  // The `.?` in these patterns allows for one extra character beside a value or a name.
  screen.getByText(/شرائح الذاكرة: .?2/);
  screen.getByText(/BIOS.*: .?F12/);
  screen.getByText(/هاتفي.?: يناسب جهازك/);
  screen.getByText(/القديم.?: غير مدرج لجهازك/);
});

test('the notice of an added product shows even if the page fails to load again', async () => {
  const { marketplace } = await showScreen(<ProductScreen />, { ...COFFEE, as: 'buyer' });
  // Set after the first load, so only the reload fails; the notice, the error and the specs must
  // then show together.
  marketplace.misbehave({ path: /products/, how: { status: 503, error: 'الخدمة متوقفة.' } });
  await press('أضف للسلة');
  screen.getByText('أضيف إلى السلة.');
  screen.getByText('الخدمة متوقفة.');
  screen.getByText('المواصفات');
});

test('the notice shows before the page has loaded again, and until then a second press adds nothing', async () => {
  const { marketplace } = await showScreen(<ProductScreen />, { ...COFFEE, as: 'buyer' });
  // The delay holds back the reload of the product, not the request that adds to the cart.
  marketplace.misbehave({ path: /products/, how: { delay: 9000 } });
  await press('أضف للسلة');
  screen.getByText('أضيف إلى السلة.');
  await press('أضف للسلة');
  // Still 1 after two presses: the second came while the page was loading. After the wait a press
  // counts again and makes it 2.
  expect(await inCart()).toBe(1);
  await wait(9000);
  await press('أضف للسلة');
  expect(await inCart()).toBe(2);
});

test('a guest who adds to the cart is sent to sign-in, without a request', async () => {
  const { address, sent } = await showScreen(<ProductScreen />, COFFEE);
  await press('أضف للسلة');
  expect(address()).toBe('/auth');
  // The guest is stopped before the cart request, not turned away by its answer.
  expect(sent('POST /api/m/studio')).toEqual([]);
});

test('the page loads with the governorate of its link, and stays while it loads for another one', async () => {
  const { sent } = await showScreen(<ProductScreen />, {
    params: { product: 'corner-6', gov: 'damietta' },
  });
  // A function, so that each call reads the requests sent up to that moment.
  const calls = () => sent('GET /api/m/commerce/products/corner-6');
  expect(calls()).toEqual([{ gov: 'damietta', sort: 'helpful' }]);
  fireEvent.press(screen.getByLabelText('محافظة التوصيل'));
  fireEvent.press(await screen.findByLabelText('اختر محافظتك لموعد التسليم والشحن'));
  screen.getByText('المواصفات');
  await wait();
  // The first option has an empty value, so the new request carries no `gov` at all. The specs
  // were checked before the wait, while the new data was still on its way.
  expect(calls().at(-1)).toEqual({ sort: 'helpful' });
});

/*
 * Takes a buyer through the cart section, from the saved cart to the placed order, against a
 * simulated marketplace. Each test renders an empty screen first, fills the cart through
 * `studio.act`, and only then mounts `StudioScreen` with `update`, so the section starts from a
 * prepared cart. The tests then press the visible labels and check the screen, the saved document
 * or both. Some also change the cart or the server's replies behind the mounted screen, to see
 * what the section keeps.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { studio } from '@/core/documents';
import { WHOLE_HELP } from '@/kit/forms/formModel';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { StudioScreen } from '../StudioScreen';

test('the checkout asks for another delivery day if the chosen one has passed', async () => {
  const { update } = await showScreen(<></>, { as: 'buyer', params: { section: 'cart' } });
  const { offers } = await studio.act('cart.set', { offer: 'corner-6-1', quantity: 1 });
  const { company, seller } = offers.find(({ id }) => id === 'corner-6-1')!;
  const { commerce } = await studio.load();
  // Delivery rules are found by seller and company, with nothing after the colon for a seller
  // without a company.
  const storeKey = `${seller}:${company ?? ''}`;
  const { id } = commerce!.rules.find(({ key }) => key === storeKey)!.slots[0]!;
  // The slot is one the store offers and only its date has passed, so the message below is due to
  // the date.
  await studio.act('cart.options', { slots: { [storeKey]: { id, date: '2025-01-05' } } });
  await update(<StudioScreen />);
  await press('مراجعة وإتمام طلب المعاينة');
  write('عنوان التسليم / مكان الاستلام', 'شارع 9');
  await press('حفظ ومتابعة');
  screen.getByText('اختر موعد التوصيل.');
});

test('the pickup branch is ignored once no goods of the cart are kept in branches', async () => {
  const { update, session } = await showScreen(<></>, { as: 'buyer', params: { section: 'cart' } });
  await studio.act('cart.set', { offer: 'wh-1000xm5-1', quantity: 1 });
  await update(<StudioScreen />);
  await press('الاستلام من فرع (عند اختيار الاستلام الشخصي)');
  await press('المعادي — 14 شارع 9، المعادي');
  await press('حفظ خيارات الطلب');

  // No branch has this offer in stock.
  await studio.act('cart.set', { offer: 'iphone-13-1', quantity: 1 });
  // The section is already mounted here, unlike in the setup above, so the session reloads to
  // bring in the second offer.
  await act(() => session.getState().reload());
  await wait();
  await press('مراجعة وإتمام طلب المعاينة');
  await press('استلام شخصي دون رسوم شحن');
  await press('حفظ ومتابعة');
  screen.getByText('الكمية غير متوفرة في فرع المعادي.');
  await press('إلغاء');

  // The first line is the headphones, the only goods kept in a branch. With the phone left alone,
  // the saved branch must no longer block the quote.
  fireEvent.press(screen.getAllByText('إزالة')[0]!);
  await wait();
  await press('مراجعة وإتمام طلب المعاينة');
  await press('حفظ ومتابعة');
  screen.getByText('راجع السعر النهائي');
});

test('an unreadable number of points stops the checkout', async () => {
  const { update } = await showScreen(<></>, { as: 'buyer', params: { section: 'cart' } });
  await studio.act('cart.set', { offer: 'espresso-50-1', quantity: 1 });
  await update(<StudioScreen />);
  write('عدد النقاط المراد استخدامها', '12.5');
  await press('حفظ خيارات الطلب');
  screen.getByText(WHOLE_HELP);
  await press('مراجعة وإتمام طلب المعاينة');
  await press('استلام شخصي دون رسوم شحن');
  await press('حفظ ومتابعة');
  // Saving the options comes before the quote request, so a failed save means that no prices are
  // shown.
  expect(screen.queryByText('راجع السعر النهائي')).toBeNull();
  expect((await studio.load()).commerce?.cart.points).toBeFalsy();
});

test('quick presses on plus and minus all count', async () => {
  const { update } = await showScreen(<></>, { as: 'buyer', params: { section: 'cart' } });
  await studio.act('cart.set', { offer: 'espresso-50-1', quantity: 1 });
  await update(<StudioScreen />);
  // `fireEvent` doesn't wait for a save, so the five presses overlap. From 1 the quantity goes 2,
  // 3, 4, 3, 4; presses that all started from 1 would end at 1 or 2.
  for (const name of ['زيادة', 'زيادة', 'زيادة', 'تقليل', 'زيادة']) {
    fireEvent.press(screen.getByLabelText(name));
  }
  await wait();
  screen.getByText('4');
  expect((await studio.load()).cart).toMatchObject([{ quantity: 4 }]);
});

test('a refused order keeps its prices on screen, and a total over two currencies isn’t shown', async () => {
  const { update, marketplace } = await showScreen(<></>, {
    as: 'buyer',
    params: { section: 'cart' },
  });
  await studio.act('cart.set', { offer: 'espresso-50-1', quantity: 1 });
  const { buyer } = visitorsOf(marketplace);
  const quoteRequest = {
    action: 'checkout.quote',
    method: 'pickup',
    carrier: 'standard',
    consent: true,
  };
  const [order] = (await buyer.call('studio', quoteRequest)).quote;
  const answer = (quote: object[]) => replaceInReplies(marketplace, /studio$/, { quote });
  // A second order in another currency makes two currencies in one quote, which is what hides the
  // total.
  answer([order, { ...order, id: 'other', currency: 'SAR' }]);

  await update(<StudioScreen />);
  await press('مراجعة وإتمام طلب المعاينة');
  await press('استلام شخصي دون رسوم شحن');
  await press('حفظ ومتابعة');
  screen.getByText('راجع السعر النهائي');
  expect(screen.queryByText(/^إجمالي الطلبات/)).toBeNull();

  // The cart is emptied on another phone meanwhile.
  await buyer.call('studio', { action: 'cart.set', offer: 'espresso-50-1', quantity: 0 });
  answer([]);
  await press('تأكيد الطلب التجريبي بالسعر المعروض');
  // The match is on the whole text, so this is the refusal and not the longer title of the empty
  // cart.
  screen.getByText('السلة فارغة.');
  screen.getByText('راجع السعر النهائي');
});

test.each([
  ['the page loads again', (reload: () => Promise<void>) => act(reload)],
  [
    'it is confirmed with another payment method',
    async () => {
      // Choosing cash on delivery changes the label of the confirm button, so the next press looks
      // for another text than the first try did.
      await press('عند الاستلام');
      await press('تأكيد الطلب بالسعر المعروض');
    },
  ],
])('an order whose reply was lost shows among the orders once %s', async (_name, retry) => {
  const { update, marketplace, session } = await showScreen(<></>, {
    as: 'buyer',
    params: { section: 'cart' },
  });
  await studio.act('cart.set', { offer: 'espresso-50-1', quantity: 1 });
  await update(<StudioScreen />);
  await press('مراجعة وإتمام طلب المعاينة');
  await press('استلام شخصي دون رسوم شحن');
  await press('حفظ ومتابعة');
  // The order reaches the server and empties the cart, but its reply never arrives. The page can
  // tell only from the emptied cart, once a later request succeeds.
  marketplace.misbehave({ path: /studio$/, method: 'POST', how: 'lost' });
  await press('تأكيد الطلب التجريبي بالسعر المعروض');
  await wait(20_000);
  screen.getByText(/^تعذّر الاتصال/);
  marketplace.behave();
  await retry(session.getState().reload);
  await wait();
  expect(screen.queryByText('راجع السعر النهائي')).toBeNull();
  expect(screen.getByLabelText('الطلبات')).toBeSelected();
});

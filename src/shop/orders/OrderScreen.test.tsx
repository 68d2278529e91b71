/*
 * Drives the order form against a simulated marketplace, checking both what the buyer reads and
 * which order requests are sent. `showOrder` publishes a chair and opens its form as the buyer;
 * the tests then change the price, enter bad details or lose a reply. Where an order succeeds, the
 * orders page is rendered in the same app to check what was stored.
 */
import { screen } from '@testing-library/react-native';

import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../../../server/marketplace';
import { OrderScreen } from './OrderScreen';
import { OrdersScreen } from './OrdersScreen';

const CHAIR = 'كرسي للتجربة\nliving | 950 | سموحة | amr | 2h | chair blue |';

// Each test's marketplace gives the listing the same id.
const [listing] = createMarketplace().publish(CHAIR);

/**
 * The parameter lets a test publish the chair under another seller.
 */
async function showOrder(chair = CHAIR) {
  const app = await showScreen(<OrderScreen />, {
    as: 'buyer',
    params: { id: String(listing) },
    prepare: (marketplace) => marketplace.publish(chair),
  });
  // A function, because the list of requests must be read after the presses and not when the page
  // opens.
  return { ...app, orders: () => app.sent('POST /api/m/orders') };
}

const ADDRESS = '٧ شارع النصر، الدور الثالث';

test.each([
  ['الاسم', '   '],
  ['الهاتف', '123456'],
  ['الهاتف', '4915112345678'],
  ['عنوان الاستلام بالتفصيل', ' شارع ٧  '],
])('an order with %s "%s" is refused', async (label, text) => {
  const { orders } = await showOrder();
  // A valid address goes in first, so that only the field under test is wrong. In the address row
  // the second text replaces it: without its outer spaces it has 6 characters, and 8 are needed.
  write('عنوان الاستلام بالتفصيل', ADDRESS);
  write(label, text);
  await press('تأكيد الطلب');
  screen.getByText('أكمل الاسم ورقم الهاتف مع رمز الدولة والعنوان بالتفصيل.');
  expect(orders()).toEqual([]);
});

test('the order page shows and charges the price agreed in the chat', async () => {
  const { marketplace, update } = await showOrder();
  const { buyer } = visitorsOf(marketplace);
  const { id } = await buyer.call('conversations', { listing });
  screen.getByText('950 ج.م');
  await buyer.call(`conversations/${id}`, { kind: 'offer', amount: 900 });
  // The test sends no acceptance itself. Five seconds later the marketplace reports the offer as
  // the agreed price.
  await wait(5000);

  // The new key makes React mount the page afresh, which loads the listing again with its agreed
  // price.
  await update(<OrderScreen key="opened again" />);
  screen.getByText('900 ج.م');
  screen.getByText('السعر هو العرض المتفق عليه في المحادثة.');
  write('عنوان الاستلام بالتفصيل', ADDRESS);
  await press('تأكيد الطلب');
  screen.getByText('تم إرسال طلبك بنجاح');
  await update(<OrdersScreen />);
  screen.getByText('900 ج.م');
});

test('an order shows the new price first if it has changed since the page loaded', async () => {
  // The chair must belong to `seller`, since that visitor edits its price below.
  const { marketplace, orders, update } = await showOrder(CHAIR.replace('amr', 'seller'));
  write('عنوان الاستلام بالتفصيل', ADDRESS);
  const dearer = new FormData();
  const fields = { country: 'EG', sub: 'living', city: '101', phone: '01112345678', price: '1200' };
  for (const entry of Object.entries({ ...fields, title: 'كرسي للتجربة' })) dearer.append(...entry);
  await visitorsOf(marketplace).seller.call(`PUT my/listings/${listing}`, dearer);

  // The page still holds 950 when the form loads the listing again and finds 1200, so it stops
  // before sending an order.
  await press('تأكيد الطلب');
  screen.getByText('تغيّر السعر إلى 1,200 ج.م. راجعه ثم أكّد الطلب.');
  screen.getByText('1,200 ج.م');
  expect(orders()).toEqual([]);
  // Now 1200 is the price on the page, so the same press passes the check. The address needn't be
  // typed again.
  await press('تأكيد الطلب');
  expect(orders()).toHaveLength(1);
  await update(<OrdersScreen />);
  screen.getByText('1,200 ج.م');
});

test('ordering again after a lost reply makes one order', async () => {
  const { orders, marketplace, update } = await showOrder();
  write('الهاتف', '+20 101 234 5678');
  write('عنوان الاستلام بالتفصيل', ADDRESS);
  marketplace.misbehave({ path: '/api/m/orders', method: 'POST', how: 'lost' });
  await press('تأكيد الطلب');
  await wait(20_000);
  marketplace.behave();
  await press('تأكيد الطلب');
  screen.getByText('تم إرسال طلبك بنجاح');
  const order = { listing, name: 'سارة محمود', phone: '01012345678', address: ADDRESS };
  // Both attempts reached the marketplace with the same body, and the phone number was normalized
  // from "+20 101 234 5678". That they made one order shows only in the list below.
  expect(orders()).toEqual([order, order]);

  await update(<OrdersScreen />);
  expect(screen.getAllByText('كرسي للتجربة')).toHaveLength(1);
  screen.getByText('طلب جديد');
});

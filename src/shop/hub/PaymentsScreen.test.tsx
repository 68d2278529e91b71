/*
 * Follows protected deals through the payments page from both sides. `buyListing` makes a paid
 * deal, `openAs` changes sides, and each step is taken either with the page's button or with
 * `takeStep`, which sends the command directly. The direct way shows that the server refuses a
 * wrong step even when the page offers no button for it. Time moves with `wait`, which lets
 * deadlines pass.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { Pay } from '@/core/payApi';
import { readPaymentReply } from '@/core/wire/payments';
import { readPaymentsOverview } from '@/core/wire/paymentsOverview';
import { DAY } from '@/lib/durations';
import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { createMarketplace } from '../../../server/marketplace';
import { PaymentsScreen } from './PaymentsScreen';

/**
 * The lamp belongs to an ordinary seller. The novel belongs to the certified one, whose sales can
 * be returned.
 */
const ITEMS = `أباجورة للتجربة
living | 49 | سموحة | seller | 2h | chair blue |

رواية للتجربة
books | 20 | سموحة | books | 2h | book blue |`;
// Each new marketplace gives these listings the same ids.
const [lamp, novel] = createMarketplace().publish(ITEMS);

const overview = () => Pay.overview().then(readPaymentsOverview);
/** The newest sale of the user who is signed in. */
const newestSale = async () => (await overview()).earnings.settlements[0];
/**
 * Goes past the page, so a refusal comes from the server and not from a disabled button.
 */
const takeStep = (id: string, step: string, reason = '') =>
  Pay.command({ action: 'escrow.action', id, step, reason });

/** Buys a listing with the buyer's wallet, which holds 100 pounds, and shows their deals. */
async function buyListing(listing = lamp, delivery = 'meetup') {
  const app = await showScreen(<PaymentsScreen />, {
    params: { tab: 'deals' },
    as: 'buyer',
    // The page has its own marketplace. Publishing the same items there gives them the ids found
    // above.
    prepare: (marketplace) => marketplace.publish(ITEMS),
  });
  const recipient = { delivery, address: '٧ شارع النصر، الدور الثالث', phone: '01012345678' };
  const order = { action: 'escrow.create', listing, ...recipient, method: 'wallet' };
  // Payment from the wallet is complete at once, so the deal exists before the next line reads it.
  expect(readPaymentReply(await Pay.command(order)).payment.status).toBe('paid');
  const [deal] = (await overview()).deals;
  /** Signs in as the buyer or the seller and opens the page again. */
  const openAs = async (role: 'buyer' | 'seller') => {
    await app.signIn(role);
    // A new key mounts the page afresh, so it shows the new user's data and no old input. The time
    // keeps the keys different when the same role opens the page twice.
    await app.update(<PaymentsScreen key={`${role}${Date.now()}`} />);
  };
  return { ...app, openAs, id: deal!.id };
}

test('the page says that payments are off if the server sends nothing else', async () => {
  jest.spyOn(Pay, 'overview').mockResolvedValue({ enabled: false });
  await showScreen(<PaymentsScreen />, { as: 'buyer' });
  // The real overview is restored before the check, so a failing check cannot leave the mock to
  // the next tests.
  jest.restoreAllMocks();
  screen.getByText('المدفوعات غير مفعّلة بعد');
});

test('buyer and seller can only take their own steps in order, and the seller is paid once', async () => {
  const { openAs, id } = await buyListing();
  // The price of 49 pounds and a protection fee of 98 piastres.
  expect((await overview()).balances.wallet).toBe(10_000 - 4_998);
  // Shipping and cancelling are the seller's steps, so the buyer is refused, although the deal is
  // in the right state for both.
  await expect(takeStep(id, 'shipped')).rejects.toThrow('للطرف الآخر');
  await expect(takeStep(id, 'cancel')).rejects.toThrow('للطرف الآخر');

  await openAs('seller');
  // The seller's net is the full price of 4,900 piastres. The protection fee of 98 is paid by the
  // buyer on top.
  expect(await newestSale()).toMatchObject({ net: 4900, status: 'held' });
  await expect(takeStep(id, 'received')).rejects.toThrow('للطرف الآخر');
  await press('تم التسليم / الشحن');
  screen.getByText('أُبلغ المشتري.');
  // After the shipping, even the seller can no longer cancel.
  await expect(takeStep(id, 'cancel')).rejects.toThrow('تغيّرت حالة الصفقة');

  await openAs('buyer');
  await press('استلمت المنتج وهو مطابق');
  screen.getByText('شكرًا! تم تأكيد الاستلام.');
  // The confirmation ends the deal for the buyer. The reason is long enough for a complaint, so
  // the refusal is due to the state alone.
  for (const step of ['received', 'dispute', 'return']) {
    await expect(takeStep(id, step, 'المصباح لا يعمل')).rejects.toThrow('تغيّرت حالة الصفقة');
  }
  await openAs('seller');
  await wait(30 * DAY);
  // The seller's wallet still has its 100 pounds, because earnings are counted as settlements and
  // not added to the wallet.
  expect((await overview()).balances.wallet).toBe(10_000);
  expect(await newestSale()).toMatchObject({ net: 4900, status: 'released' });
});

test('a cancelled sale refunds the buyer once, and the listing can be sold again', async () => {
  const { openAs, id, marketplace } = await buyListing();
  await openAs('seller');
  marketplace.misbehave({ path: '/api/m/payments', method: 'POST', how: 'lost' });
  await press('اعتذار عن البيع ورد المبلغ');
  // The reply is lost. The second press sends the same request, which the server carries out once.
  await wait(20_000);
  marketplace.behave();
  await press('اعتذار عن البيع ورد المبلغ');
  screen.getByText('أُلغيت الصفقة ورُد المبلغ للمشتري.');
  await wait(2000);
  // A new request to cancel is refused, so the refund cannot happen twice.
  await expect(takeStep(id, 'cancel')).rejects.toThrow('تغيّرت حالة الصفقة');
  await openAs('buyer');
  // The buyer has the full 100 pounds again, with the protection fee included.
  expect((await overview()).balances.wallet).toBe(10_000);
  expect(await Pay.listing(lamp!)).toMatchObject({ escrow: { price: 4900 } });
});

test('a dispute freezes the money, which then returns to the buyer', async () => {
  const { openAs, id } = await buyListing();
  await openAs('buyer');
  // The newest purchase comes first, so this is the field of the new deal.
  const explain = (text: string) =>
    fireEvent.changeText(screen.getAllByLabelText('اشرح المشكلة')[0]!, text);
  // Nine characters without the spaces around them; ten are needed.
  explain(' مكسورة ٩٩ ');
  // The spaces at both ends do not count, so the button must stay disabled.
  expect(screen.getAllByLabelText('فتح نزاع')[0]).toBeDisabled();
  explain('وصلت مكسورة');
  await press('فتح نزاع');
  screen.getByText('وصل طلبك لفريق تافريو وجُمّد المبلغ.');
  // Once the money is frozen, the buyer cannot release it by confirming the receipt.
  await expect(takeStep(id, 'received')).rejects.toThrow('تغيّرت حالة الصفقة');
  await wait(3 * DAY);
  const { balances, deals } = await overview();
  expect([balances.wallet, deals[0]?.status]).toEqual([10_000, 'refunded']);
});

test('changing the tab asks before it discards a typed complaint', async () => {
  await showScreen(<PaymentsScreen />, { as: 'buyer', params: { tab: 'deals' } });
  write('اشرح المشكلة', 'وصلت مكسورة');
  await press('المحفظة');
  expect(alerts).toHaveLength(1);
  // The question is not answered yet, so the tab and the typed text must still be there.
  screen.getByDisplayValue('وصلت مكسورة');
});

test('a purchase from a certified seller can be returned for a week, then the seller is paid', async () => {
  const { openAs, id } = await buyListing(novel, 'seller');
  await openAs('buyer');
  // The buyer may confirm without the seller having marked the item as shipped.
  await press('استلمت المنتج وهو مطابق');
  // After the receipt, the same field and button ask for a return instead of a dispute.
  screen.getByLabelText('سبب الإرجاع');
  screen.getByLabelText('طلب إرجاع ضمن الضمان');
  await wait(6 * DAY);
  expect((await overview()).deals[0]?.status).toBe('delivered');
  // Together with the six days before, this makes 7.1 days, just past the week of the guarantee.
  await wait(1.1 * DAY);
  expect((await overview()).deals[0]?.status).toBe('released');
  await expect(takeStep(id, 'return', 'لم تعجبني الرواية')).rejects.toThrow('تغيّرت حالة الصفقة');
});

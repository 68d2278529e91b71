/*
 * Tests what happens to a seller's open form when something else happens first: a colleague saves
 * other data, loading fails, a reply is lost or access is revoked. The screen under test and the
 * colleague are separate clients of one simulated marketplace, so the colleague's changes reach
 * the server while the screen still holds older data. Most tests open a page, press a form's
 * button, interfere, let time pass, save, and then read the result through the colleague, whose
 * view comes from the server rather than from the screen.
 */
import { screen } from '@testing-library/react-native';

import type { StudioState } from '@/core/wire/studio/document';
import { Box } from '@/kit/look/primitives';
import { MINUTE } from '@/lib/durations';
import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { shopper, visitorsOf } from '@/testing/visitors';

import { DEMO_ACCOUNTS } from '../../server/marketplace';
import { idOfPerson } from '../../server/seed/people';
import { SellerToolsScreen } from './selling/SellerToolsScreen';
import { StudioScreen } from './StudioScreen';

/** The company whose pages are tested, and one of its offers. */
const companyId = '2';
/**
 * Must be an offer of the company above, as the tests edit it from that company's pages.
 */
const offerId = 'wh-1000xm5-1';

/**
 * This and the next two helpers assert that the item exists, so a missing company, offer or set of
 * rules fails the test at once.
 */
const companyIn = ({ companies }: StudioState) => companies.find(({ id }) => id === companyId)!;
const offerIn = ({ inventory }: StudioState) => inventory.find(({ id }) => id === offerId)!;
const rulesIn = ({ commerce }: StudioState) =>
  commerce!.rules.find((rules) => rules.company === companyId)!;
/**
 * Undefined for an offer that has no extras yet, so callers use optional access.
 */
const extrasIn = ({ commerce }: StudioState) => commerce!.meta[offerId];

/** Opens a page of the company. `colleague` works there on another phone. */
async function openPage(section: string) {
  // These two sections belong to StudioScreen and the others to SellerToolsScreen, which opens on
  // another account and needs the company picked first.
  const isStudio = section === 'inventory' || section === 'company';
  const app = await showScreen(isStudio ? <StudioScreen /> : <SellerToolsScreen />, {
    as: 'seller',
    params: { section },
  });
  if (!isStudio) {
    await press('المتجر');
    await press('فؤاد للإلكترونيات');
  }
  // The colleague signs in as the same seller, so both have the same rights. The rest of the app,
  // such as marketplace and sent, is passed on to the tests.
  return {
    ...app,
    colleague: shopper(visitorsOf(app.marketplace).seller),
    // The two screens label their save button differently.
    save: () => press(isStudio ? 'حفظ ومتابعة' : 'حفظ'),
  };
}

/**
 * What the colleague adds; its label differs from the one typed in the form, so the two slots can
 * be told apart.
 */
const slot = { label: 'مساءً', from: '17:00', to: '21:00', days: [6], capacity: 3 };

test.each<{
  form: string;
  section: string;
  /** The colleague's action while the form is open. */
  action: string;
  /**
   * Gets the newest state, as the colleague's own phone would have it, and returns the body of the
   * action.
   */
  change: (state: StudioState) => object;
  /** How long the form stays open. Stock is loaded again at each save, other data only after a minute. */
  wait: number;
  typed: Record<string, string>;
  /** The part of the state that the form saves. */
  saved: (state: StudioState) => unknown;
  /**
   * Compared with toMatchObject, so other fields of an object are ignored, but an array must have
   * exactly this length.
   */
  expected: unknown;
}>([
  {
    form: 'تعديل السعر والمخزون',
    section: 'inventory',
    action: 'offer.save',
    // The form was opened before this change, so sending its old price and stock along with the
    // new warranty would undo it.
    change: (state) => ({ ...offerIn(state), price: 1_290_000, stock: 8 }),
    wait: 0,
    typed: { 'جهة الضمان ومدته وحدوده': 'ضمان المتجر سنة', 'رمز المخزون الخاص بك': '' },
    saved: offerIn,
    expected: { price: 1_290_000, stock: 8, warranty: 'ضمان المتجر سنة', sku: '' },
  },
  {
    form: 'تعديل النشاط والسياسة والإجازة',
    section: 'company',
    action: 'company.save',
    change: (state) => ({ ...companyIn(state), approvalLimit: 100_000 }),
    wait: MINUTE,
    typed: { 'أوقات العمل': 'كل يوم' },
    saved: companyIn,
    expected: { approvalLimit: 100_000, hours: 'كل يوم' },
  },
  {
    form: 'قواعد الشحن',
    section: 'rules',
    action: 'shop.rules.save',
    // The colleague changes only the flat rate and carries the other shipping rules over. In the
    // result, flat comes from the colleague, freeAbove from the form (900 typed is stored as
    // 90_000, a hundredth of a pound per unit) and byGov was there before.
    change: (state) => ({
      company: companyId,
      shipping: { ...rulesIn(state).shipping, flat: 8000 },
    }),
    wait: MINUTE,
    typed: { 'شحن مجاني للطلبات فوق (ج.م، 0 = لا)': '900' },
    saved: (state) => rulesIn(state).shipping,
    expected: { flat: 8000, freeAbove: 90_000, byGov: { cairo: 4500 } },
  },
  {
    form: 'إضافة فترة',
    section: 'rules',
    action: 'shop.rules.save',
    // Slots are saved as a whole list, so the form has to append to the newest list instead of the
    // one it opened with.
    change: () => ({ company: companyId, slots: [slot] }),
    wait: MINUTE,
    typed: { 'الاسم (صباحًا)': 'صباحًا' },
    saved: (state) => rulesIn(state).slots,
    expected: [slot, { label: 'صباحًا' }],
  },
  {
    form: 'العينات وسعر المجموعة',
    section: 'offers',
    action: 'shop.meta.save',
    // Group price and samples are saved by the same action but edited apart, so this checks that
    // one doesn't erase the other.
    change: () => ({ offer: offerId, group: { price: 1_200_000, size: 3, hours: 48 } }),
    wait: MINUTE,
    typed: { 'ألوان/خامات العينة مفصولة بفاصلة (فارغ = لا عينات)': 'أسود، فضي' },
    saved: extrasIn,
    expected: { group: { price: 1_200_000 }, sample: { colors: ['أسود', 'فضي'] } },
  },
  {
    form: 'مخزون الفروع',
    section: 'offers',
    action: 'shop.branch.stock',
    // The form shows all branches at once but only one is typed over: '2-1' goes from the
    // colleague's 2 to 4, while 1 and 3 have to survive.
    change: () => ({ offer: offerId, stock: { '2-1': 2, '2-2': 1, '2-3': 3 } }),
    wait: 0,
    typed: { المعادي: '4' },
    saved: (state) => extrasIn(state)?.branchStock,
    expected: { '2-1': 4, '2-2': 1, '2-3': 3 },
  },
])('$form: saving keeps what a colleague has changed in the meantime', async (row) => {
  const { colleague, save } = await openPage(row.section);
  await press(row.form);
  // The order matters: the form is already open here, so it was filled from the state before the
  // colleague's action.
  await colleague.act(row.action, row.change(await colleague.studio()));
  await wait(row.wait);
  for (const [label, text] of Object.entries(row.typed)) write(label, text);
  await save();
  // The form closes only after a successful save, so a missing field shows that nothing was
  // refused.
  expect(screen.queryByLabelText(Object.keys(row.typed)[0]!)).toBeNull();
  expect(row.saved(await colleague.studio())).toMatchObject(row.expected as object);
});

const STUDIO = { path: '/api/m/studio' };
const FREE_ABOVE = 'شحن مجاني للطلبات فوق (ج.م، 0 = لا)';

test('a form isn’t saved if the newest data can’t be loaded, and keeps what was typed', async () => {
  const { marketplace, colleague, save, sent } = await openPage('rules');
  await press('قواعد الشحن');
  write(FREE_ABOVE, '900');
  // After a minute the loaded data counts as old, so the save has to load it again before it may
  // send anything.
  await wait(MINUTE);
  marketplace.misbehave({
    ...STUDIO,
    method: 'GET',
    how: { status: 503, error: 'الخدمة متوقفة.' },
  });
  await save();
  screen.getByText('الخدمة متوقفة.');
  // Saving over data of unknown age could undo a colleague's work, so nothing may be posted after
  // the failed load.
  expect(sent('POST /api/m/studio')).toEqual([]);
  marketplace.behave();
  // Nothing is typed again, so the 90_000 below proves that the form kept the 900.
  await save();
  expect(rulesIn(await colleague.studio()).shipping?.freeAbove).toBe(90_000);
});

test.each([
  ['still saves it if nothing was changed', '', 1],
  ['saves nothing if the changes are discarded', '900', 0],
])('closing a form during its save %s', async (_, text, saveCount) => {
  const { marketplace, save, sent } = await openPage('rules');
  await press('قواعد الشحن');
  if (text) write(FREE_ABOVE, text);
  await wait(MINUTE);
  // Holds the save at its loading step for three seconds, which leaves time to close the form
  // before anything is posted.
  marketplace.misbehave({ ...STUDIO, method: 'GET', how: { delay: 3000 } });
  await save();
  await press('إلغاء');
  // Presses the second button of the alert that asks about discarding changes. An unchanged form
  // shows no such alert, and the optional access then does nothing.
  alerts.at(-1)?.buttons[1]?.onPress?.();
  await wait();
  expect(screen.queryByLabelText(FREE_ABOVE)).toBeNull();
  // Lets the delayed load finish; only then is it known whether the save went on to post.
  await wait(3000);
  expect(sent('POST /api/m/studio')).toHaveLength(saveCount);
});

test('shipping rules that a colleague has removed aren’t saved again as free shipping', async () => {
  const { colleague, save } = await openPage('rules');
  await press('قواعد الشحن');
  // Removes the shipping rules altogether, so the open form has nothing left to merge the typed
  // value into.
  await colleague.act('shop.rules.save', { company: companyId, shipping: null });
  write(FREE_ABOVE, '900');
  await wait(MINUTE);
  await save();
  screen.getByText('لم يعد هذا العنصر موجودًا.');
  // Saving the 900 alone would have created new rules without a flat rate, so the save is refused
  // and the rules stay removed.
  expect(rulesIn(await colleague.studio()).shipping).toBeUndefined();
});

test.each([
  ['قواعد الشحن', FREE_ABOVE, '900'],
  ['إضافة فترة', 'الاسم (صباحًا)', 'صباحًا'],
])('%s: saving again after a lost reply saves once', async (form, label, text) => {
  const { marketplace, colleague, save } = await openPage('rules');
  await press(form);
  write(label, text);
  // The server carries out the save, but the app never hears of it and the form stays open.
  marketplace.misbehave({ ...STUDIO, method: 'POST', how: 'lost' });
  await save();
  await wait(2 * MINUTE);
  // The state after the first, unanswered save, with which the second one is compared.
  const firstRules = rulesIn(await colleague.studio());
  marketplace.behave();
  await save();
  expect(screen.queryByLabelText(label)).toBeNull();
  // Only the time of saving may differ. A slot added twice would make the list longer and fail
  // here.
  expect(rulesIn(await colleague.studio())).toMatchObject({
    ...firstRules,
    at: expect.any(String),
  });
});

test('deleting the last delivery slot keeps one that a colleague has added since', async () => {
  const { colleague, save } = await openPage('rules');
  await press('إضافة فترة');
  write('الاسم (صباحًا)', 'صباحًا');
  await save();
  const { slots = [] } = rulesIn(await colleague.studio());
  // Puts the colleague's slot after the typed one, so the last slot on the server is no longer the
  // last one on this screen.
  await colleague.act('shop.rules.save', { company: companyId, slots: [...slots, slot] });
  await press('حذف آخر فترة');
  expect(rulesIn(await colleague.studio()).slots).toMatchObject([slot]);
});

test('a member removed from a company can’t change their own shop by mistake with the next press', async () => {
  // An empty box is shown first, so that the company and both sets of rules are ready before the
  // seller tools load.
  const app = await showScreen(<Box />, { as: 'buyer' });
  const { buyer, seller } = visitorsOf(app.marketplace);
  const [owner, manager] = [shopper(seller), shopper(buyer)];
  await owner.act('company.invite', {
    id: companyId,
    phone: DEMO_ACCOUNTS.buyer.phone,
    role: 'manager',
  });
  const { invitations } = await manager.studio();
  await manager.act('company.accept', { id: companyId, invite: invitations.at(-1)!.id });
  // Without a company, the rules belong to the manager's own shop. Both shops get the same slot,
  // so a deletion that hits the wrong one would show.
  await manager.act('shop.rules.save', { slots: [slot] });
  await manager.act('shop.rules.save', { company: companyId, slots: [slot] });
  await app.update(<SellerToolsScreen />);
  await press('المتجر');
  await press('فؤاد للإلكترونيات');
  // Access ends while the manager's screen still shows the company and its delete button.
  await owner.act('company.revoke', { id: companyId, user: idOfPerson('buyer') });
  await press('حذف آخر فترة');
  expect(screen.queryByText('حذف آخر فترة')).toBeNull();
  await press('حسابي الشخصي');
  // The manager's own slot is still there, so the press didn't fall back to the personal shop.
  screen.getByText(/^مساءً/);
});

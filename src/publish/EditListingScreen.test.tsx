/*
 * Runs the edit screen against a simulated marketplace: a listing is published from a short text,
 * its seller opens it, and the test drives the form by its visible labels. What was saved is then
 * read back from the marketplace itself, so it shows the stored listing and not what the form
 * displays. The form leads from details to photos, price and review, and each test starts at the
 * details.
 */
import { act, renderHook, screen } from '@testing-library/react-native';

import { useNewest } from '@/core/listingNews';
import { alerts } from '@/testing/device';
import { press, showScreen, tap, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { EditListingScreen } from './EditListingScreen';

const WATCH = `ساعة يد كلاسيكية
watches | 900 | سموحة | seller | 2h | wristwatch silver | swap chat
brand=كاسيو`;

/**
 * rooms, finishing and buildingAge belong to flats, while area and _street also apply to land. The
 * test that changes the subcategory depends on this mix.
 */
const FLAT = `شقة بحري في سموحة
apartments-sale | 900000 | سموحة | seller | 2h | livingroom beige |
area=150; rooms=3; finishing=لوكس; buildingAge=12; _street=شارع النصر`;

/** Opens the edit page of a listing as its seller. */
async function openEdit(text: string) {
  // `prepare` sets the id before the screen reads it.
  const params = { id: '' };
  // params is handed over while its id is still empty, so prepare has to change this same object
  // and not replace it.
  const app = await showScreen(<EditListingScreen />, {
    as: 'seller',
    params,
    prepare: ({ publish }) => void (params.id = String(publish(text)[0])),
  });
  const { id } = params;
  const { seller } = visitorsOf(app.marketplace);
  const loadListing = async () => (await seller.call(`listings/${id}`)).listing;
  return { ...app, loadListing };
}

/** Goes on from the photos to the last step, and saves. */
async function save() {
  for (const button of ['متابعة', 'متابعة', 'حفظ التعديلات']) {
    await wait(1000);
    await press(button);
  }
  screen.getByText('تم حفظ تعديلات إعلانك');
}

test('typed changes survive a reload, and saving changes nothing else', async () => {
  const { session, loadListing } = await openEdit(WATCH);
  const before = await loadListing();
  write('عنوان الإعلان', 'ساعة يد بسعر نهائي');
  await act(() => session.getState().reload());
  await wait();
  await tap('متابعة');
  // The second tap of a double tap must not skip the photos.
  await tap('متابعة');
  screen.getByText('صور المنتج');
  await save();
  // Comparing the whole listing also catches fields that the form drops or rewrites. Only views
  // may differ between the two loads.
  expect(await loadListing()).toEqual({
    ...before,
    title: 'ساعة يد بسعر نهائي',
    views: expect.any(Number),
  });
});

test('after an edit, cards that were loaded earlier show the new price, too', async () => {
  const { loadListing } = await openEdit(WATCH);
  // Loaded before the edit, so this object still says 900 and useNewest has to supply the 800.
  const card = await loadListing();
  for (const _step of ['photos', 'price']) {
    await wait(1000);
    await press('متابعة');
  }
  write(/^السعر \(/, '800');
  await wait(1000);
  await press('متابعة');
  await press('حفظ التعديلات');
  await wait(1000);
  expect(renderHook(() => useNewest(card)).result.current).toMatchObject({ price: 800 });
});

test('a listing without calls keeps the phone number that was typed', async () => {
  const { update } = await openEdit(WATCH);
  const toReview = async () => {
    for (let step = 1; step < 4; step++) {
      await wait(1000);
      await press('متابعة');
    }
    await wait(1000);
  };
  const phoneLabel = 'رقم التواصل (لا يظهر للمشترين)';
  await toReview();
  write(phoneLabel, '01099887766');
  await press('حفظ التعديلات');
  // The new key makes React discard the mounted form, so the number can't come from the old form's
  // state.
  await update(<EditListingScreen key="again" />);
  await toReview();
  expect(screen.getByLabelText(phoneLabel)).toHaveDisplayValue('01099887766');
});

test('changing a flat to land removes only the values that flats alone have', async () => {
  const { loadListing } = await openEdit(FLAT);
  const turnInto = async (sub: string) => {
    await press('القسم الفرعي');
    await press(sub);
  };
  await turnInto('أراضٍ للبيع');
  write('عرض الواجهة (م)', '20');
  await press('متابعة');
  await press('رجوع');

  // The flat's values have to outlast the detour through land, even after a step was completed
  // there. They may be missing only from what is saved.
  await turnInto('شقق للبيع');
  screen.getByDisplayValue('12');
  screen.getByText('لوكس');

  await turnInto('أراضٍ للبيع');
  await press('متابعة');
  await save();
  const { attrs } = await loadListing();
  expect(attrs).toEqual({
    area: '150',
    frontage: '20',
    _street: 'شارع النصر',
    _market: 'EG',
    _from: 'EG',
  });
});

test('leaving the form asks for confirmation if something was changed', async () => {
  const { address } = await openEdit(WATCH);
  await press('متابعة');
  await press('رجوع');
  write('عنوان الإعلان', 'ساعة يد بسعر نهائي');
  await press('رجوع');
  expect(alerts.at(-1)!.title).toBe('الخروج دون حفظ؟');
  expect(address()).toMatch(/^\/screen/);
  // With the original title typed again the form counts as unchanged, so going back leaves without
  // a second alert.
  write('عنوان الإعلان', 'ساعة يد كلاسيكية');
  await press('رجوع');
  expect(alerts).toHaveLength(1);
  expect(address()).toBe('/');
});

test('somebody else’s listing can’t be changed', async () => {
  // replace changes the first 'seller' in the text, the publisher's column, while openEdit still
  // signs in as the seller.
  await openEdit(WATCH.replace('seller', 'buyer'));
  screen.getByText('هذا الإعلان ليس ضمن إعلاناتك');
});

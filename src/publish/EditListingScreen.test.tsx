import { act, screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { press, showScreen, tap, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { EditListingScreen } from './EditListingScreen';

const WATCH = `ساعة يد كلاسيكية
watches | 900 | سموحة | seller | 2h | wristwatch silver | swap chat
brand=كاسيو`;

/** Opens a listing for its seller. */
async function edit(text: string) {
  const params = { id: '' };
  const app = await showScreen(<EditListingScreen />, {
    as: 'seller',
    params,
    prepare: ({ publish }) => void (params.id = String(publish(text)[0])),
  });
  const { id } = params;
  const { guest } = visitorsOf(app.marketplace);
  const listing = async (): Promise<object> => (await guest.call(`listings/${id}`)).listing;
  return { ...app, listing };
}

test('what is typed outlives every reload, and nothing else of the listing changes', async () => {
  const { session, listing } = await edit(WATCH);
  const before = await listing();
  write('عنوان الإعلان', 'ساعة يد بسعر نهائي');
  await act(() => session.getState().reload());
  await wait();
  await tap('متابعة');
  // The second tap of two: nobody has seen the photos yet.
  await tap('متابعة');
  screen.getByText('صور المنتج');
  for (const button of ['متابعة', 'متابعة', 'حفظ التعديلات']) {
    await wait(1000);
    await press(button);
  }
  screen.getByText('تم حفظ تعديلات إعلانك');
  expect(await listing()).toEqual({
    ...before,
    title: 'ساعة يد بسعر نهائي',
    views: expect.any(Number),
  });
});

test('a listing for messages alone keeps the number that it was given', async () => {
  const { update } = await edit(WATCH);
  const toReview = async () => {
    for (let step = 1; step < 4; step++) {
      await wait(1000);
      await press('متابعة');
    }
    await wait(1000);
  };
  const number = 'رقم التواصل (لا يظهر للمشترين)';
  await toReview();
  write(number, '01099887766');
  await press('حفظ التعديلات');
  await update(<EditListingScreen key="again" />);
  await toReview();
  expect(screen.getByLabelText(number)).toHaveDisplayValue('01099887766');
});

test('changes are left behind only by somebody who means it', async () => {
  const { address } = await edit(WATCH);
  await press('متابعة');
  await press('رجوع');
  write('عنوان الإعلان', 'ساعة يد بسعر نهائي');
  await press('رجوع');
  expect(alerts.at(-1)!.title).toBe('الخروج دون حفظ؟');
  expect(address()).toMatch(/^\/screen/);
  write('عنوان الإعلان', 'ساعة يد كلاسيكية');
  await press('رجوع');
  expect(alerts).toHaveLength(1);
  expect(address()).toBe('/');
});

test('somebody else’s listing can’t be changed', async () => {
  await edit(WATCH.replace('seller', 'buyer'));
  screen.getByText('هذا الإعلان ليس ضمن إعلاناتك');
});

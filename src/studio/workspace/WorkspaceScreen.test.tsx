/*
 * Exercises the workspace through its screen and mostly checks the requests that reach the studio
 * endpoint. Each test opens the page as a buyer or seller, often in a given section, presses and
 * writes as a user would, and compares the actions sent, covering details such as omitted values,
 * stale lists and confirmations.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { WorkspaceScreen } from './WorkspaceScreen';

test('a task is personal or a company’s, is assigned to its author and keeps its exact time', async () => {
  const app = await showScreen(<WorkspaceScreen />, { as: 'seller', params: { section: 'daily' } });
  // A function, because each call has to look up the latest request anew.
  const lastRequest = () => app.sent('POST /api/m/studio').at(-1);

  await press('مهمة جديدة');
  write('المهمة', 'راجع الحساب');
  await press('حفظ المهمة');
  // An empty company marks the task as personal.
  expect(lastRequest()).toMatchObject({ action: 'hub.task', title: 'راجع الحساب', company: '' });

  await press('مهمة جديدة');
  await press('فؤاد للإلكترونيات');
  write('المهمة', 'عدّ الصناديق');
  await press('حفظ المهمة');
  // Nobody was chosen in the form, so the assignee must have been filled in with the author.
  expect(lastRequest()).toMatchObject({ action: 'hub.task', company: '2', assignee: '2' });

  fireEvent.press(screen.getAllByText('تعديل المهمة وتوزيعها')[0]!);
  await wait();
  write('المهمة', 'جرد المخزن');
  await press('حفظ المهمة');
  // A time rebuilt from the field alone would end in zero seconds and milliseconds, which the
  // check below rules out.
  const { due } = lastRequest() as { due: string };
  expect(lastRequest()).toMatchObject({ action: 'hub.task.update', title: 'جرد المخزن' });
  // The field shows no seconds, but the stored time must keep them.
  expect(due).not.toMatch(/:00\.000Z$/);
});

test('closing a request for quotes asks for confirmation, because its quotes are lost', async () => {
  const app = await showScreen(<WorkspaceScreen />, { as: 'buyer' });
  await press('إغلاق استقبال العروض');
  // Pressing the button sends nothing yet; it just raises the alert.
  expect(app.sent('POST /api/m/studio')).toEqual([]);
  // The last button of the alert is the one that confirms.
  alerts.at(-1)!.buttons.at(-1)!.onPress!();
  await wait();
  expect(app.sent('POST /api/m/studio')).toMatchObject([{ action: 'hub.close' }]);
});

test('two offers removed from a list in quick succession both stay removed', async () => {
  const app = await showScreen(<WorkspaceScreen />, { as: 'buyer', params: { section: 'lists' } });
  // Both buttons are taken before the first press, as in two quick taps.
  const [first, second] = screen.getAllByText('إزالة');
  fireEvent.press(first!);
  fireEvent.press(second!);
  await wait();
  // The first request leaves two offers and the second leaves one. Had the second been built from
  // the list as first loaded, it would have brought the first offer back.
  expect(app.sent('POST /api/m/studio')).toMatchObject([
    { name: 'المكتب الجديد', offers: ['armchair-1-1', 'table-m2-1'] },
    { name: 'المكتب الجديد', offers: ['table-m2-1'] },
  ]);
});

test('an emptied delivery note of a contract’s stage is sent as empty', async () => {
  const app = await showScreen(<WorkspaceScreen />, {
    as: 'seller',
    params: { section: 'contracts' },
    // Makes the studio replies carry the status `disputed`, so the stage is tested in that state.
    prepare: (marketplace) => replaceInReplies(marketplace, /studio$/, { status: 'disputed' }),
  });
  fireEvent.press(screen.getAllByText('تسليم المرحلة')[0]!);
  await wait();
  // `evidence` must arrive as an empty string. If it were left out, `toMatchObject` would fail.
  write('ما تم تسليمه ورابط العمل إن وجد', '');
  await press('حفظ');
  expect(app.sent('POST /api/m/studio')).toMatchObject([{ status: 'submitted', evidence: '' }]);
});

test('a retry after a failed first load shows the page without the error', async () => {
  const app = await showScreen(<WorkspaceScreen />, {
    as: 'buyer',
    // The failure is set up before the screen loads, so it hits the first request.
    prepare: ({ misbehave }) => void misbehave({ path: '/api/m/studio', how: { status: 503 } }),
  });
  expect(screen.getByText('تعذّر تحميل البيانات')).toBeTruthy();
  // Ends the failure, so the retry can succeed.
  app.marketplace.behave();
  await press('إعادة المحاولة');
  expect(screen.getByText('طباعة 500 كتيب لمؤتمر')).toBeTruthy();
  expect(screen.queryByText('إعادة المحاولة')).toBeNull();
});

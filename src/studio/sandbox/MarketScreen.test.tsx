/*
 * Renders the whole market screen and checks what its sections send and show. The first test
 * follows typed store fields through a toggle, a change of tab and a save; the second applies to
 * jobs out of order and compares the rows after each press.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { press, showScreen, wait, write } from '@/testing/showScreen';

import { MarketScreen } from './MarketScreen';

test('saving the store sends all typed fields, and changing the section drops unsaved ones', async () => {
  const app = await showScreen(<MarketScreen />, { as: 'seller', params: { section: 'store' } });
  // A function, so that every use finds the input as currently rendered; changing tabs mounts a
  // new one.
  const name = () => screen.getByLabelText('اسم المتجر');
  fireEvent.changeText(name(), 'فؤاد ستور');
  await press('تفعيل رد التوفر التلقائي التجريبي');
  // The toggle sends the saved store, so the name typed just before is absent from the request.
  expect(app.sent('POST /api/m/market').at(-1)).toMatchObject({
    name: 'فؤاد للإلكترونيات',
    autoReply: true,
  });
  // Leaving and returning clears the typed texts, which brings the saved name back.
  await press('السيرة والتقديم');
  await press('متجري والترويج');
  expect(name().props.value).toBe('فؤاد للإلكترونيات');

  fireEvent.changeText(name(), 'فؤاد ستور');
  // Typed in Arabic-Indic digits, while the request below must carry '12'.
  write('خصم مجموعات متجرك % (0–30)', '١٢');
  await press('حفظ المتجر وقالب الرد');
  expect(app.sent('POST /api/m/market').at(-1)).toMatchObject({
    name: 'فؤاد ستور',
    discount: '12',
  });
  expect(screen.getByText('تم حفظ المتجر.')).toBeTruthy();
});

test('jobs keep their places in the list after an application', async () => {
  const { sent } = await showScreen(<MarketScreen />, { as: 'buyer', params: { section: 'jobs' } });
  // The pattern matches both button titles, so a row yields a flag before and after its
  // application, in list order.
  const appliedFlags = () =>
    screen
      .getAllByText(/^(أوافق وأتقدم لهذه الوظيفة|تم التقديم)$/)
      .map(({ props }) => props.children === 'تم التقديم');
  // The rows after the first three must stay unchanged throughout.
  const otherFlags = appliedFlags().slice(3);
  // Applies to the third job, then to the first and the second.
  for (const [index, applied] of [
    [2, [false, false, true]],
    [0, [true, false, true]],
    [1, [true, true, true]],
  ] as const) {
    // The position is looked up afresh at each press. If an applied job left the list, the later
    // presses would hit the wrong rows.
    fireEvent.press(screen.getAllByText(/^(أوافق وأتقدم لهذه الوظيفة|تم التقديم)$/)[index]!);
    await wait();
    expect(appliedFlags()).toEqual([...applied, ...otherFlags]);
  }
  expect(sent('POST /api/m/market')).toHaveLength(3);
  expect(screen.getAllByText(/ • قيد المراجعة$/)).toHaveLength(3);
});

/*
 * Runs the suggestions screen against a simulated market and checks what the user sees, which
 * alerts appear and which requests go out. The cases cover a sent suggestion, a refused one, an
 * unsent one that the user leaves, and a guest. Alerts are only recorded by the simulated phone,
 * so a test reads the newest one and presses its buttons itself.
 */
import { screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { SuggestionsScreen } from './SuggestionsScreen';

const SUGGESTION = 'POST /api/m/suggestions';

test('a suggestion needs a long enough text, and appears in the list once it is sent', async () => {
  const { sent } = await showScreen(<SuggestionsScreen />, { as: 'seller' });
  screen.getByText('لم ترسل اقتراحات بعد');
  await press('مشكلة أو خطأ');
  // The line break in the title is deliberate: the request below must carry one space in its
  // place.
  write('عنوان الاقتراح', 'الصور\nمقلوبة');
  await press('إرسال الاقتراح');
  expect(alerts.at(-1)?.text).toBe('اشرح فكرتك في 15 حرفًا على الأقل.');
  // The empty text has 0 of the 15 characters needed, so the form must stop before any request.
  expect(sent(SUGGESTION)).toEqual([]);

  write('اشرح فكرتك', 'تظهر صور هاتفي بالعرض بعد رفعها.');
  await press('إرسال الاقتراح');
  expect(sent(SUGGESTION)).toEqual([
    {
      topic: 'bug',
      title: 'الصور مقلوبة',
      body: 'تظهر صور هاتفي بالعرض بعد رفعها.',
      contact: 'app',
    },
  ]);
  expect(alerts.at(-1)?.title).toBe('شكرًا لك!');
  screen.getByText('الصور مقلوبة');
  screen.getByText('جديد');
  // An accepted suggestion empties the form, while its title is now found in the list.
  expect(screen.getByLabelText('عنوان الاقتراح').props.value).toBe('');
});

test('a refused suggestion stays in the form', async () => {
  await showScreen(<SuggestionsScreen />, {
    as: 'buyer',
    // The market answers the POST with status 500, while loading the list still works.
    prepare: (market) =>
      void market.misbehave({ path: /suggestions/, method: 'POST', how: { status: 500 } }),
  });
  write('عنوان الاقتراح', 'وضع ليلي تلقائي');
  write('اشرح فكرتك', 'يتبع التطبيق وقت الغروب.');
  await press('إرسال الاقتراح');
  expect(alerts.at(-1)?.title).toBe('لم تكتمل العملية');
  screen.getByDisplayValue('وضع ليلي تلقائي');
});

test('leaving a suggestion that isn’t sent asks for confirmation', async () => {
  const { address } = await showScreen(<SuggestionsScreen />, { as: 'buyer' });
  write('اشرح فكرتك', 'يتبع التطبيق وقت الغروب.');
  await press('رجوع');
  const { title, buttons } = alerts.at(-1)!;
  expect([title, address()]).toEqual(['الخروج دون حفظ؟', '/screen']);
  // Until this handler runs, the address stays "/screen".
  buttons.find(({ text }) => text === 'خروج')?.onPress?.();
  await wait();
  expect(address()).toBe('/');
});

test('a guest sees what suggestions are for, and no request is sent', async () => {
  const { sent } = await showScreen(<SuggestionsScreen />);
  screen.getByText('عندك فكرة تجعل تافريو أفضل؟');
  screen.getByText('تسجيل الدخول');
  expect(sent('GET /api/m/suggestions')).toEqual([]);
});

/*
 * Runs the whole screen as a seller or a buyer, finds controls by their Arabic labels, and checks
 * what is shown and which bodies are posted. The tests are mainly about typed text: when it has to
 * survive leaving a form, and when it has to go. Each test renders its own screen, so none depends
 * on another.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { JourneysScreen } from './JourneysScreen';

test('an unsent quote is kept while the provider goes back to the request', async () => {
  await showScreen(<JourneysScreen />, { as: 'seller' });
  await press('طلباتي · تحديثان');
  await press('كنبة ركنة مودرن بيج 3 متر مع ترابيزة');
  await press('إعداد عرض السعر');
  write('سعر الوحدة', '1500');
  // Closing removes the form from the screen, so the price can only come back from the drafts that
  // the screen holds.
  await press('رجوع دون إرسال');
  screen.getByText('متطلبات متفق عليها للمراجعة');
  await press('إعداد عرض السعر');
  screen.getByDisplayValue('1500');
});

test('unsaved terms of a service are kept while the form is closed', async () => {
  const { sent } = await showScreen(<JourneysScreen />, { as: 'seller' });
  await press('إعلاناتي والخدمات');
  // Several listings show this button, so the first one is taken. It is the same listing both
  // times, which the draft depends on.
  const open = async () => {
    fireEvent.press(screen.getAllByText('إعداد الخدمات والتوفر')[0]!);
    await wait();
  };
  await open();
  write('شروط الخدمة والإلغاء والضمان', 'الإلغاء مجاني قبل يوم.');
  await press('رجوع');
  await open();
  screen.getByDisplayValue('الإلغاء مجاني قبل يوم.');
  await press('حفظ إعدادات الإعلان');
  expect(sent('POST /api/m/specialists')).toMatchObject([{ terms: 'الإلغاء مجاني قبل يوم.' }]);
});

test('saving the services of a listing drops one that it can no longer offer', async () => {
  const { sent } = await showScreen(<JourneysScreen />, {
    as: 'seller',
    // The reply claims that both services are enabled, though this listing can only offer the
    // repair.
    prepare: (market) =>
      replaceInReplies(market, /specialists$/, { enabled: ['lesson', 'repair'] }),
  });
  await press('إعلاناتي والخدمات');
  // The value picks the button of the one listing whose title starts with this word.
  const settingsButton = { name: 'إعداد الخدمات والتوفر', value: { text: /^كنبة/ } };
  fireEvent.press(screen.getByRole('button', settingsButton));
  await wait();
  await press('حفظ إعدادات الإعلان');
  expect(sent('POST /api/m/specialists')).toMatchObject([{ enabled: ['repair'] }]);
  // The button belongs to the list, so finding it shows that the form has closed.
  screen.getByRole('button', settingsButton);
});

test('a note can’t be changed while it is being sent', async () => {
  const { marketplace } = await showScreen(<JourneysScreen />, { as: 'seller' });
  await press('طلباتي · تحديثان');
  await press('كنبة ركنة مودرن بيج 3 متر مع ترابيزة');
  const noteLabel = 'تفاصيل الإجراء أو ملاحظة للطرف الآخر';
  write(noteLabel, 'سأرسل السعر غدًا.');
  // The delay keeps the request under way long enough to look at the field before the reply.
  marketplace.misbehave({ method: 'POST', path: '/api/m/specialists', how: { delay: 3000 } });
  await press('إضافة تحديث أو ملاحظة');
  expect(screen.getByLabelText(noteLabel).props.editable).toBe(false);
  await wait(3000);
  // Once the note is sent, the field is empty again.
  expect(screen.getByLabelText(noteLabel).props).toMatchObject({ value: '' });
});

test('a typed note is cleared when another request opens', async () => {
  await showScreen(<JourneysScreen />, { as: 'buyer' });
  const noteLabel = 'تفاصيل الإجراء أو ملاحظة للطرف الآخر';
  await press('طلباتي · تحديثان');
  await press('دراجة جبلية ترينكس مقاس 27.5 بفرامل ديسك');
  write(noteLabel, 'أحتاج الخوذة أيضًا.');
  await press('رجوع');
  await press('الخدمات المتاحة');
  await press('تصنيع وتخصيص حسب الطلب');
  // The patterns match the start of each label.
  for (const field of [/^التصميم/, /^الخامات/, /^شروط قبول/]) write(field, 'كما اتفقنا');
  await press('إرسال الطلب لصاحب الإعلان');
  // Sending opens the new request, whose note field has the same label; the text for the bicycle
  // must not turn up there.
  expect(screen.getByLabelText(noteLabel)).toHaveDisplayValue('');
});

test('cancelling a request asks for confirmation, even if a note was typed', async () => {
  const { sent } = await showScreen(<JourneysScreen />, { as: 'seller' });
  await press('طلباتي · تحديثان');
  await press('كنبة ركنة مودرن بيج 3 متر مع ترابيزة');
  write('تفاصيل الإجراء أو ملاحظة للطرف الآخر', 'سأرسل السعر غدًا.');
  await press('إلغاء الطلب مع توضيح السبب');
  // A function, so that each call reads the requests sent up to then.
  const steps = () => sent('POST /api/m/specialists').map((body) => (body as Action).action);
  expect(steps()).not.toContain('journey.cancel');
  // The second button of the alert confirms; until it is pressed, nothing is cancelled.
  alerts.at(-1)?.buttons[1]?.onPress?.();
  await wait();
  expect(steps()).toContain('journey.cancel');
});

type Action = { action: string };

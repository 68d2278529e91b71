/*
 * Watches a buyer's stories over time and replies to one. Time moves by explicit waits, and
 * whether a story has advanced is judged by comparing all texts on the screen before and after.
 */
import { expect, test } from './test';

test('stories advance by themselves, pause while a menu is open, and disappear with a blocked seller', async ({
  phone,
}) => {
  await phone.open('/', { as: 'buyer' });
  await phone.press('إعلانات مميزة من ركن الموبايل · جديدة');
  await phone.shows('ضمان شهرين من المحل');
  await phone.wait(30_000);
  await phone.press('المزيد');
  // These 60 seconds would carry the stories on if the open menu didn't stop them.
  await phone.wait(60_000);
  await phone.press('حظر المستخدم');
  await phone.answer('حظر');
  await phone.hides('ضمان شهرين من المحل');
  const nextStory = phone.texts.join();
  // The next story gets its own full time: unchanged after 44 seconds, replaced by 46.
  await phone.wait(44_000);
  expect(phone.texts.join()).toBe(nextStory);
  await phone.wait(2000);
  expect(phone.texts.join()).not.toBe(nextStory);

  await phone.press('إغلاق');
  await phone.shows('ماذا تريد أن تنجز اليوم؟');
  await phone.hides('ركن الموبايل');
});

test('the keyboard’s send key sends the whole reply to a story', async ({ phone }) => {
  await phone.open('/', { as: 'buyer' });
  // Another seller: the test above may have blocked the first one.
  await phone.press('إعلانات مميزة من رحلات سيناء · جديدة');
  await phone.type('رسالة إلى رحلات سيناء', 'هل يوجد مكان يوم الجمعة؟', { submit: true });
  await phone.press('فتح المحادثة');
  await phone.shows('هل يوجد مكان يوم الجمعة؟');
});

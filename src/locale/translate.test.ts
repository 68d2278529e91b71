import { readDecimal } from '@/lib/digits';
import { layoutDirection } from '@/platform/direction';

import { AVAILABILITY_PHRASES } from './dictionaries/availability';
import { toEnglish } from './english';
import { joined } from './joined';
import { setLanguage } from './language';
import { appLocale, translate } from './translate';

test('`translate` and appLocale follow the language', () => {
  setLanguage('ar');
  expect([translate('إلغاء'), appLocale()]).toEqual(['إلغاء', 'ar-EG']);
  setLanguage('en');
  expect([translate('إلغاء'), appLocale()]).toEqual(['Cancel', 'en-US']);
  expect(translate(undefined as unknown as string)).toBeUndefined();
});

test.each([
  // Whole texts, with any white space.
  [' إلغاء\n', ' Cancel\n'],
  ['سوقك  في\nمنطقتك', 'Buy and sell near you'],
  ['، ', ', '],
  ['  ', '  '],
  ['العربية', 'العربية'],
  ['لا يعرفه أحد ', 'لا يعرفه أحد '],
  // Names of places that are spelled alike, and words with two meanings.
  ['عُمان', 'Oman'],
  ['عمّان', 'Amman'],
  ['تونس', 'Tunisia'],
  ['قرب تونس', 'Near Tunis'],
  ['صور', 'photos'],
  ['قرب صور', 'Near Sur'],
  ['من', 'of'],
  ['في الإمارات ودول أخرى', 'In the UAE and other countries'],
  ['الإعلان يظهر لمستخدمي الإمارات.', 'People in the UAE will see it.'],
  ['يعلن من جزر القمر', 'Posted from the Comoros'],
  ['الإمارات · كل دبي', 'United Arab Emirates · all of Dubai'],
  ['ر.س', 'ر.س'],
  // Templates: the longest one that matches is used, and the texts in its placeholders are translated.
  ['عرض الإعلانات في الجيزة · المعادي', 'Show listings in Giza · Maadi'],
  ['عرض الإعلانات في الجيزة', 'Show listings in Giza'],
  ['عرض سعر: 500 ج.م', 'Offer: 500 EGP'],
  [' · مرتجع 3 ', ' · Returned 3'],
  ['2 items كل 1 day', '2 items every day'],
  ['2 items كل 30 days', '2 items every 30 days'],
  ['وصلت إلى الحد (3 دول).', 'You reached the limit (3 countries).'],
  ['السلعة في $& شارع', 'Item in \u2068$& شارع\u2069'],
  ['السلعة في شارع L خلف النادي', 'Item in \u2068شارع L خلف النادي\u2069'],
  // The template "طلب {0}" translates "طلب 12", but not every sentence that begins with "طلب".
  ['طلب حجز من سارة', 'طلب حجز من سارة'],
  ['اكتب سببًا أوضح.', 'اكتب سببًا أوضح.'],
  ['نراجع كل الطلبات', 'نراجع كل الطلبات'],
  ['طلب 12', 'Order 12'],
  ['حذف \u2068غرفة سارة\u2069', 'Delete \u2068غرفة سارة\u2069'],
  // The server sometimes leaves out the space before a number.
  ['اكتب عنوانًا من5 إلى120 حرفًا.', 'Enter a title of 5 to 120 characters.'],
  ['اختر مدة من1 إلى180 يومًا.', 'Choose from 1 to 180 days.'],
  ['الحد24 ميجا للفيديو و8 ميجا للصور.', 'The limit is 24 MB for videos and 8 MB for photos.'],
  ['الملف أكبر من8 ميجا.', 'The file is larger than 8 MB.'],
  ['شقة3 لا يعرفها أحد', 'شقة3 لا يعرفها أحد'],
  // Times and counts from the server.
  ['منذ ساعة', '1 hour ago'],
  ['منذ يومين', '2 days ago'],
  ['منذ 18 يومًا', '18 days ago'],
  ['3 سنوات', '3 years'],
  ['أقل مدة للحجز 3 ليالٍ.', 'The minimum stay is 3 nights.'],
  ['طلب من متجرين', 'Order from 2 stores'],
  ['بلاغان', '2 reports'],
  // Lists are translated if every name in them is known.
  ['القاهرة، الجيزة +2', 'Cairo, Giza +2'],
  ['عرض الإعلانات في القاهرة، الجيزة', 'Show listings in Cairo, Giza'],
  ['القاهرة، شارع لا يعرفه أحد', 'القاهرة، شارع لا يعرفه أحد'],
  // Each line is translated by itself.
  ['متاح 2\nمجاني', '2 available\nFree'],
  // Texts that end with an amount, a time or a user's own words. Those words stay as typed.
  ['أهلًا، صور', 'Hello, صور'],
  ['عرض سعر: 500', 'Offer: 500'],
  ['إيقاف التسجيل · 12 ث', 'Stop recording · 12 s'],
  ['عرض سعر جديد: 860,000 ج.م', 'New offer: 860,000 EGP'],
  ['2,200 ج.م · قطة بيضاء', '2,200 EGP · \u2068قطة بيضاء\u2069'],
])('toEnglish(%j) is %j', (arabic, english) => {
  expect(toEnglish(arabic)).toBe(english);
});

test('toEnglish uses AVAILABILITY_PHRASES for whole texts only', () => {
  const text = 'الاحتفاظ بالحالة الحالية';
  expect(toEnglish(text)).toBe(AVAILABILITY_PHRASES[text]);
  expect(toEnglish(`قرب ${text}`)).not.toContain(AVAILABILITY_PHRASES[text]);
});

test.each([
  ['resembles a template', toEnglish, `${'كلمة '.repeat(130)} - إعلان رقم 5`],
  ['opens marks and closes none', toEnglish, `طلب ${'\u2068'.repeat(50_000)}`],
  ['is one long Latin word', (text: string) => joined([text, 'ب']), `${'a'.repeat(50_000)}ب`],
  [
    'has many empty lines',
    (text: string) => layoutDirection.directed(text, 'rtl'),
    `${'\r'.repeat(50_000)}ب`,
  ],
  ['is nearly a number', readDecimal, `${'1'.repeat(50_000)}x`],
])('a long text that %s is read quickly', (_what, read, text) => {
  const start = performance.now();
  read(text);
  expect(performance.now() - start).toBeLessThan(500);
});

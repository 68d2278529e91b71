/*
 * Tests the rules for a profile's details: which input is refused with which sentence, and how
 * accepted input is tidied. The refusals are a table of input and message, while the accepted
 * cases compare the returned details.
 */
import { validateProfile } from './detailsRules';

/**
 * Has the form of an uploaded picture's path, with lowercase hex digits. The same path in capitals
 * is refused below.
 */
const picture = '/media/0f8fad5b-d9cb-469f-a165-70867728950e.jpg';

// The row with two wrong fields fixes the order: the website is checked before the headline.
// Thirteen blank words are refused because they are counted before blanks are dropped.
test.each([
  [{ website: 'shop.example' }, 'اكتب رابط موقع كاملًا يبدأ بـ \u2066https://\u2069'],
  [{ website: 'https://me@shop.example' }, 'رابط الموقع غير صالح.'],
  [{ website: 'javascript:alert(1)' }, 'رابط الموقع غير صالح.'],
  [
    { website: 'shop', headline: 'x'.repeat(101) },
    'اكتب رابط موقع كاملًا يبدأ بـ \u2066https://\u2069',
  ],
  [{ visibility: 'friends' }, 'اختر مستوى ظهور صحيحًا.'],
  [{ avatar: picture.toUpperCase() }, 'اختر صورة من جهازك.'],
  [{ cover: '/media/someone-else.jpg' }, 'اختر صورة من جهازك.'],
  [{ headline: 'x'.repeat(101) }, 'تجاوزت الحد المسموح لحقل headline.'],
  [{ bio: 5 }, 'بيانات الملف غير صحيحة.'],
  [{ skills: 'طبخ' }, 'قائمة غير صحيحة.'],
  [{ skills: Array(13).fill('') }, 'حتى 12 عنصرًا، وكل عنصر 60 حرفًا.'],
])('%j is refused: %s', (details, sentence) => {
  expect(() => validateProfile(details)).toThrow(sentence);
});

test('validateProfile trims texts, removes repeated ones and keeps older pictures', () => {
  // Missing input gives the defaults, which serve as the base for the comparison below.
  const blank = validateProfile(undefined);
  expect(blank).toMatchObject({ avatar: '', skills: [], visibility: 'public' });
  // Doesn't have the form of an uploaded path, so it passes only because it is listed as a current
  // picture.
  const old = '/media/from-long-ago.jpg';
  expect(
    validateProfile(
      {
        avatar: picture,
        cover: old,
        headline: ` ${'x'.repeat(100)} `,
        skills: ['طبخ', ' طبخ ', ''],
        website: 'http://shop.example/a',
        visibility: 'members',
      },
      false,
      [old],
    ),
  ).toEqual({
    ...blank,
    avatar: picture,
    cover: old,
    headline: 'x'.repeat(100),
    skills: ['طبخ'],
    website: 'http://shop.example/a',
    visibility: 'members',
  });
});

test('validateProfile accepts a file of the phone only with localFiles', () => {
  const local = { avatar: 'file:///cache/me.png' };
  expect(validateProfile(local, true)).toMatchObject(local);
  expect(() => validateProfile(local)).toThrow('اختر صورة من جهازك.');
  expect(() => validateProfile({ cover: '/etc/x.jpg' }, true)).toThrow('اختر صورة من جهازك.');
});

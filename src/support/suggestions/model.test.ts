/*
 * Checks validateSuggestion with one valid idea and small changes to it: the first table expects a
 * refusal with its exact message, the second a cleaned value.
 */
import { validateSuggestion } from './model';

/**
 * Valid as it stands, so a refusal below can come only from the changed field.
 */
const idea = {
  topic: 'bug',
  title: 'فلتر للسنة',
  body: 'أريد تصفية السيارات حسب السنة.',
  contact: 'phone',
};

// The lengths sit just outside the limits: 3, 121, 14 and 3001 characters. "toString" is a name
// that every object inherits, and it must not pass as a topic.
test.each([
  [{ topic: 'Bug' }, 'اختر نوع الاقتراح.'],
  [{ topic: 'toString' }, 'اختر نوع الاقتراح.'],
  [{ title: '  اسم  ' }, 'اكتب عنوانًا للاقتراح من 4 أحرف على الأقل.'],
  [{ title: 'ا'.repeat(121) }, 'العنوان طويل: الحد 120 حرفًا.'],
  [{ body: `  ${'ا'.repeat(14)}  ` }, 'اشرح فكرتك في 15 حرفًا على الأقل.'],
  [{ body: 'ا'.repeat(3001) }, 'التفاصيل طويلة: الحد 3000 حرف.'],
  [{ title: null }, 'اكتب عنوانًا للاقتراح من 4 أحرف على الأقل.'],
])('validateSuggestion refuses %j', (change, error) => {
  expect(validateSuggestion({ ...idea, ...change })).toEqual({ ok: false, error });
});

// The second object lists only what cleaning alters. Blank lines inside the text survive: 9 + 2 +
// 7 = 18 characters.
test.each([
  [{}, {}],
  [{ title: ' سن\n\tسن ' }, { title: 'سن سن' }],
  [{ body: `\n${'ا'.repeat(9)}\n\nسطر آخر ` }, { body: `${'ا'.repeat(9)}\n\nسطر آخر` }],
  [{ body: 'ا'.repeat(3000) }, {}],
  [{ contact: 'email' }, { contact: 'app' }],
])('validateSuggestion cleans %j', (change, cleaned) => {
  expect(validateSuggestion({ ...idea, ...change })).toEqual({
    ok: true,
    value: { ...idea, ...change, ...cleaned },
  });
});

/*
 * Checks which categories a search text finds and which comes first. A small list made here covers
 * the matching of words, and the server's full list covers the ranking, where everyday names must
 * beat chance matches in earlier categories. The language is global state, so it goes back to
 * Arabic after each test.
 */
import type { MetaCategory } from '@/core/wire/meta';
import { setLanguage } from '@/locale/language';

import { CATEGORIES } from '../../../server/categories';
import { matchingCategories } from './model';

const category = (slug: string, name: string, ...subs: string[]): MetaCategory => ({
  id: 1,
  slug,
  name,
  icon: '',
  tint: '',
  subs: subs.map((sub, id) => ({ id, slug: sub, name: sub, parent_id: 1 })),
});

const cats = [
  category('cars', 'سيارات', 'سيارات للبيع', 'قطع غيار'),
  category('real-estate', 'عقارات', 'شقق للبيع', 'أراضٍ للبيع'),
];

afterEach(() => setLanguage('ar'));

// Words may match in different names of one category: the third case finds one word in a
// subcategory and the other in the category's name. In the last case each word matches, but in
// different categories, so nothing is found.
test.each([
  ['', ['cars', 'real-estate']],
  ['للبيع', ['cars', 'real-estate']],
  ['قطع سيارات', ['cars']],
  ['اراض', ['real-estate']],
  ['قطع شقق', []],
])('matchingCategories of "%s" are %j', (text, slugs) =>
  expect(matchingCategories(cats, text).map(({ slug }) => slug)).toEqual(slugs),
);

test.each([
  ['ثلاجة', 'electronics'],
  ['غساله', 'electronics'],
  ['شقة', 'real-estate'],
  ['ايفون', 'mobiles'],
  ['iPhone', 'mobiles'],
  ['سيارة', 'cars'],
  ['عربية', 'cars'],
  ['لاب توب', 'electronics'],
  ['كنبة', 'furniture'],
  ['كرسي سيارة', 'baby-kids'],
  // These words are also part of a longer word in an earlier category.
  ['قطة', 'animals'],
  ['دراجة', 'sports'],
  ['كتاب', 'books-hobbies'],
  ['شاحن', 'mobiles'],
  ['شاشة', 'electronics'],
])('of all categories, "%s" finds %s first', (text, slug) =>
  expect(matchingCategories(CATEGORIES, text)[0]?.slug).toBe(slug),
);

test('matchingCategories searches the English names in English', () => {
  setLanguage('en');
  expect(matchingCategories(cats, 'real ESTATE').map(({ slug }) => slug)).toEqual(['real-estate']);
});

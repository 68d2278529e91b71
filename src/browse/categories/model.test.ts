import type { MetaCategory } from '@/core/wire/catalog';
import { settleLanguage } from '@/locale/language';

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

afterEach(() => settleLanguage('ar'));

test.each([
  ['', ['cars', 'real-estate']],
  ['للبيع', ['cars', 'real-estate']],
  ['قطع سيارات', ['cars']],
  ['اراض', ['real-estate']],
  ['قطع شقق', []],
])('"%s" finds %j', (typed, slugs) =>
  expect(matchingCategories(cats, typed).map(({ slug }) => slug)).toEqual(slugs),
);

test('English names are searched in English', () => {
  settleLanguage('en');
  expect(matchingCategories(cats, 'real ESTATE').map(({ slug }) => slug)).toEqual(['real-estate']);
});

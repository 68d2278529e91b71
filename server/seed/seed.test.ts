/** @jest-environment node */
import { CATEGORIES, sectionOf } from '../catalogue';
import { canDraw } from '../drawings/draw';
import { LISTINGS } from './listings';
import { BOOKSHOP } from './listings/books';
import { readListings } from './listingText';

const listings = [...LISTINGS, BOOKSHOP].flatMap(readListings);

test('every category has something to show, and every picture can be drawn', () => {
  const shown = new Set(listings.map(({ sub }) => sectionOf(sub).cat.slug));
  expect(CATEGORIES.filter(({ slug }) => !shown.has(slug))).toEqual([]);
  const pictures = listings.flatMap(({ pictures }) => pictures.map((name) => name.split(' ')[0]!));
  expect(pictures.filter((name) => !canDraw(name))).toEqual([]);
});

test.each([
  ['phones | 5 | طنطا | karim | 2h', 'condition=مكسور'],
  ['phones | 5 | طنطا | karim | 2h', 'wings=2'],
  ['phones | غال | طنطا | karim | 2h', ''],
  ['phones | 5 | طنطا | karim | أمس', ''],
  ['rockets | 5 | طنطا | karim | 2h', ''],
])('a mistake in the text is refused: %s %s', (facts, specs) => {
  expect(() => readListings(`عنوان\n${facts}\n${specs}\nوصف`)).toThrow();
});

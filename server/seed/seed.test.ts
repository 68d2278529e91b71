/** @jest-environment node */
import { HOUR } from '@/lib/durations';

import { CATEGORIES, sectionOf } from '../categories';
import { canDraw } from '../drawings/draw';
import { toDaytime } from './daytime';
import { LISTINGS } from './listings';
import { BOOKSHOP } from './listings/books';
import { readListings } from './listingText';

/**
 * Reads `BOOKSHOP` too, since it is kept apart from `LISTINGS`.
 */
const listings = [...LISTINGS, BOOKSHOP].flatMap(readListings);

test('every category has a seeded listing, and every picture can be drawn', () => {
  // A listing names only its subcategory, so `sectionOf` finds the category that counts as
  // covered.
  const seededSlugs = new Set(listings.map(({ sub }) => sectionOf(sub).cat.slug));
  expect(CATEGORIES.filter(({ slug }) => !seededSlugs.has(slug))).toEqual([]);
  // Only the first word names the drawing, so the words after it are dropped before `canDraw`
  // checks it.
  const pictures = listings.flatMap(({ pictures }) => pictures.map((name) => name.split(' ')[0]!));
  expect(pictures.filter((name) => !canDraw(name))).toEqual([]);
});

test('seeded meetings are by day, whenever the marketplace starts', () => {
  const hours = Array.from({ length: 24 }, (_, hour) => {
    const time = toDaytime(Date.UTC(2026, 0, 5, hour, 20));
    // Adding two hours turns UTC into Egyptian winter time. The zero-padded "HH:MM" then compares
    // correctly as text.
    return new Date(time + 2 * HOUR).toISOString().slice(11, 16);
  });
  expect(hours.filter((time) => time < '10:00' || time > '19:00')).toEqual([]);
});

test.each([
  ['phones | 5 | طنطا | karim | 2h', 'condition=مكسور'],
  ['phones | 5 | طنطا | karim | 2h', 'wings=2'],
  ['phones | غال | طنطا | karim | 2h', ''],
  ['phones | 5 | طنطا | karim | أمس', ''],
  ['rockets | 5 | طنطا | karim | 2h', ''],
])('readListings throws for the invalid listing "%s" "%s"', (facts, specs) => {
  // The four lines are title, facts, specs and body. The first two cases keep the facts and vary
  // the specs.
  expect(() => readListings(`عنوان\n${facts}\n${specs}\nوصف`)).toThrow();
});

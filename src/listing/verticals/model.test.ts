/*
 * Checks, in two tables, which cars a fitment covers and how it is written, and which panels a
 * listing gets. Everything tested here is a plain function, so no screen is rendered.
 */
import type { PartFitment } from '@/core/wire/autos';

import { fitmentText, isCompatible, panelsFor } from './model';

/**
 * The car in all fitment cases: each row changes only the fitment.
 */
const car = { id: 1, make: 'كيا', model: 'ريو', year: 2018, trim: '', nickname: '' };
/**
 * An empty model stands for all models of the make.
 */
const fitmentOf = (fields: Partial<PartFitment> = {}): PartFitment => ({
  make: 'كيا',
  model: '',
  ...fields,
});

// Both years are inclusive, so 2018–2018 covers the 2018 car. A `yearTo` of 0 leaves the range
// open, as does a missing year.
test.each<[fitting: boolean, PartFitment, written: string]>([
  [true, fitmentOf(), 'كيا (كل الموديلات)'],
  [true, fitmentOf({ model: 'ريو', yearFrom: 2018, yearTo: 2018 }), 'كيا ريو 2018–2018'],
  [true, fitmentOf({ yearFrom: 2010, yearTo: 0 }), 'كيا (كل الموديلات) 2010–…'],
  [false, fitmentOf({ yearFrom: 2019 }), 'كيا (كل الموديلات) 2019–…'],
  [false, fitmentOf({ yearTo: 2017 }), 'كيا (كل الموديلات) …–2017'],
  [false, fitmentOf({ model: 'سيراتو' }), 'كيا سيراتو'],
  [false, fitmentOf({ make: 'تويوتا' }), 'تويوتا (كل الموديلات)'],
])('`isCompatible` is %s for %j', (fitting, fitment, text) => {
  expect([isCompatible(car, [fitment]), fitmentText(fitment)]).toEqual([fitting, text]);
});

test.each([
  [{ cat: 'cars', sub: 'cars-sale' }, { status: 'sold' }, true, ['carSale', 'deal']],
  [{ cat: 'cars', sub: 'cars-sale' }, { status: 'sold' }, false, ['carSale']],
  [{ cat: 'cars', sub: 'tyres-wheels' }, { status: 'active' }, true, ['fitments']],
  [{ cat: 'cars', sub: 'motorcycles' }, { status: 'active' }, true, []],
  [{ cat: 'real-estate', sub: 'lands' }, { status: 'sold' }, true, ['property', 'deal']],
  // No `deal` panel, because the price isn't in Egyptian pounds.
  [{ cat: 'real-estate', sub: 'lands' }, { status: 'sold', currency: 'AED' }, true, ['property']],
  [{ cat: 'jobs', sub: 'drivers' }, { status: 'sold' }, true, ['job']],
])('panelsFor %j and %j, own: %s, shows %j', (info, listing, mine, names) => {
  // `toEqual` compares arrays in order, so the expected names must follow the order of the keys in
  // the result of `panelsFor`.
  const panels = Object.entries(panelsFor(info, listing, mine));
  expect(panels.filter(([, isShown]) => isShown).map(([name]) => name)).toEqual(names);
});

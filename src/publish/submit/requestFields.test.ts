/*
 * Checks which attributes and which negotiable flag `requestFields` sends. A helper fills an empty
 * real-estate form with a case's changes and builds the request from it. The table then varies the
 * subcategory and the edited listing while the answers stay the same, so a difference in the
 * result comes from these two alone.
 */
import { CODE_CATEGORIES } from '@/classifieds/codeCategories';
import { EMPTY_META } from '@/core/wire/meta';

import { emptyForm, type ListingForm } from '../form/form';
import type { FormContext } from '../form/formContext';
import { emptyOptions } from '../options';
import { requestFields } from './requestFields';

const context: FormContext = {
  home: 'EG',
  isBusiness: false,
  meta: {
    ...EMPTY_META,
    attrs: Object.fromEntries(CODE_CATEGORIES.map(({ slug, attrs }) => [slug, attrs])),
  },
};
/**
 * Land has a field for `area` but none for the other two, so a change of subcategory shows which
 * answers are dropped.
 */
const flat = { area: '150', rooms: '3', buildingAge: '12' };
const place = { _district: 'سموحة', _street: 'شارع النصر' };
/** An attribute from another version of the app, which has no field in this form. */
const foreignAttrs = { viewings: 'مساءً' };

/**
 * Without `editedListing`, the form counts as a new listing.
 */
const sentFields = (change: Partial<ListingForm>, editedListing?: FormContext['editedListing']) =>
  requestFields(
    { ...emptyForm('EG'), cat: 'real-estate', ...change },
    { ...context, editedListing },
    [],
  );

// Each row has a name, the subcategory now chosen, the edited listing and the attributes expected.
// In the last row `rooms` stays, because the original land had it without a field for it, while
// `buildingAge` goes, because it was only typed in.
test.each<[string, string, FormContext['editedListing'], object]>([
  ['a new flat', 'apartments-sale', undefined, { ...flat, ...place }],
  ['new land that was a flat at first', 'lands', undefined, { area: '150', ...place }],
  [
    'a flat that stays one',
    'apartments-sale',
    { id: 1, sub: 'apartments-sale', attrs: { ...flat, ...foreignAttrs } },
    { ...flat, ...place, ...foreignAttrs },
  ],
  [
    'a flat that becomes land',
    'lands',
    { id: 1, sub: 'apartments-sale', attrs: { ...flat, ...foreignAttrs } },
    { area: '150', ...place, ...foreignAttrs },
  ],
  [
    'land that already had rooms, and was a flat for a moment',
    'lands',
    { id: 1, sub: 'lands', attrs: { rooms: '3' } },
    { area: '150', rooms: '3', ...place },
  ],
])(
  'requestFields of %s has the answers of its kind and attributes without a field',
  (_name, sub, editedListing, sentAttrs) => {
    const attrs = { ...flat, ...place, ...foreignAttrs };
    // The attributes travel as JSON text, so they are parsed before the comparison.
    expect(JSON.parse(sentFields({ sub, attrs }, editedListing).attrs!)).toEqual(sentAttrs);
  },
);

test('requestFields never marks a gift as negotiable', () => {
  const negotiableOf = (free: boolean) => {
    const options = { ...emptyOptions(), free };
    return sentFields({ negotiable: true, options }).negotiable;
  };
  expect([negotiableOf(false), negotiableOf(true)]).toEqual(['1', '0']);
});

import { ltr } from '@/lib/ltr';

import { currencyLabel, isMarket, marketOf, MARKETS, regions } from './markets';
import {
  countries,
  countryPhone,
  maskPhone,
  normalizePhone,
  typedPhone,
  validPhone,
} from './phones';

test.each([
  ['010 1234 5678', '01012345678', true],
  ['+20 10 1234 5678', '01012345678', true],
  ['0020 10 1234 5678', '01012345678', true],
  ['20 10 1234 5678', '01012345678', true],
  ['(010) 1234-5678', '01012345678', true],
  ['٠١٠١٢٣٤٥٦٧٨', '01012345678', true],
  ['۰۱۰۱۲۳۴۵۶۷۸', '', false],
  ['+966 50 123 4567', '+966501234567', true],
  ['050 123 4567', '0501234567', false],
  ['013 1234 5678', '01312345678', false],
  ['+20 2 1234 5678', '+20212345678', true],
  ['010 1234 567x', '', false],
  ['   ', '', false],
  ['+', '+', false],
])('the phone number %s', (typed, normal, valid) => {
  expect(normalizePhone(typed)).toBe(normal);
  expect(validPhone(normalizePhone(typed))).toBe(valid);
});

test.each([
  ['010 1234 5678', 'EG', '01012345678'],
  ['10 1234 5678', 'EG', '01012345678'],
  // Copied from a page in Arabic.
  ['\u2066+20 10 1234 5678\u2069', 'EG', '01012345678'],
  ['0020 10 1234 5678', 'EG', '01012345678'],
  ['+20 010 1234 5678', 'EG', ''],
  ['۰۱۰۱۲۳۴۵۶۷۸', 'EG', '01012345678'],
  ['+966 50 123 4567', 'EG', ''],
  ['050 123 4567', 'SA', '+966501234567'],
  ['03 123 456', 'LB', '+9613123456'],
  ['77 12 34 56', 'DJ', '+25377123456'],
  ['010 1234 5678', 'XX', ''],
])('%s typed for %s', (typed, country, phone) => {
  expect(countryPhone(typed, country)).toBe(phone);
});

test.each([
  ['+966 50 123 4567', '+966501234567'],
  ['00966501234567', '+966501234567'],
  ['050 123 4567', ''],
  ['+999 50 123 4567', ''],
  ['20 10 1234 5678', '01012345678'],
])('%s typed by somebody who never chose a country', (typed, phone) => {
  expect(typedPhone(typed, { phoneCountry: 'EG', market: 'EG' })).toBe(phone);
});

test.each([
  ['055 123 4567', 'EG', 'SA', '+966551234567'],
  ['966 55 123 4567', 'EG', 'SA', '+966551234567'],
  ['010 1234 5678', 'EG', 'SA', '01012345678'],
  ['010 1234 5678', 'SA', 'EG', '01012345678'],
  ['+971 50 123 4567', 'EG', 'SA', '+971501234567'],
  // A number of both countries is the phone country's.
  ['050 123 4567', 'SA', 'AE', '+966501234567'],
  ['050 123 4567', 'AE', 'SA', '+971501234567'],
  ['055 123 4567', 'EG', 'KW', ''],
])('%s typed with a phone from %s in the market of %s', (typed, phoneCountry, market, phone) => {
  expect(typedPhone(typed, { phoneCountry, market })).toBe(phone);
});

test('people of every market can sign in, Egypt first', () => {
  const ids = countries.map(({ id }) => id);
  expect(ids[0]).toBe('EG');
  expect(new Set(ids).size).toBe(ids.length);
  for (const market of MARKETS) expect(ids).toContain(market);
});

test('markets and their currencies', () => {
  expect(['EG', 'eg', 'toString', null].map(isMarket)).toEqual([true, false, false, false]);
  expect([marketOf('eg'), marketOf(undefined), marketOf('XX', 'SA')]).toEqual(['EG', 'EG', 'SA']);
  expect(['ILS', 'USD', '', undefined].map(currencyLabel)).toEqual(['₪', 'ج.م', 'ج.م', 'ج.م']);
  expect(new Set(MARKETS.map((market) => regions[market].currency)).size).toBe(22);
});

test.each([
  ['0100 123 4567', '0100•••••67'],
  ['+966501234567', '+966••••••67'],
  ['0100123', '0100•23'],
  ['010012', '••••'],
])('%s is shown to others as %s', (phone, masked) => {
  expect(maskPhone(phone)).toBe(ltr(masked));
});

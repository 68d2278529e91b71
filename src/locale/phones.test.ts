/*
 * Checks the phone functions and the market lookups against tables of input and expected output.
 * The tables go from reading digits alone, to reading them for one country, to `typedPhone`, which
 * chooses the country from the user's phone country and market. A row for each market then ties
 * `countries` to `MARKETS`, so a change to one number pattern can show up as a wrong reading
 * elsewhere. The last tables cover how a number is shown and linked.
 */
import { ltr } from '@/lib/ltr';

import { currencyLabel, isMarket, marketOf, MARKETS, regions } from './markets';
import {
  countries,
  countryPhone,
  maskPhone,
  normalizePhone,
  typedPhone,
  validPhone,
  whatsAppLink,
} from './phones';

// The second column is the stored form, not proof of a valid number. "050 123 4567" keeps its
// digits but fails `validPhone`, because it is neither an Egyptian mobile nor has a calling code.
// Persian digits give '' here, while `countryPhone` below converts them.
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
])('normalizePhone turns "%s" into "%s"; validPhone of that is %s', (text, normal, valid) => {
  expect(normalizePhone(text)).toBe(normal);
  expect(validPhone(normalizePhone(text))).toBe(valid);
});

// The trunk prefix is dropped only from a number without a calling code. "+20 010 1234 5678" loses
// its 20, and the remaining 01012345678 is one digit too long for Egypt's pattern, so the result
// is ''.
test.each([
  ['010 1234 5678', 'EG', '01012345678'],
  ['10 1234 5678', 'EG', '01012345678'],
  // Copied from an Arabic page, with invisible direction marks.
  ['\u2066+20 10 1234 5678\u2069', 'EG', '01012345678'],
  ['0020 10 1234 5678', 'EG', '01012345678'],
  ['+20 010 1234 5678', 'EG', ''],
  ['۰۱۰۱۲۳۴۵۶۷۸', 'EG', '01012345678'],
  ['+966 50 123 4567', 'EG', ''],
  ['050 123 4567', 'SA', '+966501234567'],
  ['03 123 456', 'LB', '+9613123456'],
  ['77 12 34 56', 'DJ', '+25377123456'],
  ['010 1234 5678', 'XX', ''],
])('countryPhone reads %s for %s as "%s"', (text, country, phone) => {
  expect(countryPhone(text, country)).toBe(phone);
});

test.each([
  ['+966 50 123 4567', '+966501234567'],
  ['00966501234567', '+966501234567'],
  ['050 123 4567', ''],
  ['+999 50 123 4567', ''],
  ['20 10 1234 5678', '01012345678'],
])('typedPhone reads %s as "%s" if the user never chose a country', (text, phone) => {
  expect(typedPhone(text, { phoneCountry: 'EG', market: 'EG' })).toBe(phone);
});

// The phone country is tried before the market, and each is tried again with a plus in front. So
// "966 55 123 4567" fails for Egypt and as a local Saudi number, then passes as +966 with
// 551234567.
test.each([
  ['055 123 4567', 'EG', 'SA', '+966551234567'],
  ['966 55 123 4567', 'EG', 'SA', '+966551234567'],
  ['010 1234 5678', 'EG', 'SA', '01012345678'],
  ['010 1234 5678', 'SA', 'EG', '01012345678'],
  ['+971 50 123 4567', 'EG', 'SA', '+971501234567'],
  // A number that is valid in both countries belongs to the phone country.
  ['050 123 4567', 'SA', 'AE', '+966501234567'],
  ['050 123 4567', 'AE', 'SA', '+971501234567'],
  ['055 123 4567', 'EG', 'KW', ''],
])(
  'typedPhone reads %s with the phone country %s and the market %s as "%s"',
  (text, phoneCountry, market, phone) => {
    expect(typedPhone(text, { phoneCountry, market })).toBe(phone);
  },
);

// Numbers as people write them at home, and as the app sends them.
test.each([
  ['EG', '010 1234 5678', '01012345678'],
  ['SA', '050 123 4567', '+966501234567'],
  ['AE', '050 123 4567', '+971501234567'],
  ['KW', '5012 3456', '+96550123456'],
  ['QA', '3312 3456', '+97433123456'],
  ['BH', '3612 3456', '+97336123456'],
  ['OM', '9212 3456', '+96892123456'],
  ['JO', '079 012 3456', '+962790123456'],
  ['LB', '71 123 456', '+96171123456'],
  ['SY', '0944 567 890', '+963944567890'],
  ['IQ', '0791 234 5678', '+9647912345678'],
  ['PS', '0599 123 456', '+970599123456'],
  ['YE', '0712 345 678', '+967712345678'],
  ['LY', '091 234 5678', '+218912345678'],
  ['TN', '20 123 456', '+21620123456'],
  ['DZ', '0551 23 45 67', '+213551234567'],
  ['MA', '0650 12 34 56', '+212650123456'],
  ['MR', '22 12 34 56', '+22222123456'],
  ['SD', '011 123 4567', '+249111234567'],
  ['SO', '061 234 5678', '+252612345678'],
  ['DJ', '77 83 10 01', '+25377831001'],
  ['KM', '321 23 45', '+2693212345'],
])(
  'typedPhone in %s reads %s as local, and 010… as Egyptian except in Sudan',
  (market, localNumber, phone) => {
    const home = { phoneCountry: market, market };
    expect(typedPhone(localNumber, home)).toBe(phone);
    // In Sudan 01012345678 is too long: without its 0 it has ten digits where the pattern takes
    // nine. It must stay unread there rather than become Egyptian.
    expect(typedPhone('٠١٠ ١٢٣٤ ٥٦٧٨', home)).toBe(market === 'SD' ? '' : '01012345678');
    // One digit too many or too few must not make it an Egyptian number.
    if (market !== 'EG') {
      // Sudan shows why this matters: 011 123 4567 with an extra 1 is 01112345671, which has
      // exactly the shape of an Egyptian mobile.
      for (const slip of [`${localNumber}1`, localNumber.slice(0, -1)]) {
        expect(typedPhone(slip, home)).not.toMatch(/^01/);
      }
    }
  },
);

test('`countries` lists every market, Egypt first', () => {
  const ids = countries.map(({ id }) => id);
  expect(ids[0]).toBe('EG');
  // Lookups by id stop at the first match, so a second entry with the same id would never be used.
  expect(new Set(ids).size).toBe(ids.length);
  for (const market of MARKETS) expect(ids).toContain(market);
});

test('isMarket, marketOf and currencyLabel know the markets only', () => {
  // `isMarket` takes one argument, so the index that `map` adds does no harm. `marketOf` would
  // take it as the fallback, hence the separate calls below. "toString" is inherited by every
  // object and must not count as a market.
  expect(['EG', 'eg', 'toString', null].map(isMarket)).toEqual([true, false, false, false]);
  expect([marketOf('eg'), marketOf(undefined), marketOf('XX', 'SA')]).toEqual(['EG', 'EG', 'SA']);
  expect(['ILS', 'USD', '', undefined].map(currencyLabel)).toEqual(['₪', 'ج.م', 'ج.م', 'ج.م']);
  // `currencyLabel` returns the sign of the first market with a currency, so two markets sharing
  // one could show the wrong sign.
  expect(new Set(MARKETS.map((market) => regions[market].currency)).size).toBe(22);
});

// Four characters at the start and two at the end stay visible, with at most six dots between.
// Eleven digits give five dots, seven give one, and six would leave nothing to hide, so the whole
// number is replaced.
test.each([
  ['0100 123 4567', '0100•••••67'],
  ['+966501234567', '+966••••••67'],
  ['0100123', '0100•23'],
  ['010012', '••••'],
])('maskPhone(%s) is %s', (phone, masked) => {
  expect(maskPhone(phone)).toBe(ltr(masked));
});

// A leading 0 is replaced by the market's calling code, unless the digits form an Egyptian mobile.
// The first row has only ten digits, so it gets its 20 from the market.
test.each([
  ['010-1234 567', 'EG', '20101234567'],
  ['+966 55 123 4567', 'SA', '966551234567'],
  ['00966551234567', 'EG', '966551234567'],
  ['0551234567', 'SA', '966551234567'],
  ['0100 123-4567', 'SA', '201001234567'],
  ['٠١٠١٢٣٤٥٦٧٨', 'EG', '201012345678'],
])('whatsAppLink turns %s in the market %s into %s', (number, market, digits) =>
  expect(whatsAppLink(number, market)).toMatch(new RegExp(`/${digits}$`)),
);

/*
 * Checks validateAttributes: which sentence refuses which input, how texts and lists are cleaned,
 * and which fields are emptied because they don't apply. Most cases start from a valid phone shop
 * and change one thing.
 */
import { validateAttributes } from './attributeRules';

const shop = { type: 'retail', subtype: 'mobile_shop' };
/**
 * Passes no category check, so every slug is accepted in the tests that use it.
 */
const validBusiness = (business: object) => validateAttributes({ business }, 'business').business;

// The limits are exceeded by exactly one: six categories against 5, 201 letters against 200, 41
// digits against 40. A subtype without a type is refused too, since it belongs to none. The tax
// card is checked because the missing country counts as Egypt.
test.each([
  [{ type: 5 }, 'بيانات النشاط غير صحيحة.'],
  [{ type: 'circus' }, 'اختر نوع النشاط من القائمة.'],
  [{ type: 'retail' }, 'اختر النوع الفرعي للنشاط.'],
  [{ subtype: 'factory' }, 'النوع الفرعي لا يتبع نوع النشاط المختار.'],
  [{ ...shop, sellCategories: 'cars' }, 'قائمة غير صحيحة في بيانات النشاط.'],
  [{ ...shop, sellCategories: [...'abcdef'] }, 'حتى 5 عناصر في القائمة، وكل عنصر 60 حرفًا.'],
  [{ ...shop, sellCategories: ['boats'] }, 'اختر فئات البيع من فئات تافريو.'],
  [{ ...shop, country: 'FR' }, 'اختر بلد النشاط من القائمة.'],
  [{ ...shop, branches: ['x'.repeat(201)] }, 'حتى 20 عناصر في القائمة، وكل عنصر 200 حرفًا.'],
  [{ ...shop, taxCard: '1'.repeat(41) }, 'تجاوزت الحد المسموح لأحد حقول النشاط.'],
])('a business of %j is refused: %s', (business, sentence) => {
  expect(() => validateAttributes({ business }, 'business', (slug) => slug === 'cars')).toThrow(
    sentence,
  );
});

// The number 7 is treated as a blank, not refused, and ' cars ' equals 'cars' once trimmed.
test('texts are trimmed, lists lose blanks and repeats', () => {
  const sellCategories = [' cars ', 'cars', '', 7];
  expect(validBusiness({ ...shop, sellCategories, hours: ' 9 - 5 ' })).toMatchObject({
    sellCategories: ['cars'],
    hours: '9 - 5',
    country: 'EG',
  });
});

// The 121 letters of moq exceed its limit of 120, yet a cafe passes because the field doesn't
// apply to it; the same text is refused for a factory. Of the three numbers, Egypt keeps the first
// two, Saudi Arabia the third, and another country none.
test('validateAttributes empties fields that do not apply, without checking them', () => {
  const numbers = { commercialRegister: '1', taxCard: '2', tradeLicense: '3' };
  const hidden = { moq: 'x'.repeat(121), brands: ['بيبسي'], projects: ['برج'], licenseNumber: '9' };
  const cafe = { type: 'food_hospitality', subtype: 'cafe', ...hidden, ...numbers };
  const noExtras = { moq: '', brands: [], projects: [], licenseNumber: '' };
  expect(validBusiness(cafe)).toMatchObject({ ...noExtras, ...numbers, tradeLicense: '' });
  expect(validBusiness({ ...cafe, country: 'SA' })).toMatchObject({
    commercialRegister: '',
    taxCard: '',
    tradeLicense: '3',
  });
  expect(validBusiness({ ...cafe, country: 'other' })).toMatchObject({
    taxCard: '',
    tradeLicense: '',
  });
  expect(() => validBusiness({ ...hidden, type: 'manufacturing', subtype: 'factory' })).toThrow(
    'تجاوزت',
  );
});

// A wrong gender is refused even for a business, whose gender would be emptied anyway.
test('only personal accounts keep a gender, and only business accounts their business', () => {
  const both = { gender: 'female', business: shop };
  const person = validateAttributes(both, 'individual');
  expect([person.gender, person.business.type]).toEqual(['female', '']);
  const business = validateAttributes(both, 'business');
  expect([business.gender, business.business.type]).toEqual(['', 'retail']);
  expect(() => validateAttributes({ gender: 'x' }, 'business')).toThrow('اختر الجنس من القائمة.');
});

/*
 * Checks what addressExtra returns for good input and which sentence it refuses bad input with.
 */
import { addressExtra } from './rules';

/**
 * A valid address abroad. The refusal cases spread it and break one field at a time.
 */
const riyadh = { country: 'SA', localCity: ' الرياض ', region: 'منطقة الرياض' };

// Without a country the result is 'EG', and missing texts come back as empty strings.
test('addressExtra trims texts, and needs no names of region and city in Egypt', () => {
  expect(addressExtra({ district: ' الحي السابع ', postalCode: '11-765' })).toEqual({
    country: 'EG',
    localCity: '',
    region: '',
    postalCode: '11-765',
    district: 'الحي السابع',
  });
  expect(addressExtra(riyadh).localCity).toBe('الرياض');
});

// Each row breaks one rule: 101 letters exceed the limit of 100, and the pattern for postal codes
// takes neither Arabic digits nor a single character.
test.each([
  [{ country: 'KW' }, 'اختر مصر أو السعودية أو الإمارات.'],
  [{ ...riyadh, localCity: 'ر' }, 'اكتب المدينة والمنطقة أو الإمارة.'],
  [{ district: 'ح'.repeat(101) }, 'بيانات العنوان أطول من المسموح.'],
  [{ postalCode: '١١٧٦٥' }, 'راجع الرمز البريدي.'],
  [{ postalCode: '1' }, 'راجع الرمز البريدي.'],
])('addressExtra refuses %j', (input, sentence) => {
  expect(() => addressExtra(input)).toThrow(sentence);
});

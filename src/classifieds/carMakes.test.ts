/*
 * Checks how free text, with Arabic and Latin spellings mixed, becomes a make, a model, a part
 * number or a year. The tests run against the real table of makes, so a changed name, alias or
 * count there can break them.
 */
import {
  findMake,
  modelNames,
  normalizePartNumber,
  parseVehicle,
  validYear,
  vehicleOptions,
} from './carMakes';

test.each([
  [' TOYOTA ', 'تويوتا'],
  ['تيوتا', 'تويوتا'],
  ['Mercedes-Benz', 'مرسيدس'],
  ['رنج روفر', 'لاند روفر'],
  ['هيونداى', 'هيونداي'],
  ['تويوتا كورولا', undefined],
  ['', undefined],
])('findMake of %j is %j', (text, name) => {
  expect(findMake(text)?.name).toBe(name);
});

test('vehicleOptions has options for cars only, and for models only once the make is known', () => {
  expect(vehicleOptions('cars-rent', 'brand')).toHaveLength(41);
  expect(vehicleOptions('cars-sale', 'model', { brand: 'hyundai' })).toEqual(modelNames('هيونداي'));
  expect(vehicleOptions('cars-sale', 'model')).toBeUndefined();
  expect(vehicleOptions('cars-sale', 'year')).toBeUndefined();
  expect(vehicleOptions('motorcycles', 'brand')).toBeUndefined();
});

// Hints are searched before the text, and a known model comes back under its first name in the
// table: "X5 M" contains the word "X5". A model that the make lacks is only trimmed, and with no
// known make both hints come back as typed.
test.each([
  ['تويوتا كورولا كروس للبيع', {}, 'تويوتا', 'كورولا كروس'],
  ['', { brand: 'BMW', model: 'X5 M' }, 'بي إم دبليو', 'X5'],
  ['للبيع كيا 2020', { model: ' نادر ' }, 'كيا', 'نادر'],
  ['عربية', { brand: ' Tata ', model: 'Nano' }, 'Tata', 'Nano'],
])(
  'parseVehicle finds in %j, with the hints %j, the make %s and the model %s',
  (text, hints, make, model) => {
    expect(parseVehicle(text, hints)).toEqual({ make, model });
  },
);

test('normalizePartNumber and validYear read Arabic digits; validYear refuses years out of range', () => {
  expect(normalizePartNumber('ab-٠١. ۲۳')).toBe('AB0123');
  const next = new Date().getFullYear() + 1;
  expect([validYear('١٩٥٠'), validYear(next)]).toEqual([1950, next]);
  // An empty string turns into the number 0, so the lower limit refuses it; 2020.5 fails as it
  // isn't whole.
  for (const bad of [1949, next + 1, 2020.5, '']) {
    expect(() => validYear(bad)).toThrow('سنة الصنع غير صالحة.');
  }
});

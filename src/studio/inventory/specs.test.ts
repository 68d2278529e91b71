import { specsFrom, validateSpecs } from './specs';

test.each<Record<string, string>>([
  { watts: '1e3', requiredPowerPorts: 'pcie8 : 2, eps-4:1' },
  { socket: 'AM5', sourceDate: '2024-02-29', sourceUrl: 'https://a.example/x' },
])('validateSpecs accepts %j', (specs) => expect(validateSpecs(specs)).toBe(specs));

test.each([
  [{ watts: '0' }, 'المواصفات الرقمية'],
  [{ heightMm: '100001' }, 'المواصفات الرقمية'],
  [{ sourceUrl: 'https://me:secret@a.example' }, 'رابط مصدر'],
  [{ sourceDate: '2025-02-30' }, 'تاريخ مراجعة'],
  [{ sourceDate: '2999-01-01' }, 'تاريخ مراجعة'],
  [{ availablePowerPorts: 'pcie8:0' }, 'اكتب الموصلات'],
  [{ availablePowerPorts: 'pcie8:100' }, 'اكتب الموصلات'],
])('validateSpecs refuses %j: %s', (specs: Record<string, string>, fault) =>
  expect(() => validateSpecs(specs)).toThrow(fault),
);

test('specsFrom prefers a typed line to a field, and splits it at the first colon', () => {
  const lines = ['socket: AM5: بالمبرد', 'بلا نقطتين', 'اللون : أسود'];
  expect(specsFrom({ socket: 'AM4', watts: '' }, lines)).toEqual({
    socket: 'AM5: بالمبرد',
    اللون: 'أسود',
  });
});

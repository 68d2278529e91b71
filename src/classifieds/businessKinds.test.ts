/*
 * Pins down the label fallbacks, the extra fields per kind of business and what the public record
 * leaves out.
 */
import { emptyBusiness } from '@/core/wire/business';

import { businessExtras, businessLabel, publicBusiness } from './businessKinds';

// An unknown or empty subtype falls back to the type's name, while one that belongs to another
// type gives an empty label.
test.each([
  ['retail', 'mobile_shop', 'Mobile phones & accessories shop'],
  ['retail', 'unheard_of', 'Retail shop'],
  ['retail', '', 'Retail shop'],
  ['automotive', 'mobile_shop', ''],
  ['', 'mobile_shop', ''],
])('the label of business type "%s" with subtype "%s" is "%s"', (type, subtype, label) => {
  expect(businessLabel(type, subtype, true)).toBe(label);
});

test('businessExtras depends on the kind of business, and publicBusiness hides the tax card', () => {
  // `toEqual` compares the whole result, so a field wrongly switched on fails as well.
  const noExtras = { brands: false, projects: false, moq: false, license: null };
  expect(businessExtras('retail', 'distributor')).toEqual({ ...noExtras, brands: true, moq: true });
  expect(businessExtras('manufacturing', 'farm')).toEqual({ ...noExtras, moq: true });
  expect(businessExtras('real_estate', 'developer')).toEqual({ ...noExtras, projects: true });
  expect(businessExtras('', 'nonprofit').license?.en).toBe('Registration number');

  const business = emptyBusiness();
  expect(publicBusiness(business)).toBeNull();
  const publicInfo = publicBusiness({ ...business, type: 'retail', taxCard: '123-456' });
  expect(publicInfo).toMatchObject({ label: 'محل ومتجر تجزئة', country: 'EG' });
  // Searching the serialized text finds the number under whatever key it might leak.
  expect(JSON.stringify(publicInfo)).not.toContain('123-456');
});

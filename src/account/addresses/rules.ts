/*
 * Turns untyped address input into trimmed, checked texts, or refuses it with a sentence for the
 * user. The address form calls it before sending.
 */
import { readAddressCountry, type AddressCountry } from '@/core/wire/address';
import { deny } from '@/lib/deny';
import { or } from '@/lib/read';

import { textWithin } from '../textChecks';

interface AddressExtra {
  country: AddressCountry;
  localCity: string;
  region: string;
  postalCode: string;
  district: string;
}

const TOO_LONG = 'بيانات العنوان أطول من المسموح.';

/** Checks all fields of an address except the Egyptian city and the details. The marketplace uses it, too. */
export function addressExtra(input: Partial<Record<keyof AddressExtra, unknown>>): AddressExtra {
  // A missing country means Egypt; an unsupported one such as 'KW' becomes null and is refused.
  const country = or(readAddressCountry, null)(input.country ?? 'EG');
  if (!country) return deny('اختر مصر أو السعودية أو الإمارات.');
  // Both failures, a value that isn't text and one that is too long, give the same sentence.
  const shortText = (value: unknown, maxLength: number) =>
    textWithin(value, maxLength, TOO_LONG, TOO_LONG);
  const extra = {
    country,
    localCity: shortText(input.localCity, 100),
    region: shortText(input.region, 100),
    postalCode: shortText(input.postalCode, 12),
    district: shortText(input.district, 100),
  };
  // Lengths are measured after trimming, so ' ر ' counts as one letter and is refused. In Egypt
  // both names may be empty.
  if (country !== 'EG' && (extra.localCity.length < 2 || extra.region.length < 2)) {
    deny('اكتب المدينة والمنطقة أو الإمارة.');
  }
  // The code is optional, so an empty one skips the pattern. '11-765' passes.
  if (extra.postalCode && !/^[A-Za-z0-9 -]{2,12}$/.test(extra.postalCode)) {
    deny('راجع الرمز البريدي.');
  }
  return extra;
}

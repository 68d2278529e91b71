import { readAddressCountry, type AddressCountry } from '@/core/wire/address';
import { deny } from '@/lib/deny';
import { or } from '@/lib/read';

import { textWithin } from '../recordRules';

interface AddressExtra {
  country: AddressCountry;
  localCity: string;
  region: string;
  postalCode: string;
  district: string;
}

const TOO_LONG = 'بيانات العنوان أطول من المسموح.';

/** Checks all fields of an address except the Egyptian city and the details. The marketplace uses it, too. */
export function addressExtra(typed: Partial<Record<keyof AddressExtra, unknown>>): AddressExtra {
  const country = or(readAddressCountry, null)(typed.country ?? 'EG');
  if (!country) return deny('اختر مصر أو السعودية أو الإمارات.');
  const short = (value: unknown, most: number) => textWithin(value, most, TOO_LONG, TOO_LONG);
  const extra = {
    country,
    localCity: short(typed.localCity, 100),
    region: short(typed.region, 100),
    postalCode: short(typed.postalCode, 12),
    district: short(typed.district, 100),
  };
  if (country !== 'EG' && (extra.localCity.length < 2 || extra.region.length < 2)) {
    deny('اكتب المدينة والمنطقة أو الإمارة.');
  }
  if (extra.postalCode && !/^[A-Za-z0-9 -]{2,12}$/.test(extra.postalCode)) {
    deny('راجع الرمز البريدي.');
  }
  return extra;
}

import { itemsOf, oneOf, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** The countries that the shops deliver to. */
export type AddressCountry = Read<typeof readAddressCountry>;
export const readAddressCountry = oneOf('EG', 'SA', 'AE');

export type SavedAddress = Read<typeof readAddress>;
const readAddress = record({
  id: readId,
  country: or(readAddressCountry, 'EG'),
  /** A governorate, region or emirate. */
  gov: or(text, ''),
  city: or(text, ''),
  district: or(text, ''),
  details: or(text, ''),
  postalCode: or(text, ''),
});
export const readAddresses = itemsOf(readAddress);

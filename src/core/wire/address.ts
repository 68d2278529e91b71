import { itemsOf, number, oneOf, or, record, text, type Read } from '@/lib/read';

/** Where deliveries go. */
export type AddressCountry = Read<typeof readAddressCountry>;
export const readAddressCountry = oneOf('EG', 'SA', 'AE');

export type SavedAddress = Read<typeof readAddress>;
const readAddress = record({
  id: number,
  country: or(readAddressCountry, 'EG'),
  /** Governorate, region or emirate. */
  gov: or(text, ''),
  city: or(text, ''),
  district: or(text, ''),
  details: or(text, ''),
  postalCode: or(text, ''),
});
export const readAddresses = itemsOf(readAddress);

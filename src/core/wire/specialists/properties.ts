import { flag, list, maybe, number, or, record, text, type Read } from '@/lib/read';

/** What an owner declares about the unit behind a property listing. */
export type PropertyUnit = Read<typeof readUnit>;
const readUnit = record({
  listing: number,
  project: or(text, ''),
  building: or(text, ''),
  /** For the owner only. */
  unit: or(text, ''),
  /** Amounts in whole units of the listing's currency. */
  totalPrice: or(number, 0),
  /** Part of the price. */
  deposit: or(number, 0),
  fees: or(number, 0),
  commission: or(number, 0),
  refundableSecurity: or(number, 0),
  /** Each month, beside the instalments. */
  recurringFees: or(number, 0),
  /** The rest of the price is paid over these; none is all at once. */
  paymentMonths: or(number, 0),
  /** https links. */
  floorPlan: or(text, ''),
  tour: or(text, ''),
  features: or(text, ''),
  available: maybe(flag),
  availableAt: maybe(text),
  /** For the owner only: how far each visitor has come. */
  leadNotes: list(record({ user: number, stage: text, note: or(text, '') })),
});

export const propertyFields = {
  properties: list(readUnit),
  discovery: or(record({ personal: or(flag, false) }), { personal: false }),
};

import { flag, list, maybe, number, or, record, text, type Read } from '@/lib/read';

/** The owner's statements about a property. Amounts are whole units of the listing's currency. */
export type PropertyUnit = Read<typeof readUnit>;
const readUnit = record({
  listing: number,
  project: or(text, ''),
  building: or(text, ''),
  /** For the owner only. */
  unit: or(text, ''),
  totalPrice: or(number, 0),
  /** The down payment, which is part of the price. */
  deposit: or(number, 0),
  fees: or(number, 0),
  commission: or(number, 0),
  refundableSecurity: or(number, 0),
  /** Paid monthly, in addition to the instalments. */
  recurringFees: or(number, 0),
  /** The number of monthly instalments for the rest of the price; 0 if it is paid at once. */
  paymentMonths: or(number, 0),
  /** An https link, like `tour`. */
  floorPlan: or(text, ''),
  tour: or(text, ''),
  features: or(text, ''),
  available: maybe(flag),
  availableAt: maybe(text),
  /** The owner's notes on interested people; for the owner only. */
  leadNotes: list(record({ user: number, stage: text, note: or(text, '') })),
});

export const propertyFields = {
  properties: list(readUnit),
  discovery: or(record({ personal: or(flag, false) }), { personal: false }),
};

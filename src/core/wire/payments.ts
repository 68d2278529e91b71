import {
  asText,
  either,
  flag,
  ifThere,
  list,
  maybe,
  number,
  or,
  record,
  text,
  type Read,
} from '@/lib/read';

// All amounts are in minor units.

/** The payer's next step. */
const readStep = record({
  /** "redirect", "reference", "instapay" or "devtest". With any other value there is nothing to do. */
  kind: text,
  /** The provider's page, for a redirect. */
  url: maybe(text),
  /** The number that the payer gives at an outlet or types in a banking app. */
  reference: maybe(asText),
  expiresAt: maybe(text),
  instapay: maybe(
    record({ ipa: maybe(text), phone: maybe(text), name: or(text, ''), amount: number }),
  ),
});

export type Payment = Read<typeof readPayment>;
const readPayment = record({
  id: asText,
  title: text,
  /** "created" and "pending" mean that the payment isn't finished. */
  status: text,
  amount: number,
  methodLabel: or(text, ''),
  purpose: text,
  next: readStep,
  /** The number of the bank transfer that the payer has entered. */
  instapayRef: maybe(asText),
});

export const readPaymentReply = record({ payment: readPayment });

/** The payment for the newest order, if it has one. */
export const readLatestPayment = record({ payment: maybe(readPayment) });

/** The reply to a command: a payment, or `free` if there is nothing to pay. */
export const readPurchase = record({ payment: ifThere(readPayment), free: maybe(flag) });

export type Shipment = Read<typeof readShipment>;
const readShipment = record({
  /** The carrier's tracking number. It may be missing at first. */
  tracking: maybe(asText),
  status: or(text, ''),
  /** Oldest first. */
  events: list(record({ status: text, note: or(text, ''), followUpAt: maybe(text) })),
});
export const readShipmentReply = record({ shipment: maybe(readShipment) });

export type PaymentMethod = Read<typeof readPaymentMethod>;
export const readPaymentMethod = record({ key: text, label: text });

export type PaymentMethods = Read<typeof readPaymentMethods>;
export const readPaymentMethods = record({
  methods: list(readPaymentMethod),
  /** Instalment plans, each from a minimum amount on. */
  installments: list(record({ key: text, label: text, minAmount: or(number, 0) })),
});

export type PromotionProduct = Read<typeof readProduct>;
const readProduct = record({
  key: text,
  title: text,
  /** "bump" moves the listing up in the lists. Any other value features it. */
  kind: text,
  /** The number of bumps. */
  quota: or(number, 0),
  days: number,
  amount: number,
});

/** The protected purchase of a listing, or the reason why it isn't available. */
const readEscrow = either(
  record({ error: text }),
  record({
    title: text,
    price: number,
    /** The fee for the protection. */
    fee: or(number, 0),
    /** The fee for the courier, if one is chosen. */
    shipFee: or(number, 0),
    /** Whether the price is an offer that the seller has accepted. */
    agreed: or(flag, false),
    /** The seller is paid this many days after the delivery, unless the buyer complains. */
    autoReleaseDays: or(number, 0),
    /** Whether the seller is certified. Delivery to the door and returns are then included. */
    guarantee: or(flag, false),
    returnDays: or(number, 0),
  }),
);

/** The paid services for a listing. */
export type ListingPaymentInfo = Read<typeof readListingPayment>;
export const readListingPayment = record({
  escrow: maybe(readEscrow),
  own: or(flag, false),
  methods: list(readPaymentMethod),
  /** The instalment plans, for the payment method "installments". */
  installments: list(readPaymentMethod),
  products: list(readProduct),
  /** Why the owner can't promote the listing. */
  eligibility: maybe(record({ reason: maybe(text) })),
  /** The listing's current promotion. */
  status: maybe(
    record({
      featured: or(flag, false),
      featuredUntil: maybe(text),
      autoBump: maybe(record({ remaining: number, next_at: text })),
    }),
  ),
});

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

// All amounts are minor units.

/** What the payer has to do next. */
const readStep = record({
  /** "redirect", "reference", "instapay" or "devtest"; any other asks for nothing. */
  kind: text,
  /** Of a redirect: the provider's page. */
  url: maybe(text),
  /** To be told at an outlet or typed in a bank's app. */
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
  /** "created" and "pending" are open. */
  status: text,
  amount: number,
  methodLabel: or(text, ''),
  purpose: text,
  next: readStep,
  /** The number of the transfer that the payer has told of. */
  instapayRef: maybe(asText),
});

export const readPaymentReply = record({ payment: readPayment });

/** The payment of the newest order, when it has one. */
export const readLatestPayment = record({ payment: maybe(readPayment) });

/** What a command led to: a payment, a gift, or neither. */
export const readBought = record({ payment: ifThere(readPayment), free: maybe(flag) });

export type Shipment = Read<typeof readShipment>;
const readShipment = record({
  /** The carrier gives the number, perhaps later. */
  tracking: maybe(asText),
  status: or(text, ''),
  /** The latest one last. */
  events: list(record({ status: text, note: or(text, ''), followUpAt: maybe(text) })),
});
export const readShipped = record({ shipment: maybe(readShipment) });

export type PaymentMethod = Read<typeof readPaymentMethod>;
export const readPaymentMethod = record({ key: text, label: text });

/** How an amount can be paid. */
export type PaymentMethods = Read<typeof readPaymentMethods>;
export const readPaymentMethods = record({
  methods: list(readPaymentMethod),
  /** Plans, each from an amount on. */
  installments: list(record({ key: text, label: text, minAmount: or(number, 0) })),
});

export type PromotionProduct = Read<typeof readProduct>;
const readProduct = record({
  key: text,
  title: text,
  /** "bump" lifts the listing; any other features it. */
  kind: text,
  /** How many bumps. */
  quota: or(number, 0),
  days: number,
  amount: number,
});

/** The protected purchase of a listing: an offer, or why there is none. */
const readEscrow = either(
  record({ error: text }),
  record({
    title: text,
    price: number,
    /** For the protection. */
    fee: or(number, 0),
    /** For the courier, where one is chosen. */
    shipFee: or(number, 0),
    /** The price is an offer that the seller accepted. */
    agreed: or(flag, false),
    /** So long after delivery the seller is paid, unless the buyer objects. */
    autoReleaseDays: or(number, 0),
    /** A certified seller: delivery to the door, and returns. */
    guarantee: or(flag, false),
    returnDays: or(number, 0),
  }),
);

/** What can be paid for around a listing. */
export type ListingPaymentInfo = Read<typeof readListingPayment>;
export const readListingPayment = record({
  escrow: maybe(readEscrow),
  own: or(flag, false),
  methods: list(readPaymentMethod),
  /** Plans of the method "installments". */
  installments: list(readPaymentMethod),
  products: list(readProduct),
  /** Why its owner can't promote it. */
  eligibility: maybe(record({ reason: maybe(text) })),
  /** How it is promoted now. */
  status: maybe(
    record({
      featured: or(flag, false),
      featuredUntil: maybe(text),
      autoBump: maybe(record({ remaining: number, next_at: text })),
    }),
  ),
});

import { asText, flag, list, maybe, number, oneOf, or, record, text, type Read } from '@/lib/read';

import { readPaymentMethod } from './payments';

/** A purchase whose money is held until the buyer has received the goods. */
export type ProtectedDeal = Read<typeof readDeal>;
const readDeal = record({
  id: asText,
  title: text,
  status: text,
  role: oneOf('buyer', 'seller'),
  seller_name: or(text, ''),
  buyer_name: or(text, ''),
  /** In minor units: the amount that the buyer paid, or that the seller gets. */
  amount: number,
  /** Whether the goods can be returned within seven days. */
  guarantee: or(flag, false),
  /** "courier" or another kind of delivery. */
  delivery: or(text, ''),
});

const readEarnings = record({
  /** `payout` is the money that is being paid out. */
  balances: record({ held: number, available: number, payout: number }),
  releaseDays: or(number, 0),
  /** The lowest amount for a payout. */
  payoutMin: or(number, 0),
  profile: maybe(record({ method: text, holder: text, destination: text, bank: or(text, '') })),
  settlements: list(
    record({
      id: asText,
      title: maybe(text),
      /** "escrow" for a protected purchase. Any other value means an order. */
      source: or(text, ''),
      net: number,
      commission: or(number, 0),
      vat: or(number, 0),
      status: text,
    }),
  ),
  payouts: list(record({ id: asText, requested_at: or(text, ''), amount: number, status: text })),
});

/** Reads the member's goods in the warehouse. The server sends nothing if it has no warehouse. */
const readFulfilment = (value: unknown) => readWarehouse(value ?? {});
const readWarehouse = record({
  /** The address to which sellers bring goods. */
  warehouse: maybe(text),
  stock: list(record({ offer: text, on_hand: number })),
  inbound: list(
    record({
      id: asText,
      offer: text,
      quantity: number,
      /** "requested" or "received". Any other value means that the warehouse refused the goods. */
      status: text,
      received: or(number, 0),
    }),
  ),
});

export const readStatement = record({ csv: text });

/** Reads the overview. Null if payments are off for the user: the server may then send only `enabled`. */
export const readPaymentsHub = (value: unknown) => ({
  overview: readSwitch(value).enabled ? readPaymentsOverview(value) : null,
});
const readSwitch = record({ enabled: or(flag, false) });

/** The user's balances, purchases and payments. Amounts are in minor units. */
export type PaymentsOverview = Read<typeof readPaymentsOverview>;
export const readPaymentsOverview = record({
  enabled: or(flag, false),
  balances: record({
    wallet: number,
    /** The earnings that can be paid out. */
    available: number,
    /** The earnings that are still held back. */
    held: number,
    /** The balance for sponsored products. */
    ads: or(number, 0),
  }),
  capabilities: record({
    courier: or(flag, false),
    walletTopup: or(flag, false),
    giftCards: or(flag, false),
    sellerPlans: or(flag, false),
    membership: or(flag, false),
    sponsored: or(flag, false),
    fulfilment: or(flag, false),
  }),
  /** The payment methods by kind of purchase. */
  methods: record({
    topup: list(readPaymentMethod),
    giftcard: list(readPaymentMethod),
    product: list(readPaymentMethod),
  }),
  /** The companies for which the user may buy. */
  companies: list(record({ id: text, name: text, plan: or(text, '') })),
  products: list(
    record({
      key: text,
      title: text,
      amount: number,
      /** "plan", "membership", "giftcard" or another kind. */
      kind: text,
      /** "company" or "listing" if the product is bought for one, else empty. */
      target: or(text, ''),
    }),
  ),
  subscriptions: list(
    record({
      id: asText,
      /** "membership". Any other value means a company's plan. */
      kind: text,
      plan: or(text, ''),
      status: text,
      /** Empty before the first payment. */
      current_end: or(text, ''),
      auto_renew: or(flag, false),
    }),
  ),
  credits: list(
    record({
      id: asText,
      /** "jobs". Any other value means paid categories. */
      scope: text,
      remaining: number,
      expires_at: or(text, ''),
    }),
  ),
  /** The changes to the wallet's balance, newest first. */
  wallet: list(record({ kind: text, memo: or(text, ''), amount: number, at: or(text, '') })),
  giftcards: list(record({ id: asText, code: or(asText, ''), amount: number, status: text })),
  earnings: readEarnings,
  purchases: list(
    record({
      id: asText,
      title: text,
      amount: number,
      delivery: maybe(text),
      market: maybe(text),
      executed: maybe(text),
      status: text,
      ends_at: maybe(text),
    }),
  ),
  /** All payments, including failed ones. */
  intents: list(record({ id: asText, title: text, amount: number, status: text, purpose: text })),
  deals: list(readDeal),
  /** The user's products that the warehouse accepts. */
  offers: list(record({ id: text, title: text })),
  fulfilment: readFulfilment,
  /** "receipt" or "commission". Any other value means an invoice for a service. */
  invoices: list(record({ id: asText, number: asText, kind: text, total: number })),
});

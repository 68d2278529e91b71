import { asText, flag, list, maybe, number, oneOf, or, record, text, type Read } from '@/lib/read';

import { readPaymentMethod } from './payments';

/** A purchase whose money the payments service holds. */
export type ProtectedDeal = Read<typeof readDeal>;
const readDeal = record({
  id: asText,
  title: text,
  status: text,
  /** Which side the reader is on. */
  role: oneOf('buyer', 'seller'),
  seller_name: or(text, ''),
  buyer_name: or(text, ''),
  /** Minor units: what the buyer paid, or what the seller gets. */
  amount: number,
  /** What arrived can be sent back for seven days. */
  guarantee: or(flag, false),
  /** "courier", or another way. */
  delivery: or(text, ''),
});

const readEarnings = record({
  /** `payout` is on its way to the seller. */
  balances: record({ held: number, available: number, payout: number }),
  releaseDays: or(number, 0),
  /** The least that is sent out. */
  payoutMin: or(number, 0),
  profile: maybe(record({ method: text, holder: text, destination: text, bank: or(text, '') })),
  settlements: list(
    record({
      id: asText,
      title: maybe(text),
      /** "escrow" for a protected deal; any other is an order. */
      source: or(text, ''),
      net: number,
      commission: or(number, 0),
      vat: or(number, 0),
      status: text,
    }),
  ),
  payouts: list(record({ id: asText, requested_at: or(text, ''), amount: number, status: text })),
});

/** Of a service that keeps no goods, all of it is missing. */
const readFulfilment = (value: unknown) => readWarehouse(value ?? {});
const readWarehouse = record({
  /** Where goods are brought. */
  warehouse: maybe(text),
  stock: list(record({ offer: text, on_hand: number })),
  inbound: list(
    record({
      id: asText,
      offer: text,
      quantity: number,
      /** "requested", "received", or another for what was refused. */
      status: text,
      received: or(number, 0),
    }),
  ),
});

export const readStatement = record({ csv: text });

/** Of somebody whose payments are switched off, the service need tell nothing else. */
export const readPaymentsHub = (value: unknown) => ({
  overview: readSwitch(value).enabled ? readPaymentsOverview(value) : null,
});
const readSwitch = record({ enabled: or(flag, false) });

/** The money that the payments service keeps for somebody, in minor units. */
export type PaymentsOverview = Read<typeof readPaymentsOverview>;
export const readPaymentsOverview = record({
  enabled: or(flag, false),
  balances: record({
    wallet: number,
    /** Earnings that are free, and those that wait for their buyers. */
    available: number,
    held: number,
    /** For sponsored products. */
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
  /** What each can be paid with. */
  methods: record({
    topup: list(readPaymentMethod),
    giftcard: list(readPaymentMethod),
    product: list(readPaymentMethod),
  }),
  /** For which the reader may buy. */
  companies: list(record({ id: text, name: text, plan: or(text, '') })),
  products: list(
    record({
      key: text,
      title: text,
      amount: number,
      /** "plan", "membership", "giftcard" or another. */
      kind: text,
      /** What it is bought for: "company", "listing", or nothing. */
      target: or(text, ''),
    }),
  ),
  subscriptions: list(
    record({
      id: asText,
      /** "membership"; any other is a company's plan. */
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
      /** "jobs"; any other is for paid sections. */
      scope: text,
      remaining: number,
      expires_at: or(text, ''),
    }),
  ),
  /** What moved the balance, the newest first. */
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
  /** Every payment, however it ended. */
  intents: list(record({ id: asText, title: text, amount: number, status: text, purpose: text })),
  deals: list(readDeal),
  /** What the reader sells, as far as the warehouse takes it. */
  offers: list(record({ id: text, title: text })),
  fulfilment: readFulfilment,
  /** "receipt", "commission", or another for a service. */
  invoices: list(record({ id: asText, number: asText, kind: text, total: number })),
});

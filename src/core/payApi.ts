import { randomPart } from '@/lib/randomPart';

import { KEPT_MS, keyedWrites } from './keyedWrites';
import { get, send } from './requests';
import { readBought } from './wire/payments';

/** Payments: of listings, promotion and whatever else costs money. Amounts are minor units. */
export const Pay = {
  /** The user's balances, purchases and payments. */
  overview: () => commands.settleAfter(() => get('/api/m/payments', live)),
  /** The seller's earnings as a spreadsheet. */
  statement: () => get('/api/m/payments/statement?format=json', live),
  /** The paid services for a listing: protection for its buyer, promotion for its owner. */
  listing: (id: number) => commands.show(() => get(`/api/m/payments?listing=${id}`, live)),
  intent: (id: string) => get(`/api/m/payments/intents/${encodeURIComponent(id)}`, live),
  /** Starts a payment or another action. Pressed again because no reply came, it is charged once. */
  command(fields: { action: string; [field: string]: unknown }) {
    const post = async (requestId: string, key = requestId) => {
      const options = { ...live, key };
      const reply = await send('POST', '/api/m/payments', { requestId, ...fields }, options);
      // An unreadable reply throws here, so that the key is kept as after no reply.
      readBought(reply);
      return reply;
    };
    return NEW_EACH_TIME.has(fields.action) ? post(newKey()) : commands.send(fields, post);
  },
  /** Completes a test payment. The server knows this in development only. */
  devtest: (id: string, outcome: 'paid' | 'fail') =>
    send('POST', '/api/payments/devtest', { id, outcome }, live),
};

/** Actions that only read, or that replace a value: each press is a new one. */
const NEW_EACH_TIME = new Set(['payout.profile', 'shipment.get']);

const live = { live: true };

const newKey = () => `${Date.now().toString(36)}-${randomPart().slice(0, 10)}`;

const commands = keyedWrites({
  newKey,
  keptMs: KEPT_MS,
  // A quick reply may come between two taps, which must not buy twice.
  doubleTapMs: 800,
});

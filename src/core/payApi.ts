import { randomPart } from '@/lib/randomPart';

import { KEY_LIFETIME_MS, keyedWrites } from './keyedWrites';
import { get, send } from './requests';
import { readPurchase } from './wire/payments';

/** Payments: buyer protection, promotion and everything else that costs money. Amounts are in minor units. */
export const Pay = {
  /** The user's balances, purchases and payments. */
  overview: () => commands.settleAfter(() => get('/api/m/payments', uncached)),
  /** The seller's earnings as a spreadsheet. */
  statement: () => get('/api/m/payments/statement?format=json', uncached),
  /** The paid services for a listing: protection for its buyer, promotion for its owner. */
  listing: (id: number) =>
    commands.loadResults(() => get(`/api/m/payments?listing=${id}`, uncached)),
  intent: (id: string) => get(`/api/m/payments/intents/${encodeURIComponent(id)}`, uncached),
  /** Starts a payment or another action. Pressing again after a lost reply doesn't charge the user twice. */
  command(fields: { action: string; [field: string]: unknown }) {
    const post = async (requestId: string, key = requestId) => {
      const options = { ...uncached, key };
      const reply = await send('POST', '/api/m/payments', { requestId, ...fields }, options);
      // Throws if the reply is unreadable, so that the next press sends the same key, as after a lost reply.
      readPurchase(reply);
      return reply;
    };
    return NEW_EACH_TIME.has(fields.action) ? post(newKey()) : commands.send(fields, post);
  },
  /** Completes a test payment, which only development servers allow. */
  devtest: (id: string, outcome: 'paid' | 'fail') =>
    send('POST', '/api/payments/devtest', { id, outcome }, uncached),
};

/** Actions that only read or replace a value. Each press gets a new key. */
const NEW_EACH_TIME = new Set(['payout.profile', 'shipment.get']);

const uncached = { live: true };

const newKey = () => `${Date.now().toString(36)}-${randomPart().slice(0, 10)}`;

const commands = keyedWrites({
  newKey,
  keptMs: KEY_LIFETIME_MS,
  // The reply may arrive between the two taps of a double tap, which must not buy twice.
  doubleTapMs: 800,
});

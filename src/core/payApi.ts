import { randomPart } from '@/lib/randomPart';

import { KEPT_MS, keyedWrites } from './keyedWrites';
import { get, send } from './requests';
import { readBought } from './wire/payments';

/** Payments: of listings, promotion and whatever else costs money. Amounts are minor units. */
export const Pay = {
  /** The money that is kept for whoever asks. */
  overview: () => commands.look(() => get('/api/m/payments', live)),
  /** What a seller earned, for a spreadsheet. */
  statement: () => get('/api/m/payments/statement?format=json', live),
  /** What can be bought around a listing: protection for its buyer, promotion for its owner. */
  listing: (id: number) => commands.show(() => get(`/api/m/payments?listing=${id}`, live)),
  intent: (id: string) => get(`/api/m/payments/intents/${encodeURIComponent(id)}`, live),
  /** Pressed again for want of a reply, a command is charged once. */
  command(fields: { action: string; [field: string]: unknown }) {
    const post = async (requestId: string, key = requestId) => {
      const options = { ...live, key };
      const reply = await send('POST', '/api/m/payments', { requestId, ...fields }, options);
      // A reply that can't be read is as good as none: it throws here, so that the key stays.
      readBought(reply);
      return reply;
    };
    return NEW_EACH_TIME.has(fields.action) ? post(newKey()) : commands.send(fields, post);
  },
  /** Ends a test payment; the service knows them in development only. */
  devtest: (id: string, outcome: 'paid' | 'fail') =>
    send('POST', '/api/payments/devtest', { id, outcome }, live),
};

/** What only reads, or takes the place of the last one: no try repeats an earlier one. */
const NEW_EACH_TIME = new Set(['payout.profile', 'shipment.get']);

const live = { live: true };

const newKey = () => `${Date.now().toString(36)}-${randomPart().slice(0, 10)}`;

const commands = keyedWrites({
  newKey,
  keptMs: KEPT_MS,
  // A quick reply may come between two taps, which must not buy twice.
  doubleTapMs: 800,
});

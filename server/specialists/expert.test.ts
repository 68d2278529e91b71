/** @jest-environment node */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

/**
 * Both visitors use the same marketplace, so ids that the seller sees are valid in the buyer's
 * requests, too.
 */
const { buyer, seller } = visitorsOf(createMarketplace());

test('a decision file can be shared only with the other side of one’s own conversation', async () => {
  const sellerChats = (await seller.ask('conversations')).json;
  const buyerChats = (await buyer.ask('conversations')).json;
  // The buyer sends both requests; only the list from which the conversation is taken differs.
  const share = async ({ items }: { items: { id: number }[] }) => {
    const { expert }: SpecialistsState = (await buyer.ask('specialists')).json;
    // Read again before each attempt, so that the request carries the current revision.
    const { id, revision } = expert[0]!;
    const conversation = items.at(-1)!.id;
    const body = { action: 'expert.share', id, revision, conversation, hours: 24 };
    return (await buyer.ask('specialists', body)).json;
  };
  // The last conversation in the seller's list has to be one without the buyer, or this attempt
  // would succeed.
  expect(await share(sellerChats)).toEqual({ error: 'اختر مستلمًا ومدة مشاركة صحيحة.' });
  const { expertShares, expert }: SpecialistsState = await share(buyerChats);
  // Counts all shares listed for this record, so the number also depends on those that a new
  // marketplace starts with.
  expect(expertShares.filter(({ record }) => record === expert[0]!.id)).toHaveLength(2);
});

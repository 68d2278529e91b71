/*
 * Follows one paid story from order to expiry, with a seller who orders it and a buyer who looks
 * on. The marketplace takes its time from `now`, so the test moves that variable forward instead
 * of waiting. The steps build on each other and can't be reordered.
 */
import { visitorsOf, type Visitor } from '@/testing/visitors';

import { createMarketplace } from './marketplace';

/** The fields that the tests read from any reply. */
interface Reply {
  error?: string;
  id: number;
  items: { id: number; status?: string; img?: string; views: number }[];
  payment: object;
  pending: object[];
}

let now = Date.now();
const { buyer, seller } = visitorsOf(createMarketplace({ now: () => now }));

const ask = async (visitor: Visitor, call: string, body?: object): Promise<Reply> =>
  (await visitor.ask(call, body)).json;

const refusal = { error: expect.any(String) };

test('a story is shown as soon as it is paid, counts each viewer once, and ends after the days that were paid for', async () => {
  const { items: listings } = await ask(seller, 'GET my/listings');
  const { id: listing, img: image } = listings.find(({ status }) => status === 'active')!;
  // Reads `story`, which is declared further down, so it can't be called before the order has
  // succeeded.
  const findStory = async (visitor: Visitor) =>
    (await ask(visitor, 'GET stories')).items.find(({ id }) => id === story);

  // Refused: a listing of somebody else, and a photo that isn't the listing's.
  expect(await ask(buyer, 'POST stories', { listing, image, days: 3 })).toEqual(refusal);
  const wrongPhoto = { listing, image: '/media/x.jpg' };
  expect(await ask(seller, 'POST stories', wrongPhoto)).toEqual(refusal);
  const { id: story, payment } = await ask(seller, 'POST stories', { listing, image, days: 3 });
  expect(payment).toMatchObject({ status: 'pending', days: 3, payer: null });
  expect((await ask(seller, 'GET stories')).pending).toEqual([payment]);
  expect(await findStory(buyer)).toBeUndefined();

  // Three digits are too few for a wallet number, and the payment stays pending for the next call.
  expect(await ask(seller, 'PUT stories', { id: story, payer: '٠١٠' })).toEqual(refusal);
  await ask(seller, 'PUT stories', { id: story, payer: '01112345678' });
  now += 11_000;
  expect(await ask(seller, `GET stories?payment=${story}`)).toMatchObject({
    payment: { status: 'paid' },
  });
  const { views } = (await findStory(buyer))!;
  // Two views by the buyer count once and the seller's own view not at all, hence `views + 1`.
  await ask(buyer, 'PATCH stories', { id: story });
  await ask(buyer, 'PATCH stories', { id: story });
  await ask(seller, 'PATCH stories', { id: story });
  expect(await findStory(seller)).toMatchObject({ mine: true, views: views + 1 });

  // Exactly the paid time: a story is already over at the moment it ends.
  now += 3 * 86_400_000;
  expect(await findStory(buyer)).toBeUndefined();
  expect(await ask(buyer, `DELETE stories?id=${story}`)).toEqual(refusal);
});

import { fakeServer, offline } from '@/testing/server';

import { createMarketplace, DEMO_ACCOUNTS } from '../../server/marketplace';
import { Api } from './marketApi';
import { saveToken } from './token';

const PHONE = 'هاتف للتجربة\nphones | 900 | سموحة | amr | 2h | phone blue |';

/** All the marketplace says of something, to find in it what was written. */
const told = async (reply: Promise<unknown>) => JSON.stringify(await reply);

test.each<[string, (listing: number) => Promise<unknown>, (listing: number) => Promise<string>]>([
  ['an address', () => Api.addAddress('تفاحتان', 101), () => told(Api.addresses())],
  ['a comment', (id) => Api.comment(id, 'تفاحتان', 5), (id) => told(Api.listing(id))],
  ['a ticket', () => Api.ticket('سؤال', 'تفاحتان'), () => told(Api.support())],
  [
    'a saved search',
    () => Api.saveSearch('تفاحتان', { q: 'هاتف' }),
    () => told(Api.savedSearches()),
  ],
])('%s whose reply was lost is there once after the next try', async (_what, make, look) => {
  const marketplace = createMarketplace();
  const [listing = 0] = marketplace.publish(PHONE);
  const server = fakeServer(({ url, method, headers, body }) =>
    marketplace.fetch(new Request(url, { method, headers, body: body as BodyInit })),
  );
  const { answer } = server;
  const { token } = (await Api.login(DEMO_ACCOUNTS.buyer.phone, DEMO_ACCOUNTS.buyer.password)) as {
    token: string;
  };
  await saveToken(token);
  const times = async () => (await look(listing)).split('تفاحتان').length - 1;

  server.answer = (request) => Promise.resolve(answer(request)).then(offline);
  await expect(make(listing)).rejects.toThrow();
  server.answer = answer;
  expect(await times()).toBe(1);
  await make(listing);
  expect(await times()).toBe(1);
  // Wanted once more, it is made once more.
  await make(listing);
  expect(await times()).toBe(2);
});

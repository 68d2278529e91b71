/** @jest-environment node */
import type { SpecialistsState } from '@/core/wire/specialists/document';

import { createMarketplace, DEMO_ACCOUNTS } from '../marketplace';

const market = createMarketplace();

async function ask(token: string, path: string, body?: object) {
  const request = new Request(`http://market/api/m/${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { authorization: `Bearer ${token}` },
    body: body && JSON.stringify(body),
  });
  return (await market.fetch(request)).json();
}

test('a file is lent to the other side of an own conversation, and to nobody else', async () => {
  const { token } = await ask('', 'auth/login', DEMO_ACCOUNTS.buyer);
  const theirs = await ask(
    (await ask('', 'auth/login', DEMO_ACCOUNTS.seller)).token,
    'conversations',
  );
  const mine = await ask(token, 'conversations');
  const share = async ({ items }: { items: { id: number }[] }) => {
    const { expert }: SpecialistsState = await ask(token, 'specialists');
    const { id, revision } = expert[0]!;
    const conversation = items.at(-1)!.id;
    const sent = { action: 'expert.share', id, revision, conversation, hours: 24 };
    return ask(token, 'specialists', sent);
  };
  expect(await share(theirs)).toEqual({ error: 'اختر مستلمًا ومدة مشاركة صحيحة.' });
  const { expertShares, expert }: SpecialistsState = await share(mine);
  expect(expertShares.filter(({ record }) => record === expert[0]!.id)).toHaveLength(2);
});

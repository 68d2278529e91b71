/** @jest-environment node */
import { readIntegrations } from '@/core/wire/integrations';
import { shopper, visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

async function open() {
  const seller = shopper(visitorsOf(createMarketplace()).seller);
  return {
    ...seller,
    send: async (action: string, fields: object) =>
      readIntegrations(await seller.call('integrations', { action, ...fields })),
    read: async () => readIntegrations(await seller.call('integrations')),
  };
}

test('an API key shows its secret only once, and a seller can have five active keys', async () => {
  const { send, read } = await open();
  const { secret, keys } = await send('key.create', { name: 'المخزن', scope: 'write' });
  expect(secret).toMatch(/^tvk_\w{32}$/);
  expect(JSON.stringify(await read())).not.toContain(secret);

  const isActive = ({ revoked }: { revoked: boolean }) => !revoked;
  for (let active = keys.filter(isActive).length; active < 5; active++) {
    await send('key.create', { name: 'آخر', scope: 'read' });
  }
  const key = { name: 'سادس', scope: 'read' };
  await expect(send('key.create', key)).rejects.toThrow(
    'لديك 5 مفاتيح نشطة، وهو الحد الأقصى. ألغِ مفتاحًا أولًا.',
  );
  await send('key.revoke', { id: keys[0]!.id });
  expect((await send('key.create', key)).keys.filter(isActive)).toHaveLength(5);
});

test('every webhook is called when a price changes, until it is deleted', async () => {
  const { act, studio, send, read } = await open();
  const { id: offer, price, stock } = (await studio()).inventory[0]!;
  const change = (to: number, from: number) =>
    act('offer.bulk', {
      rows: [{ offer, price: to, previousPrice: from, stock, previousStock: stock }],
    });
  const count = async () => (await read()).deliveries.length;

  const { hooks } = await send('hook.create', { url: 'https://stock.example/hear', consent: true });
  expect(hooks).toHaveLength(2);
  const before = await count();
  await change(price + 100, price);
  expect(await count()).toBe(before + 2);

  for (const { id } of hooks) await send('hook.delete', { id });
  await change(price, price + 100);
  expect(await count()).toBe(before + 2);
});

test.each([
  ['http://stock.example', 'HTTPS'],
  ['https://me:secret@stock.example', 'HTTPS'],
  ['https://stock.example:8443', 'HTTPS'],
  ['https://localhost/hear', 'ليس عامًا'],
  ['https://10.0.0.7/hear', 'ليس عامًا'],
  ['https://[::1]/hear', 'ليس عامًا'],
  ['https://printer.local/hear', 'ليس عامًا'],
])('creating a webhook with the address %s is refused', async (url, sentence) => {
  const { send } = await open();
  await expect(send('hook.create', { url, consent: true })).rejects.toThrow(sentence);
});

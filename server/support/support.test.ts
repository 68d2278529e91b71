/** @jest-environment node */
import { createMarketplace, DEMO_ACCOUNTS } from '../marketplace';

let now = Date.now();
const market = createMarketplace({ now: () => now });

async function call(
  method: string,
  path: string,
  body?: object,
  token = '',
): Promise<Record<string, unknown>> {
  const reply = await market.fetch(
    new Request(`https://market.test/api/m/${path}`, {
      method,
      headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json' },
      body: body && JSON.stringify(body),
    }),
  );
  return { status: reply.status, ...((await reply.json()) as object) };
}

async function signIn(who: keyof typeof DEMO_ACCOUNTS): Promise<string> {
  return String((await call('POST', 'auth/login', DEMO_ACCOUNTS[who])).token);
}

test('only what exists and belongs to others can be reported, and not without end', async () => {
  const [buyer, seller] = [await signIn('buyer'), await signIn('seller')];
  const { items } = await call('GET', 'my/listings', undefined, seller);
  const listing = (items as { id: number }[])[0]!.id;
  const report = (body: object, token: string) =>
    call('POST', 'reports', { reason: 'سبب آخر', body: '', ...body }, token).then(
      ({ status }) => status,
    );

  expect(await report({ listing }, '')).toBe(401);
  expect(await report({ listing: 0 }, buyer)).toBe(404);
  expect(await report({ listing }, seller)).toBe(400);
  expect(await report({ listing, reason: 'لا يعجبني' }, buyer)).toBe(400);
  expect(await report({ kind: 'message', message: listing }, buyer)).toBe(404);
  for (let sent = 0; sent < 10; sent++) expect(await report({ listing }, buyer)).toBe(200);
  expect(await report({ listing }, buyer)).toBe(429);
  now += 3_700_000;
  expect(await report({ listing }, buyer)).toBe(200);
});

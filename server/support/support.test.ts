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

test('an attachment is for its owner, and goes with no ticket of others', async () => {
  const [buyer, seller] = [await signIn('buyer'), await signIn('seller')];
  const form = new FormData();
  form.append('file', new Blob(['x'], { type: 'image/png' }), 'attachment.png');
  const open = (path: string, token: string, init?: RequestInit) =>
    market.fetch(
      new Request(`https://market.test${path}`, {
        ...init,
        headers: { authorization: `Bearer ${token}` },
      }),
    );
  const kept = await open('/api/m/support-media', buyer, { method: 'POST', body: form });
  const { uri } = (await kept.json()) as { uri: string };
  expect((await open(uri, buyer)).status).toBe(200);
  expect((await open(uri, seller)).status).toBe(404);

  const ticket = { subject: 'صورة', body: 'لا تظهر', attachments: [uri] };
  expect((await call('POST', 'support', ticket, seller)).status).toBe(400);
  expect(await call('POST', 'support', ticket, buyer)).toMatchObject({ items: [ticket] });
});

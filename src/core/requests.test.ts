/*
 * Runs the client's calls against an in-process marketplace and checks what pressing again does
 * after a lost reply. `open` publishes one listing, signs the buyer in and returns `losing`, which
 * lets the marketplace do the work and then reports a lost connection. The tests send a request
 * through `losing`, repeat it normally, and look at what was stored, answered or delivered. The
 * polling test needs no server: it feeds JSON texts to `pollingReader` and compares object
 * identity.
 */
import { itemsOf, number, record, text } from '@/lib/read';
import { pickers } from '@/platform/pickers';
import { fileTexts } from '@/testing/device';
import { fakeServer, offline } from '@/testing/server';

import { createMarketplace, DEMO_ACCOUNTS } from '../../server/marketplace';
import { Comms } from './accountApi';
import { Api } from './marketApi';
import { pickAssetDocument } from './privateFiles';
import { get, pollingReader } from './requests';
import { saveToken } from './token';
import { readSignInReply } from './wire/user';

const PHONE = 'هاتف للتجربة\nphones | 900 | سموحة | amr | 2h | phone blue |';

/** Returns the reply as JSON, to count how often it contains the written text. */
const asJson = async (reply: Promise<unknown>) => JSON.stringify(await reply);

test.each<[string, (listing: number) => Promise<unknown>, (listing: number) => Promise<string>]>([
  ['an address', () => Api.addAddress('تفاحتان', 101), () => asJson(Api.addresses())],
  ['a comment', (id) => Api.comment(id, 'تفاحتان', 5), (id) => asJson(Api.listing(id))],
  ['a ticket', () => Api.ticket('سؤال', 'تفاحتان'), () => asJson(Api.support())],
  [
    'a saved search',
    () => Api.saveSearch('تفاحتان', { q: 'هاتف' }),
    () => asJson(Api.savedSearches()),
  ],
  [
    'a document that is picked again',
    uploadPickedDocument,
    () => asJson(get('/api/m/asset-documents')),
  ],
])(
  '%s is created once when the user presses again after a lost reply',
  async (_what, make, look) => {
    const { listing, losing } = await open();
    // Splitting at the text gives one part more than it has occurrences, so three parts mean it
    // was saved twice.
    const savedCount = async () => (await look(listing)).split('تفاحتان').length - 1;

    await losing(() => make(listing));
    expect(await savedCount()).toBe(1);
    // The first press got no reply, so this one counts as a retry and the marketplace doesn't save
    // it again.
    await make(listing);
    expect(await savedCount()).toBe(1);
    // After a reply, another press is a new request.
    await make(listing);
    expect(await savedCount()).toBe(2);
    // Two presses before the first reply count as one.
    await Promise.all([make(listing), make(listing)]);
    expect(await savedCount()).toBe(3);
  },
);

test('a new password whose reply was lost is accepted at the next try, without a complaint about the old one', async () => {
  const { losing } = await open();
  const change = () =>
    Comms.changePassword({
      current: DEMO_ACCOUNTS.buyer.password,
      password: 'another-1',
      confirm: 'another-1',
    });
  // The marketplace changes the password here, so the one in `current` is wrong from now on. The
  // next try passes because it counts as the same request; the one after it follows a reply,
  // counts as new and is refused.
  await losing(change);
  await expect(change()).resolves.toEqual({});
  await expect(change()).rejects.toThrow('كلمة المرور الحالية غير صحيحة.');
});

test.each<[string, () => Promise<unknown>]>([
  ['an e-mail address', () => Comms.emailAdd('sara@example.com')],
  [
    'a new phone number',
    () =>
      Comms.phone({
        action: 'send',
        purpose: 'change',
        phone: '01098700000',
        password: DEMO_ACCOUNTS.buyer.password,
      }),
  ],
])(
  'the code for %s is sent again when the user asks again after a lost reply',
  async (_what, ask) => {
    let time = Date.now();
    const deliver = jest.fn();
    const { losing } = await open({ now: () => time, deliver });
    await losing(ask);
    time += 6 * 60_000;
    await ask();
    // One delivery comes from the request whose reply was lost, since the marketplace had carried
    // it out, the other from the repeat.
    expect(deliver).toHaveBeenCalledTimes(2);
  },
);

test('pollingReader doesn’t read an unchanged reply again, and keeps the unchanged objects of a new one', async () => {
  const read = jest.fn(itemsOf(record({ id: number, body: text })));
  const newest = pollingReader(read);
  // Passes the text through the `parse` it is given, because that is where an unchanged text is
  // noticed.
  const readBodies = (...bodies: string[]) =>
    newest(async ({ parse = JSON.parse }) =>
      parse(JSON.stringify({ items: bodies.map((body, id) => ({ id, body })) })),
    );
  const first = await readBodies('سلام');
  expect(await readBodies('سلام')).toBe(first);
  expect(read).toHaveBeenCalledTimes(1);

  const next = await readBodies('سلام', 'متاح؟');
  expect(next.map(({ body }) => body)).toEqual(['سلام', 'متاح؟']);
  expect(next[0]).toBe(first[0]);
  // Only the last text is remembered, so the earlier list is read anew: it must be equal, but need
  // not be the same array.
  expect(await readBodies('سلام')).toEqual(first);
});

/** Android copies a picked file, each time to another path. */
async function uploadPickedDocument() {
  // `fileTexts` grows with each call, so the URI differs each time while name and size stay equal.
  const uri = `file:///cache/${fileTexts.size}.pdf`;
  fileTexts.set(uri, '%PDF-1.7');
  const file = { uri, name: 'bill.pdf', type: null, size: 8 };
  jest.spyOn(pickers, 'document').mockResolvedValueOnce([file]);
  await pickAssetDocument({ asset: 'تفاحتان', kind: 'invoice', expires: '' });
}

/** Starts a marketplace and signs the buyer in. `losing` runs a request whose reply gets lost. */
async function open(options?: Parameters<typeof createMarketplace>[0]) {
  const marketplace = createMarketplace(options);
  const [listing = 0] = marketplace.publish(PHONE);
  const server = fakeServer(({ url, method, headers, body }) =>
    marketplace.fetch(new Request(url, { method, headers, body: body as BodyInit })),
  );
  const { phone, password } = DEMO_ACCOUNTS.buyer;
  await saveToken(readSignInReply(await Api.login(phone, password)).token);
  return {
    listing,
    async losing(request: () => Promise<unknown>) {
      const { answer } = server;
      // Asks the marketplace first and drops its response afterwards, so the change is made
      // although the caller sees a lost connection.
      server.answer = (request) => Promise.resolve(answer(request)).then(offline);
      await expect(request()).rejects.toThrow('تعذّر الاتصال');
      server.answer = answer;
    },
  };
}

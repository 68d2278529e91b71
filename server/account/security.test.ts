/** @jest-environment node */
import { createMarketplace, DEMO_ACCOUNTS } from '../marketplace';
import { totpAt } from './totp';

const { buyer, seller } = DEMO_ACCOUNTS;

/** A marketplace with a clock that the test can move, and devices that sign in. */
function open() {
  // Time stands still unless a test moves it, so a code computed from `clock.now` belongs to the
  // same step as the one the marketplace expects.
  const clock = { now: Date.now() };
  // Collects what would be sent to members, so that tests can read their codes.
  const messages: { to: string; text: string }[] = [];
  const market = createMarketplace({
    now: () => clock.now,
    deliver: (message) => messages.push(message),
  });

  function device() {
    // Each device keeps its own token, so two devices can be signed in to one account as separate
    // sessions.
    let token = '';
    async function ask(call: string, body?: object) {
      // `POST auth/login` splits into the method and the path below `/api/m/`.
      const [method = '', path = ''] = call.split(' ');
      const reply = await market.fetch(
        new Request(`http://market/api/m/${path}`, {
          method,
          headers: { authorization: `Bearer ${token}` },
          body: body && JSON.stringify(body),
        }),
      );
      const fields = await reply.json();
      // Any reply with a token replaces the old one, not just that of a sign-in. Replies without
      // one, such as refusals, leave the device's token alone.
      if (fields.token) token = fields.token;
      // The reply's fields come last, so a field named `status` would hide the HTTP status.
      return { status: reply.status, ...fields };
    }
    return { ask, signIn: (fields: object) => ask('POST auth/login', fields) };
  }

  return {
    clock,
    device,
    // Takes the latest message to this address and the first six digits in it. The result is
    // undefined if nothing was sent there.
    codeFor: (to: string) =>
      messages.findLast((message) => message.to === to)?.text.match(/\d{6}/)?.[0],
  };
}

test('changing the phone number needs the password and a code, and signs out other devices', async () => {
  const { device, codeFor } = open();
  const [first, second] = [device(), device()];
  await first.signIn(buyer);
  await second.signIn(buyer);
  // A valid request. Each step below overrides just the field it tests.
  const change = { purpose: 'change', phone: '+966 50 123 4567', password: buyer.password };
  const ask = (fields: object) => first.ask('POST account/phone', { ...change, ...fields });

  expect(await ask({ action: 'send', password: 'x' })).toMatchObject({ status: 400 });
  // The number of another account is a conflict, even with the right password.
  expect(await ask({ action: 'send', phone: seller.phone })).toMatchObject({ status: 409 });
  expect(await ask({ action: 'send' })).toMatchObject({ status: 200 });
  expect(await ask({ action: 'confirm', code: '000000' })).toMatchObject({ status: 400 });
  const code = codeFor('+966501234567');
  // The right code with a wrong password is refused but not used up: the same code succeeds in the
  // next step.
  expect(await ask({ action: 'confirm', code, password: 'x' })).toMatchObject({ status: 400 });
  expect(await ask({ action: 'confirm', code })).toMatchObject({ status: 200 });

  // The number was sent with spaces and is stored without them.
  expect(await first.ask('GET me')).toMatchObject({ user: { phone: '+966501234567' } });
  expect(await second.ask('GET me')).toMatchObject({ status: 401 });
  // `buyer` still has the old number, which no longer signs in.
  expect(await second.signIn(buyer)).toMatchObject({ status: 401 });
});

test('an email address is confirmed by its own code, and belongs to one account only', async () => {
  const { device, codeFor } = open();
  const [first, second] = [device(), device()];
  await first.signIn(buyer);
  await second.signIn(seller);
  const email = 'sara@example.com';
  const add = { action: 'email.add', email };
  // A function, because the code has to be looked up after the latest message was sent.
  const verify = () => ({ action: 'email.verify', email, code: codeFor(email) });

  await first.ask('POST account/security', add);
  expect(await first.ask('GET account/security')).toMatchObject({
    email: { email: null, pendingEmail: email, verified: false },
  });
  // The code was sent for the first account's request, so it confirms nothing for the second,
  // although address and code are both right.
  expect(await second.ask('POST account/security', verify())).toMatchObject({ status: 400 });
  // Every plain object inherits a property of this name, so looking the action up in one would
  // find something. It must be refused like any unknown action.
  const unknown = { action: 'constructor' };
  expect(await second.ask('POST account/security', unknown)).toMatchObject({ status: 400 });
  expect(await first.ask('POST account/security', verify())).toMatchObject({ status: 200 });
  expect(await first.ask('GET account/security')).toMatchObject({
    email: { email, pendingEmail: null, verified: true },
  });

  await second.ask('POST account/security', add);
  // The address is taken by now, so the answer is a conflict (409) and not a wrong code (400).
  expect(await second.ask('POST account/security', verify())).toMatchObject({ status: 409 });
});

test('two-step sign-in accepts each code once, and is turned off only with the password and a code', async () => {
  const { clock, device } = open();
  const phone = device();
  await phone.signIn(seller);
  // Sends the right password unless a step overrides it.
  const twoStep = (action: string, fields: object = {}) =>
    phone.ask('POST two-factor', { action, password: seller.password, ...fields });
  const { secret, uri } = await twoStep('setup');
  // Reads the clock at each call, so it gives a new code once the test has moved the time.
  const code = () => totpAt(secret, clock.now);
  expect(uri).toContain(secret);

  // Sign-in asks for a code only after the member has confirmed the setup with one from the authenticator app.
  expect(await twoStep('enable', { code: '000000' })).toMatchObject({ status: 400 });
  // The failed attempt to enable it must leave sign-in as it was, with the password alone.
  expect(await device().signIn(seller)).toMatchObject({ status: 200 });
  const { backupCodes } = await twoStep('enable', { code: code() });

  expect(await device().signIn(seller)).toMatchObject({ status: 428 });
  // Enabling used up the code of this step, so the same code can't sign in as well. After 30
  // seconds the next one can.
  expect(await device().signIn({ ...seller, totp: code() })).toMatchObject({ status: 400 });
  clock.now += 30_000;
  expect(await device().signIn({ ...seller, totp: code() })).toMatchObject({ status: 200 });
  const [backup] = backupCodes;
  // A backup code doesn't depend on the clock: it works although this step's code has just been
  // used.
  expect(await device().signIn({ ...seller, totp: backup })).toMatchObject({ status: 200 });
  expect(await device().signIn({ ...seller, totp: backup })).toMatchObject({ status: 400 });
  // One of ten backup codes is gone. The refused second use didn't take another.
  expect(await phone.ask('GET two-factor')).toMatchObject({ enabled: true, backupRemaining: 9 });

  // The last sign-in used this step's code, so turning it off needs the next one.
  clock.now += 30_000;
  // A wrong password must not use up the code, because the same one has to work two steps later,
  // with the clock unmoved.
  expect(await twoStep('disable', { code: code(), password: 'x' })).toMatchObject({ status: 400 });
  expect(await twoStep('disable', { code: '000000' })).toMatchObject({ status: 400 });
  expect(await twoStep('disable', { code: code() })).toMatchObject({ status: 200 });
  expect(await device().signIn(seller)).toMatchObject({ status: 200 });
});

test('ending a session needs the password, and a new password ends all other sessions', async () => {
  const { device } = open();
  const phones = [device(), device(), device()] as const;
  for (const phone of phones) await phone.signIn(buyer);
  const [first, second, third] = phones;
  const { items } = await first.ask('GET sessions');
  // The session that asks is listed first, and only that one is marked as current.
  expect(items.map(({ current }: { current: boolean }) => current)).toEqual([true, false, false]);

  // For the same reason, the first item in the second device's list is its own session.
  const { id } = (await second.ask('GET sessions')).items[0];
  const end = (fields: object) => first.ask('POST sessions', { others: false, ...fields });
  expect(await end({ id, password: '' })).toMatchObject({ status: 400 });
  expect(await end({ id, password: buyer.password })).toMatchObject({ status: 200 });
  expect(await second.ask('GET me')).toMatchObject({ status: 401 });

  const newPassword = { password: 'a-new-password', confirm: 'a-new-password' };
  // The second device is signed out already, so the third shows that other sessions end, and the
  // first that the one making the change goes on.
  await first.ask('POST password', { current: buyer.password, ...newPassword });
  expect(await third.ask('GET me')).toMatchObject({ status: 401 });
  expect(await first.ask('GET me')).toMatchObject({ status: 200 });
});

// The last two columns say whether a guest and a signed-in member see the number.
test.each([
  ['public', 'everybody', true, true],
  ['members', 'members only', false, true],
  ['hidden', 'its owner only', false, false],
])('a phone number with the setting "%s" is visible to %s', async (policy, _who, guest, member) => {
  const { device } = open();
  const [owner, reader, stranger] = [device(), device(), device()];
  const { user } = await owner.signIn(seller);
  await reader.signIn(buyer);
  await owner.ask('POST contact-privacy', { policy });
  // The stranger never signs in, so this list is what a guest gets. It is fetched after the
  // setting was changed.
  const { items } = await stranger.ask(`GET seller?id=${user.id}`);
  const showsTo = async ({ ask }: ReturnType<typeof device>) =>
    (await ask(`GET listings/${items[0].id}`)).listing.phone === seller.phone;

  expect([await showsTo(stranger), await showsTo(reader)]).toEqual([guest, member]);
  // Owners see their own number with each of the three settings.
  expect(await showsTo(owner)).toBe(true);
  // The list of listings must follow the same rule as the single listing, or it would reveal a
  // number that the listing's page hides.
  expect(items.some(({ phone }: { phone?: string }) => phone)).toBe(guest);
});

/*
 * Signs people in through a provider's account, or links that account to a member. `begin` stores
 * an attempt and returns the address of the provider's page; choosing a person there puts a proof
 * on the attempt and redirects back with a code. `exchange` then links the provider, signs in the
 * linked account or asks for a sign-up, which `complete` finishes with the same attempt. Attempts
 * live in memory and are deleted once they are used or cancelled.
 */
import { Hono } from 'hono';

import { SOCIAL_LABEL, type SocialBeginReply, type SocialExchangeReply } from '@/core/wire/signIn';
import { hasKey } from '@/lib/collections';

import { fields, member, refuse, text, type Call, type HonoEnv } from '../http';
import type { Account, State } from '../state';
import { createAccount, readName, readUnusedPhone, signIn } from './accounts';
import { PROVIDER_PEOPLE, providerPage, type ProviderPerson } from './providerPage';
import { spendSecondFactor } from './secondFactor';

interface Attempt {
  /**
   * Returned only in the reply to `begin` and not part of any address, so it shows that the caller
   * is the one who started the attempt.
   */
  key: string;
  provider: string;
  /** The account to link the provider to; null for a sign-in. */
  account: Account | null;
  /** The app's address to which the provider's page returns. */
  returnUrl: string;
  /**
   * The lifetime counts from `begin`. Later steps don't renew it.
   */
  at: number;
  /** Set once the person has chosen an account on the provider's page. */
  proof: { code: string; person: ProviderPerson } | null;
}

const LIFE_MS = 15 * 60_000;

/** Sign-in with Google, Apple or Facebook, whose own pages are simulated. */
export function socialSignIn(state: State): Hono<HonoEnv> {
  const attempts = new Map<string, Attempt>();

  // Unknown and expired attempts get the same refusal. An expired one stays in the map, but can't
  // be found through here any more.
  function findAttempt(id: unknown): Attempt {
    const attempt = attempts.get(text(id));
    if (attempt && state.now() - attempt.at <= LIFE_MS) return attempt;
    return refuse(400, 'لم يكتمل الدخول أو انتهت مهلته. ابدأ من جديد.');
  }

  function begin(call: Call, body: Record<string, unknown>): SocialBeginReply {
    const provider = text(body.provider);
    if (!hasKey(SOCIAL_LABEL, provider)) refuse(400, 'طريقة الدخول هذه غير متاحة.');
    const id = crypto.randomUUID();
    const key = crypto.randomUUID();
    const { origin } = new URL(call.req.url);
    const isAndroid = call.req.header('x-tavrio-platform') === 'android';
    // For a link, the account is fixed now from the signed-in caller. `exchange` uses this stored
    // account and doesn't read the caller again.
    attempts.set(id, {
      key,
      provider,
      account: body.mode === 'link' ? member(call) : null,
      returnUrl: `${isAndroid ? 'tavrio://' : `${origin}/`}auth-callback?state=${id}`,
      at: state.now(),
      proof: null,
    });
    return { state: id, key, url: `${origin}/api/provider/${provider}?attempt=${id}` };
  }

  /** Returns the attempt with the person that the provider confirmed. Refuses one that isn't finished. */
  function provenAttempt(body: Record<string, unknown>) {
    const attempt = findAttempt(body.state);
    if (attempt.key !== body.key)
      refuse(400, 'بدأت الدخول من جهاز آخر. ابدأ من جديد على هذا الجهاز.');
    const { proof, provider } = attempt;
    if (!proof) refuse(409, 'لم يكتمل الدخول بعد.');
    if (proof.code !== body.code) refuse(400, 'رابط الدخول غير صالح. ابدأ من جديد.');
    // The copy carries the attempt's id, because callers delete the attempt themselves once
    // nothing can be refused any more.
    return { ...attempt, ...proof.person, id: text(body.state), label: SOCIAL_LABEL[provider]! };
  }

  function exchange(body: Record<string, unknown>): SocialExchangeReply {
    const { id, provider, label, email, name, account } = provenAttempt(body);
    // A linked account is recognised by the e-mail address stored for this provider, not by the
    // account's own `email`.
    const linkedAccount = [...state.accounts.values()].find(
      ({ social }) => social.get(provider) === email,
    );
    if (account) {
      // Linking the same provider account to the same member again is allowed and changes nothing.
      if (linkedAccount && linkedAccount !== account) {
        refuse(400, `حساب ${label} هذا مرتبط بحساب آخر على تافريو.`);
      }
      account.social.set(provider, email);
      attempts.delete(id);
      return { linked: true };
    }
    // The attempt is kept here, because `complete` has to prove it again after the person has
    // filled in the sign-up.
    if (!linkedAccount) return { signup: { provider, email, name } };
    // A refused second factor leaves the attempt in place, so the same attempt can be sent again
    // with a code.
    spendSecondFactor(linkedAccount, body.totp, state.now());
    attempts.delete(id);
    return { token: signIn(state, linkedAccount).token };
  }

  function complete(call: Call, body: Record<string, unknown>) {
    const { id, provider, email } = provenAttempt(body);
    const name = readName(body.name);
    const phone = readUnusedPhone(state, body.phone);
    state.codes.spend('register', phone, body.otp);
    // Deleted only after the name, number and code were accepted, so a typing mistake doesn't
    // force the person back to the provider.
    attempts.delete(id);
    const account = createAccount(state, {
      name,
      phone,
      // A random password that nobody knows: the member signs in through the provider until they set one.
      password: crypto.randomUUID(),
      market: call.get('market'),
      social: new Map([[provider, email]]),
    });
    return signIn(state, account);
  }

  return new Hono<HonoEnv>()
    .post('/api/m/auth/social', async (call) => {
      const body = await fields(call);
      if (body.action === 'begin') return call.json(begin(call, body));
      if (body.action === 'complete') return call.json(complete(call, body));
      return call.json(exchange(body));
    })

    .get('/api/provider/:provider', (call) => {
      const id = call.req.query('attempt') ?? '';
      return call.html(providerPage(SOCIAL_LABEL[findAttempt(id).provider]!, id));
    })

    .get('/api/provider/:provider/enter', (call) => {
      const id = call.req.query('attempt') ?? '';
      const attempt = findAttempt(id);
      // A missing or non-numeric `person` gives no entry, which counts as cancelling: the app is
      // called back without a code and the attempt is gone.
      const person = PROVIDER_PEOPLE[Number(call.req.query('person') ?? -1)];
      if (!person) {
        attempts.delete(id);
        return call.redirect(attempt.returnUrl);
      }
      // The codes of real providers contain special characters, too.
      const code = `4/${crypto.randomUUID()}+&#`;
      attempt.proof = { code, person };
      // `returnUrl` already has a query, hence the `&`. Without the encoding, the code's own `&`
      // would start a new parameter and its `#` would cut off the rest.
      return call.redirect(`${attempt.returnUrl}&code=${encodeURIComponent(code)}`);
    });
}

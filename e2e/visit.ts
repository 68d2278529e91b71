import { DEMO_ACCOUNTS, type Marketplace } from '../server/marketplace';

/** The data that an earlier use of the app has left on a phone. */
export interface Visit {
  language?: 'ar' | 'en';
  appearance?: 'light' | 'dark' | 'system';
  as?: keyof typeof DEMO_ACCOUNTS;
  /** Whether the welcome screen has been seen; true by default. */
  onboarded?: boolean;
}

/** Returns a visit as entries of the phone's secure store. With `origin` they include the signed-in user. */
export async function secretsOf(
  { language = 'ar', appearance = 'light', as, onboarded = true }: Visit,
  marketplace: Pick<Marketplace, 'fetch'>,
  origin?: string,
): Promise<[string, string][]> {
  const secrets: [string, string][] = [
    ['zelqa.preferences.v3', JSON.stringify({ language })],
    ['tavrio.appearance', appearance],
  ];
  if (onboarded) secrets.push(['zelqa.market.intro.v4', 'done']);
  if (!as) return secrets;
  const { token, user } = await signIn(marketplace, DEMO_ACCOUNTS[as]);
  secrets.push(['zelqa.market.token', token]);
  if (origin) secrets.push(['tavrio.session.user', JSON.stringify({ origin, user })]);
  return secrets;
}

async function signIn({ fetch }: Pick<Marketplace, 'fetch'>, account: object) {
  const reply = await fetch(
    new Request('http://market/api/m/auth/login', {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(account),
    }),
  );
  return (await reply.json()) as { token: string; user: object };
}

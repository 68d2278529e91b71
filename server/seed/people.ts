import type { Account } from '../state';

/** Two accounts to sign in with; `npm start` shows them. */
export const DEMO_ACCOUNTS = {
  buyer: { phone: '01012345678', password: 'tavrio-buyer' },
  seller: { phone: '01112345678', password: 'tavrio-seller' },
} as const;

const DAY = 86_400_000;

interface Person {
  name: string;
  phone: string;
  /** Where the account lives: the market and, in Egypt, the city. */
  market?: string;
  city?: string;
  business?: string;
  verified?: boolean;
  /** Days since the account was opened. */
  since: number;
  rating?: number;
  response?: [rate: number, minutes: number];
}

/** The people of the market, by the short name that the listings use. */
export const PEOPLE = {
  buyer: { name: 'سارة محمود', phone: DEMO_ACCOUNTS.buyer.phone, city: 'مدينة نصر', since: 210 },
  seller: {
    name: 'أحمد فؤاد',
    phone: DEMO_ACCOUNTS.seller.phone,
    city: 'المعادي',
    verified: true,
    since: 940,
    response: [94, 18],
  },
} satisfies Record<string, Person>;

export type PersonKey = keyof typeof PEOPLE;

export function accountOf(
  person: Person,
  id: number,
  now: number,
  cityId: (name: string) => number | null,
): Account {
  const { name, phone, market = 'EG', city, business, verified, since, rating, response } = person;
  const demo = Object.values(DEMO_ACCOUNTS).find((account) => account.phone === phone);
  return {
    id,
    name,
    phone,
    password: demo?.password ?? crypto.randomUUID(),
    accountType: business ? 'business' : 'individual',
    businessName: business ?? null,
    cityId: city ? cityId(city) : null,
    market,
    verified: verified ?? false,
    avatar: null,
    createdAt: now - since * DAY,
    rating: rating ?? null,
    response: response ? { rate: response[0], minutes: response[1] } : null,
  };
}

/*
 * Defines the seeded members and turns them into accounts. The order of `PEOPLE` gives every
 * member a fixed id, which other seeds get through `idOfPerson` and `accountOfPerson`, so accounts
 * must be stored under those same ids. Phone numbers come from a shared counter while `PEOPLE` is
 * being built, so the counter and the table of foreign prefixes have to be declared above it.
 * `createAccount` then fills in the defaults and recognises the demo accounts by their phone
 * numbers.
 */
import { DAY } from '@/lib/durations';
import type { MarketCode } from '@/locale/markets';

import type { Account, State } from '../state';

/** Accounts to sign in with; `npm start` shows them. */
export const DEMO_ACCOUNTS = {
  buyer: { phone: '01012345678', password: 'tavrio-buyer' },
  seller: { phone: '01112345678', password: 'tavrio-seller' },
  staff: { phone: '01212345678', password: 'tavrio-staff' },
} as const;

interface Person {
  name: string;
  phone: string;
  /** Egypt by default. */
  market?: MarketCode;
  /**
   * Absent for the members abroad, whose accounts then get a null `cityId`.
   */
  city?: string;
  /**
   * The shop's name. Its presence makes the account a business one and raises the number of seeded
   * reviews and followers.
   */
  business?: string;
  verified?: boolean;
  joinedDaysAgo: number;
  /**
   * A target for the generated reviews, not the final figure: `createAccount` stores null, and
   * `seedProfile` later sets the average of the reviews. Members without it get no reputation and
   * no followers there.
   */
  rating?: number;
  response?: [rate: number, minutes: number];
  /** A drawing and its colour, such as "man navy". */
  picture?: string;
  /** A verified e-mail address, which is also linked to Google. */
  email?: string;
  /** The role of a staff member. */
  staff?: string;
}

/** Most members get an invented phone number, since nobody signs in as them. */
let lastPhone = 1_200_000_100;
/**
 * Moves the counter on by 7 for each call, so numbers don't repeat, but they depend on the order
 * of the calls. The first is 01200000107. An added member shifts the numbers of those after it.
 */
function nextPhone(market?: MarketCode): string {
  lastPhone += 7;
  const number = String(lastPhone);
  // Undefined both for members without a market and for markets missing from the table; both get
  // an Egyptian number.
  const abroad = market && PHONES_ABROAD[market];
  if (!abroad) return `0${number}`;
  const [prefix, digits] = abroad;
  // Keeps the last digits of the counter, as many as the country needs. For `fahd`, the 26th call,
  // 1200000282 gives 00000282 after the prefix, so +966500000282.
  return prefix + number.slice(-digits);
}

/** Prefixes of mobile numbers abroad, and the number of digits after them. */
const PHONES_ABROAD: Partial<Record<MarketCode, [prefix: string, digits: number]>> = {
  SA: ['+9665', 8],
  AE: ['+97150', 7],
  KW: ['+96550', 6],
  JO: ['+96279', 7],
  MA: ['+2126', 8],
};

/**
 * Builds a member with an invented phone number. An empty city is left out altogether, and
 * `details` comes last, so it can override any field before it.
 */
const person = (
  name: string,
  city: string,
  joinedDaysAgo: number,
  details: Partial<Person> = {},
): Person => ({
  name,
  phone: nextPhone(details.market),
  ...(city && { city }),
  joinedDaysAgo,
  ...details,
});

/**
 * A member with a business name, who is verified in every case.
 */
const shopOwner = (
  business: string,
  name: string,
  city: string,
  joinedDaysAgo: number,
  rating: number,
  response: [rate: number, minutes: number],
): Person => person(name, city, joinedDaysAgo, { business, verified: true, rating, response });

/** All seeded members, by the short name that the seeded listings use for them. */
export const PEOPLE = {
  buyer: {
    name: 'سارة محمود',
    phone: DEMO_ACCOUNTS.buyer.phone,
    city: 'مدينة نصر',
    joinedDaysAgo: 210,
  },
  seller: {
    name: 'أحمد فؤاد',
    phone: DEMO_ACCOUNTS.seller.phone,
    city: 'المعادي',
    verified: true,
    joinedDaysAgo: 940,
    rating: 4.7,
    response: [94, 18],
    picture: 'man navy',
  },

  karim: person('كريم عادل', 'مدينة نصر', 620, {
    rating: 4.5,
    response: [88, 45],
    picture: 'man blue',
  }),
  mona: person('منى شريف', 'المهندسين', 1310, {
    verified: true,
    rating: 4.9,
    response: [97, 25],
    picture: 'woman teal',
    email: 'mona.sherif@mail.example',
  }),
  hossam: person('حسام الدين علي', 'شبرا', 95),
  yasmin: person('ياسمين طارق', 'التجمع الخامس', 430, {
    response: [81, 130],
    picture: 'woman pink',
  }),
  mostafa: person('مصطفى رجب', 'طنطا', 710, { rating: 4.1, response: [74, 300] }),
  amr: person('عمرو سعيد', 'سموحة', 1580, {
    verified: true,
    rating: 4.6,
    response: [92, 40],
    picture: 'man green',
  }),
  noha: person('نهى إبراهيم', 'المنصورة', 260),
  tarek: person('طارق زكي', 'الشيخ زايد', 880, {
    verified: true,
    response: [90, 55],
    picture: 'man navy',
  }),
  hoda: person('هدى منصور', 'الزقازيق', 140, { response: [66, 900], picture: 'woman purple' }),
  ramy: person('رامي جرجس', 'مصر الجديدة', 1020, {
    rating: 4.3,
    response: [85, 70],
    picture: 'man grey',
  }),
  sayed: person('سيد عبد العال', 'الفيوم', 375, { rating: 4.8 }),
  omar: person('عمر الشافعي', '6 أكتوبر', 18),
  dina: person('دينا حلمي', 'الدقي', 540, {
    rating: 4.9,
    response: [99, 12],
    picture: 'woman navy',
  }),
  khaled: person('خالد أبو زيد', 'أسيوط', 660, { picture: 'man sand' }),

  autohouse: shopOwner('بيت السيارات', 'وليد حمدي', 'مدينة نصر', 1900, 4.4, [91, 20]),
  estate: shopOwner('سكن للتسويق العقاري', 'هاني فتحي', 'التجمع الخامس', 1450, 4.2, [95, 15]),
  phones: shopOwner('ركن الموبايل', 'محمود صبري', 'وسط البلد', 2100, 4.6, [96, 10]),
  furniture: shopOwner('معرض أبو شعيشع للأثاث', 'السيد أبو شعيشع', 'دمياط', 1700, 4.7, [83, 120]),
  appliances: shopOwner('الأسرة للأجهزة المنزلية', 'عماد نصر', 'المنصورة', 1230, 4.5, [89, 35]),
  garden: shopOwner('مشتل الوادي', 'جمال عزت', 'شبين الكوم', 800, 4.8, [72, 240]),
  software: shopOwner('نون للبرمجيات', 'ريهام سامي', '6 أكتوبر', 990, 4.6, [90, 180]),
  academy: shopOwner('أكاديمية خطوة', 'إيمان فوزي', 'الدقي', 670, 4.9, [93, 60]),
  travel: shopOwner('رحلات سيناء', 'سالم عيد', 'دهب', 1100, 4.8, [87, 90]),
  industry: shopOwner('الدلتا للمعدات', 'ناصر الجمال', 'العاشر من رمضان', 1380, 4.3, [79, 200]),
  repairs: shopOwner('نور للصيانة المنزلية', 'أشرف نور', 'الهرم', 520, 4.7, [98, 8]),

  fahd: person('فهد العتيبي', '', 730, {
    market: 'SA',
    verified: true,
    response: [86, 40],
    picture: 'man white',
  }),
  reem: person('ريم الحربي', '', 290, { market: 'SA', rating: 4.7 }),
  khalid: person('خالد المنصوري', '', 1150, {
    market: 'AE',
    verified: true,
    response: [93, 30],
    picture: 'man beige',
  }),
  lina: person('لينا حداد', '', 410, { market: 'AE', response: [78, 110], picture: 'woman green' }),
  bader: person('بدر المطيري', '', 560, { market: 'KW', response: [84, 65] }),
  rania: person('رانيا خصاونة', '', 480, { market: 'JO', rating: 4.5 }),
  youssef: person('يوسف بناني', '', 350, { market: 'MA', response: [70, 200] }),

  books: shopOwner('مكتبة سور الأزبكية', 'عم ربيع السيد', 'وسط البلد', 2650, 4.8, [97, 14]),

  staff: {
    name: 'ندى عبد الرحمن',
    phone: DEMO_ACCOUNTS.staff.phone,
    city: 'الدقي',
    joinedDaysAgo: 1500,
    staff: 'مشرفة الدعم',
    picture: 'woman teal',
  },
} satisfies Record<string, Person>;

/**
 * `satisfies` checks each member against `Person` but keeps the exact keys, so a misspelt key in
 * another seed is a type error.
 */
export type PersonKey = keyof typeof PEOPLE;

/**
 * The id is the place in `PEOPLE` counted from 1: `buyer` is 1, `seller` 2 and `karim` 3. Add new
 * members at the end, because an insertion shifts all later ids, and with them the drawings,
 * review counts and followers derived from ids. Keys must not look like integers, since JavaScript
 * lists those first.
 */
export const idOfPerson = (key: PersonKey): number => Object.keys(PEOPLE).indexOf(key) + 1;
/**
 * Works only after the accounts have been created; before that, the result is undefined despite
 * its type.
 */
export const accountOfPerson = ({ accounts }: Pick<State, 'accounts'>, key: PersonKey): Account =>
  accounts.get(idOfPerson(key))!;

/** The address of a drawing. `variant` is a number that varies its details. */
export const pictureOf = (drawing: string, variant: number): string =>
  `/media/${drawing.replace(/ /g, '-')}-${variant}.jpg`;

/**
 * Makes the account without storing it. `now` is in milliseconds, and `createdAt` lies
 * `joinedDaysAgo` days before it. A city that `findCityId` doesn't know gives null rather than an
 * error, and `staffRole` is present only on staff members.
 */
export function createAccount(
  person: Person,
  id: number,
  now: number,
  findCityId: (name: string) => number | null,
): Account {
  const { name, phone, market = 'EG', city, business, picture } = person;
  const { verified, joinedDaysAgo, response, email, staff } = person;
  // The phone number is the only link to the demo accounts, whose passwords are fixed. Other
  // members get a random password on each run.
  const demoAccount = Object.values(DEMO_ACCOUNTS).find((account) => account.phone === phone);
  return {
    id,
    name,
    phone,
    // The demo buyer hasn't verified the phone number yet.
    phoneVerified: phone !== DEMO_ACCOUNTS.buyer.phone,
    contactPolicy: 'public',
    password: demoAccount?.password ?? crypto.randomUUID(),
    accountType: business ? 'business' : 'individual',
    businessName: business ?? null,
    cityId: city ? findCityId(city) : null,
    market,
    verified: verified ?? false,
    avatar: picture ? pictureOf(picture, id) : null,
    createdAt: now - joinedDaysAgo * DAY,
    rating: null,
    email: email ?? null,
    social: new Map(email ? [['google', email]] : []),
    authenticator: null,
    identityRequest: null,
    response: response ? { rate: response[0], minutes: response[1] } : null,
    ...(staff && { staffRole: staff }),
  };
}

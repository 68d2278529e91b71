/*
 * Seeds the property side of the market from the tables below. Titles lead to listings and short
 * names to account ids, so listings must be seeded first and their titles must keep the beginnings
 * used here. Times are relative to `state.now()`, which keeps past viewings past and coming ones
 * ahead whenever the seed runs. Viewings and their reviews take ids from the shared counter, and a
 * review points back to its appointment.
 */
import type { SavedArea } from '@/core/wire/specialists/listings';
import type { PropertyUnit } from '@/core/wire/specialists/properties';
import { DAY, HOUR } from '@/lib/durations';

import { iso } from '../http';
import { UNDECLARED } from '../specialists/properties';
import type { State } from '../state';
import { toDaytime } from './daytime';
import { listingByTitle } from './listingByTitle';
import { idOfPerson, PEOPLE, type PersonKey } from './people';

/** Seeds property details, viewings and their reviews, brokers, and saved areas. */
export function seedProperty(state: State): void {
  const { specialists } = state;
  const now = state.now();

  // `confirmedDaysAgo` and `leads` are taken out because they are converted below; the rest of the
  // unit is stored as it is.
  for (const { titleStart, confirmedDaysAgo, leads = {}, ...declared } of UNITS) {
    const { id: listing, price } = listingByTitle(state, titleStart);
    // `Object.entries` widens the keys to strings, hence the cast back to `PersonKey`.
    const leadNotes = Object.entries(leads).map(([person, [stage, note]]) => ({
      user: idOfPerson(person as PersonKey),
      stage,
      note,
    }));
    // Later spreads win. The listing's price is the default total, a unit's own values override
    // it, and a confirmation date makes the unit available. The flat in Smouha has no such date,
    // so its `available: false` stays.
    specialists.properties.set(listing, {
      ...UNDECLARED,
      totalPrice: price,
      ...declared,
      ...(confirmedDaysAgo !== undefined && {
        available: true,
        availableAt: iso(now - confirmedDaysAgo * DAY),
      }),
      listing,
      leadNotes,
    });
  }

  for (const { from, titleStart, inHours, status, answerMinutes, note = '', review } of VIEWINGS) {
    const { id: listing, sellerId: host, place } = listingByTitle(state, titleStart);
    const time = toDaytime(now + inHours * HOUR);
    // The request is made two days before the viewing, but at least five hours ago, so it is never
    // in the future. If `toDaytime` left the hours unchanged, a viewing in 30 hours would be asked
    // for 18 hours ago, and one in 52 hours would fall back to 5 hours ago.
    const askedAt = Math.min(time - 2 * DAY, now - 5 * HOUR);
    const guest = idOfPerson(from);
    // Kept in a variable because a review of this viewing refers to it.
    const id = state.nextId();
    specialists.appointments.push({
      id,
      listing,
      kind: 'viewing',
      at: iso(time),
      duration: 30,
      place: place.name,
      note,
      status,
      host,
      guest,
      guestName: PEOPLE[from].name,
      askedAt,
      ...(answerMinutes !== undefined && { answeredAt: askedAt + answerMinutes * 60_000 }),
    });
    // The slowest answer in the table takes 65 minutes, so with requests at least five hours old,
    // answers are also in the past. Viewings without a review end here.
    if (!review) continue;
    const [rating, body, reply = ''] = review;
    specialists.brokerReviews.push({
      id: state.nextId(),
      appointment: id,
      owner: host,
      authorName: PEOPLE[from].name,
      rating,
      body,
      reply,
    });
  }

  // `by` only selects the account and isn't stored in the profile.
  for (const { by, ...profile } of BROKERS) specialists.brokers.set(idOfPerson(by), profile);
  // Each person starts with a list of one area; a second row for the same person would replace the
  // first.
  for (const [person, area] of AREAS) specialists.areas.set(idOfPerson(person), [area]);
}

/**
 * `listing` and `leadNotes` are left out because `seedProperty` derives them from `titleStart` and
 * `leads`.
 */
interface SeededUnit extends Partial<Omit<PropertyUnit, 'listing' | 'leadNotes'>> {
  titleStart: string;
  /** When the owner last confirmed that it is available. */
  confirmedDaysAgo?: number;
  /**
   * Interested members, with the stage of the talks and the owner's private-style note on each.
   */
  leads?: Partial<Record<PersonKey, [stage: string, note: string]>>;
}

/**
 * Only what the owner states is listed; fields left out keep their `UNDECLARED` values. Amounts
 * are whole numbers in the same unit as the listing's price, which fills `totalPrice`.
 */
const UNITS: SeededUnit[] = [
  {
    titleStart: 'شقة للإيجار مفروشة بالمعادي',
    confirmedDaysAgo: 2,
    building: 'عمارة 14، شارع 9',
    unit: '7',
    refundableSecurity: 44_000,
    recurringFees: 650,
    features: 'تكييف في كل غرفة، إنترنت، غسالة وميكروويف، وحارس ليل نهار.',
    leads: { dina: ['تفاوض', 'تريد العقد سنتين بالسعر نفسه. تتصل يوم الخميس.'] },
  },
  {
    titleStart: 'شقة 145 متر تشطيب سوبر لوكس بمدينة نصر',
    confirmedDaysAgo: 4,
    project: 'أبراج العبور',
    building: 'برج 3',
    unit: '42',
    deposit: 1_500_000,
    fees: 43_500,
    commission: 87_000,
    paymentMonths: 36,
    recurringFees: 900,
    floorPlan: 'https://sakan.example/plans/obour-3',
    tour: 'https://sakan.example/tours/obour-3',
    features: 'جراج لسيارة، أمن وكاميرات، نادٍ صحي في الدور الأرضي.',
  },
  {
    titleStart: 'دور أرضي بحديقة 190 متر في الشروق',
    confirmedDaysAgo: 41,
    project: 'حدائق الشروق',
    building: 'مجموعة 8',
    deposit: 1_560_000,
    fees: 52_000,
    paymentMonths: 48,
    recurringFees: 1_200,
    features: 'حديقة خاصة 80 مترًا ومدخل مستقل.',
  },
  { titleStart: 'شقة في سموحة على النادي مباشرة', available: false, deposit: 2_000_000 },
];

/**
 * One row per viewing. The host isn't given, since it is the seller of the listing.
 */
interface SeededViewing {
  from: PersonKey;
  titleStart: string;
  /** Negative for past viewings. */
  inHours: number;
  /**
   * Not derived from `inHours`, so the two must be kept in step by hand: the `done` and
   * `cancelled` rows have negative hours, the `proposed` and `confirmed` ones positive.
   */
  status: string;
  /** Minutes until the host answered. */
  answerMinutes?: number;
  note?: string;
  /**
   * Without a reply from the host, an empty string is stored.
   */
  review?: [rating: number, body: string, reply?: string];
}

/**
 * These three must match the beginnings of listing titles, just as the titles in `UNITS` do.
 */
const FLAT = 'شقة للإيجار مفروشة بالمعادي';
const TOWER = 'شقة 145 متر تشطيب سوبر لوكس بمدينة نصر';
const GARDEN = 'دور أرضي بحديقة 190 متر في الشروق';

/**
 * Past viewings are written as days times 24, so `-6 * 24` is 144 hours, or six days, ago. The
 * first row has no `answerMinutes`, so its appointment gets no `answeredAt`.
 */
const VIEWINGS: SeededViewing[] = [
  {
    from: 'buyer',
    titleStart: FLAT,
    inHours: 30,
    status: 'proposed',
    note: 'سأحضر أنا وأختي.',
  },
  { from: 'omar', titleStart: FLAT, inHours: 52, status: 'confirmed', answerMinutes: 22 },
  {
    from: 'dina',
    titleStart: FLAT,
    inHours: -6 * 24,
    status: 'done',
    answerMinutes: 14,
    review: [5, 'الشقة كما في الصور تمامًا، وصاحبها أجاب عن كل سؤال بصراحة.'],
  },
  {
    from: 'hossam',
    titleStart: FLAT,
    inHours: -19 * 24,
    status: 'done',
    answerMinutes: 65,
    review: [
      4,
      'الموعد اتأجل ساعة، لكن المكان نضيف وقريب من المترو.',
      'أعتذر عن التأخير، وشكرًا لك.',
    ],
  },
  { from: 'buyer', titleStart: TOWER, inHours: -4 * 24, status: 'done', answerMinutes: 9 },
  {
    from: 'yasmin',
    titleStart: TOWER,
    inHours: -13 * 24,
    status: 'done',
    answerMinutes: 12,
    review: [5, 'شرحوا الأقساط والرسوم قبل أن أسأل.', 'يسعدنا ذلك، والعرض ما زال قائمًا.'],
  },
  {
    from: 'amr',
    titleStart: GARDEN,
    inHours: -33 * 24,
    status: 'done',
    answerMinutes: 31,
    review: [
      3,
      'الحديقة أصغر مما توقعت من الوصف.',
      'المساحة 80 مترًا كما في العقد، ونرسل الرسم لمن يطلبه.',
    ],
  },
  { from: 'khaled', titleStart: GARDEN, inHours: -40 * 24, status: 'cancelled', answerMinutes: 20 },
];

/**
 * `satisfies` verifies that `by` is a known member and that all other fields are strings, while
 * keeping the exact fields for the call that stores them.
 */
const BROKERS = [
  {
    by: 'estate',
    name: 'سكن للتسويق العقاري',
    about: 'فريق من سبعة وسطاء. نعاين كل وحدة قبل عرضها، ونكتب الرسوم كلها من البداية.',
    areas: 'التجمع الخامس، مدينة نصر، الشروق، العين السخنة',
    languages: 'العربية والإنجليزية',
    license: 'س ت 214587 — القاهرة',
    website: 'https://sakan.example',
  },
  {
    by: 'seller',
    name: 'أحمد فؤاد',
    about: 'أؤجر شقتين وشاليهًا أملكها، من غير وسيط.',
    areas: 'المعادي ومرسى مطروح',
    languages: 'العربية',
    license: '',
    website: '',
  },
  {
    by: 'tarek',
    name: 'طارق زكي للعقارات',
    about: 'وحدات صغيرة للسكن والاستثمار في الجيزة.',
    areas: 'حدائق الأهرام، فيصل، الشيخ زايد',
    languages: 'العربية',
    license: '',
    website: '',
  },
] satisfies { by: PersonKey; [field: string]: string }[];

/**
 * Pairs of a member and one area, given by its centre and radius.
 */
const AREAS: [PersonKey, SavedArea][] = [
  ['buyer', { name: 'قريب من بيت أهلي', lat: 30.0561, lng: 31.3301, radius: 6 }],
  ['seller', { name: 'المعادي ودجلة', lat: 29.9602, lng: 31.2569, radius: 5 }],
];

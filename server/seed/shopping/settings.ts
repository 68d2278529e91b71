/*
 * Describes how the shops are set up, as lists of actions with their fields rather than as
 * finished records. Each person's entry is a function that receives the company's id and a clock,
 * and returns the actions in the order in which they are to run. That order counts, both within an
 * entry and between entries, where a later action refers to something that an earlier one created.
 * Amounts are written in whole units and stored in hundredths, and times are given in hours from
 * the start, so that deals stay current whenever the data is seeded.
 */
import type { PersonKey } from '../people';

/**
 * What an entry may need to build its actions. Each entry takes only the parts it uses: `fahd` and
 * `reem` have deals but name no branches, and `yasmin` and `buyer` need neither part.
 */
interface ShopContext {
  /** The company's id, with which the ids of its branches begin. */
  company: string;
  /** The time this many hours after the start; negative for before. */
  inHours: (hours: number) => string;
}

/** A seller's action and its fields. */
type Setting = [action: string, fields: Record<string, unknown>];

/**
 * Converts to hundredths, the unit of the stored amounts: `pounds(45)` is 4500. Percentages,
 * limits and sizes must not go through it.
 */
const pounds = (amount: number) => amount * 100;

/** Three deals in a row, since one lasts 14 days at most: the marketplace may be left running for weeks. */
const lastingDeals = (deal: object, inHours: ShopContext['inHours']): Setting[] =>
  [0, 14, 28].map((day) => [
    'shop.deal.save',
    { ...deal, starts: inHours(day * 24 - 2), ends: inHours((day + 14) * 24 - 2) },
  ]);

/**
 * Width, depth and height, in this order: `dims(290, 220, 85)` is 290 wide, 220 deep and 85 high.
 */
const dims = (w: number, d: number, h: number) => ({ w, d, h });

/** Delivery rules, size charts and other settings of the shops. */
export const SETTINGS: { [key in PersonKey]?: (shop: ShopContext) => Setting[] } = {
  // Delivery costs 45 to Cairo, 50 to Giza and 60 to Alexandria, with 95 as the flat rate beside
  // them. The branch ids are built from the company's id, and the keys in `branchGov` and in both
  // stock actions have to match. A branch can be left out of an offer's stock, as the second one
  // is for the laptop. Both deals last 48 hours: one began 5 hours ago, the other begins in 20
  // hours, so the shop has a running deal and a coming one.
  seller: ({ company, inHours }) => [
    [
      'shop.rules.save',
      {
        company,
        shipping: {
          mode: 'governorate',
          flat: pounds(95),
          byGov: { cairo: pounds(45), giza: pounds(50), alexandria: pounds(60) },
          freeAbove: pounds(20_000),
        },
        delivery: { closed: [5], zones: { cairo: 1, giza: 1, alexandria: 2 }, defaultDays: 4 },
        giftWrap: pounds(50),
        branchGov: {
          [`${company}-1`]: 'cairo',
          [`${company}-2`]: 'cairo',
          [`${company}-3`]: 'alexandria',
        },
      },
    ],
    [
      'shop.meta.save',
      { offer: 'wh-1000xm5-1', group: { price: pounds(13_600), size: 3, hours: 48 } },
    ],
    ['shop.meta.save', { offer: 'a1647-2', compat: ['Apple/iPhone 13', 'Apple/iPad Air'] }],
    [
      'shop.branch.stock',
      {
        offer: 'wh-1000xm5-1',
        stock: { [`${company}-1`]: 6, [`${company}-2`]: 9, [`${company}-3`]: 3 },
      },
    ],
    [
      'shop.branch.stock',
      { offer: 'ideapad-slim-3-1', stock: { [`${company}-1`]: 4, [`${company}-3`]: 2 } },
    ],
    [
      'shop.deal.save',
      {
        offer: 'ideapad-slim-3-1',
        price: pounds(21_900),
        starts: inHours(-5),
        ends: inHours(43),
        limit: 4,
        perBuyer: 1,
      },
    ],
    [
      'shop.deal.save',
      { offer: 'cfi-2000-1', price: pounds(28_900), starts: inHours(20), ends: inHours(68) },
    ],
    [
      'shop.look.save',
      {
        title: 'تجميعة ألعاب بدقة 1440p',
        room: 'المكتب',
        price: pounds(62_900),
        offers: [
          { id: 'ryzen-5-7600-1' },
          { id: 'b650-tomahawk-1' },
          { id: 'rtx-4070-1' },
          { id: 'rm750e-1' },
          { id: '4000d-airflow-1' },
        ],
      },
    ],
  ],

  // The watch gets three deals without a gap: from 2 hours ago until 334 hours from now, then
  // until 670, then until 1006. The end of one is the start of the next, since both come from the
  // same sum. The phone's deal covers 24 hours, 8 of which have passed, and the earbuds' deal
  // starts only in 44 hours.
  phones: ({ company, inHours }) => [
    [
      'shop.rules.save',
      {
        company,
        shipping: { flat: pounds(60), freeAbove: pounds(5000) },
        delivery: {
          cutoff: '17:00',
          processingDays: 0,
          defaultDays: 2,
          zones: { cairo: 1, giza: 1 },
        },
        giftWrap: 0,
        branchGov: { [`${company}-1`]: 'cairo', [`${company}-2`]: 'cairo' },
      },
    ],
    [
      'shop.deal.save',
      {
        offer: 'sm-s921b-1',
        price: pounds(33_900),
        starts: inHours(-8),
        ends: inHours(16),
        limit: 6,
        perBuyer: 1,
      },
    ],
    ...lastingDeals({ offer: 'watch-fit-3-1', price: pounds(4290) }, inHours),
    [
      'shop.deal.save',
      {
        offer: 'sm-r510-1',
        price: pounds(3690),
        starts: inHours(44),
        ends: inHours(92),
        perBuyer: 2,
      },
    ],
  ],

  // Delivery to Damietta is listed with 0, which differs from leaving it out of `byGov` beside a
  // flat rate of 900. The sofa's sample colours and its fee of `pounds(40)` also appear in the
  // seeded sample requests, so change them in both places. In the look, the armchair counts twice,
  // and an offer without a quantity is written without the field.
  furniture: ({ company }) => [
    [
      'shop.rules.save',
      {
        company,
        shipping: {
          mode: 'governorate',
          flat: pounds(900),
          byGov: { damietta: 0, cairo: pounds(450), giza: pounds(500), dakahlia: pounds(250) },
        },
        delivery: {
          processingDays: 5,
          closed: [5],
          defaultDays: 3,
          zones: { damietta: 1, cairo: 2 },
        },
        slots: [
          { from: '10:00', to: '14:00', capacity: 3 },
          { from: '16:00', to: '20:00', capacity: 2 },
        ],
        branchGov: { [`${company}-1`]: 'damietta', [`${company}-2`]: 'cairo' },
      },
    ],
    [
      'shop.meta.save',
      {
        offer: 'corner-6-1',
        install: 0,
        bulky: true,
        dims: dims(290, 220, 85),
        sample: { fee: pounds(40), colors: ['كتان بيج', 'كتان رمادي', 'قطيفة زيتي'] },
      },
    ],
    ['shop.meta.save', { offer: 'corner-6-2', install: 0, bulky: true, dims: dims(290, 220, 85) }],
    ['shop.meta.save', { offer: 'armchair-1-1', dims: dims(80, 78, 92) }],
    ['shop.meta.save', { offer: 'table-m2-1', dims: dims(110, 60, 45) }],
    [
      'shop.meta.save',
      { offer: 'wardrobe-220-1', install: pounds(350), bulky: true, dims: dims(220, 65, 240) },
    ],
    [
      'shop.look.save',
      {
        title: 'غرفة معيشة كاملة',
        room: 'المعيشة',
        price: pounds(54_900),
        offers: [{ id: 'corner-6-1' }, { id: 'armchair-1-1', quantity: 2 }, { id: 'table-m2-1' }],
      },
    ],
  ],

  // The limit of 6 is part of the object that `lastingDeals` spreads, so each of the three deals
  // gets its own limit of 6. `haul` and `install` are amounts in hundredths, while `subscribe` is
  // a plain number. The coffee offer with `subscribe` is the one that the buyer's entry at the end
  // orders repeatedly.
  appliances: ({ company, inHours }) => [
    [
      'shop.rules.save',
      {
        company,
        delivery: { closed: [5], zones: { dakahlia: 1, gharbia: 2 }, defaultDays: 4 },
        slots: [
          { label: 'صباحًا', from: '10:00', to: '13:00', capacity: 4 },
          { label: 'مساءً', from: '17:00', to: '21:00', capacity: 4 },
        ],
        branchGov: { [`${company}-1`]: 'dakahlia' },
      },
    ],
    [
      'shop.meta.save',
      { offer: 'sj-48c-1', bulky: true, install: 0, haul: pounds(150), dims: dims(70, 66, 172) },
    ],
    [
      'shop.meta.save',
      { offer: 'tw-j80s2-1', bulky: true, install: 0, haul: pounds(100), dims: dims(60, 55, 85) },
    ],
    ['shop.meta.save', { offer: '55ur78006ll-1', install: pounds(200), dims: dims(124, 23, 78) }],
    ['shop.meta.save', { offer: 'espresso-50-1', subscribe: 10 }],
    ...lastingDeals({ offer: 'tw-j80s2-1', price: pounds(15_900), limit: 6 }, inHours),
  ],

  // Began 4 hours ago and ends in 31, so it lasts 35 hours.
  fahd: ({ inHours }) => [
    [
      'shop.deal.save',
      {
        offer: 'sm-s921b-3',
        price: pounds(2390),
        starts: inHours(-4),
        ends: inHours(31),
        limit: 5,
      },
    ],
  ],

  // Lasts 20 hours and, unlike the deal above, sets no limit.
  reem: ({ inHours }) => [
    [
      'shop.deal.save',
      { offer: 'watch-fit-3-2', price: pounds(339), starts: inHours(-4), ends: inHours(16) },
    ],
  ],

  // The cells of a row follow the order of `columns`: size M has 94, 76 and 120. The chart has to
  // stay before the three offers that refer to it, and an action that creates a record must not be
  // put ahead of it, or `yasmin-1` would name something else.
  yasmin: () => [
    [
      'shop.chart.save',
      {
        category: 'فساتين',
        name: 'مقاسات الفساتين',
        columns: ['المقاس', 'الصدر', 'الوسط', 'الطول'],
        rows: [
          ['S', '88', '70', '118'],
          ['M', '94', '76', '120'],
          ['L', '100', '82', '122'],
        ],
        fit: 'القصة واسعة قليلًا؛ بين مقاسين اختاري الأصغر.',
      },
    ],
    // "yasmin-1" is the size chart above: the first record that this seller's settings create.
    ['shop.meta.save', { offer: 'dress-layla-1', sizeChart: 'yasmin-1' }],
    ['shop.meta.save', { offer: 'dress-layla-2', sizeChart: 'yasmin-1' }],
    ['shop.meta.save', { offer: 'dress-layla-3', sizeChart: 'yasmin-1' }],
  ],

  // The buyer's entry is last, because the shop that sells the offer has to be set up first.
  buyer: () => [
    [
      'recurring.auto',
      {
        offer: 'espresso-50-1',
        quantity: 2,
        days: 30,
        governorate: 'cairo',
        address: 'مدينة نصر، شارع مكرم عبيد، عمارة 12، الدور الرابع',
        consent: true,
      },
    ],
  ],
};

/** Companies with the badge of an official store. */
export const OFFICIAL_STORES: PersonKey[] = ['phones'];

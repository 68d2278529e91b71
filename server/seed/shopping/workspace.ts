/*
 * Builds the shared workspace by performing the members' actions in the past, so that the `hub`
 * action code creates the records. Each step sets the acting person and the clock, and then reads
 * the new record's id from the hub's data for the steps that follow: a request leads to quotes, an
 * award and a contract with milestones, and an auction leads to bids. The order of the calls is
 * therefore part of the data, as are the ids, which come from one counter. The tables below hold
 * whole amounts and relative times, converted here to hundredths and dates.
 */
import { HOUR } from '@/lib/durations';

import { iso } from '../../http';
import type { State } from '../../state';
import { contextOf } from '../../studio/context';
import { hub } from '../../studio/hub/hub';
import { accountOfPerson, idOfPerson, type PersonKey } from '../people';

const DAY_HOURS = 24;

/** Seeds purchase requests, auctions, lists and tasks through the members' usual actions. */
export function seedWorkspace(state: State): void {
  // The hub's live data, read right after an action to find what it has just created.
  const { hub: hubData } = state.studio;
  let lastId = 0;
  const inHours = (hours: number) => iso(state.now() + hours * HOUR);
  // Performs one action as this person, as if `hoursAgo` hours had passed since. A larger number
  // is further back, so a follow-up needs a smaller one than the step it depends on. The `hub.`
  // prefix is added here.
  const perform = (person: PersonKey, hoursAgo: number, action: string, fields: object) =>
    hub.actions[`hub.${action}`]!(
      {
        ...contextOf(state, accountOfPerson(state, person), state.studio),
        now: inHours(-hoursAgo),
        // One counter for all people, so a call inserted anywhere can shift the ids created after
        // it.
        newId: () => `hub-${++lastId}`,
      },
      { ...fields },
    );

  /** Creates a purchase request with its quotes, and accepts one of them if `acceptedIndex` is set. */
  function addTender({ by, daysAgo, quotes, acceptedIndex, ...request }: Tender) {
    const hoursAgo = daysAgo * DAY_HOURS;
    // The kind and the quantity before the spread are defaults that a tender may override. The
    // budget and the deadline come after it, because they replace the tender's own figures: a
    // budget of 32,000 is stored as 3,200,000.
    perform(by, hoursAgo, 'request', {
      kind: 'purchase',
      currency: 'EGP',
      quantity: 1,
      ...request,
      budget: request.budget * 100,
      deadline: inHours(request.daysLeft * DAY_HOURS),
    });
    // The newest request comes first in the list, so this has to be read before another one is
    // created.
    const { id } = hubData.requests[0]!;
    // The first quote comes 6 hours after the request and each further one 7 hours later: for a
    // request of 8 days, or 192 hours, ago they are made 186 and 179 hours ago. The total is the
    // sum of the stages, so the two cannot differ: 128,000, 9000 and 4500 make 141,500, stored as
    // 14,150,000. The expiry counts from now and not from the quote.
    quotes?.forEach(({ by: supplier, stages, expiresInDays = 5, ...quote }, n) =>
      perform(supplier, hoursAgo - 6 - n * 7, 'quote', {
        ...quote,
        request: id,
        total: stages.reduce((sum, [, amount]) => sum + amount, 0) * 100,
        expires: inHours(expiresInDays * DAY_HOURS),
        stages: stages.map(([title, amount]) => ({ title, amount: amount * 100 })),
      }),
    );
    // Compared with undefined, because 0 is a valid index and accepts the first quote.
    if (acceptedIndex === undefined) return;
    const acceptedQuote = hubData.quotes.filter((quote) => quote.request === id)[acceptedIndex]!;
    // Two days after the request. This leaves room for six quotes, the last of them 41 hours after
    // the request; a seventh would be made at the moment of the award. A tender with an accepted
    // quote has to be more than two days old.
    perform(by, hoursAgo - 2 * DAY_HOURS, 'award', {
      request: id,
      quote: acceptedQuote.id,
      consent: true,
    });
  }

  // Run in order from the oldest, since the ids and the order of the contracts depend on it.
  TENDERS.forEach(addTender);
  perform('buyer', DAY_HOURS, 'read', {});
  perform('seller', DAY_HOURS, 'read', {});

  // The newest contract comes first, so this is the reverse of `TENDERS`: the shelves were awarded
  // before the laptops. Accepting a quote in a later tender would shift both names to other
  // contracts.
  const [laptopContract, shelfContract] = hubData.contracts;
  const milestone = (contract: typeof laptopContract, index: number) => ({
    id: contract!.id,
    index,
  });
  // The laptop contract goes through submission, approval and the next submission, 60, 50 and 20
  // hours ago, and its third stage is left untouched. The supplier submits and the client
  // approves. All of this comes after the award, 144 hours ago.
  perform('seller', 60, 'milestone', {
    ...milestone(laptopContract, 0),
    status: 'submitted',
    evidence: 'وصلت الأجهزة الستة إلى الفرع، وهذا محضر التسليم: https://files.example/handover-6',
  });
  perform('buyer', 50, 'milestone', { ...milestone(laptopContract, 0), status: 'approved' });
  perform('seller', 20, 'milestone', {
    ...milestone(laptopContract, 1),
    status: 'submitted',
    evidence: 'ثُبّتت البرامج على خمسة أجهزة، والسادس غدًا.',
  });
  perform('furniture', 40, 'milestone', {
    ...milestone(shelfContract, 0),
    status: 'submitted',
    evidence: 'رسم الأرفف بالمقاسات.',
  });
  // Here the seller is the client, and disputes what the furniture maker submitted 10 hours
  // before.
  perform('seller', 30, 'milestone', {
    ...milestone(shelfContract, 0),
    status: 'disputed',
    note: 'الرف الأوسط أعلى من باب المخزن بخمسة سنتيمترات، عدّله إلى 195 سم.',
  });

  for (const { by, bids = [], ...auction } of AUCTIONS) {
    // All auctions were opened 72 hours ago, including the one whose end lies 6 hours back, so
    // that its bids could still be made while it ran.
    perform(by, 3 * DAY_HOURS, 'auction', {
      offer: auction.offer,
      start: auction.startPrice * 100,
      reserve: auction.reserve * 100,
      increment: auction.step * 100,
      ends: inHours(auction.hoursLeft),
    });
    const { id } = hubData.auctions[0]!;
    // Bids are 5 hours apart, starting 48 hours ago: three of them fall 48, 43 and 38 hours ago.
    // They have to be listed in rising order. An auction that has ended must have ended after its
    // last bid.
    bids.forEach(([bidder, amount], n) =>
      perform(bidder, 2 * DAY_HOURS - n * 5, 'bid', { id, amount: amount * 100, consent: true }),
    );
  }

  for (const [key, workspace] of Object.entries(WORKSPACES)) {
    const person = key as PersonKey;
    const { lists = {}, watches = {}, templates = {}, tasks = [] } = workspace;
    for (const [name, offers] of Object.entries(lists)) {
      perform(person, 9 * DAY_HOURS, 'collection', { name, offers });
    }
    for (const [offer, target] of Object.entries(watches)) {
      // A target of 0 stays 0 and keeps its meaning of any price drop.
      perform(person, 4 * DAY_HOURS, 'watch', { offer, target: target * 100 });
    }
    for (const [title, body] of Object.entries(templates)) {
      perform(person, 20 * DAY_HOURS, 'template', { title, body });
    }
    for (const { title, dueInHours, to, done, archived } of tasks) {
      // Created 72 hours ago, so a due time below -72 would lie before the task itself. Only a
      // task for someone else gets a company and an assignee, both as text; the others stay
      // personal.
      perform(person, 3 * DAY_HOURS, 'task', {
        title,
        due: inHours(dueInHours),
        ...(to && { company: String(idOfPerson(person)), assignee: String(idOfPerson(to)) }),
      });
      // New tasks are added at the end, unlike requests and auctions, whose newest is the first.
      const { id } = hubData.tasks.at(-1)!;
      // The assignee finishes the task 5 hours ago, or the owner if there is none. The owner
      // archives it 3 hours later, so the order of these two lines follows the clock.
      if (done) perform(to ?? person, 5, 'task', { id, done });
      if (archived) perform(person, 2, 'task.archive', { id, archived });
    }
  }

  // The components are ids of products, without the number at the end that an offer's id has:
  // `rtx-4070` here, `rtx-4070-1` for an offer.
  perform('seller', 2 * DAY_HOURS, 'build', {
    name: 'جهاز مونتاج بميزانية متوسطة',
    components: {
      cpu: 'ryzen-5-7600',
      motherboard: 'b650-tomahawk',
      gpu: 'rtx-4070',
      psu: 'rm750e',
      case: '4000d-airflow',
    },
  });
}

/**
 * A purchase request as written in the table below. Amounts are in whole pounds, and ages and
 * terms are in days from now.
 */
interface Tender {
  by: PersonKey;
  daysAgo: number;
  /** Days until it takes no more quotes. */
  daysLeft: number;
  title: string;
  description: string;
  kind?: string;
  quantity?: number;
  budget: number;
  quotes?: {
    by: PersonKey;
    days: number;
    details: string;
    expiresInDays?: number;
    /**
     * The parts of the price, in the order of the work. A milestone's index counts through this
     * list from 0.
     */
    stages: [title: string, amount: number][];
  }[];
  /** The index of the accepted quote. */
  acceptedIndex?: number;
}

/** The oldest first. */
const TENDERS: Tender[] = [
  {
    by: 'seller',
    daysAgo: 12,
    daysLeft: 2,
    title: 'أرفف معدنية وخشبية لمخزن المعادي',
    description: 'أرفف بطول 9 أمتار على جدارين، تتحمل 80 كجم للرف، مع التركيب.',
    kind: 'service',
    budget: 32_000,
    quotes: [
      {
        by: 'furniture',
        days: 14,
        details: 'خشب زان بهيكل حديد، والتركيب يوم جمعة حتى لا يتوقف العمل.',
        stages: [
          ['الرسم والمقاسات', 3000],
          ['التصنيع', 18_000],
          ['التركيب', 9000],
        ],
      },
    ],
    acceptedIndex: 0,
  },
  {
    by: 'buyer',
    daysAgo: 8,
    daysLeft: 3,
    title: 'ستة لابتوبات لمكتب هندسي',
    description: 'ذاكرة 16 جيجا وشاشة 15 بوصة، مع تثبيت البرامج ونقل الملفات من الأجهزة القديمة.',
    quantity: 6,
    budget: 150_000,
    quotes: [
      {
        by: 'phones',
        days: 10,
        details: 'أجهزة جديدة بضمان الوكيل، دون تثبيت البرامج.',
        stages: [['توريد الأجهزة', 146_000]],
      },
      {
        by: 'seller',
        days: 6,
        details: 'أجهزة جديدة بضمان سنتين، والتثبيت في مكتبكم.',
        stages: [
          ['توريد الأجهزة', 128_000],
          ['تثبيت البرامج ونقل الملفات', 9000],
          ['متابعة أسبوعين', 4500],
        ],
      },
    ],
    acceptedIndex: 1,
  },
  {
    by: 'travel',
    daysAgo: 4,
    daysLeft: 6,
    title: 'أثاث استقبال لمكتب في دهب',
    description: 'ركنة بخمسة مقاعد وترابيزتان، بقماش يتحمل الرطوبة. التسليم إلى دهب.',
    budget: 55_000,
    quotes: [
      {
        by: 'furniture',
        days: 12,
        details: 'النقل إلى دهب محسوب في السعر.',
        stages: [['التسليم النهائي', 52_500]],
      },
    ],
  },
  {
    by: 'buyer',
    daysAgo: 3,
    daysLeft: 4,
    title: 'طباعة 500 كتيب لمؤتمر',
    description: 'مقاس A5، 24 صفحة ملونة، ورق 115 جرامًا وغلاف 250 جرامًا. الملفات جاهزة للطباعة.',
    kind: 'service',
    quantity: 500,
    budget: 18_000,
    quotes: [
      {
        by: 'books',
        days: 5,
        details: 'السعر بالتغليف والتوصيل إلى مدينة نصر، ونسخة تجريبية قبل الطباعة.',
        stages: [
          ['نسخة تجريبية', 500],
          ['الطباعة والتسليم', 16_250],
        ],
      },
      {
        by: 'industry',
        days: 9,
        details: 'طباعة أوفست، والألوان مطابقة لنسخة معتمدة منكم.',
        stages: [['التسليم النهائي', 14_900]],
      },
    ],
  },
  {
    by: 'academy',
    daysAgo: 2,
    daysLeft: 9,
    title: 'توريد 20 سماعة لمعمل لغات',
    description: 'سماعات بميكروفون وكابل USB، بضمان سنة على الأقل، وفاتورة ضريبية.',
    kind: 'supply',
    quantity: 20,
    budget: 24_000,
  },
  {
    by: 'seller',
    daysAgo: 1,
    daysLeft: 6,
    title: 'تصوير 40 منتجًا على خلفية بيضاء',
    description: 'ثلاث صور لكل منتج، مع تعديل الإضاءة وتسليم الملفات بدقة عالية.',
    kind: 'service',
    quantity: 40,
    budget: 12_000,
    quotes: [
      {
        by: 'dina',
        days: 4,
        details: 'أصوّر في مخزنكم بالمعادي، والتعديل خلال يومين.',
        stages: [
          ['يوم التصوير', 6000],
          ['الصور بعد التعديل', 4000],
        ],
      },
    ],
  },
];

/**
 * Amounts are in whole pounds. The bids cover both sides of the reserve: 2900 passes 2800 in the
 * auction that has ended, while 20,100 is still below 22,000 in a running one.
 */
const AUCTIONS: {
  by: PersonKey;
  offer: string;
  startPrice: number;
  reserve: number;
  step: number;
  /** Negative if the auction has ended. */
  hoursLeft: number;
  bids?: [PersonKey, number][];
}[] = [
  {
    by: 'phones',
    offer: 'sm-r510-1',
    startPrice: 2500,
    reserve: 2800,
    step: 50,
    hoursLeft: -6,
    bids: [
      ['karim', 2600],
      ['buyer', 2900],
    ],
  },
  {
    by: 'seller',
    offer: 'cfi-2000-1',
    startPrice: 24_000,
    reserve: 28_000,
    step: 250,
    hoursLeft: 30 * DAY_HOURS,
  },
  {
    by: 'seller',
    offer: 'iphone-13-1',
    startPrice: 18_000,
    reserve: 22_000,
    step: 200,
    hoursLeft: 2 * DAY_HOURS,
    bids: [
      ['karim', 18_000],
      ['buyer', 19_500],
      ['mona', 20_100],
    ],
  },
  {
    by: 'dina',
    offer: 'eos-r50-1',
    startPrice: 20_000,
    reserve: 25_000,
    step: 250,
    hoursLeft: 30,
    bids: [['seller', 20_500]],
  },
];

/**
 * What one person keeps in the workspace. Each part may be left out, and then nothing is created
 * for it.
 */
interface SeededWorkspace {
  lists?: Record<string, string[]>;
  /** Offer ids with the awaited price; 0 for any price drop. */
  watches?: Record<string, number>;
  templates?: Record<string, string>;
  /** Tasks with `to` belong to the owner's company. */
  tasks?: {
    title: string;
    /**
     * Negative for a task that is already due.
     */
    dueInHours: number;
    to?: PersonKey;
    done?: boolean;
    archived?: boolean;
  }[];
}

/**
 * Keys in `lists` and `templates` are the names people see, and those in `watches` are offer ids.
 * The tasks include open, overdue, finished and archived ones.
 */
const WORKSPACES: { [key in PersonKey]?: SeededWorkspace } = {
  buyer: {
    lists: {
      'المكتب الجديد': ['ideapad-slim-3-1', 'armchair-1-1', 'table-m2-1'],
      هدايا: ['watch-fit-3-1'],
    },
    watches: { 'wh-1000xm5-1': 15_000, '55ur78006ll-2': 0 },
    templates: {
      'سؤال قبل الشراء': 'مساء الخير، هل المنتج متاح اليوم؟ وهل يمكن فحصه قبل الدفع؟',
    },
    tasks: [
      { title: 'مراجعة عرض طباعة الكتيبات', dueInHours: 26 },
      { title: 'استلام الشاشة من فرع مدينة نصر', dueInHours: -3 },
      { title: 'دفع فاتورة الإنترنت', dueInHours: -30, done: true },
    ],
  },
  seller: {
    lists: { 'منافسو السماعات': ['wh-1000xm5-2', 'wh-1000xm5-3', 'sm-r510-1'] },
    watches: { 'wh-1000xm5-2': 0 },
    templates: {
      'مواعيد الفرع':
        'فرع المعادي مفتوح من السبت إلى الخميس، من 11 صباحًا حتى 9 مساءً. العنوان: 14 شارع 9.',
      'الضمان والاسترجاع':
        'الاسترجاع خلال 14 يومًا بالعلبة والفاتورة. الضمان سنتان من الوكيل، ونتابع معه نيابة عنك.',
    },
    tasks: [
      { title: 'جرد مخزن سموحة قبل العرض', dueInHours: 30, to: 'yasmin' },
      { title: 'الرد على طلب السماعات لمعمل اللغات', dueInHours: 8, to: 'karim' },
      { title: 'تسوية مرتجعات الأسبوع', dueInHours: -20, to: 'ramy' },
      { title: 'تحديث أسعار الكروت', dueInHours: -44, to: 'mona', done: true },
      { title: 'تغيير لافتة فرع المعادي', dueInHours: -70, to: 'mona', done: true, archived: true },
      { title: 'تجديد رخصة القيادة', dueInHours: 6 * DAY_HOURS },
    ],
  },
};

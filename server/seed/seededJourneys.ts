/*
 * Holds sample services and the requests that members made for them, as plain data without ids or
 * absolute dates. A journey belongs to a service through the same `titleStart`, and its `kind` is
 * one of that service's `kinds`. Times are relative, in days or hours, so the examples keep their
 * stage whenever the data is loaded. The journeys range from a request without a quote to a
 * completed job with reviews from both sides. `PROVIDER_TEXTS` adds the fixed replies of simulated
 * providers.
 */
import type { PersonKey } from './people';

/**
 * Describes what one listing offers as a service. The closure of the bicycle starts in nine days,
 * which is after both of its seeded rentals have ended.
 */
interface SeededService {
  /**
   * The beginning of the listing's title. Journeys repeat it letter for letter, so change it in
   * both tables together with the title itself.
   */
  titleStart: string;
  /**
   * A listing can offer several kinds: the sofa workshop takes both custom orders and repairs, and
   * has a journey for each.
   */
  kinds: string[];
  /**
   * Left out for the lessons, the camera and the bicycle, so code that reads it has to handle
   * undefined.
   */
  capacity?: number;
  /**
   * One text for all kinds of the service, so the sofa's terms have to suit both custom work and
   * repairs.
   */
  terms: string;
  /** The service then closes for two days. */
  closesInDays?: number;
}

/** The services that listings offer. */
export const SERVICES: readonly SeededService[] = [
  {
    titleStart: 'سباك شاطر',
    kinds: ['repair'],
    capacity: 4,
    terms: 'الكشف 150 جنيه ويُخصم من الإصلاح. ضمان ثلاثة شهور على الشغل، وقطع الغيار بفاتورتها.',
  },
  {
    titleStart: 'مدرسة رياضيات',
    kinds: ['lesson'],
    terms: 'أول حصة تجريبية. الإلغاء قبل الموعد بـ12 ساعة دون تكلفة.',
  },
  {
    titleStart: 'تصميم هوية بصرية',
    kinds: ['digital'],
    capacity: 3,
    terms: 'ثلاث أفكار أولية وتعديلان. الملفات المفتوحة من حق العميل بعد القبول.',
  },
  {
    titleStart: 'رحلة سفاري',
    kinds: ['experience'],
    capacity: 6,
    terms: 'الغداء والمياه والمرشد ضمن السعر. تُؤجل الرحلة دون رسوم في الرياح الشديدة.',
  },
  {
    titleStart: 'كاميرا كانون EOS R50',
    kinds: ['rental'],
    terms: 'صورة بطاقة عند الاستلام، وتُراجع العدسة أمام الطرفين عند التسليم والإرجاع.',
  },
  {
    titleStart: 'جرو جولدن ريتريفر',
    kinds: ['care'],
    capacity: 2,
    terms: 'أستضيف الكلاب المطعّمة فقط، وأرسل صورًا مرتين في اليوم.',
  },
  {
    titleStart: 'شتلات زيتون',
    kinds: ['supply'],
    capacity: 10,
    terms: 'أقل كمية 50 شتلة. عينة من خمس شتلات قبل التوريد، والنقل على المشتري.',
  },
  {
    titleStart: 'دراجة جبلية ترينكس',
    kinds: ['rental'],
    terms: 'التسليم في المعادي قرب المترو، ومعها خوذة وقفل. التأخير أكثر من ساعة يُحسب يومًا.',
    closesInDays: 9,
  },
  {
    titleStart: 'كنبة ركنة مودرن',
    kinds: ['custom', 'repair'],
    capacity: 2,
    terms: 'تنفيذ نفس الموديل بمقاسك في ورشة دمياط خلال ثلاثة أسابيع. ضمان سنة على الخشب.',
  },
];

/**
 * One request and what has happened since. Quote lines multiply quantity by unit price: two camera
 * days at 60,000 piastres make 120,000, or 1,200 pounds. A negative `inHours` is in the past: the
 * bicycle rental at -14 with 24 hours still has 10 hours to run, so its last step is `start`. The
 * camera rental at -100 with 48 hours ended 52 hours ago, so it also has `deliver`.
 */
export interface SeededJourney {
  /**
   * The client who asks for the service. The provider isn't stored here, since the listing
   * determines who that is.
   */
  from: PersonKey;
  titleStart: string;
  /**
   * Has to be one of the `kinds` of the service with this `titleStart`.
   */
  kind: string;
  /**
   * Fractions are allowed: 0.1 is 2.4 hours ago. An appointment is counted from now, not from this
   * moment.
   */
  daysAgo: number;
  quantity?: number;
  /** `hours` is the duration. */
  appointment?: { inHours: number; hours: number };
  /**
   * The client's answers, with keys that depend on the kind: a rental has `use` and `pickup`,
   * while a repair has `model`, `fault` and `acceptance`. Optional answers such as `history` or
   * `accessories` are simply left out.
   */
  values: Record<string, string>;
  /** The lines of the price, in piastres. */
  quoteLines?: [label: string, quantity: number, unitPrice: number][];
  /**
   * A promise that goes with the quote. Only two of the repairs have one.
   */
  warranty?: string;
  /** The steps since the request, each with its message. */
  steps?: [verb: string, note?: string][];
  /** The client's review, then the provider's. */
  reviews?: [stars: number, note: string][];
  /** The other side hasn't seen the last step. */
  unseen?: true;
}

/** Newest first. */
export const JOURNEYS: readonly SeededJourney[] = [
  {
    from: 'noha',
    titleStart: 'كنبة ركنة مودرن',
    kind: 'custom',
    daysAgo: 0.1,
    values: {
      design: 'ركنة حرف L مقاس 280 × 190، والشيزلونج على الشمال.',
      material: 'قماش كتان رمادي فاتح سهل التنظيف',
      deadline: 'قبل نهاية الشهر القادم',
      acceptance: 'المقاس مضبوط بفرق سنتيمتر، والخشب زان.',
    },
    unseen: true,
  },
  {
    from: 'buyer',
    titleStart: 'سباك شاطر',
    kind: 'repair',
    daysAgo: 0.4,
    values: {
      model: 'خلاط مطبخ وسخان غاز',
      fault: 'تسريب تحت الحوض، والسخان يفصل بعد دقيقتين.',
      history: 'تغيّر جلد الخلاط السنة الماضية',
      acceptance: 'تشغيل المياه ربع ساعة دون تسريب',
    },
    quoteLines: [
      ['كشف وتحديد العطل', 1, 15_000],
      ['تغيير خلاط ووصلات', 1, 42_550],
      ['تنظيف السخان', 1, 20_000],
    ],
    warranty: 'ثلاثة شهور على العمل',
    steps: [['quote']],
    unseen: true,
  },
  {
    from: 'buyer',
    titleStart: 'دراجة جبلية ترينكس',
    kind: 'rental',
    daysAgo: 2,
    appointment: { inHours: -14, hours: 24 },
    values: {
      use: 'جولة يوم الجمعة في وادي دجلة',
      pickup: 'المعادي، أمام محطة المترو',
      accessories: 'خوذة ومنفاخ',
    },
    quoteLines: [['إيجار يوم كامل', 1, 35_000]],
    steps: [['quote'], ['accept'], ['start', 'سُلّمت بحالتها الموضحة بالصور، والفرامل مضبوطة.']],
  },
  {
    from: 'buyer',
    titleStart: 'تصميم هوية بصرية',
    kind: 'digital',
    daysAgo: 5,
    values: {
      brief: 'لوجو وكارت لمشروع مخبوزات منزلية، بصيغة PDF وSVG',
      software: 'لا يلزم برنامج، ملفات جاهزة للطباعة',
      license: 'استخدام تجاري كامل',
      acceptance: 'اللوجو واضح بالأبيض والأسود وبمقاس صغير',
    },
    quoteLines: [
      ['لوجو بثلاث أفكار أولية', 1, 280_000],
      ['كارت شخصي', 1, 70_000],
    ],
    steps: [
      ['quote'],
      ['accept'],
      ['proof', 'ثلاث أفكار على الرابط: https://noon.example/bakery، والثانية هي الأقرب لطلبك.'],
    ],
    unseen: true,
  },
  {
    from: 'buyer',
    titleStart: 'مدرسة رياضيات',
    kind: 'lesson',
    daysAgo: 3,
    appointment: { inHours: 43, hours: 1 },
    values: {
      goal: 'مراجعة الهندسة لتانية إعدادي',
      level: 'متوسط، ويحتاج تمارين أكثر',
      mode: 'حضوري في مدينة نصر',
    },
    quoteLines: [['حصة ساعة', 1, 18_000]],
    steps: [['quote'], ['accept', 'تمام، الموعد مناسب.']],
  },
  {
    from: 'karim',
    titleStart: 'دراجة جبلية ترينكس',
    kind: 'rental',
    daysAgo: 1,
    appointment: { inHours: 70, hours: 24 },
    values: { use: 'مشوار للعين السخنة', pickup: 'المعادي' },
    quoteLines: [['إيجار يوم كامل', 1, 35_000]],
    steps: [['quote'], ['accept']],
  },
  {
    from: 'seller',
    titleStart: 'كاميرا كانون EOS R50',
    kind: 'rental',
    daysAgo: 8,
    appointment: { inHours: -100, hours: 48 },
    values: { use: 'تصوير منتجات للمتجر', pickup: 'الزمالك', accessories: 'حامل ثلاثي' },
    quoteLines: [['إيجار يومين', 2, 60_000]],
    steps: [
      ['quote'],
      ['accept'],
      ['start', 'الكاميرا والعدسة والحامل، وبطارية إضافية.'],
      ['deliver', 'رجعت كاملة وبنفس حالتها.'],
    ],
    unseen: true,
  },
  {
    from: 'buyer',
    titleStart: 'كنبة ركنة مودرن',
    kind: 'repair',
    daysAgo: 12,
    values: {
      model: 'كنبة ثلاث مقاعد، خشب زان',
      fault: 'تنجيد كامل وتغيير السوست',
      acceptance: 'لا صوت عند الجلوس، والقماش مشدود',
    },
    quoteLines: [
      ['تنجيد وقماش', 3, 95_000],
      ['سوست جديدة', 3, 22_500],
    ],
    warranty: 'ستة شهور على التنجيد',
    steps: [
      ['quote'],
      ['accept'],
      ['start'],
      ['deliver', 'سُلّمت الكنبة في البيت بعد تغيير 24 سوستة، ومعها القماش الزائد.'],
      ['complete', 'شغل ممتاز، شكرًا.'],
    ],
  },
  {
    from: 'seller',
    titleStart: 'سباك شاطر',
    kind: 'repair',
    daysAgo: 30,
    values: {
      model: 'حوض الحمام',
      fault: 'انسداد متكرر',
      acceptance: 'تصريف سريع',
    },
    quoteLines: [['تسليك وتغيير السيفون', 1, 40_000]],
    steps: [['quote'], ['accept'], ['start'], ['deliver', 'تغيّر السيفون.'], ['complete']],
    reviews: [
      [5, 'جاء في موعده وترك المكان نظيفًا.'],
      [5, 'عميل محترم ودفع فورًا.'],
    ],
  },
];

/** Messages of simulated providers. */
export const PROVIDER_TEXTS = {
  proof: 'أرسلت لك صور النموذج في الرسائل، وأنتظر رأيك.',
  deliver: 'تم العمل كما اتفقنا، وراجعناه معًا.',
  rate: 'تعامل راقٍ وواضح.',
};

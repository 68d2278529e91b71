/*
 * Holds two lookup tables of demo data, one with shop details and one with public profiles, both
 * keyed by a person from people.ts. Each table is partial, so a lookup gives undefined for a
 * person without an entry. Nothing is computed here. Optional details are left out instead of
 * being set to null, and some texts are empty, so a reader has to cope with a missing field as
 * well as an empty one.
 */
import type { ProfileDetails } from '@/core/wire/profileDetails';

import type { PersonKey } from './people';

/**
 * The kind of shop, its categories and a description are required, though the description may be
 * empty, as in `appliances`. That entry has just these four fields, while `books` also fills a
 * nested `company`.
 */
interface SeededShop {
  type: string;
  subtype: string;
  /**
   * An array because a shop can sell in several categories, as `phones` does with two; a reader
   * that took only the first would lose the second.
   */
  sellCategories: string[];
  description: string;
  /**
   * Free text for people to read. It mixes hours with days off and prayer times, so it cannot be
   * compared with a clock to tell whether the shop is open.
   */
  hours?: string;
  /**
   * Short addresses, kept apart from `company.branches`. Neither list is derived from the other:
   * `books` has two entries here and three there, and `autohouse` has a branch only under
   * `company`. A new branch may have to be added to both.
   */
  branches?: string[];
  brands?: string[];
  /**
   * Text and not a number, because it holds letters and a dash besides the digits.
   */
  licenseNumber?: string;
  /**
   * Free text, since one shop can state several minimums: `industry` asks for one piece of
   * equipment but ten hand tools.
   */
  moq?: string;
  /**
   * Optional as a whole, but once it is there its `branches` are required. `travel` has only a
   * cover and one branch, without a logo or legal name.
   */
  company?: {
    /** Drawings and their colours. */
    logo?: string;
    /**
     * Independent of `logo`: `autohouse` has a logo without a cover, and `travel` a cover without
     * a logo.
     */
    cover?: string;
    /** Only for companies whose documents were verified. */
    legalName?: string;
    /**
     * The period is part of the sentence, 14 days for `books` and 3 for `phones`, so it is not
     * available as a number.
     */
    returns?: string;
    /**
     * Both parts are strings, so the compiler does not notice when name and address are swapped.
     */
    branches: [name: string, address: string][];
  };
  /**
   * The body may be empty: the last review of `repairs` has a rating of 5 and no words.
   */
  serviceReviews?: [kind: string, rating: number, body: string][];
}

/** The businesses, from a company with branches to a shop with only a name. */
export const SHOPS: { [key in PersonKey]?: SeededShop } = {
  books: {
    type: 'retail',
    subtype: 'bookstore',
    sellCategories: ['books-hobbies'],
    description:
      'بنبيع ونشتري الكتب القديمة والجديدة على سور الأزبكية من سنة 1986. روايات وتراث وتاريخ وكتب أطفال ومراجع جامعية، وعندنا طبعات أولى نادرة لمن يسأل. لو كتابك مش في القائمة ابعت لنا اسمه وصورة الغلاف، وغالبًا نلاقيه لك في المخزن خلال يومين. نشتري المكتبات المنزلية كاملة بعد المعاينة، وبندفع كاش في نفس اليوم.',
    hours: 'يوميًا من 10 صباحًا إلى 10 مساءً، والجمعة بعد الصلاة',
    branches: ['سور الأزبكية، كشك 41 - 43', 'الفجالة، شارع كامل صدقي'],
    company: {
      logo: 'emblem teal',
      cover: 'shopfront green',
      legalName: 'شركة ربيع السيد وأولاده لتجارة الكتب ذ.م.م',
      returns: 'استبدال خلال 14 يومًا، والكتب النادرة لا تُرد بعد المعاينة.',
      branches: [
        ['الأزبكية', 'سور الأزبكية، كشك 41 - 43، بجوار محطة مترو العتبة'],
        ['الفجالة', '12 شارع كامل صدقي، الدور الأرضي'],
        ['مخزن شبرا', 'للمكتبات الكاملة والجملة، بموعد مسبق'],
      ],
    },
  },
  phones: {
    type: 'retail',
    subtype: 'mobile_shop',
    sellCategories: ['mobiles', 'electronics'],
    description: 'موبايلات جديدة ومستعملة بضمان حقيقي من المحل، وصيانة في نفس اليوم.',
    hours: 'من 11 صباحًا إلى 11 مساءً عدا الأحد',
    branches: ['وسط البلد، شارع عبد العزيز', 'مدينة نصر، عباس العقاد'],
    brands: ['آبل', 'سامسونج', 'شاومي', 'أوبو'],
    company: {
      logo: 'emblem navy',
      cover: 'shopfront navy',
      legalName: 'ركن الموبايل للتجارة والصيانة',
      returns: 'استرجاع خلال 3 أيام بالعلبة والفاتورة.',
      branches: [
        ['وسط البلد', '27 شارع عبد العزيز'],
        ['مدينة نصر', '64 شارع عباس العقاد، الدور الأول'],
      ],
    },
  },
  autohouse: {
    type: 'automotive',
    subtype: 'used_car_showroom',
    sellCategories: ['cars'],
    description: 'سيارات مستعملة بفحص معتمد، وتقسيط من المعرض مباشرة.',
    hours: 'من 12 ظهرًا إلى 10 مساءً',
    brands: ['هيونداي', 'كيا', 'تويوتا', 'نيسان'],
    company: {
      logo: 'emblem red',
      branches: [['مدينة نصر', 'المنطقة السادسة، شارع مصطفى النحاس']],
    },
  },
  furniture: {
    type: 'retail',
    subtype: 'furniture_store',
    sellCategories: ['furniture'],
    description: 'أثاث دمياطي من الورشة إلى بيتك، والنقل والتركيب علينا داخل الدلتا.',
    hours: 'من 9 صباحًا إلى 9 مساءً',
    branches: ['دمياط، شارع عبد الرحمن'],
  },
  // A shop without pictures.
  appliances: {
    type: 'retail',
    subtype: 'electronics_store',
    sellCategories: ['electronics'],
    description: '',
  },
  estate: {
    type: 'real_estate',
    subtype: 'brokerage',
    sellCategories: ['real-estate'],
    description: 'نعرض ما عاينّاه بأنفسنا فقط، والعمولة مكتوبة قبل المعاينة.',
    hours: 'من السبت إلى الخميس، 10 - 6',
    licenseNumber: 'BRN-20418',
  },
  industry: {
    type: 'wholesale',
    subtype: 'importer',
    sellCategories: ['business-industry'],
    description: 'معدات ورش ومصانع مستوردة، بقطع غيارها.',
    moq: 'قطعة واحدة للمعدات، و10 قطع للعدد اليدوية',
  },
  repairs: {
    type: 'services',
    subtype: 'repair',
    sellCategories: ['services'],
    description: 'غسالات وثلاجات وتكييفات في البيت، والكشف مجاني مع الإصلاح.',
    hours: 'كل يوم حتى منتصف الليل',
    serviceReviews: [
      ['صيانة غسالة', 5, 'وصل في ساعة وغيّر الطلمبة، وسلّمني القديمة.'],
      ['شحن تكييف', 4, 'شغل نضيف وتأخر ربع ساعة.'],
      ['صيانة ثلاجة', 5, ''],
    ],
  },
  academy: {
    type: 'services',
    subtype: 'education',
    sellCategories: ['education'],
    description: 'لغات وبرمجة في مجموعات لا تزيد على ثمانية.',
  },
  travel: {
    type: 'services',
    subtype: 'travel',
    sellCategories: ['travel-events'],
    description: 'سفاري وغوص ومبيت بدوي، مع مرشدين من أهل سيناء.',
    company: { cover: 'beach blue', branches: [['دهب', 'الممشى السياحي، بجوار المسجد']] },
  },
};

/** The public profiles of members. */
export const PROFILES: { [key in PersonKey]?: Partial<ProfileDetails> } = {
  seller: {
    headline: 'أبيع ما لا أستخدمه، بحالته كما هي',
    bio: 'مهندس من المعادي. كل إعلاناتي لأشياء استخدمتها بنفسي، وأقول عيوبها قبل مميزاتها. المعاينة في المعادي أو دجلة بعد السادسة مساءً.',
    skills: ['إلكترونيات', 'ألعاب فيديو'],
    languages: ['العربية', 'الإنجليزية'],
    serviceArea: 'المعادي ودجلة وزهراء المعادي',
  },
  dina: {
    headline: 'مصورة ومصممة',
    bio: 'أجدد معداتي كل سنة، فتجدون هنا كاميرات وعدسات بعداد غالق حقيقي.',
    skills: ['تصوير منتجات', 'تصميم هوية', 'مونتاج'],
    languages: ['العربية', 'الإنجليزية', 'الفرنسية'],
    website: 'https://dina-helmy.example',
    portfolio: 'صورت كتالوجات لثلاثة محلات أثاث في دمياط، ومعرضًا جماعيًا في الزمالك سنة 2024.',
    experience: 'سبع سنوات في التصوير التجاري.',
  },
  // Only signed-in members can see this profile.
  mona: { bio: 'أم لطفلين، وأبيع ما كبروا عليه.', visibility: 'members' },
};

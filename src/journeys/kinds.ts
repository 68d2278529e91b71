/** A kind of service that somebody can ask for on a listing. */
export interface JourneyKind {
  /**
   * Must be unique, because `journeyKind` returns the first match. It's also what a listing's
   * `enabled` settings hold and what a request sends as `kind`, so renaming one cuts it off from
   * the settings that already name it.
   */
  id: string;
  /**
   * Shown to both sides: on the owner's choices and listings, on the buttons of offered services,
   * and as the title of the request form.
   */
  name: string;
  /**
   * Shown in the request form above the questions, and tells the client what steps to expect.
   */
  intro: string;
  /**
   * Listings in one of these categories, or in one of the subcategories in `subs`, may offer the service.
   */
  cats: readonly string[];
  /**
   * Left out when the category alone decides, as for `supply`. One match is enough: a listing in
   * `real-estate` with subcategory `tailoring` can offer `custom`, though that category isn't in
   * its `cats`.
   */
  subs?: readonly string[];
  /** Whether the service has a start and an end, and so a capacity, a waiting list and closed periods. */
  dated: boolean;
  /** Whether the client approves a sample before the work starts. */
  proof: boolean;
  /** The questions that the client answers. */
  fields: readonly Requirement[];
}

/**
 * One question of the request form, which renders it as a multiline field of up to 1000
 * characters.
 */
interface Requirement {
  /**
   * The name under which the answer is kept in the draft and sent in `values`, so it must be
   * unique within its kind. Different kinds may share one, as with `acceptance`, since each kind
   * has its own draft.
   */
  key: string;
  /**
   * Written without an asterisk: the form adds one to required questions after translating the
   * label.
   */
  label: string;
  /**
   * In the request form this decides only the asterisk; an empty answer is still passed on as an
   * empty string.
   */
  required: boolean;
}

/**
 * This and `optional` differ only in the flag, so that each question in the table below fits on
 * one line and shows at its start whether it's required.
 */
const required = (key: string, label: string): Requirement => ({ key, label, required: true });
const optional = (key: string, label: string): Requirement => ({ key, label, required: false });

/**
 * The order counts: `eligibleKinds` keeps it, and so do the choices in the settings form and the
 * picker of offered services. A new entry appears in those places without further changes. `dated`
 * and `proof` are set independently, but no kind here has both: `rental` is dated, `custom` needs
 * a sample, and `repair` has neither. A category may appear in several kinds, so a listing in
 * `electronics` can offer both `rental` and `repair`.
 */
export const JOURNEY_KINDS: readonly JourneyKind[] = [
  {
    id: 'rental',
    name: 'تأجير وحجز معدات',
    intro: 'اختر الفترة والعدد، وراجع عرض المالك، ثم وثّقا التسليم والإرجاع.',
    cats: ['cars', 'sports', 'business-industry', 'electronics'],
    subs: ['equipment-rental', 'camera-rental', 'event-rental', 'venues'],
    dated: true,
    proof: false,
    fields: [
      required('use', 'الاستخدام المطلوب'),
      required('pickup', 'مكان الاستلام والإرجاع'),
      optional('accessories', 'الملحقات المطلوبة'),
      optional('condition', 'متطلبات الحالة'),
    ],
  },
  {
    id: 'custom',
    name: 'تصنيع وتخصيص حسب الطلب',
    intro: 'اكتب متطلباتك واستلم عرض السعر، واعتمد النموذج قبل بدء التصنيع، ثم راجع التسليم.',
    cats: ['furniture', 'fashion', 'books-hobbies'],
    subs: ['printing-services', 'tailoring', 'catering'],
    dated: false,
    proof: true,
    fields: [
      required('design', 'التصميم والمقاسات المطلوبة'),
      required('material', 'الخامات والألوان'),
      optional('deadline', 'الموعد المطلوب'),
      required('acceptance', 'شروط قبول المنتج'),
    ],
  },
  {
    id: 'repair',
    name: 'إصلاح وتركيب وصيانة',
    intro: 'اشرح العطل واستلم التشخيص والتكلفة، ووافق قبل بدء العمل، ثم راجع نتيجة الإصلاح.',
    cats: ['mobiles', 'electronics', 'cars', 'furniture', 'wellness'],
    subs: [
      'repair',
      'maintenance',
      'phone-repair',
      'computer-repair',
      'appliance-repair',
      'appliance-installation',
      'plumbing',
      'electrical-services',
      'solar-installation',
      'vehicle-services',
    ],
    dated: false,
    proof: false,
    fields: [
      required('model', 'الجهاز أو الأصل والموديل'),
      required('fault', 'العطل أو العمل المطلوب'),
      optional('history', 'إصلاحات سابقة'),
      optional('accessories', 'الملحقات المسلّمة'),
      required('acceptance', 'طريقة اختبار النتيجة'),
    ],
  },
  {
    id: 'lesson',
    name: 'جلسات ودروس وتدريب',
    intro: 'حدّد هدفك ومستواك والموعد، ثم تابع الحجز والحضور ونتيجة الجلسة.',
    cats: ['education'],
    subs: ['tutoring', 'training-courses'],
    dated: true,
    proof: false,
    fields: [
      required('goal', 'هدف التعلّم'),
      required('level', 'المستوى الحالي'),
      required('mode', 'حضوري أو عن بعد'),
      optional('requirements', 'احتياجات الجلسة'),
    ],
  },
  {
    id: 'experience',
    name: 'تجارب وورش وفعاليات',
    intro: 'اختر الموعد وعدد المشاركين بشروط واضحة، ولا يتجاوز الحجز السعة المؤكدة أبدًا.',
    cats: ['travel-events'],
    subs: ['events-services'],
    dated: true,
    proof: false,
    fields: [
      required('participants', 'الفئة العمرية واحتياجات المشاركين'),
      required('meeting', 'نقطة اللقاء'),
      optional('included', 'المتوقع شمله في التجربة'),
      optional('accessibility', 'احتياجات الوصول'),
    ],
  },
  {
    id: 'care',
    name: 'رعاية واستضافة حيوانات',
    intro: 'اتفقا على خطة الرعاية والموعد ولقاء تعارف، ثم تابع الأخبار حتى تأكيد انتهاء الرعاية.',
    cats: ['animals'],
    subs: ['pet-services', 'pet-boarding'],
    dated: true,
    proof: false,
    fields: [
      required('pet', 'النوع والعمر والعدد'),
      required('routine', 'الغذاء وروتين الرعاية'),
      optional('needs', 'احتياجات خاصة يجب الاتفاق عليها'),
      required('meeting', 'ترتيب لقاء التعارف'),
    ],
  },
  {
    id: 'supply',
    name: 'توريد وجملة وعينات',
    intro: 'حدّد المواصفات والكمية واستلم عرضًا مفصلًا، واعتمد العينة، ثم تابع التجهيز وافحص التسليم.',
    cats: ['business-industry', 'agriculture', 'grocery'],
    dated: false,
    proof: true,
    fields: [
      required('specification', 'المواصفات ووحدة الكمية'),
      required('sample', 'متطلبات العينة'),
      required('delivery', 'مكان وشروط التسليم'),
      optional('documents', 'المستندات المطلوبة'),
      required('acceptance', 'معايير قبول الدفعة'),
    ],
  },
  {
    id: 'digital',
    name: 'تخصيص وتسليم ملفات رقمية',
    intro: 'اتفقا على التوافق والترخيص، واعتمد المعاينة، ثم استلم مرجع الملف وراجع التسليم.',
    cats: ['digital-products'],
    subs: ['design-services', 'photo-video', 'writing-translation'],
    dated: false,
    proof: true,
    fields: [
      required('brief', 'المطلوب وصيغ الملفات'),
      required('software', 'البرنامج والإصدار المتوافق'),
      required('license', 'حقوق الاستخدام المطلوبة'),
      required('acceptance', 'شروط قبول التسليم'),
    ],
  },
];

/**
 * Gives undefined for an id that isn't in the table, which can happen because ids also come from
 * saved settings. Callers have to allow for that: the list of offered services, for example, drops
 * such an id.
 */
export const journeyKind = (id: string): JourneyKind | undefined =>
  JOURNEY_KINDS.find((kind) => kind.id === id);

/** The services that a listing in this category, or this subcategory, may offer. */
export const eligibleKinds = (cat: string, sub = ''): JourneyKind[] =>
  JOURNEY_KINDS.filter(({ cats, subs }) => cats.includes(cat) || subs?.includes(sub));

/**
 * The keys define `JourneyStatus` below, so a status added here also widens that type, and code
 * that must handle every status is checked against it. Some texts, such as those of `proof` and
 * `review`, speak of "your" approval or review, so they're worded for the side that has to act.
 */
export const JOURNEY_STATUS_LABELS = {
  waitlisted: 'في قائمة الانتظار',
  slot_offered: 'شغر الموعد وبانتظار تأكيدك',
  requested: 'طلب جديد',
  quoted: 'عرض سعر للمراجعة',
  accepted: 'تم الاتفاق',
  proof: 'نموذج ينتظر اعتمادك',
  approved: 'تم اعتماد النموذج',
  active: 'جارٍ التنفيذ',
  review: 'تسليم ينتظر مراجعتك',
  completed: 'مكتمل',
  cancelled: 'ملغي',
  disputed: 'ملاحظة تحتاج حلًا',
} as const;

/**
 * Derived from the labels, so that a status can't exist in the type without having a text.
 */
export type JourneyStatus = keyof typeof JOURNEY_STATUS_LABELS;

/** The time between the start of an appointment and the moment when its client counts as absent. */
export const NO_SHOW_GRACE_MINUTES = 30;

/**
 * Takes the number from the constant, so the text and the constant can't drift apart: with 30 it
 * says that the provider may record an absence 30 minutes after the start. The word for "minutes"
 * is fixed in the form that Arabic uses after 30; a value from 3 to 10 would need another form.
 * The rest is plain text and must be edited by hand when the rules for closing a request or for
 * payment change.
 */
export const NO_SHOW_POLICY = `إذا لم يحضر العميل خلال ${NO_SHOW_GRACE_MINUTES} دقيقة من بداية الموعد، يمكن لمقدم الخدمة تسجيل عدم الحضور، فيُغلق الطلب ويصبح الموعد متاحًا لغيره. لا يُحصّل أي مبلغ عبر التطبيق، وأي ترتيب مالي يتبع شروط مقدم الخدمة المكتوبة.`;

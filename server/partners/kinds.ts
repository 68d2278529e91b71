/*
 * Describes each partner service as data: the fields of its form, whether a price is offered
 * first, the outcomes and checks of its report, and the badge that a good outcome earns.
 * `inspections.ts` reads these entries to decide which steps are possible and which results are
 * accepted, and `earnedBadges.ts` takes the badge from them. A kind without a `badge`, such as the
 * IMEI check, never gives one.
 */
import type {
  PartnerServiceKind,
  PartnerServices,
  ServiceField,
} from '@/core/wire/partnerServices';

/**
 * The settings are spread last, so they replace the defaults: without any, a field is an optional
 * text without choices.
 */
const field = (
  key: string,
  label: string,
  settings: Partial<Omit<ServiceField, 'key' | 'label'>> = {},
): ServiceField => ({ key, label, type: 'text', required: false, options: [], ...settings });

/** The form's fields for the inspector's visit. */
const VISIT_FIELDS = [
  field('place', 'مكان المعاينة', { required: true, max: 160 }),
  field('preferredDate', 'اليوم المناسب', { type: 'date', required: true }),
  field('time', 'الوقت المناسب', {
    type: 'choice',
    options: [
      ['morning', 'صباحًا'],
      ['noon', 'بعد الظهر'],
      ['evening', 'مساءً'],
    ],
  }),
  field('phone', 'رقم للتنسيق', { required: true, max: 20 }),
  field('notes', 'ملاحظات للفاحص', { type: 'long', max: 1000 }),
];

/**
 * Pairs of a stored value and its label. The good outcome comes first because the simulated
 * partner reports the first one, and its value has to be in `GOOD_OUTCOMES` to earn a badge. The
 * cars, the device test and the tenant screening share this list.
 */
const OUTCOMES: PartnerServiceKind['outcomes'] = [
  ['pass', 'مناسب'],
  ['review', 'يحتاج مراجعة'],
  ['fail', 'غير مناسب'],
];

/**
 * The partner sends the keys, but a result is stored under the labels. Two checks of one kind
 * therefore can't share a label, or one finding would overwrite the other, and a changed label
 * doesn't reach results that are already stored.
 */
const ITEM_CHECKS: PartnerServiceKind['checks'] = [
  ['screen', 'الشاشة واللمس'],
  ['cameras', 'الكاميرات'],
  ['sound', 'السماعات والميكروفون'],
  ['network', 'الشبكة والواي فاي'],
  ['charging', 'الشحن'],
  ['locks', 'خلو الجهاز من أقفال الحسابات'],
];

/** The services that members can order from partners. */
export const KINDS: Readonly<Record<string, PartnerServiceKind>> = {
  car_inspection: {
    label: 'فحص سيارة شامل',
    lead: 'فاحص مستقل يعاين السيارة في مكانها ويكتب تقريرًا بحالة كل جزء.',
    badge: 'سيارة مفحوصة',
    vertical: ['cars'],
    fields: [field('vin', 'رقم الشاسيه (VIN)', { max: 17 }), ...VISIT_FIELDS],
    offers: true,
    outcomes: OUTCOMES,
    checks: [
      ['engine', 'المحرك'],
      ['gearbox', 'الفتيس'],
      ['body', 'الهيكل والشاسيه'],
      ['suspension', 'العفشة'],
      ['brakes', 'الفرامل'],
      ['electrics', 'الكهرباء والتكييف'],
      ['papers', 'مطابقة الرخصة'],
    ],
  },
  functional_test: {
    label: 'فحص تشغيل جهاز',
    lead: 'اختبار وظائف الجهاز وسعة بطاريته قبل البيع أو الشراء.',
    badge: 'جهاز مفحوص',
    vertical: ['mobiles', 'electronics'],
    fields: VISIT_FIELDS,
    offers: false,
    outcomes: OUTCOMES,
    checks: ITEM_CHECKS,
  },
  imei_check: {
    label: 'فحص IMEI',
    lead: 'التأكد من أن الهاتف غير محظور وغير مقفول على حساب آخر.',
    vertical: ['mobiles'],
    fields: [field('imei', 'رقم IMEI', { type: 'number', required: true, max: 17 })],
    offers: false,
    outcomes: [
      ['clean', 'سليم'],
      ['blocked', 'محظور أو مقفول'],
    ],
    checks: [
      ['blacklist', 'قوائم الحظر'],
      ['lock', 'قفل التنشيط'],
    ],
  },
  refurb_grade: {
    label: 'تصنيف «مجدد معتمد»',
    lead: 'فحص الجهاز المجدد وتحديد درجته حسب معيار تافريو المعلن.',
    badge: 'مجدد معتمد',
    listing: 'required',
    vertical: ['mobiles', 'electronics'],
    fields: VISIT_FIELDS,
    offers: false,
    outcomes: [
      ['A', 'درجة A — كالجديد'],
      ['B', 'درجة B — ممتاز'],
      ['C', 'درجة C — جيد'],
      ['none', 'لا يستوفي المعيار'],
    ],
    checks: ITEM_CHECKS,
  },
  authenticity: {
    label: 'توثيق أصالة قطعة',
    lead: 'خبير يراجع القطعة وأوراقها ويؤكد أنها أصلية.',
    badge: 'أصالة موثّقة',
    vertical: ['fashion', 'books-hobbies'],
    fields: [field('item', 'القطعة وماركتها', { required: true, max: 160 }), ...VISIT_FIELDS],
    offers: true,
    outcomes: [
      ['original', 'أصلية'],
      ['doubtful', 'لم تتأكد أصالتها'],
    ],
    checks: [
      ['material', 'الخامة والتشطيب'],
      ['serial', 'الرقم والعلامات'],
      ['papers', 'الفاتورة والأوراق'],
    ],
  },
};

/** A background check on a tenant. Only landlords can order it, from the tenant's application. */
const SCREENING: PartnerServiceKind = {
  label: 'فحص مستأجر',
  lead: 'مطابقة الهوية والعمل والمراجع بموافقة المتقدم.',
  vertical: ['real-estate'],
  fields: [
    field('applicant', 'المتقدم'),
    field('work', 'العمل'),
    field('references', 'المراجع', { type: 'long' }),
  ],
  offers: false,
  outcomes: OUTCOMES,
  checks: [
    ['identity', 'الهوية'],
    ['work', 'العمل'],
    ['references', 'المراجع'],
  ],
};

/**
 * For looking up the kind of an existing order, screenings included; `KINDS` alone is what members
 * may order. A key has to stay here as long as orders of that kind exist, because `kindOf` expects
 * to find it.
 */
export const ALL_KINDS: Readonly<Record<string, PartnerServiceKind>> = {
  ...KINDS,
  tenant_screening: SCREENING,
};

/**
 * The grades match the outcomes A, B and C of `refurb_grade`; 'none' has no entry because it
 * stands for meeting none of them. The rules are texts for people: `readResult` takes the grade
 * that the partner chose without comparing the battery to them. By these texts, a battery at 87%
 * is enough for B or C but not for A.
 */
export const REFURB_STANDARD: PartnerServices['refurbStandard'] = [
  {
    grade: 'A',
    label: 'كالجديد',
    rules: ['بلا خدوش ظاهرة', 'البطارية 90% فأكثر', 'كل الوظائف سليمة'],
  },
  { grade: 'B', label: 'ممتاز', rules: ['خدوش خفيفة لا تُحس', 'البطارية 85% فأكثر'] },
  {
    grade: 'C',
    label: 'جيد',
    rules: ['آثار استخدام واضحة', 'البطارية 80% فأكثر', 'الشاشة بلا كسور'],
  },
];

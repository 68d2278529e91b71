/*
 * Builds the forms for the settings of one offer: a flash deal, extra services, fit, samples with
 * group buying, and the stock of each branch. Each form starts from the stored values, or from
 * defaults, and passes what was typed to the caller's `save`, in most cases after giving it the
 * stored shape. What an empty field means differs: it may switch a service off as null or count as
 * 0, so the two must not be mixed up.
 */
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { OfferExtras, SizeChart } from '@/core/wire/studio/commerce';
import type { CompanyBranch } from '@/core/wire/studio/companies';
import type { FormField } from '@/kit/forms/formModel';
import type { PageForm } from '@/kit/forms/FormOver';
import { DAY, MINUTE } from '@/lib/durations';

import { areCounts, numbersIn } from './typedText';

type Save = (fields: object) => Promise<void>;

/** `now` is the server's time, because the phone's clock may be wrong. */
export const dealForm = (
  { price }: CatalogOffer,
  now: number,
  save: Save,
): PageForm<typeof DEAL_FIELDS> => ({
  title: 'عرض برق',
  fields: DEAL_FIELDS,
  initial: {
    price: Math.round(price * 0.85),
    starts: new Date(now + MINUTE).toISOString(),
    ends: new Date(now + DAY).toISOString(),
    limit: 0,
    perBuyer: 2,
  },
  // An empty count is saved as 0, which the labels explain as no limit for a buyer and as lasting
  // until the stock runs out.
  save: ({ limit, perBuyer, ...deal }) =>
    save({ ...deal, limit: limit ?? 0, perBuyer: perBuyer ?? 0 }),
});

/**
 * `dealForm` fills in the required fields: 85% of the offer's price, so 10000 becomes 8500, a
 * start one minute after `now` and an end one day after it.
 */
const DEAL_FIELDS = [
  { key: 'price', label: 'سعر العرض (ج.م)', kind: 'money', required: true },
  {
    key: 'starts',
    label: 'يبدأ YYYY-MM-DD HH:MM',
    kind: 'moment',
    placeholder: 'YYYY-MM-DD HH:MM',
    required: true,
  },
  {
    key: 'ends',
    label: 'ينتهي YYYY-MM-DD HH:MM',
    kind: 'moment',
    placeholder: 'YYYY-MM-DD HH:MM',
    required: true,
  },
  { key: 'limit', label: 'كمية العرض (0 = حتى نفاد المخزون)', kind: 'whole' },
  { key: 'perBuyer', label: 'حد لكل مشترٍ (0 = بلا حد)', kind: 'whole' },
] as const;

/** An empty field removes a service; 0 makes it free. */
export const extrasForm = (extras: OfferExtras, save: Save): PageForm<typeof EXTRAS_FIELDS> => ({
  title: 'إضافات العرض',
  fields: EXTRAS_FIELDS,
  initial: { ...extras, bulky: extras.bulky === true },
  save,
});

/**
 * `extrasForm` passes these values on unchanged, so that an empty fee stays different from 0.
 * `bulky` is required, and a missing stored value starts as false, so the seller need not choose.
 */
const EXTRAS_FIELDS = [
  {
    key: 'install',
    label: 'رسوم التركيب/التجميع للقطعة (ج.م، فارغ = غير متاح)',
    kind: 'money',
  },
  { key: 'haul', label: 'رسوم رفع الجهاز القديم (فارغ = غير متاح)', kind: 'money' },
  {
    key: 'subscribe',
    label: 'خصم اشترك ووفّر % (فارغ = غير متاح)',
    kind: 'whole',
    max: 30,
  },
  {
    key: 'bulky',
    label: 'قطعة كبيرة تحتاج موعد توصيل',
    kind: 'choice',
    required: true,
    items: [
      { value: false, label: 'لا' },
      { value: true, label: 'نعم' },
    ],
  },
] as const;

/**
 * The three sizes are edited as one text, such as 50×60×80. Missing dimensions and a missing size
 * chart are both shown as an empty string, and `save` turns them back into null.
 */
export const fitForm = (
  { dims, compat, sizeChart }: OfferExtras,
  charts: readonly SizeChart[],
  save: Save,
): PageForm<ReturnType<typeof fitFields>> => ({
  title: 'معلومات الملاءمة',
  fields: fitFields(charts),
  initial: {
    dims: dims ? `${dims.w}×${dims.d}×${dims.h}` : '',
    compat,
    sizeChart: sizeChart ?? '',
  },
  save: ({ dims: dimsText, compat: devices, sizeChart: chart }) => {
    // The numbers are taken by position, as width, depth and height. The order must stay the same
    // as in `initial` and in the label, or saving an unchanged form would swap the sizes.
    const [w, d, h] = numbersIn(dimsText);
    return save({
      dims: dimsText ? { w, d, h } : null,
      compat: devices,
      sizeChart: chart || null,
    });
  },
});

const fitFields = (charts: readonly SizeChart[]) =>
  [
    {
      key: 'dims',
      label: 'الأبعاد بالسنتيمتر: عرض×عمق×ارتفاع (فارغ = لا)',
      // `save` counts on exactly three numbers, so a text with two or four is refused here.
      check: (value: unknown) =>
        areCounts(numbersIn(String(value)), 3)
          ? undefined
          : 'اكتب ثلاثة أرقام بينها ×، مثل 50×60×80.',
    },
    {
      key: 'compat',
      label: 'الأجهزة المتوافقة: سطر لكل جهاز بصيغة الماركة/الموديل',
      kind: 'rows',
    },
    {
      key: 'sizeChart',
      label: 'دليل المقاسات',
      kind: 'choice',
      items: [
        { value: '', label: 'بدون' },
        ...charts.map(({ id, name }) => ({ value: id, label: name })),
      ],
    },
  ] as const;

/**
 * The form edits two separate things, samples and group buying. Size and hours start at 3 and 24
 * when no group is stored, so they are filled in even if the seller wants no group.
 */
export const samplesForm = (
  { sample, group }: OfferExtras,
  save: Save,
): PageForm<typeof SAMPLES_FIELDS> => ({
  title: 'عينات ومجموعة',
  fields: SAMPLES_FIELDS,
  initial: {
    colors: sample?.colors,
    sampleFee: sample?.fee ?? 0,
    groupPrice: group?.price,
    groupSize: group?.size ?? 3,
    groupHours: group?.hours ?? 24,
  },
  // The colours decide whether samples are offered, and the price decides whether there is a
  // group. With no colours, a fee that was typed is dropped; with no price, so are size and hours.
  // A price of 0 is not null and does create a group.
  save: ({ colors, sampleFee, groupPrice, groupSize, groupHours }) =>
    save({
      sample: colors.length ? { colors, fee: sampleFee ?? 0 } : null,
      group: groupPrice === null ? null : { price: groupPrice, size: groupSize, hours: groupHours },
    }),
});

/**
 * Size and hours are required because a group is saved with them as they are, without a fallback.
 * The longest period, 168 hours, is seven days.
 */
const SAMPLES_FIELDS = [
  {
    key: 'colors',
    label: 'ألوان/خامات العينة مفصولة بفاصلة (فارغ = لا عينات)',
    kind: 'list',
  },
  { key: 'sampleFee', label: 'رسوم العينة عند الاستلام (ج.م)', kind: 'money' },
  { key: 'groupPrice', label: 'سعر المجموعة (ج.م، فارغ = لا)', kind: 'money' },
  {
    key: 'groupSize',
    label: 'عدد أفراد المجموعة',
    kind: 'whole',
    required: true,
    min: 2,
    max: 20,
  },
  {
    key: 'groupHours',
    label: 'مهلة تجميع المجموعة بالساعات',
    kind: 'whole',
    required: true,
    min: 1,
    max: 168,
  },
] as const;

/**
 * The fields are made from the branches, with the branch id as the key, so the values can be saved
 * as a map from id to count. A branch without stored stock starts at 0.
 */
export const branchStockForm = (
  branches: readonly CompanyBranch[] = [],
  branchStock: OfferExtras['branchStock'] = {},
  save: Save,
): PageForm<FormField[]> => ({
  title: 'الكمية في كل فرع',
  fields: branches.map(({ id, name }) => ({ key: id, label: name, kind: 'whole' })),
  initial: Object.fromEntries(branches.map(({ id }) => [id, String(branchStock[id] ?? 0)])),
  // An emptied field is saved as 0, so the branch stays in the map.
  save: (values) =>
    save(Object.fromEntries(Object.entries(values).map(([id, count]) => [id, count ?? 0]))),
});

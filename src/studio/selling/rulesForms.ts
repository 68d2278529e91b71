/*
 * Builds the forms for a store's rules: shipping fees, the delivery promise, delivery slots, gift
 * wrapping and the governorate of each branch. Each form turns stored rules into text and numbers
 * that can be edited, and its `save` passes on an object with a single key, such as `shipping` or
 * `slots`. Governorates, weekdays and clock times are typed as text. Where a parser is used both
 * in `check` and in `save`, the two have to match, because `save` reports no errors of its own.
 */
import type {
  DeliveryRules,
  DeliverySlot,
  ShippingRules,
  StoreRules,
} from '@/core/wire/studio/commerce';
import type { CompanyBranch } from '@/core/wire/studio/companies';
import type { FormField } from '@/kit/forms/formModel';
import type { PageForm } from '@/kit/forms/FormOver';
import { asciiDigits } from '@/lib/digits';
import { keepSame } from '@/lib/keepSame';
import { GOVERNORATE_ITEMS } from '@/shop/rules/governorates';

import {
  checkClock,
  checkGovernorates,
  checkWeekdays,
  countUpTo,
  feeIn,
  governorateLines,
  governoratesIn,
  weekdaysIn,
  weekdaysText,
} from './typedText';

type Save = (rules: object) => Promise<void>;

const FRIDAY = 5;
/**
 * Sunday is 0, as in `Date.getDay`, which makes Friday 5. The list begins with Saturday, so the
 * names are written in that order.
 */
const ALL_BUT_FRIDAY = [6, 0, 1, 2, 3, 4];
/**
 * Used for both checking and saving the zones. 30 is also the `max` of the other fields that count
 * days, so change them together.
 */
const daysIn = countUpTo(30);

/**
 * Fees by governorate are stored in hundredths and divided by 100 for the text: 4000 is shown as
 * 40. `flat` and `freeAbove` are money fields and get the stored amount as it is. Any mode other
 * than `governorate` starts as `flat`.
 */
export const shippingForm = (
  rules: ShippingRules | undefined,
  save: Save,
): PageForm<typeof SHIPPING_FIELDS> => ({
  title: 'قواعد الشحن',
  fields: SHIPPING_FIELDS,
  initial: {
    mode: rules?.mode === 'governorate' ? 'governorate' : 'flat',
    flat: rules?.flat ?? 0,
    byGov: governorateLines(rules?.byGov, (fee) => fee / 100),
    freeAbove: rules?.freeAbove ?? 0,
  },
  // The lines are sent in both modes, so a store that changes to a flat fee keeps its list. Only
  // `values` is used here, because `check` has already shown any wrong line.
  save: ({ mode, flat, byGov, freeAbove }) =>
    save({
      shipping: {
        mode,
        flat: flat ?? 0,
        byGov: governoratesIn(byGov, feeIn).values,
        freeAbove: freeAbove ?? 0,
      },
    }),
});

const SHIPPING_FIELDS = [
  {
    key: 'mode',
    label: 'طريقة الحساب',
    kind: 'choice',
    required: true,
    items: [
      { value: 'flat', label: 'رسم ثابت' },
      { value: 'governorate', label: 'حسب المحافظة' },
    ],
  },
  { key: 'flat', label: 'الرسم الثابت / الافتراضي (ج.م)', kind: 'money' },
  {
    key: 'byGov',
    label: 'رسوم المحافظات: سطر لكل محافظة مثل القاهرة=50',
    kind: 'rows',
    check: checkGovernorates(feeIn),
  },
  { key: 'freeAbove', label: 'شحن مجاني للطلبات فوق (ج.م، 0 = لا)', kind: 'money' },
] as const;

/**
 * The defaults apply to missing values, not to empty ones. A store that saved no closed days keeps
 * an empty list, while a store without rules starts with Friday.
 */
export const deliveryForm = (
  rules: DeliveryRules | undefined,
  save: Save,
): PageForm<typeof DELIVERY_FIELDS> => ({
  title: 'وعد التسليم',
  fields: DELIVERY_FIELDS,
  initial: {
    processingDays: rules?.processingDays ?? 1,
    cutoff: rules?.cutoff ?? '14:00',
    defaultDays: rules?.defaultDays ?? 3,
    localDays: rules?.localDays ?? 1,
    zones: governorateLines(rules?.zones),
    closed: weekdaysText(rules?.closed ?? [FRIDAY]),
  },
  // An emptied number of days is saved as 0, not as the default that the form started with. The
  // clock time may be typed in Arabic digits, so ١٤:٠٠ is stored as 14:00.
  save: ({ processingDays, cutoff, defaultDays, localDays, zones, closed }) =>
    save({
      delivery: {
        processingDays: processingDays ?? 0,
        cutoff: asciiDigits(cutoff),
        defaultDays: defaultDays ?? 0,
        localDays: localDays ?? 0,
        zones: governoratesIn(zones, daysIn).values,
        closed: weekdaysIn(closed),
      },
    }),
});

const DELIVERY_FIELDS = [
  { key: 'processingDays', label: 'أيام التجهيز', kind: 'whole', max: 30 },
  {
    key: 'cutoff',
    label: 'آخر موعد للطلب في اليوم (HH:MM)',
    required: true,
    check: checkClock,
  },
  { key: 'defaultDays', label: 'أيام النقل الافتراضية', kind: 'whole', max: 30 },
  { key: 'localDays', label: 'أيام التوصيل من فرع في المحافظة نفسها', kind: 'whole', max: 30 },
  {
    key: 'zones',
    label: 'أيام النقل حسب المحافظة: مثل أسوان=5',
    kind: 'rows',
    check: checkGovernorates(daysIn),
  },
  { key: 'closed', label: 'أيام الإجازة (مثل: الجمعة)', check: checkWeekdays },
] as const;

/**
 * `slots` must be the stored list as it is now, since the new slot is added to it and the whole
 * list is sent. An outdated list would leave out slots added since.
 */
export const slotForm = (
  slots: readonly DeliverySlot[] = [],
  save: Save,
): PageForm<typeof SLOT_FIELDS> => ({
  title: 'فترة توصيل',
  fields: SLOT_FIELDS,
  initial: { from: '10:00', to: '14:00', days: weekdaysText(ALL_BUT_FRIDAY), capacity: 5 },
  // The new slot is sent without an id, while the others keep theirs. Ids are therefore left out
  // of the comparison with the saved slots.
  save({ label, from, to, days: dayNames, capacity }) {
    const slot = {
      label,
      from: asciiDigits(from),
      to: asciiDigits(to),
      days: weekdaysIn(dayNames),
      capacity,
    };
    // An earlier try may have saved the slot although its reply was lost. `keepSame` returns its first
    // argument if both are equal.
    const isSaved = slots.some(
      ({ id: _id, ...savedSlot }) => keepSame(savedSlot, slot) === savedSlot,
    );
    // A second try after a lost reply sends the list unchanged, so one slot does not become two.
    // For the same reason a slot equal to a stored one in all its fields is not added.
    return save({ slots: isSaved ? slots : [...slots, slot] });
  },
});

const SLOT_FIELDS = [
  { key: 'label', label: 'الاسم (صباحًا)', required: true, maxLength: 40 },
  { key: 'from', label: 'من HH:MM', required: true, check: checkClock },
  { key: 'to', label: 'إلى HH:MM', required: true, check: checkClock },
  { key: 'days', label: 'الأيام (السبت، الأحد…)', required: true, check: checkWeekdays },
  {
    key: 'capacity',
    label: 'عدد الطلبات في الفترة',
    kind: 'whole',
    required: true,
    min: 1,
    max: 500,
  },
] as const;

/** An empty field switches the service off; 0 makes it free. */
export const giftWrapForm = (
  fee: number | undefined,
  save: Save,
): PageForm<typeof GIFT_WRAP_FIELDS> => ({
  title: 'تغليف الهدايا',
  fields: GIFT_WRAP_FIELDS,
  initial: { fee },
  // The fee is passed on without a fallback: replacing an empty one with 0 would offer free
  // wrapping where the seller meant none.
  save: ({ fee: giftWrap }) => save({ giftWrap }),
});

const GIFT_WRAP_FIELDS = [
  { key: 'fee', label: 'الرسوم (ج.م) — اتركه فارغًا لإيقاف الخدمة', kind: 'money' },
] as const;

/**
 * A branch without a stored governorate starts with the empty choice. Stores without branches get
 * a form with no fields.
 */
export const branchGovForm = (
  branches: readonly CompanyBranch[] = [],
  governorates: StoreRules['branchGov'] = {},
  save: Save,
): PageForm<FormField[]> => ({
  title: 'محافظة كل فرع',
  fields: branches.map(({ id, name }) => ({
    key: id,
    label: name,
    kind: 'choice',
    items: GOVERNORATE_CHOICES,
  })),
  initial: Object.fromEntries(branches.map(({ id }) => [id, governorates[id] ?? ''])),
  // Branches with the empty choice are left out, so choosing it removes the governorate: cairo for
  // one branch and an empty value for another saves just the first.
  save: (values) =>
    save({ branchGov: Object.fromEntries(Object.entries(values).filter(([, slug]) => slug)) }),
});

/**
 * The empty value comes first and must stay falsy, because `branchGovForm` filters by that when it
 * saves.
 */
const GOVERNORATE_CHOICES = [{ value: '', label: 'غير محددة' }, ...GOVERNORATE_ITEMS];

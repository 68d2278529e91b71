/*
 * Describes three forms: one that asks for prices, one that quotes on such a request, and one that
 * accepts a quote. Each function pairs a constant list of fields with initial values and a `save`
 * that reshapes the form's values before it calls the caller's own function. The field lists stand
 * below the functions that use them, which works because they are read when a function is called,
 * after the module has loaded.
 */
import type { PageForm } from '@/kit/forms/FormOver';
import { inDays } from '@/lib/dates';
import { TRADE_CURRENCY_ITEMS } from '@/locale/markets';
import { translate } from '@/locale/translate';

import { CONSENT_ITEMS, MAX_TEXT_LENGTH, MAX_TITLE_LENGTH } from '../texts';
import { readStages, stagesFault } from './stages';

type Save = (fields: object) => Promise<void>;

export const requestForm = (save: Save): PageForm<typeof REQUEST_FIELDS> => ({
  title: 'طلب أسعار',
  fields: REQUEST_FIELDS,
  initial: {
    kind: 'purchase',
    quantity: 1,
    budget: 1000_00,
    currency: 'EGP',
    deadline: inDays(7),
  },
  // The quantity is sent as text, while an empty budget becomes 0. A typed 0 stays 0, too, so the
  // receiver can't tell the two apart.
  save: ({ quantity, budget, ...request }) =>
    save({ ...request, quantity: String(quantity), budget: budget ?? 0 }),
});

const REQUEST_FIELDS = [
  { key: 'title', label: 'عنوان الطلب', required: true, maxLength: MAX_TITLE_LENGTH },
  {
    key: 'kind',
    label: 'نوعه',
    kind: 'choice',
    required: true,
    items: [
      { value: 'purchase', label: 'مطلوب شراء' },
      { value: 'supply', label: 'توريد للشركات' },
      { value: 'service', label: 'خدمة أو مشروع' },
    ],
  },
  {
    key: 'description',
    label: 'المواصفات ونطاق العمل',
    kind: 'lines',
    required: true,
    maxLength: MAX_TEXT_LENGTH,
  },
  { key: 'quantity', label: 'الكمية', kind: 'amount', required: true },
  { key: 'budget', label: 'الميزانية التقديرية', kind: 'money' },
  {
    key: 'currency',
    label: 'العملة',
    kind: 'choice',
    required: true,
    items: TRADE_CURRENCY_ITEMS,
  },
  {
    key: 'deadline',
    label: 'نهاية استقبال العروض YYYY-MM-DDTHH:mm',
    kind: 'moment',
    required: true,
  },
] as const;

/** `budget` is the budget of the request, in minor units. */
export const quoteForm = (budget: number, save: Save): PageForm<typeof QUOTE_FIELDS> => ({
  title: 'عرضك لصاحب الطلب',
  fields: QUOTE_FIELDS,
  initial: {
    total: budget,
    days: 7,
    expires: inDays(3),
    stages: [`${translate('التسليم النهائي')} | ${budget / 100}`],
  },
  // The form holds stages as lines of text, which become objects here. For a budget of 100000, the
  // initial line ends in "| 1000", since lines are written in major units and amounts are kept in
  // minor ones.
  save: ({ days, stages, ...quote }) =>
    save({ ...quote, days: String(days), stages: readStages(stages) }),
});

const QUOTE_FIELDS = [
  { key: 'total', label: 'إجمالي العرض', kind: 'money', required: true, suggested: true },
  { key: 'days', label: 'مدة التنفيذ بالأيام', kind: 'whole', required: true, min: 1 },
  {
    key: 'details',
    label: 'التفاصيل والشروط',
    kind: 'lines',
    required: true,
    maxLength: MAX_TEXT_LENGTH,
  },
  { key: 'expires', label: 'صلاحية العرض YYYY-MM-DDTHH:mm', kind: 'moment', required: true },
  {
    key: 'stages',
    label: 'مراحل التسليم: عنوان | مبلغ، كل مرحلة في سطر',
    kind: 'rows',
    required: true,
    maxLength: MAX_TEXT_LENGTH,
    // Uses the same parser as `save` above, so a line that passes here has a title and an amount
    // of at least 0 there.
    check: (lines: unknown) => stagesFault(lines as string[]),
  },
] as const;

/** `terms` is the text that the member agrees to. */
export const awardForm = (
  terms: string,
  save: (consent: boolean) => Promise<void>,
): PageForm<typeof AWARD_FIELDS> => ({
  title: 'قبول عرض تجريبي',
  intro: terms,
  fields: AWARD_FIELDS,
  initial: { confirm: false },
  // Hands over the bare boolean, not an object of fields as the other two forms do.
  save: ({ confirm }) => save(confirm),
});

const AWARD_FIELDS = [
  {
    key: 'confirm',
    label: 'أوافق على السعر والمراحل دون دفع حقيقي',
    kind: 'choice',
    required: true,
    items: CONSENT_ITEMS,
  },
] as const;

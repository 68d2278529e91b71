/*
 * Describes the form that creates a coupon: its fields, starting values and the step that sends
 * `coupon.create`.
 */
import type { PageForm } from '@/kit/forms/FormOver';
import { inDays } from '@/lib/dates';
import { TRADE_CURRENCY_ITEMS } from '@/locale/markets';

import type { Studio } from '../studio';

/**
 * Takes only `send`, as nothing in the form depends on the studio's state. Amounts are in
 * hundredths, so the starting budget of 100,000 means 1,000 currency units.
 */
export const couponForm = (send: Studio['send']): PageForm<typeof FIELDS> => ({
  title: 'كوبون بميزانية محددة',
  fields: FIELDS,
  initial: {
    currency: 'EGP',
    percent: 5,
    budget: 100_000,
    min: 0,
    expires: inDays(7),
  },
  // The percentage goes out as text and the amounts as numbers. An empty minimum becomes 0, and
  // the expiry is cut to its date, YYYY-MM-DD.
  save: ({ currency, code, percent, budget, min, expires }) =>
    send('coupon.create', {
      currency,
      code,
      percent: String(percent),
      budget,
      min: min ?? 0,
      expires: expires.slice(0, 10),
    }),
});

const FIELDS = [
  {
    key: 'currency',
    label: 'عملة الكوبون',
    kind: 'choice',
    required: true,
    items: TRADE_CURRENCY_ITEMS,
  },
  {
    key: 'code',
    label: 'الرمز بحروف إنجليزية',
    required: true,
    maxLength: 20,
    keyboard: { autoCapitalize: 'characters' },
  },
  { key: 'percent', label: 'نسبة الخصم 1–50', kind: 'whole', required: true, min: 1, max: 50 },
  { key: 'budget', label: 'ميزانية الخصم', kind: 'money', required: true, min: 1 },
  { key: 'min', label: 'حد أدنى للطلب', kind: 'money' },
  { key: 'expires', label: 'ينتهي YYYY-MM-DD', kind: 'date', required: true },
] as const;

/*
 * Builds the forms of the team sections. Each function takes `send` and returns a description of
 * the form, whose `save` hands the entered values to one server action and returns its promise.
 * Forms that depend on data, such as a list of orders, build their fields when called and go
 * through `anyForm`; the others use constant field lists, from which `PageForm` derives the types
 * of the values.
 */
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import type { ReviewCase } from '@/core/wire/studio/team';
import { anyForm, type PageForm } from '@/kit/forms/FormOver';
import { dayText } from '@/kit/look/format';
import { inDays } from '@/lib/dates';
import { asWritten } from '@/lib/ltr';
import { say } from '@/locale/say';

import { CASE_STATUSES, DECISIONS } from './caseStatuses';
import type { Team } from './team';

type Send = Team['send'];
type CaseId = ReviewCase['id'];

/**
 * Shared by the long answers, which spread it after their own key and label. `as const` keeps
 * `lines` a literal type, as the field types need.
 */
const LONG_TEXT = { kind: 'lines', required: true, maxLength: 2000 } as const;

/**
 * Lists the orders from last to first. `toReversed` copies the list, so the shared document keeps
 * its order. An order of a chair and a lamp is labelled with both titles and then the day.
 */
export const caseForm = (
  orders: readonly Pick<CommerceOrder, 'id' | 'at' | 'lines'>[],
  send: Send,
): PageForm =>
  anyForm({
    title: 'مراجعة طلب',
    fields: [
      {
        key: 'order',
        label: 'طلبك',
        kind: 'choice',
        required: true,
        // The date tells orders of the same goods apart.
        items: orders.toReversed().map(({ id, at, lines }) => ({
          value: id,
          label: [lines.map(({ title }) => title).join('، '), dayText(at)].join(' · '),
        })),
      },
      { key: 'reason', label: 'تفاصيل المشكلة والأدلة النصية', ...LONG_TEXT },
    ],
    save: ({ order, reason }) => send('ops.case', { order, reason }),
  });

/**
 * A reviewer can't choose `open` or `appeal`, because the items come from `DECISIONS`. The initial
 * `decided` has to remain one of them.
 */
export const decisionForm = (
  { id, reason }: Pick<ReviewCase, 'id' | 'reason'>,
  send: Send,
): PageForm =>
  anyForm({
    title: 'قرار المراجعة',
    // Shows the complaint, so that the reviewer doesn't decide on the wrong one.
    intro: asWritten(reason),
    fields: [
      {
        key: 'status',
        label: say('الحالة', 'Status'),
        kind: 'choice',
        required: true,
        items: DECISIONS.map((value) => ({ value, label: CASE_STATUSES[value] })),
      },
      { key: 'decision', label: 'القرار وسببه', ...LONG_TEXT },
    ],
    initial: { status: 'decided' },
    // The case's id comes from the card that opened the form, not from a field, so the reviewer
    // can't change it.
    save: ({ status, decision }) => send('ops.case.review', { status, decision, id }),
  });

/**
 * Sends the new reason with the id of the decided case.
 */
export const appealForm = (id: CaseId, send: Send): PageForm<typeof APPEAL_FIELDS> => ({
  title: 'الاستئناف',
  fields: APPEAL_FIELDS,
  save: ({ reason }) => send('ops.case.appeal', { reason, id }),
});

export const verificationForm = (send: Send): PageForm<typeof CHECK_FIELDS> => ({
  title: 'طلب التحقق',
  fields: CHECK_FIELDS,
  initial: { kind: 'business' },
  // `kind` starts as `business`, which must match the value of an item in `CHECK_FIELDS`.
  save: ({ kind, reference }) => send('ops.check', { kind, reference }),
});

export const invitationCodeForm = (send: Send): PageForm<typeof INVITATION_CODE_FIELDS> => ({
  title: 'كود الدعوة',
  fields: INVITATION_CODE_FIELDS,
  save: ({ code }) => send('ops.referral.claim', { code }),
});

/**
 * Lets a seller choose one of the given offers, a unit price and an end. The minimum of 0.01 rules
 * out a price of zero, and the suggested end is seven days ahead.
 */
export const specialPriceForm = (
  offers: readonly Pick<CatalogOffer, 'id' | 'title'>[],
  send: Send,
): PageForm =>
  anyForm({
    title: 'عرض خاص للمهتمين',
    fields: [
      {
        key: 'offer',
        label: 'عرض من مخزوني',
        kind: 'choice',
        required: true,
        items: offers.map(({ id, title }) => ({ value: id, label: title })),
      },
      { key: 'price', label: 'سعر الوحدة الخاص', kind: 'money', required: true, min: 0.01 },
      { key: 'expires', label: 'ينتهي YYYY-MM-DDTHH:mm', kind: 'moment', required: true },
    ],
    initial: { expires: inDays(7) },
    save: ({ offer, price, expires }) => send('ops.favorites.offer', { offer, price, expires }),
  });

/**
 * The field lists can stand below the functions that use them, because they are read only when a
 * form is built, after the module has loaded.
 */
const APPEAL_FIELDS = [
  { key: 'reason', label: 'سبب الاستئناف والمعلومات الإضافية', ...LONG_TEXT },
] as const;

const CHECK_FIELDS = [
  {
    key: 'kind',
    label: 'نوع الطلب',
    kind: 'choice',
    required: true,
    items: [
      { value: 'business', label: 'توثيق نشاط' },
      { value: 'brand', label: 'تفويض علامة رسمية' },
      { value: 'authenticity', label: 'فحص أصالة سلعة مرتفعة القيمة' },
    ],
  },
  {
    key: 'reference',
    label: 'اسم النشاط أو مرجع السلعة — دون وثائق هوية حقيقية',
    required: true,
    maxLength: 300,
  },
] as const;

/**
 * `autoCapitalize` only sets up the on-screen keyboard. Small letters can still be entered, and
 * `save` sends them unchanged.
 */
const INVITATION_CODE_FIELDS = [
  {
    key: 'code',
    label: 'الكود',
    required: true,
    maxLength: 20,
    keyboard: { autoCapitalize: 'characters' },
  },
] as const;

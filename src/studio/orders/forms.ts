/*
 * Builds the forms through which order steps and related reports collect their input. Each builder
 * takes the order or its ids together with `send`, and returns a title, fields and a `save` that
 * turns the entries into one command. `stepForms` is indexed by the `asks` value of a step, so its
 * keys must match those values. Field lists that don't depend on an order are constants; the
 * others are built per call.
 */
import { money } from '@/core/amounts';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import type { Entries } from '@/kit/forms/formModel';
import type { PageForm } from '@/kit/forms/FormOver';
import { readWhole } from '@/lib/digits';
import { say } from '@/locale/say';
import { refundFor } from '@/shop/rules/dueBack';

import type { Studio } from '../studio';

type Send = Studio['send'];

/** The forms that some steps of an order open first. */
export const stepForms = {
  code: ({ id }: CommerceOrder, send: Send): PageForm<typeof CODE_FIELDS> => ({
    title: 'تأكيد الاستلام',
    fields: CODE_FIELDS,
    // `take` in `OrderSteps` returns before it adds `simulateSeller` when a step has a form, so
    // the seller's forms have to send it themselves.
    save: ({ code }) => send('order.complete', { code, id, simulateSeller: false }),
  }),

  reason: ({ id }: CommerceOrder, send: Send): PageForm<typeof REASON_FIELDS> => ({
    title: 'فتح نزاع',
    fields: REASON_FIELDS,
    // A dispute is a step of the buyer, so no `simulateSeller` goes along.
    save: ({ reason }) => send('order.dispute', { reason, id }),
  }),

  items(order: CommerceOrder, send: Send) {
    const { id, lines, currency } = order;
    // Lines that were returned completely can't be chosen. With a quantity of 3 and 1 returned,
    // the line stays and its label says that 2 remain.
    const refundableLines = lines.filter(({ returned, quantity }) => returned < quantity);
    const fields = [
      {
        key: 'offer',
        label: 'العنصر',
        kind: 'choice',
        required: true,
        items: refundableLines.map(({ offer, title, quantity, returned }) => ({
          value: offer,
          label: `${title} (المتبقي ${quantity - returned})`,
        })),
      },
      {
        key: 'quantity',
        label: say('عدد القطع', 'Quantity'),
        kind: 'whole',
        required: true,
        min: 1,
        // Previews the refund for the offer chosen in the other field. Input that can't be read
        // counts as 0, and there is no hint for 0 or for more pieces than remain: with 3 bought
        // and 1 returned, 2 shows an amount and 3 shows none.
        hint(value: unknown, { offer }: Entries) {
          const line = refundableLines.find((line) => line.offer === offer);
          const pieces = readWhole(String(value)) || 0;
          if (!line || pieces <= 0 || pieces > line.quantity - line.returned) return undefined;
          return `يُرد للمشتري ${money(refundFor(order, line.offer, pieces), currency)}`;
        },
      },
    ] as const;
    // Preselects the first refundable line. If there is none, `offer` is left out instead of being
    // set to undefined.
    return {
      title: 'اختيار عنصر الإرجاع',
      fields,
      initial: { quantity: 1, ...(refundableLines[0] && { offer: refundableLines[0].offer }) },
      save: ({ offer, quantity }) =>
        send('order.refund', { id, items: [{ offer, quantity }], simulateSeller: false }),
    } satisfies PageForm<typeof fields>;
  },
};

/**
 * `as const` keeps the keys as literal types, from which `PageForm` can derive the entries that
 * `save` receives.
 */
const CODE_FIELDS = [
  { key: 'code', label: 'الرمز من المشتري', kind: 'factor', required: true },
] as const;

const REASON_FIELDS = [
  {
    key: 'reason',
    label: 'اشرح المشكلة (10 أحرف على الأقل)',
    kind: 'lines',
    maxLength: 1000,
    required: true,
    // The value arrives as unknown, hence the conversion. Nine characters give the message, ten
    // pass.
    check: (reason: unknown) =>
      String(reason).length < 10 ? 'اشرح المشكلة في 10 أحرف على الأقل.' : undefined,
  },
] as const;

/** The form that reports an item which its branch can't hand over, and assigns it to a colleague. */
export function branchIssueForm(
  { id, lines }: CommerceOrder,
  { members }: StudioCompany,
  send: Send,
) {
  // Built per call, since the choices come from this order's lines and this company's members.
  // Inactive members are left out, and user ids become strings to serve as choice values.
  const fields = [
    {
      key: 'offer',
      label: 'البند المتأثر',
      kind: 'choice',
      required: true,
      items: lines.map(({ offer, title }) => ({ value: offer, label: title })),
    },
    {
      key: 'assignee',
      label: 'مسؤول المتابعة',
      kind: 'choice',
      required: true,
      items: members
        .filter(({ active }) => active)
        .map(({ user, name }) => ({ value: String(user), label: name })),
    },
    {
      key: 'reason',
      label: 'السبب',
      kind: 'choice',
      required: true,
      items: [
        { value: 'stock', label: 'نقص المخزون' },
        { value: 'holiday', label: 'عطلة الفرع' },
        { value: 'count', label: 'فرق جرد' },
      ],
    },
  ] as const;
  // The reason and the first line are preselected; the assignee has no initial value, so somebody
  // has to be chosen deliberately.
  return {
    title: 'استثناء بند طلب',
    fields,
    initial: { reason: 'stock', ...(lines[0] && { offer: lines[0].offer }) },
    // In this command the order's id goes into `order`, not into `id` as in the step forms.
    save: ({ offer, assignee, reason }) =>
      send('branch.assign', { offer, assignee, reason, order: id }),
  } satisfies PageForm<typeof fields>;
}

export const reviewForm = (
  orderId: string,
  productId: string,
  send: Send,
): PageForm<typeof REVIEW_FIELDS> => ({
  title: 'تقييم شراء مكتمل',
  fields: REVIEW_FIELDS,
  initial: { productRating: 5, sellerRating: 5 },
  // The ratings are whole numbers in the form, but the command gets them as strings.
  save: ({ productRating, sellerRating, body }) =>
    send('review.create', {
      productRating: String(productRating),
      sellerRating: String(sellerRating),
      body,
      order: orderId,
      product: productId,
    }),
});

/**
 * Must stand above `REVIEW_FIELDS`, which spreads it while the module loads. `reviewForm` can
 * stand above both because it reads the fields only when called.
 */
const STARS = { kind: 'whole', required: true, min: 1, max: 5 } as const;

const REVIEW_FIELDS = [
  { key: 'productRating', label: 'جودة المنتج 1–5', ...STARS },
  { key: 'sellerRating', label: 'تجربة البائع 1–5', ...STARS },
  { key: 'body', label: 'تجربتك', kind: 'lines', maxLength: 2000 },
] as const;

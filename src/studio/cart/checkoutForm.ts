/*
 * Builds the checkout form and turns its answers into a request for a price quote. Some fields
 * depend on other answers: shipping calls for an address and a day for each store in
 * `undatedStores`, while pickup calls for neither. The stores' days are stored under keys made by
 * `slotKey`, and on saving `chosenDays` collects them again by store. What was typed earlier
 * replaces the initial values, so reopening the form loses nothing.
 */
import { companyItems } from '@/core/companies';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { Entries } from '@/kit/forms/formModel';
import type { PageForm } from '@/kit/forms/FormOver';
import { asWritten } from '@/lib/ltr';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { GOVERNORATE_ITEMS } from '@/shop/rules/governorates';

import type { CheckoutAnswers, UndatedStore } from './CartExtras';
import { slotOf } from './storeOptions';

/** The fields of a checkout, kept from the price quote until the order is placed. */
export interface PendingCheckout {
  carrier: string;
  address: string;
  method: string;
  coupon: string;
  /** Undefined if the member buys for themselves. */
  buyerCompany?: string;
  /**
   * Can only be true, so a checkout without consent doesn't fit the type. `save` sets it; no field
   * asks for it.
   */
  consent: true;
}

interface CheckoutFormProps {
  companies: readonly StudioCompany[];
  /** Whether a store's shipping depends on the governorate and none is chosen. */
  lacksGovernorate: boolean;
  undatedStores: readonly UndatedStore[];
  /** The values that were typed before the form was last closed. */
  typedEntries: Entries;
  onLeave: (typed: Entries) => void;
  requestQuote: (checkout: PendingCheckout, answers: CheckoutAnswers) => Promise<() => void>;
}

export function checkoutForm({
  companies,
  lacksGovernorate,
  undatedStores,
  typedEntries,
  onLeave,
  requestQuote,
}: CheckoutFormProps) {
  // `as const` keeps the literal keys, from which the type of the record given to `save` is
  // derived. The constants further down are read only when this function is called, by which time
  // the module has been loaded.
  const fields = [
    {
      key: 'address',
      label: 'عنوان التسليم / مكان الاستلام',
      kind: 'lines',
      maxLength: 400,
      required: isShipped,
    },
    {
      key: 'governorate',
      label: 'محافظة التوصيل',
      kind: 'choice',
      required: 'اختر محافظة التوصيل.',
      // `lacksGovernorate` is fixed when the form is built, while the delivery method is read from
      // the current entries.
      when: (entries: Entries) => lacksGovernorate && isShipped(entries),
      items: GOVERNORATE_ITEMS,
    },
    {
      key: 'method',
      label: say('طريقة الاستلام', 'Delivery method'),
      kind: 'choice',
      required: true,
      items: DELIVERY_METHODS,
    },
    ...undatedStores.map(
      ({ key, name, daysFor }) =>
        ({
          key: slotKey(key),
          label: [
            translate('موعد توصيل القطع الكبيرة'),
            undatedStores.length > 1 && asWritten(name),
          ]
            .filter(Boolean)
            .join(' · '),
          kind: 'choice',
          placeholder: 'اختر يومًا وفترة',
          required: 'اختر موعد التوصيل.',
          when: isShipped,
          // A function, so that the days follow the governorate being chosen in the same form.
          // Until one is chosen, `daysFor` gets an empty string.
          items: ({ governorate }: Entries) => daysFor(String(governorate ?? '')),
        }) as const,
    ),
    {
      key: 'carrier',
      label: 'خدمة الشحن التجريبية',
      kind: 'choice',
      required: true,
      items: CARRIERS,
    },
    { key: 'coupon', label: 'كوبون البائع (اختياري)', maxLength: 40 },
    {
      key: 'buyerCompany',
      label: 'الشراء باسم',
      kind: 'choice',
      // Without a company there is nothing to choose; the initial empty value then stands for a
      // personal purchase.
      when: () => companies.length > 0,
      items: [{ value: '', label: 'حسابي الشخصي' }, ...companyItems(companies)],
    },
  ] as const;
  return {
    title: 'تأكيد الطلب التجريبي',
    fields,
    initial: { method: 'shipping', carrier: 'standard', buyerCompany: '', ...typedEntries },
    onLeave,
    // `slotEntries` gathers whatever isn't named, which includes the "slot …" keys, as their
    // number varies with the cart. An empty `buyerCompany` is left out of the checkout altogether,
    // and the governorate travels with the slots, not with the checkout.
    save: ({ carrier, address, method, coupon, buyerCompany, governorate, ...slotEntries }) =>
      requestQuote(
        {
          carrier,
          address,
          method,
          coupon,
          ...(buyerCompany && { buyerCompany }),
          consent: true,
        },
        { governorate, slots: chosenDays(undatedStores, slotEntries) },
      ),
  } satisfies PageForm<typeof fields>;
}

const isShipped = ({ method }: Entries) => method === 'shipping';

/**
 * The prefix keeps store keys apart from the fixed field names. The field and `chosenDays` must
 * both use this function, or the answers won't be found.
 */
const slotKey = (storeKey: string) => `slot ${storeKey}` as const;

const chosenDays = (stores: readonly UndatedStore[], entries: Entries): CheckoutAnswers['slots'] =>
  Object.fromEntries(
    stores.flatMap(({ key }) => {
      // The entry "s|2026-03-12" under "slot 1:" becomes { id: 's', date: '2026-03-12' } under
      // "1:". A store without an answer is left out of the result.
      const day = slotOf(String(entries[slotKey(key)] ?? ''));
      return day ? [[key, day]] : [];
    }),
  );

const DELIVERY_METHODS = [
  { value: 'shipping', label: 'شحن تجريبي' },
  { value: 'pickup', label: 'استلام شخصي دون رسوم شحن' },
] as const;

const CARRIERS = [
  { value: 'standard', label: 'ناقل أ — شحن قياسي' },
  { value: 'express', label: 'ناقل ب — سريع (+50٪ رسوم)' },
  { value: 'collection', label: 'ناقل ج — نقطة تجميع (−20٪ رسوم)' },
] as const;

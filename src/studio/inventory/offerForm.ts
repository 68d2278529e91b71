/*
 * Builds the form for a new offer or a stored one, and turns its values into the fields of
 * `offer.save`. `fieldsFor` derives the choices from the studio's state, and `initial` fills them
 * from the offer or from defaults and the current filter. The form shows only the first quantity
 * discount, so saving puts the others back behind it. Dates and the company are likewise compared
 * with the stored offer, so that what the form can't show in full isn't lost.
 */
import { companyItems, holdsRole, STOCK_ROLES } from '@/core/companies';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { PageForm } from '@/kit/forms/FormOver';
import { dayAsStored } from '@/lib/dates';
import { say } from '@/locale/say';

import { CONDITIONS, type Studio } from '../studio';

/**
 * Just the parts in use, so that a caller can pass a state other than the studio's current one.
 */
type StudioData = Pick<Studio, 'state' | 'me' | 'filter' | 'send'>;

/** The form that adds or changes an offer. Untouched fields are sent as they were stored. */
export function offerForm({ state, me, filter, send }: StudioData, offer?: CatalogOffer) {
  const fields = fieldsFor(state, me.id);
  // With discounts of 5% from 3 pieces and 9% from 6, the form shows the first, and the second
  // waits in `otherTiers`. Without an offer the first is undefined and the rest are empty.
  const [firstTier, ...otherTiers] = offer?.tiers ?? [];
  return {
    title: offer ? 'تعديل العرض والمخزون' : 'إضافة عرض بيع',
    fields,
    initial: offer
      ? {
          ...offer,
          company: offer.company ?? '',
          tierQuantity: firstTier?.quantity ?? null,
          tierPercent: firstTier?.percent ?? null,
          availableFrom: offer.availableFrom ?? null,
          availableUntil: offer.availableUntil ?? null,
        }
      : {
          product: filter.productId,
          company: '',
          condition: 'new',
          country: filter.country,
          price: 0,
          cost: 0,
          shipping: 0,
          stock: 1,
          lowStock: 2,
          deliveryDays: 3,
          fulfillment: 'seller',
          active: true,
        },
    save({ availableFrom, availableUntil, tierQuantity, tierPercent, ...values }) {
      // `values.company` is null while its field is hidden.
      const company = values.company ?? offer?.company;
      // Counts are sent as text and amounts as numbers: stock 9 as '9', price 1250 as it is.
      // `dayAsStored` gets the stored date too, so an untouched one keeps its time of day. `id` is
      // sent only for a stored offer. If the first discount of 3 pieces changes to 7%, `tiers`
      // becomes 3 at 7% and then 6 at 9%; an empty quantity removes them all, and an empty
      // percentage counts as 0.
      return send('offer.save', {
        image: values.image,
        availableFrom: dayAsStored(availableFrom, offer?.availableFrom),
        availableUntil: dayAsStored(availableUntil, offer?.availableUntil),
        fulfillment: values.fulfillment,
        product: values.product,
        ...(company && { company }),
        variant: values.variant,
        sku: values.sku,
        condition: values.condition,
        country: values.country,
        price: values.price,
        cost: values.cost ?? 0,
        shipping: values.shipping ?? 0,
        stock: String(values.stock),
        lowStock: String(values.lowStock),
        deliveryDays: String(values.deliveryDays),
        defects: values.defects,
        warranty: values.warranty,
        tierQuantity: String(tierQuantity ?? ''),
        tierPercent: String(tierPercent ?? ''),
        active: values.active,
        ...(offer && { id: offer.id }),
        tiers:
          tierQuantity === null
            ? []
            : [{ quantity: tierQuantity, percent: tierPercent ?? 0 }, ...otherTiers],
      });
    },
  } satisfies PageForm<typeof fields>;
}

/**
 * Depends on the state for the models and companies, and on the user for which of those companies
 * may be offered.
 */
function fieldsFor({ products, companies }: Studio['state'], userId: number) {
  const countField = { kind: 'whole', required: true } as const;
  // Leaves only the companies in which the user holds one of the `STOCK_ROLES`.
  const userCompanies = companies.filter(({ id }) => holdsRole(companies, id, userId, STOCK_ROLES));
  return [
    {
      key: 'product',
      label: 'موديل المنتج',
      kind: 'choice',
      required: true,
      items: products.map(({ id, title }) => ({ value: id, label: title })),
    },
    {
      key: 'company',
      label: 'البيع باسم',
      kind: 'choice',
      // Without such a company the personal account is the only choice, so the field is hidden and
      // its value is null on saving.
      when: () => userCompanies.length > 0,
      items: [{ value: '', label: 'حسابي الشخصي' }, ...companyItems(userCompanies)],
    },
    { key: 'image', label: 'صورة العرض (أو رابط HTTPS)', maxLength: 1000 },
    { key: 'variant', label: 'المتغير: المقاس / اللون / السعة', maxLength: 1000 },
    { key: 'sku', label: 'رمز المخزون الخاص بك', maxLength: 1000 },
    { key: 'condition', label: 'الحالة', kind: 'choice', required: true, items: CONDITIONS },
    {
      key: 'country',
      label: say('السوق', 'Country'),
      kind: 'choice',
      required: true,
      items: MARKETS,
    },
    { key: 'price', label: 'سعر الوحدة', kind: 'money', required: true },
    { key: 'cost', label: 'تكلفة الوحدة (خاصة بك)', kind: 'money' },
    { key: 'shipping', label: 'رسوم الشحن التجريبية', kind: 'money' },
    { key: 'stock', label: 'الكمية المتاحة', ...countField },
    { key: 'lowStock', label: 'نبّهني عندما تصل الكمية إلى', ...countField },
    { key: 'deliveryDays', label: 'مدة التوصيل التجريبية بالأيام', ...countField },
    { key: 'defects', label: 'العيوب وحالة القطعة', kind: 'lines', maxLength: 4000 },
    { key: 'warranty', label: 'جهة الضمان ومدته وحدوده', kind: 'lines', maxLength: 4000 },
    { key: 'tierQuantity', label: 'خصم كمية عند شراء (اختياري)', kind: 'whole' },
    { key: 'tierPercent', label: 'نسبة خصم الكمية %', kind: 'decimal' },
    { key: 'availableFrom', label: 'نشر مجدول YYYY-MM-DD (اختياري)', kind: 'date' },
    { key: 'availableUntil', label: 'ينتهي YYYY-MM-DD (اختياري)', kind: 'date' },
    {
      key: 'fulfillment',
      label: 'التجهيز التجريبي',
      kind: 'choice',
      required: true,
      items: FULFILMENT,
    },
    { key: 'active', label: 'حالة العرض', kind: 'choice', required: true, items: ACTIVE },
  ] as const;
}

/**
 * The value sent is the country; the currency appears in the label alone.
 */
const MARKETS = [
  { value: 'EG', label: 'مصر — EGP' },
  { value: 'SA', label: 'السعودية — SAR' },
  { value: 'AE', label: 'الإمارات — AED' },
];
const FULFILMENT = [
  { value: 'seller', label: 'بواسطة البائع' },
  { value: 'partner_preview', label: 'شريك تافريو — معاينة' },
];
/**
 * The values are real booleans, because `save` passes `active` on unchanged and the text 'false'
 * would count as true.
 */
const ACTIVE = [
  { value: true, label: 'متاح' },
  { value: false, label: 'متوقف' },
];

/*
 * Builds three forms for the property screens: the owner's details of a unit, private notes on a
 * visitor, and a circular search area. Each function hands `open` one description with fields,
 * starting values and a `save` callback, and nothing is sent until that callback runs. `save` then
 * passes the entries through `asTexts` and calls `send` with the action's name, adding the listing
 * or guest that the form itself doesn't show. The functions keep no state, so the caller supplies
 * the current details each time.
 */
import type { SpecialistAppointment } from '@/core/wire/specialists/appointments';
import type { SpecialistListing } from '@/core/wire/specialists/listings';
import type { PropertyUnit } from '@/core/wire/specialists/properties';
import type { FormField } from '@/kit/forms/formModel';
import { plainItems } from '@/lib/collections';

import { linesField } from '../fields';
import { YES_NO } from '../labels';
import { asTexts, type SpecialistWorkspace } from '../workspace';
import { isDeclared } from './costs';
import { LEAD_STAGES } from './leadStages';

type FormActions = Pick<SpecialistWorkspace, 'open' | 'send'>;

/** Opens the form for the owner's details of a unit. */
export function openDetailsForm(
  { open, send }: FormActions,
  { id, price }: SpecialistListing,
  details: PropertyUnit | undefined,
): void {
  // The order of `initial` matters. The zeros come first so that saved details replace them, while
  // the price and availability come last so that saved ones don't. A record may exist only because
  // of notes on visitors or its availability; `isDeclared` is then false and the form starts with
  // the listing's price instead of the record's.
  open({
    title: 'تفاصيل العقار',
    fields: [
      { key: 'project', label: 'اسم المشروع', maxLength: 1000 },
      { key: 'building', label: 'المبنى', maxLength: 1000 },
      { key: 'unit', label: 'رقم الوحدة — خاص بك', maxLength: 1000 },
      { key: 'totalPrice', label: 'السعر الإجمالي', kind: 'amount', required: true },
      { key: 'deposit', label: 'المقدم', kind: 'amount' },
      { key: 'fees', label: 'رسوم إضافية معلنة', kind: 'amount' },
      { key: 'commission', label: 'عمولة الوسيط', kind: 'amount' },
      { key: 'refundableSecurity', label: 'تأمين مسترد منفصل', kind: 'amount' },
      { key: 'recurringFees', label: 'رسوم دورية شهرية', kind: 'amount' },
      {
        key: 'paymentMonths',
        label: 'عدد أشهر سداد الباقي — صفر للدفع الكامل',
        kind: 'whole',
      },
      linkField('floorPlan', 'رابط المخطط HTTPS'),
      linkField('tour', 'رابط جولة مصورة HTTPS'),
      linesField('features', 'الخدمات والمرافق'),
      {
        key: 'available',
        label: 'التوافر',
        kind: 'choice',
        required: true,
        items: [{ value: 'keep', label: 'الاحتفاظ بالحالة الحالية' }, ...YES_NO],
      },
    ],
    initial: {
      deposit: 0,
      fees: 0,
      commission: 0,
      refundableSecurity: 0,
      recurringFees: 0,
      paymentMonths: 0,
      ...details,
      totalPrice: isDeclared(details) ? details.totalPrice : price,
      available: 'keep',
    },
    // `available` is taken out of the entries because its choice is a text with three meanings:
    // "keep" sends undefined, "true" sends true, and the remaining choice sends false. Only "true"
    // also sets `confirmAvailability`.
    save: ({ available, ...entries }) =>
      send('property.save', {
        ...asTexts(entries),
        listing: id,
        available: available === 'keep' ? undefined : available === 'true',
        confirmAvailability: available === 'true',
      }),
  });
}

/** Opens the owner's private notes on a visitor. */
export function openLeadForm(
  { open, send }: FormActions,
  { listing: listingId, guest }: SpecialistAppointment,
  details: PropertyUnit | undefined,
): void {
  // The note is looked up by the appointment's guest, so each visitor to the unit has their own.
  // Without details or a matching note, the form starts at the first stage.
  open({
    title: 'متابعة عميل العقار',
    fields: [
      {
        key: 'stage',
        label: 'المرحلة',
        kind: 'choice',
        required: true,
        items: plainItems(LEAD_STAGES),
      },
      linesField('note', 'ملاحظة خاصة'),
    ],
    initial: details?.leadNotes.find(({ user }) => user === guest) ?? { stage: LEAD_STAGES[0] },
    // The listing and guest follow the spread, so no entry of the same name can replace them.
    save: (entries) => send('property.lead', { ...asTexts(entries), listing: listingId, guest }),
  });
}

/** Opens the form that saves a circular search area. Areas of other shapes are drawn on the map page. */
export function openAreaForm({ open, send }: FormActions): void {
  // Everything but the name is required, yet the centre and a radius of 5 km are filled in, so the
  // form can be saved without typing. Latitude is limited to ±90, longitude to ±180, and the
  // radius can't go below 0.1 km.
  open({
    title: 'منطقة البحث',
    fields: [
      { key: 'name', label: 'اسم المنطقة', maxLength: 1000 },
      { key: 'lat', label: 'خط العرض', kind: 'decimal', required: true, min: -90, max: 90 },
      { key: 'lng', label: 'خط الطول', kind: 'decimal', required: true, min: -180, max: 180 },
      { key: 'radius', label: 'نطاق بالكيلومتر', kind: 'decimal', required: true, min: 0.1 },
    ],
    initial: { lat: 30.0444, lng: 31.2357, radius: 5 },
    save: (entries) => send('area.save', asTexts(entries)),
  });
}

/**
 * Keeps the key as a literal type, such as "floorPlan", instead of widening it to string, while
 * `satisfies` still checks the result against `FormField`.
 */
const linkField = <const Key extends string>(key: Key, label: string) =>
  ({
    key,
    label,
    maxLength: 1000,
    kind: 'link',
  }) as const satisfies FormField;

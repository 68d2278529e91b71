/*
 * Builds the two forms that concern a car listing: the seller's condition report and a viewing
 * appointment. Each function takes the listing and the workspace's `send`, and returns a form
 * whose `save` sends one command with the listing's id. In the condition form, VEHICLE_CHECKS
 * drives the initial values, the fields and the saved map alike, so the three can't drift apart.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { SpecialistListing } from '@/core/wire/specialists/listings';
import type { VehicleReport } from '@/core/wire/specialists/vehicles';
import type { LiveDocument } from '@/kit/data/useDocument';
import { anyForm, type PageForm } from '@/kit/forms/FormOver';
import { numberOf } from '@/lib/digits';

import { CHECK_RESULTS, checkLabel, VEHICLE_CHECKS } from '../checks';
import { linesField } from '../fields';
import { labelledItems } from '../labels';
import { asTexts } from '../workspace';

type Send = LiveDocument<SpecialistsState>['send'];

/** The form for the seller's report on a car. */
export function conditionForm(
  send: Send,
  { id: listingId, attrs }: SpecialistListing,
  report: VehicleReport | undefined,
): PageForm {
  // The order of the spreads in `initial` matters, as later values win. With 85000 in `attrs.km`
  // and no report, the odometer starts at 85000 and each check at 'unknown'; a report replaces
  // what it contains. Its nested `checks` are spread last because each check is a field of its
  // own.
  return anyForm({
    title: 'إقرار حالة السيارة',
    fields: FIELDS,
    initial: {
      odometer: numberOf(attrs?.['km']) || 0,
      ...Object.fromEntries(VEHICLE_CHECKS.map((part) => [part, 'unknown'])),
      ...report,
      ...report?.checks,
    },
    action: 'حفظ إقرار حالة السيارة',
    save(entries) {
      const values = asTexts(entries);
      // A blank check has become '' in `asTexts`, so `||` is needed here; `??` would let the empty
      // string through.
      const checks = VEHICLE_CHECKS.map((part) => [part, values[part] || 'unknown']);
      return send('vehicle.save', {
        ...values,
        listing: listingId,
        checks: Object.fromEntries(checks),
      });
    },
  });
}

const FIELDS = [
  { key: 'odometer', label: 'قراءة العداد بالكيلومتر', kind: 'whole' },
  { key: 'inspectedAt', label: 'تاريخ فحص البائع YYYY-MM-DD', kind: 'date' },
  { key: 'lastService', label: 'آخر صيانة YYYY-MM-DD', kind: 'date' },
  {
    key: 'privateVin',
    label: 'رقم الشاسيه الخاص — يظهر لك فقط',
    maxLength: 100,
    keyboard: { autoCapitalize: 'characters' },
  },
  linesField('defects', 'العيوب والحوادث والإصلاحات المعروفة'),
  ...VEHICLE_CHECKS.map(
    (key) =>
      ({
        key,
        label: checkLabel(key),
        kind: 'choice',
        required: true,
        items: labelledItems(CHECK_RESULTS),
      }) as const,
  ),
] as const;

export const viewingForm = (send: Send, { id: listingId, city }: SpecialistListing): PageForm =>
  anyForm({
    title: 'حجز معاينة السيارة',
    fields: [
      {
        key: 'at',
        label: 'التاريخ والساعة YYYY-MM-DDTHH:mm (توقيت الجهاز)',
        kind: 'moment',
        required: 'أدخل موعدًا صحيحًا.',
        unreadable: 'أدخل موعدًا صحيحًا.',
      },
      { key: 'place', label: 'مكان المعاينة العام', maxLength: 1000 },
    ],
    initial: { place: city ?? '' },
    action: 'طلب موعد المعاينة',
    // The fixed values follow the spread, so an entry of the same name can't replace them.
    save: (entries) =>
      send('appointment.create', {
        ...entries,
        listing: listingId,
        kind: 'viewing',
        duration: 60,
        note: 'معاينة سيارة',
      }),
  });

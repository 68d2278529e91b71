/*
 * Builds the three forms that the device card opens: the seller's report, a free service time, and
 * a request for a service. Each function takes only the workspace actions it needs, opens a form
 * and sends the entries together with the offer's id, which isn't a field. The report is the
 * involved one, because its checks are nested in the stored data but flat in the form.
 */
import type { DeviceReport, SpecialistOffer } from '@/core/wire/specialists/devices';
import type { FormField } from '@/kit/forms/formModel';
import { plainItems } from '@/lib/collections';
import { inDays } from '@/lib/dates';

import { CHECK_RESULTS, checkLabel, DEVICE_CHECKS } from '../checks';
import { linesField } from '../fields';
import { labelledItems } from '../labels';
import { SERVICE_TYPES } from '../services/steps';
import { asTexts, type SpecialistWorkspace } from '../workspace';
import { DEVICE_GRADES } from './model';

type FormActions = Pick<SpecialistWorkspace, 'open' | 'send'>;

/** Opens the form for the seller's report on a device. */
export function openReportForm(
  { open, send }: FormActions,
  { id: offerId }: SpecialistOffer,
  report: DeviceReport | undefined,
): void {
  // Later spreads win: the preset grade holds only when there is no report to replace it. The
  // nested checks are spread to the top level because the form finds each starting value by its
  // field key.
  open({
    title: 'تقرير حالة الجهاز',
    fields: REPORT_FIELDS,
    initial: { grade: 'جيد', ...report, ...report?.checks },
    // Reverses the flattening done for the starting values by gathering the checks into one object
    // again. A check left blank is sent as "unknown", so the object has an entry for each member
    // of DEVICE_CHECKS. The offer and the checks come after the spread, so that no entry can
    // replace them.
    save(entries) {
      const values = asTexts(entries);
      const checks = DEVICE_CHECKS.map((part) => [part, values[part] || 'unknown']);
      return send('device.save', { ...values, offer: offerId, checks: Object.fromEntries(checks) });
    },
  });
}

/**
 * The const type parameter keeps the key as a literal type instead of widening it to string, which
 * lets the type of the field list name its exact keys.
 */
const dateField = <const Key extends string>(key: Key, label: string) =>
  ({ key, label, kind: 'date' }) as const satisfies FormField;

/**
 * Each device check becomes a choice whose key is the check's own name. Saving looks the values up
 * by those names, so a prefix added to the keys here would turn the answers into "unknown".
 */
const REPORT_FIELDS = [
  {
    key: 'grade',
    label: 'درجة الحالة',
    kind: 'choice',
    required: true,
    items: plainItems(DEVICE_GRADES),
  },
  {
    key: 'battery',
    label: 'صحة البطارية % (اتركه فارغًا إن لم تعرف)',
    kind: 'decimal',
    min: 0,
    max: 100,
  },
  dateField('measuredAt', 'تاريخ قياس البطارية YYYY-MM-DD'),
  { key: 'batteryProof', label: 'صورة دليل البطارية (اختياري)', maxLength: 1000 },
  linesField('repairs', 'إصلاحات وقطع مستبدلة'),
  linesField('defects', 'العيوب المعروفة'),
  ...DEVICE_CHECKS.map(
    (key) =>
      ({
        key,
        label: checkLabel(key),
        kind: 'choice',
        items: labelledItems(CHECK_RESULTS),
      }) as const,
  ),
  {
    key: 'privateSerial',
    label: 'رقم تسلسلي / IMEI — لا يظهر للمشترين',
    maxLength: 100,
    keyboard: { autoCapitalize: 'characters' },
  },
  {
    key: 'verificationPhoto',
    label: 'رابط صورة HTTPS للجهاز مع رمز التحقق',
    maxLength: 1000,
    kind: 'link',
  },
  { key: 'warrantyBy', label: 'جهة الضمان وشروطه', maxLength: 1000 },
  dateField('warrantyUntil', 'نهاية الضمان YYYY-MM-DD'),
] as const satisfies readonly FormField[];

/** Opens the form that offers the device's buyers a time for a service. */
export function openSlotForm({ open, send }: FormActions, { id: offerId }: SpecialistOffer): void {
  // The form opens with a usable proposal, the moment from inDays(1) and 60 minutes, and both
  // fields are required, so the seller can change them but not leave them blank.
  open({
    title: 'موعد صيانة أو تركيب',
    fields: [
      { key: 'at', label: 'الوقت YYYY-MM-DDTHH:mm', kind: 'moment', required: true },
      { key: 'duration', label: 'المدة بالدقائق', kind: 'whole', required: true },
    ],
    initial: { at: inDays(1), duration: 60 },
    save: (entries) => send('service.slot', { ...asTexts(entries), offer: offerId }),
  });
}

/** Opens the form that asks the seller for a service, then shows the services section. */
export function openServiceForm(
  { open, send, show }: FormActions & Pick<SpecialistWorkspace, 'show'>,
  { id: offerId }: SpecialistOffer,
): void {
  // The description reuses linesField for its length limit and adds required on top, as the helper
  // makes an optional field.
  open({
    title: 'طلب خدمة من البائع',
    fields: [
      {
        key: 'type',
        label: 'نوع الخدمة',
        kind: 'choice',
        required: true,
        items: labelledItems(SERVICE_TYPES),
      },
      {
        ...linesField('description', 'وصف الجهاز والمشكلة أو القطعة التي تريد استبدالها'),
        required: true,
      },
    ],
    initial: { type: 'repair' },
    // The section changes only after the request has gone through. If send rejects, show is never
    // reached and the error goes on to the form's caller.
    async save(entries) {
      await send('service.request', { ...entries, offer: offerId });
      show('services');
    },
  });
}

/*
 * Shows a seller's report on a car: mileage, dates, defects, checked parts and the state of a
 * requested inspection. Missing values are spelled out instead of hidden, so that silence isn't
 * read as a good result.
 */
import type { VehicleReport } from '@/core/wire/specialists/vehicles';
import { num } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { entryOf } from '@/lib/collections';
import { ltr } from '@/lib/ltr';
import { translate } from '@/locale/translate';

import { CheckLines } from '../CheckLines';

/** The seller's report on a car. Only the seller sees the chassis number. */
export function CarReport({ report, mine }: { report: VehicleReport; mine: boolean }) {
  // The defects line is marked as user content only if the seller wrote something, since the
  // fallback is the app's own sentence. The chassis number needs both `mine` and a value.
  const { odometer, inspectedAt, lastService, defects, checks, privateVin, status = '' } = report;
  return (
    <>
      <Text weight="medium">{`قراءة العداد: ${num(odometer)} كم`}</Text>
      <Text>{`تاريخ فحص البائع: ${inspectedAt ? ltr(inspectedAt) : translate('غير معلن')}`}</Text>
      <Text>{`آخر صيانة: ${lastService ? ltr(lastService) : translate('غير معلن')}`}</Text>
      <Text userContent={Boolean(defects)}>
        {defects || 'لم يُفصح البائع عن عيوب؛ هذا لا يثبت خلو السيارة منها.'}
      </Text>
      <CheckLines checks={checks} />
      {mine && privateVin ? (
        <Text userContent>{`${translate('رقم الشاسيه الخاص:')} ${privateVin}`}</Text>
      ) : null}
      <Text size={13} color={colors.ink2}>
        {entryOf(STATUS_TEXTS, status) ?? 'إقرار بائع غير معتمد'}
      </Text>
    </>
  );
}

/**
 * A missing or unlisted status falls back to the note that this is the seller's uncertified
 * statement.
 */
const STATUS_TEXTS: Partial<Record<string, string>> = {
  preview_requested: 'طلب فحص تجريبي قيد الانتظار',
  preview_checked: 'اكتملت محاكاة الفحص؛ ليست نتيجة فحص حقيقية.',
};

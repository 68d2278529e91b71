/*
 * Shows one device for sale with its seller's report and the actions open to the member. The
 * seller can edit the report and add service times, while others can ask the seller for a service.
 * The forms get the whole workspace and send their own results; the inspection request is sent
 * straight from the card. The report is presented as the seller's own statement throughout, and
 * its private part is rendered for the seller alone.
 */
import { media } from '@/core/media';
import type { DeviceReport, SpecialistOffer } from '@/core/wire/specialists/devices';
import { Card } from '@/kit/content/Card';
import { RetryImage } from '@/kit/content/RetryImage';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { entryOf } from '@/lib/collections';
import { ltr } from '@/lib/ltr';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';

import { CheckLines } from '../CheckLines';
import { useSpecialistWorkspace } from '../workspace';
import { openReportForm, openServiceForm, openSlotForm } from './forms';

/**
 * The report is undefined until the seller has filed one; the card then shows a notice in its
 * place and offers no inspection.
 */
interface DeviceCardProps {
  offer: SpecialistOffer;
  report: DeviceReport | undefined;
}

export function DeviceCard({ offer, report }: DeviceCardProps) {
  const workspace = useSpecialistWorkspace();
  const { me, act, busyWith } = workspace;
  const isSeller = offer.seller === me.id;
  // The offer's id is part of the key, so a request for one device doesn't mark the button on the
  // other cards as busy.
  const inspectionKey = `inspect ${offer.id}`;
  return (
    <Card about={offer.title}>
      <Text userContent weight="bold" size={17}>
        {offer.title}
      </Text>
      {report ? (
        <Report report={report} mine={isSeller} />
      ) : (
        <Text color={colors.ink2}>لم يضف البائع تقرير الحالة بعد.</Text>
      )}
      {isSeller ? (
        <Button
          title="تقرير الحالة والبطارية والضمان"
          onPress={() => openReportForm(workspace, offer, report)}
        />
      ) : (
        <Button
          outline
          title="طلب صيانة أو تركيب أو استبدال"
          onPress={() => openServiceForm(workspace, offer)}
        />
      )}
      {isSeller || report ? (
        <SmallButtons>
          {isSeller ? (
            <SmallButton
              title="إضافة موعد خدمة متاح"
              onPress={() => openSlotForm(workspace, offer)}
            />
          ) : null}
          {report ? (
            <SmallButton
              title="طلب فحص — معاينة"
              busy={busyWith(inspectionKey)}
              onPress={() =>
                void act('device.request', { offer: offer.id }, { key: inspectionKey })
              }
            />
          ) : null}
        </SmallButtons>
      ) : null}
    </Card>
  );
}

/**
 * The flag mine decides whether the verification code and the serial number are rendered, so it
 * must be true for the seller only.
 */
function Report({ report, mine }: { report: DeviceReport; mine: boolean }) {
  // The default lets a report without a status go through the lookup below, where it ends at the
  // plain seller's statement.
  const { grade, battery, measuredAt, repairs, defects, checks, status = '' } = report;
  const { warrantyBy, warrantyUntil, verificationCode, privateSerial } = report;
  // Either picture may be absent, and blank ones are dropped here so that no empty image frame is
  // drawn.
  const photos = [report.verificationPhoto, report.batteryProof].filter(Boolean);
  // Only null counts as undeclared. A test for a falsy value would be wrong here, because a
  // battery at 0 has to read "0%" and not as unknown.
  const health = battery === null ? translate('غير معلنة') : `${battery}%`;
  return (
    <>
      <Text userContent weight="medium">
        {joined([
          `${translate('الدرجة:')} ${translate(grade)}`,
          `${translate('صحة البطارية')} ${health}`,
        ])}
      </Text>
      <Fact label="تاريخ القياس:" text={measuredAt ? ltr(measuredAt) : translate('غير محدد')} />
      <Fact label="إصلاحات سابقة:" text={repairs || translate('غير معلنة')} />
      <Fact label="عيوب:" text={defects || translate('غير معلنة')} />
      <CheckLines checks={checks} />
      {warrantyBy || warrantyUntil ? (
        <Text userContent>{joined([warrantyBy, warrantyUntil && ltr(warrantyUntil)])}</Text>
      ) : null}
      <Text size={13} color={colors.ink2}>
        {entryOf(INSPECTION_TEXTS, status) ?? 'إقرار بائع — غير معتمد من جهة فحص.'}
      </Text>
      {photos.map((photo) => (
        <RetryImage
          key={photo}
          source={media(photo)}
          contentFit="contain"
          accessibilityLabel={translate('صورة إقرار البائع وليست فحصًا معتمدًا')}
          style={styles.photo}
        />
      ))}
      {mine ? (
        <Box style={styles.own}>
          <Fact label="رمز صورة التحقق:" text={verificationCode} />
          <Fact label="الرقم التسلسلي الخاص:" text={privateSerial || translate('غير مسجل')} />
        </Box>
      ) : null}
    </>
  );
}

/**
 * Translates the label but not the text, since the text is often the seller's own words. Callers
 * therefore translate their fallback words before passing them in.
 */
const Fact = ({ label, text }: { label: string; text: string }) => (
  <Text userContent>{`${translate(label)} ${text}`}</Text>
);

/**
 * Both entries repeat that no inspection body has approved the report, because they replace the
 * default sentence instead of following it. The type is partial so that a status without an entry
 * yields undefined and the caller has to supply that default.
 */
const INSPECTION_TEXTS: Partial<Record<string, string>> = {
  preview_requested: 'إقرار بائع — غير معتمد من جهة فحص. طلب فحص تجريبي قيد الانتظار',
  preview_checked:
    'إقرار بائع — غير معتمد من جهة فحص. اكتمل سيناريو الفحص التجريبي؛ لا يمثل نتيجة فحص حقيقية',
};

const styles = {
  photo: { width: '100%', height: 220, borderRadius: radius.md, backgroundColor: colors.lightSoft },
  own: { padding: 12, borderRadius: radius.md, backgroundColor: colors.lightSoft },
} as const;

/*
 * Two cards for the page of a property advertiser. The first shows what the advertiser wrote about
 * the business, leaving out empty parts, and states that these details aren't an official
 * verification. The second shows counted figures and needs no published profile. Both only display
 * their props, apart from the button that opens the advertiser's website.
 */
import type { BrokerProfile } from '@/core/wire/specialists/brokers';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { openExternal } from '@/kit/frames/links';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

/** The advertiser's own description. */
export function BrokerProfileCard({ profile }: { profile: NonNullable<BrokerProfile['profile']> }) {
  // Empty values among the description, areas and languages are dropped before drawing, so they
  // leave no blank lines.
  const { name, about, areas, languages, license, website } = profile;
  return (
    <Card>
      <Text userContent weight="bold" size={21}>
        {name}
      </Text>
      {[about, areas, languages].filter(Boolean).map((text) => (
        <Text key={text} userContent>
          {text}
        </Text>
      ))}
      {license ? (
        <Text userContent>{`${translate('مرجع الترخيص المعلن:')} ${license}`}</Text>
      ) : null}
      <Text size={13} color={colors.ink2}>
        بيانات يقدمها صاحب النشاط؛ ليست توثيقًا رسميًا.
      </Text>
      {website ? (
        <Button outline title="زيارة موقع النشاط" onPress={() => openExternal(website)} />
      ) : null}
    </Card>
  );
}

/** Figures that the marketplace counts from the advertiser's listings and appointments. */
export function Figures({ broker }: { broker: BrokerProfile }) {
  // These counts are shown as they come, including 0.
  const { listings, confirmedAvailable, appointments, completed, cancelled } = broker;
  const { responseMinutes, responseSample, rating } = broker;
  // Only a missing value is replaced by the text for insufficient data; a median of 0 minutes is
  // shown as 0. The rating below works alike: null gives the text for no rating, and 4.666 is
  // rounded to 4.7.
  const minutes = responseMinutes ?? translate('بيانات غير كافية');
  return (
    <Card>
      <Text weight="bold">مؤشرات العقار والمواعيد</Text>
      <Text>{`إعلانات نشطة: ${listings} · تأكيد توافر خلال 30 يومًا: ${confirmedAvailable}`}</Text>
      <Text>{`آخر 90 يومًا: ${counted(appointments, 'موعد')} · مكتمل ${completed} · ملغي ${cancelled}`}</Text>
      <Text>{`وسيط الرد بالدقائق: ${minutes} · العينة ${responseSample}`}</Text>
      <Text>{`تقييم المواعيد: ${rating?.toFixed(1) ?? say('لا تقييم بعد', 'none yet')}`}</Text>
      <Text size={13} color={colors.ink2}>
        الرد محسوب من طلب موعد إلى أول استجابة للمعلن، ويظهر بعد ثلاث عينات. إتمام الموعد إقرار داخل
        التطبيق، وليس إثبات بيع أو زيارة ميدانية.
      </Text>
    </Card>
  );
}

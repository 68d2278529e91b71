/*
 * Renders the public profile of an employer from the data passed in, with no state of its own.
 * Blank industry, size, description and website simply disappear, whereas locations and benefits
 * keep their headings and say that nothing was declared. The closing note makes clear that the
 * details are the employer's own claims.
 */
import type { EmployerProfile } from '@/core/wire/specialists/employers';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { openExternal } from '@/kit/frames/links';
import { dayText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

export function EmployerProfileCard({ profile }: { profile: EmployerProfile }) {
  const { name, industry, size, about, locations, benefits, teamSize, website, updatedAt } =
    profile;
  return (
    <Card>
      <Text userContent weight="bold" size={21}>
        {name}
      </Text>
      {industry || size ? (
        <Text userContent color={colors.ink2}>
          {[industry, size].filter(Boolean).join(' · ')}
        </Text>
      ) : null}
      {about ? <Text userContent>{about}</Text> : null}
      <DeclaredText title="الفروع ومواقع العمل" text={locations} />
      <DeclaredText title="مزايا العمل المعلنة" text={benefits} />
      <Text>{`أعضاء فريق التوظيف المخوّلون: ${teamSize}`}</Text>
      {website ? (
        <Button outline title="زيارة موقع جهة التوظيف" onPress={() => openExternal(website)} />
      ) : null}
      <Text size={13} color={colors.ink2}>
        معلومات يقدمها صاحب العمل. ربط الشركة لا يعني توثيق هويتها أو اعتماد مزاياها.
      </Text>
      <Text size={13} color={colors.ink2}>
        {dayText(updatedAt)}
      </Text>
    </Card>
  );
}

/**
 * The placeholder is the app's wording and not the employer's, so userContent is set only when
 * there is real text.
 */
function DeclaredText({ title, text }: { title: string; text: string }) {
  return (
    <>
      <Text weight="bold">{title}</Text>
      <Text userContent={Boolean(text)}>{text || 'غير معلن'}</Text>
    </>
  );
}

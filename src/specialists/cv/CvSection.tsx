/*
 * Shows the member's own CV with its skill badges, the buttons that edit and share it, and the
 * card of its files below. Everything is read from the workspace state, and edits go back through
 * its send as cv.save. The headline decides how complete the CV looks: without one, a prompt takes
 * its place and the share button is left out.
 */
import { useRouter } from 'expo-router';

import { SkillBadges, useBadgesWait } from '@/careers/badges/SkillBadges';
import type { CvProfile } from '@/core/wire/specialists/hiring';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Loading } from '@/kit/data/states';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { share } from '@/platform/share';

import { linesField } from '../fields';
import { PreviewNote } from '../PreviewNote';
import { useSpecialistWorkspace, type SpecialistWorkspace } from '../workspace';
import { CvFiles } from './CvFiles';

export function CvSection() {
  const router = useRouter();
  const workspace = useSpecialistWorkspace();
  const { profile } = workspace.state;
  // Portfolio and contact aren't shown on the card, but cvText does put them into the shared text.
  const { headline, experience, education, skills } = profile;
  // The whole section waits for the badges, so the card doesn't appear without them first. A hook
  // added to this component has to go above this return, since React needs the same hooks on each
  // render.
  if (useBadgesWait([workspace.me.id])) return <Loading />;
  return (
    <ScreenBody>
      <PreviewNote />
      <Card>
        <Text userContent={Boolean(headline)} weight="bold" size={19}>
          {headline || 'أكمل سيرتك المهنية'}
        </Text>
        {[experience, education, skills].filter(Boolean).map((text) => (
          <Text key={text} userContent>
            {text}
          </Text>
        ))}
        <SkillBadges userId={workspace.me.id} />
        <Button title="تحرير السيرة والخصوصية" onPress={() => openCvForm(workspace)} />
        <SmallButtons>
          {headline ? (
            <SmallButton
              title="مشاركة نسخة نصية من سيرتي"
              onPress={() => void workspace.run('share', () => share.text(cvText(profile)))}
            />
          ) : null}
          <SmallButton
            opensPage
            title="متاح للعمل واختبارات المهارات"
            onPress={() => router.push('/careers')}
          />
        </SmallButtons>
        <Text size={13} color={colors.ink2}>
          تُشارك نسخة من سيرتك عند موافقتك على كل تقديم. يمكن سحب الطلب وحذف النسخة المشتركة. الطلبات
          القديمة محفوظة في قسم فرص العمل السابق.
        </Text>
      </Card>
      <CvFiles />
    </ScreenBody>
  );
}

/**
 * Blank parts are dropped before joining, so they leave no gaps: a CV with just the headline
 * "Nurse" and the skills "First aid" becomes those two texts with one empty line between them.
 */
const cvText = ({ headline, experience, education, skills, portfolio, contact }: CvProfile) =>
  [headline, experience, education, skills, portfolio, contact].filter(Boolean).join('\n\n');

/**
 * Takes the workspace as an argument instead of calling the hook, because it runs from a press
 * handler, where hooks aren't allowed.
 */
const openCvForm = ({ open, send, state }: SpecialistWorkspace) =>
  open({
    title: 'السيرة المهنية',
    fields: [
      { key: 'headline', label: 'المسمى المهني', required: true, maxLength: 1000 },
      linesField('experience', 'الخبرات'),
      linesField('education', 'التعليم والشهادات'),
      linesField('skills', 'المهارات'),
      {
        key: 'portfolio',
        label: 'رابط أعمال HTTPS (اختياري)',
        maxLength: 1000,
        kind: 'link',
      },
      { key: 'contact', label: 'وسيلة التواصل التي توافق على مشاركتها', maxLength: 1000 },
    ],
    initial: state.profile,
    // The visibility isn't a field of the form. It is written after the entries, so each save from
    // here sends "applications", whatever the profile held before.
    save: (entries) => send('cv.save', { ...entries, visibility: 'applications' }),
  });

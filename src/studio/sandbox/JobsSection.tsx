import { useRouter } from 'expo-router';

import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Field } from '@/kit/forms/Field';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { useExtras } from './extras';

/** A short CV, and the jobs that it can be sent to at once. */
export function JobsSection() {
  const router = useRouter();
  const { state, act, busyWith, typed, field } = useExtras();
  const { cv, catalog, applications } = state;
  const { title, experience, skills, contact } = cv;
  const jobs = catalog.filter(({ cat_slug }) => cat_slug === 'jobs');
  return (
    <>
      <SectionTitle title="سيرتي الذاتية" />
      <Field label="المسمى المهني" {...field('title', title)} />
      <Field label="الخبرات" multiline {...field('experience', experience)} />
      <Field label="المهارات" multiline {...field('skills', skills)} />
      <Field label="وسيلة التواصل" {...field('contact', contact)} />
      <Button
        title="حفظ السيرة"
        busy={busyWith('cv-save')}
        onPress={() =>
          act(
            'cv-save',
            {
              title: typed('title', title),
              experience: typed('experience', experience),
              skills: typed('skills', skills),
              contact: typed('contact', contact),
            },
            { done: 'تم حفظ السيرة.' },
          )
        }
      />
      <Text size={13} color={colors.ink2}>
        بالضغط على التقديم توافق على مشاركة نسخة سيرتك مع معلن الوظيفة. في المعاينة تُحفظ محليًا فقط.
      </Text>
      {jobs.map(({ id, title: job }) => {
        const key = `apply ${id}`;
        return (
          <Card key={id}>
            <Text userContent weight="bold">
              {job}
            </Text>
            <Button
              outline
              title="أوافق وأتقدم لهذه الوظيفة"
              busy={busyWith(key)}
              onPress={() =>
                act('apply', { listing: id, consent: true }, { key, done: 'وصل طلبك إلى المعلن.' })
              }
            />
          </Card>
        );
      })}
      <Button outline title="المتقدمون لوظائفي" onPress={() => router.push('/applicants')} />
      {applications.length ? <Text weight="bold">طلبات التقديم</Text> : null}
      {applications.map(({ id, title: job, status }) => (
        <Card key={id}>
          <Text userContent>{`${job} • ${translate(status)}`}</Text>
        </Card>
      ))}
    </>
  );
}

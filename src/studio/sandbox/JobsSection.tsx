/*
 * Shows the member's CV fields, the jobs open to application and the applications already sent.
 * The CV goes through the shared `textOf` and `fieldProps`, while applying sends a job's id
 * through the shared `act`. A successful application moves the job into local state with its row
 * number, and `withApplied` then merges such jobs with the ones from the catalog at each render.
 * That keeps the rows still while the data behind them changes.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { MarketState } from '@/core/wire/market';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Field } from '@/kit/forms/Field';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { useSandbox } from './sandbox';

/** A short CV, and the jobs that it can be sent to with one press. */
export function JobsSection() {
  const router = useRouter();
  const { state, act, busyWith, textOf, fieldProps } = useSandbox();
  const { cv, catalog, applications } = state;
  // Saved values, used wherever the member has typed nothing. Saving sends the four together, so a
  // field left untouched goes out with its saved text and isn't blanked.
  const { title, experience, skills, contact } = cv;
  // Lives only as long as the section is mounted: after a change of tab the list starts empty, and
  // the rows come from the catalog alone.
  const [appliedJobs, setAppliedJobs] = useState<readonly Applied[]>([]);
  // Compares ids and not objects, because a newer state may hold a different object for the same
  // job.
  const isApplied = ({ id }: Job) => appliedJobs.some(({ job }) => job.id === id);
  // The `isApplied` check matters when the catalog still lists a job just applied to. Without it,
  // the job would appear twice, with the same React key.
  const openJobs = catalog.filter((job) => job.cat_slug === 'jobs' && !isApplied(job));
  const jobs = withApplied(openJobs, appliedJobs);

  async function apply(job: Job, index: number) {
    const application = { listing: job.id, consent: true };
    const options = { key: keyOf(job), done: 'وصل طلبك إلى المعلن.' };
    // After a failure the job isn't recorded, so its button stays enabled and can be pressed
    // again.
    if (!(await act('apply', application, options))) return;
    // Builds on the latest list, so two applications that overlap are both kept. `index` is the
    // row in the merged list, not in the catalog, and that is the position `withApplied` needs.
    setAppliedJobs((applied) => [...applied, { job, index }]);
  }

  return (
    <>
      <SectionTitle title="سيرتي الذاتية" />
      <Field label="المسمى المهني" {...fieldProps('title', title)} />
      <Field label="الخبرات" multiline {...fieldProps('experience', experience)} />
      <Field label="المهارات" multiline {...fieldProps('skills', skills)} />
      <Field label="وسيلة التواصل" {...fieldProps('contact', contact)} />
      <Button
        title="حفظ السيرة"
        busy={busyWith('cv-save')}
        onPress={() =>
          act(
            'cv-save',
            {
              title: textOf('title', title),
              experience: textOf('experience', experience),
              skills: textOf('skills', skills),
              contact: textOf('contact', contact),
            },
            { done: 'تم حفظ السيرة.' },
          )
        }
      />
      <Text size={13} color={colors.ink2}>
        بالضغط على التقديم توافق على مشاركة نسخة سيرتك مع معلن الوظيفة. في المعاينة تُحفظ محليًا فقط.
      </Text>
      {jobs.map((job, index) => (
        <Card key={job.id}>
          <Text userContent weight="bold">
            {job.title}
          </Text>
          <Button
            outline
            title={isApplied(job) ? 'تم التقديم' : 'أوافق وأتقدم لهذه الوظيفة'}
            busy={busyWith(keyOf(job))}
            disabled={isApplied(job)}
            onPress={() => void apply(job, index)}
          />
        </Card>
      ))}
      <Button outline title="المتقدمون لوظائفي" onPress={() => router.push('/applicants')} />
      {applications.length ? <Text weight="bold">طلبات التقديم</Text> : null}
      {applications.map(({ id, title: jobTitle, status }) => (
        <Card key={id}>
          <Text userContent>{`${jobTitle} • ${translate(status)}`}</Text>
        </Card>
      ))}
    </>
  );
}

type Job = MarketState['catalog'][number];

/** A job that the member has just applied to, with its place in the list. */
interface Applied {
  job: Job;
  index: number;
}

/**
 * Puts the jobs applied to just now back in their places. The server no longer lists them, and a second press
 * would hit the next job.
 */
function withApplied(openJobs: readonly Job[], appliedJobs: readonly Applied[]): Job[] {
  const jobs = [...openJobs];
  // Ascending order is needed, since an index counts the applied jobs above it. Take A B C D with
  // C (2) and A (0) applied: B D becomes A B D, then A B C D. Inserting C first would give A B D
  // C.
  const byPlace = [...appliedJobs].sort((a, b) => a.index - b.index);
  // `splice` with an index past the end appends, so a job still shows if the open list has become
  // shorter.
  for (const { job, index } of byPlace) jobs.splice(index, 0, job);
  return jobs;
}

/**
 * Used both for sending and for `busyWith`, so the two must stay equal. The id in it makes one row
 * busy; the action name alone would make every row busy.
 */
const keyOf = ({ id }: Job) => `apply ${id}`;

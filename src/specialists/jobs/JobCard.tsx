/*
 * Shows one job with its terms, its practical test and the single main action that fits the
 * viewer. The listing gives the title, city and owner, while the optional settings give salary,
 * deadline and test. Whether the job is open is decided by isOpen with the state's time, both for
 * the closed notice and for the apply button, so the two agree.
 */
import { useRouter } from 'expo-router';

import type { JobSettings } from '@/core/wire/specialists/hiring';
import type { SpecialistListing } from '@/core/wire/specialists/listings';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { momentText, num, untilText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { tones } from '@/kit/look/tones';
import { labelOf } from '@/lib/collections';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';

import { useSpecialistWorkspace } from '../workspace';
import { openApplicationForm, openSettingsForm } from './forms';
import { applicationTo } from './model';
import { isOpen, SALARY_PERIODS } from './rules';

/**
 * The job is undefined when a listing has no settings; its terms and test are then left out, but
 * the rest of the card still works.
 */
interface JobCardProps {
  listing: SpecialistListing;
  job: JobSettings | undefined;
}

export function JobCard({ listing, job }: JobCardProps) {
  const router = useRouter();
  const { state } = useSpecialistWorkspace();
  const { id, title, city, owner, attrs } = listing;
  // The settings come first, then the listing's own attribute, then the word for unspecified. The
  // inner fallback matters: String(undefined) would give the text "undefined", which counts as a
  // value and would be displayed.
  const mode = job?.workMode || String(attrs?.['jobType'] ?? '') || 'غير محدد';
  return (
    <Card about={title}>
      <Text userContent weight="bold" size={18}>
        {title}
      </Text>
      <Text userContent color={colors.ink2}>
        {joined([city, mode])}
      </Text>
      {job ? <Text userContent>{termsOf(job)}</Text> : null}
      {job?.task ? <PracticalTest job={job} /> : null}
      {isOpen(job, state.now) ? null : <Text color={colors.red}>انتهى استقبال الطلبات</Text>}
      <MainAction listing={listing} job={job} />
      <SmallButtons>
        <SmallButton
          opensPage
          title="تفاصيل الإعلان والشركة"
          onPress={() => router.push(`/listing/${id}`)}
        />
        <SmallButton
          opensPage
          title="ملف جهة التوظيف"
          onPress={() => router.push(`/employer?owner=${owner}`)}
        />
      </SmallButtons>
    </Card>
  );
}

/** Edits the member's own job, or applies for somebody else's. */
function MainAction({ listing, job }: JobCardProps) {
  const workspace = useSpecialistWorkspace();
  const { me, state } = workspace;
  const { id, owner } = listing;
  // Ownership is tested first, so owners get the settings form even after the job has closed and
  // are never offered an application to their own job.
  if (owner === me.id) {
    return (
      <Button
        title="معايير الوظيفة وأسئلة الفرز"
        onPress={() => openSettingsForm(workspace, id, job)}
      />
    );
  }
  // This comes before the test for an open job, so that applicants still see where to follow their
  // application once the job has closed.
  if (applicationTo(state.applications, id, me.id)) {
    return <Text color={colors.ok}>سبق التقديم — تابع الحالة في التوظيف.</Text>;
  }
  // Nothing is needed in place of the button, because the card already says that applications have
  // ended.
  if (!isOpen(job, state.now)) return null;
  return (
    <Button
      title="تقديم ومشاركة سيرتي"
      onPress={() => openApplicationForm(workspace, listing, job)}
    />
  );
}

/** The salary, the number of positions and the deadline of a job. */
function termsOf(job: JobSettings): string {
  const { salaryPeriod, vacancies, deadline } = job;
  // The pay period means nothing without an amount, so it is added only when there is a salary
  // text.
  const salary = salaryOf(job);
  return joined([
    salary,
    salary && labelOf(SALARY_PERIODS, salaryPeriod),
    counted(vacancies, 'فرصة'),
    deadline && untilText(momentText(deadline)),
  ]);
}

/**
 * Zero stands for an amount that wasn't given. A minimum of 500 with a maximum of 900 gives the
 * range 500–900, 500 with 0 gives "from 500", and 0 with 0 gives undefined, which leaves the
 * salary out of the terms.
 */
function salaryOf({ salaryMin, salaryMax, currency }: JobSettings): string | undefined {
  if (salaryMax > 0) return `الراتب ${num(salaryMin)}–${num(salaryMax)} ${currency}`;
  return salaryMin > 0 ? `الراتب من ${num(salaryMin)} ${currency}` : undefined;
}

/**
 * Lists the task and the most points each criterion can earn, so candidates know the scoring
 * before they apply. The Arabic and English phrases are built separately because the Arabic count
 * takes another form after a preposition.
 */
function PracticalTest({ job: { task, rubric } }: { job: JobSettings }) {
  return (
    <Box style={styles.test}>
      <Text weight="bold">اختبار عملي معلن</Text>
      <Text userContent>{task}</Text>
      {rubric.map(({ title, max }) => (
        <Text key={title} userContent size={13} color={tones.grey.text}>
          {joined([
            title,
            say(`حتى ${countedAfterPreposition(max, 'نقطة')}`, `up to ${counted(max, 'نقطة')}`),
          ])}
        </Text>
      ))}
    </Box>
  );
}

const styles = {
  test: { gap: 4, padding: 12, borderRadius: radius.md, backgroundColor: colors.light },
} as const;

/*
 * Fetches the job suggestions from the server and shows each one as a card that opens its listing.
 * The reply separates two kinds of emptiness: when it isn't ready, the user is asked to fill in
 * the CV, and when it is ready without items, they are told to add skills. Both offer the same
 * button to edit the CV. The cards appear in the order of the reply, with nothing sorted here.
 */
import { useRouter } from 'expo-router';
import FileUser from 'lucide-react-native/icons/file-user';
import SearchX from 'lucide-react-native/icons/search-x';

import { fmt } from '@/core/amounts';
import { vtGet } from '@/core/topics';
import { readSuggestedJobs, type JobSuggestion } from '@/core/wire/talent';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { hasKey } from '@/lib/collections';
import { joined } from '@/locale/joined';

import { EditCvButton } from './EditCvButton';

/** Open jobs that suit the user's CV, the best first. */
export function SuggestedJobs() {
  // The raw reply passes through the reader before anything renders, so the code below works with
  // typed data only.
  const jobs = useResource(async () => readSuggestedJobs(await vtGet('talent', 'suggested')));
  return (
    <ScreenBody>
      <Loaded of={jobs}>
        {({ ready, items }) =>
          ready ? (
            <>
              <Text size={13} color={colors.ink2}>
                ترتيب بقواعد واضحة: تطابق المهارات والمسمى، ثم المدينة والخبرة المطلوبة. الوظائف
                التي تقدمت لها لا تظهر.
              </Text>
              {items.map((job) => (
                <Job key={job.id} job={job} />
              ))}
              {items.length ? null : (
                <Empty
                  glyph={SearchX}
                  title="لا وظائف مطابقة الآن. جرّب إضافة مهارات أكثر في سيرتك."
                  action={<EditCvButton />}
                />
              )}
            </>
          ) : (
            <Empty
              glyph={FileUser}
              title="أضف مسماك المهني ومهاراتك في السيرة لنقترح عليك وظائف مناسبة."
              action={<EditCvButton />}
            />
          )
        }
      </Loaded>
    </ScreenBody>
  );
}

/**
 * Subtitle, city, salary and reasons may each be missing, and their whole row is then left out so
 * that the card's gap doesn't leave a hole. The id becomes a string because route parameters are
 * text.
 */
function Job({ job: { id, title, sub, city, salary, reasons } }: { job: JobSuggestion }) {
  const router = useRouter();
  return (
    <Card gap={8} about={title}>
      <Text userContent weight="bold" size={16}>
        {title}
      </Text>
      {sub || city ? (
        <Text userContent color={colors.ink2}>
          {joined([sub, city])}
        </Text>
      ) : null}
      {salary ? (
        <Text weight="bold" color={colors.navy}>
          {salaryText(salary)}
        </Text>
      ) : null}
      {reasons.length ? (
        <Text userContent size={12} color={colors.ok}>
          {joined(reasons)}
        </Text>
      ) : null}
      <Button
        outline
        title="عرض الوظيفة"
        onPress={() => router.push({ pathname: '/listing/[id]', params: { id: String(id) } })}
      />
    </Card>
  );
}

/**
 * Equal bounds collapse into one figure: 5000 and 5000 give a single amount, while 5000 and 7000
 * give a range with a dash. The currency follows, and then the wording for the period.
 */
function salaryText({ min, max, currency, period }: NonNullable<JobSuggestion['salary']>): string {
  const amount = `${min === max ? fmt(max) : `${fmt(min)}–${fmt(max)}`} ${currency}`;
  // A period without a label falls back to the bare amount, so an unfamiliar value from the server
  // can't break the card.
  return hasKey(SALARY_PERIOD_LABELS, period) ? SALARY_PERIOD_LABELS[period](amount) : amount;
}

/**
 * The keys double as the list of known periods. Each label is a function because the amount goes
 * inside the phrase.
 */
const SALARY_PERIOD_LABELS = {
  hour: (amount: string) => `${amount} بالساعة`,
  day: (amount: string) => `${amount} يوميًا`,
  month: (amount: string) => `${amount} شهريًا`,
  year: (amount: string) => `${amount} سنويًا`,
} as const;

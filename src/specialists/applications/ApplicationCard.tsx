/*
 * Shows one job application as a card, both to the candidate and to somebody who may review it.
 * The application is the only prop. The listing's title, the job and the hiring team are looked up
 * by id in the shared workspace state, so each of them may be missing. `canReview` gates the
 * contact line, the answers and the person in charge, while the test task is for the candidate
 * alone. Delivered work and the assessment appear whenever the application carries them.
 */
import { SkillBadges } from '@/careers/badges/SkillBadges';
import type { JobApplication } from '@/core/wire/specialists/hiring';
import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { momentText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import type { Tone } from '@/kit/look/tones';
import { ui } from '@/kit/look/ui';
import { entryOf } from '@/lib/collections';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';

import { answersOf } from '../jobs/model';
import { TEST_STAGE } from '../jobs/rules';
import { useSpecialistWorkspace } from '../workspace';
import { ApplicationActions } from './ApplicationActions';

export function ApplicationCard({ application }: { application: JobApplication }) {
  const { state, me } = useSpecialistWorkspace();
  const { listing, name, status, at, viewedAt, cv, coverLetter, withdrawn } = application;
  const { canReview, work, assessment, assignment, company, assigned } = application;
  // Undefined if the listing isn't in the loaded state; the heading then shows the word for a
  // listing with its id instead.
  const title = state.listings.find((entry) => entry.id === listing)?.title;
  // May be undefined too. It is only needed to pair the answers with their questions, which
  // happens under `canReview`.
  const job = state.jobs.find((job) => job.listing === listing);
  // Stays falsy for a user who can't review, for an application without a company and for a
  // company that isn't in the state. The line about the person in charge is left out in all three
  // cases. A team that is found but has no member matching `assigned` gives the text for "not
  // assigned yet".
  const team = canReview && company && state.hiringTeams.find(({ id }) => id === company);
  // Compared with the signed-in user, because a reviewer sees this same card and must not get the
  // test task presented as their own.
  const isCandidate = application.candidate === me.id;
  return (
    <Card about={name}>
      <Text userContent weight="bold" size={17}>
        {`${title ?? translate(`إعلان ${listing}`)} · ${name}`}
      </Text>
      <Box style={styles.states}>
        <Pill userContent label={translate(status)} tone={entryOf(TONES, status)} />
        {withdrawn ? <Pill label="سُحب الطلب" tone="grey" /> : null}
        <Text size={13} color={colors.ink2}>
          {momentText(at)}
        </Text>
      </Box>
      {viewedAt ? (
        <Text size={13} color={colors.ink2}>
          {`تمت مشاهدة الطلب ${momentText(viewedAt)}`}
        </Text>
      ) : null}
      <Lines
        texts={[cv.headline, cv.experience, cv.education, cv.skills, canReview && cv.contact]}
      />
      <SkillBadges userId={application.candidate} />
      {coverLetter ? <Part title="خطاب التقديم" texts={[coverLetter]} /> : null}
      {canReview
        ? answersOf(application, job).map(([question, answer]) => (
            <Box key={question}>
              <Text userContent size={13} color={colors.ink2}>
                {question}
              </Text>
              <Text userContent>{answer}</Text>
            </Box>
          ))
        : null}
      {team ? (
        <Text userContent size={13} color={colors.ink2}>
          {translate('مسؤول الطلب: ') +
            (team.members.find(({ user }) => user === assigned)?.name ?? translate('لم يُعيّن بعد'))}
        </Text>
      ) : null}
      {isCandidate && !withdrawn && status === TEST_STAGE && assignment ? (
        <Part title={TEST_STAGE} texts={[assignment.task]} />
      ) : null}
      {work ? <Part title="العمل المسلّم" texts={[work.body]} /> : null}
      {assessment ? (
        <Part
          title="تقييم يدوي وفق المعايير المعلنة"
          texts={[
            ...assessment.scores.map(({ title, score, max }) => `${title}: ${score}/${max}`),
            assessment.feedback,
          ]}
        />
      ) : null}
      <ApplicationActions application={application} />
      <Box>
        {application.history.map((step) => (
          <Text key={step.at + step.status} userContent size={12} color={colors.ink2}>
            {joined([momentText(step.at), step.status])}
          </Text>
        ))}
      </Box>
    </Card>
  );
}

/**
 * A titled block for longer content. The title is the app's own wording, whereas the texts go
 * through `Lines`, which marks them as user content.
 */
function Part({ title, texts }: { title: string; texts: readonly string[] }) {
  return (
    <Box style={styles.part}>
      <Text weight="bold">{title}</Text>
      <Lines texts={texts} />
    </Box>
  );
}

/**
 * Skips `false` and empty texts, so callers can pass optional values such as `canReview &&
 * cv.contact` directly. The index serves as the key because two texts may be equal, for example
 * two criteria with the same title and score.
 */
const Lines = ({ texts }: { texts: readonly (string | false)[] }) =>
  texts.map((text, index) =>
    text ? (
      <Text key={index} userContent>
        {text}
      </Text>
    ) : null,
  );

/**
 * Keyed by the status exactly as the application carries it, before translation. A status that is
 * worded differently here finds no tone, so both wordings must change together.
 */
const TONES: Partial<Record<string, Tone>> = {
  مقبول: 'green',
  'عرض عمل': 'green',
  مرفوض: 'red',
  'قيد المراجعة': 'amber',
};

const styles = {
  states: { ...ui.row, flexWrap: 'wrap' },
  part: { gap: 4, padding: 12, borderRadius: radius.md, backgroundColor: colors.light },
} as const;

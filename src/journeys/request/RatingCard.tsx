/*
 * Shows the ratings of a finished request and the one form that the user may need next. A user who
 * hasn't rated gets the rating form until the deadline, one who has rated gets the correction
 * form, and after a correction its ticket number is shown instead. Both forms send their action
 * through act with the request's id and revision.
 */
import { useState } from 'react';

import type { JourneyRequest } from '@/core/wire/specialists/journeys';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Picker } from '@/kit/controls/Picker';
import { Field } from '@/kit/forms/Field';
import { momentText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';

import type { Journeys } from '../useJourneys';

interface RatingCardProps {
  request: JourneyRequest;
  me: number;
  /**
   * Compared with reviewUntil as text, so both must have the same ISO format for the order to be
   * right.
   */
  now: string;
  journeys: Journeys;
}

/** The ratings of client and provider. They are hidden until both are written, or until a deadline. */
export function RatingCard(props: RatingCardProps) {
  const { request, me, now } = props;
  const { reviews, reviewUntil = '', corrections, provider } = request;
  // Only the first correction is looked at; as soon as there is one, the correction form gives way
  // to its ticket.
  const [correction] = corrections;
  const hasRated = reviews.some(({ author }) => author === me);
  return (
    <Section title={say('تقييم المعاملة', 'Ratings')}>
      <Text size={13} color={colors.ink2}>
        {`يظهر التقييمان بعد كتابة كليهما أو في ${momentText(reviewUntil)}`}
      </Text>
      {reviews.map(({ author, stars, note }) => (
        <Box key={author}>
          <Text userContent weight="medium">
            {joined([
              author === provider ? 'مقدم الخدمة' : 'العميل',
              `${stars}/5`,
              note && asWritten(note),
            ])}
          </Text>
        </Box>
      ))}
      {hasRated && correction ? (
        <Text weight="bold">{`تذكرة التصحيح رقم ${correction.ticket}`}</Text>
      ) : null}
      {hasRated && !correction ? <CorrectionForm {...props} /> : null}
      {!hasRated && reviewUntil > now ? <RatingForm {...props} /> : null}
    </Section>
  );
}

function RatingForm({ request: { id, revision }, journeys }: RatingCardProps) {
  const { act, busyWith, note, setNote } = journeys;
  // 0 means that no score is chosen yet, which keeps the button disabled.
  const [stars, setStars] = useState(0);
  async function save() {
    // The note is the shared draft from useJourneys. It is cleared only after act reports success,
    // so a failed attempt keeps the typed text.
    if (await act('rate', { id, revision, stars, note })) setNote('');
  }
  return (
    <>
      <Picker label="التقييم" value={stars} items={SCORES} onChange={setStars} />
      <Field multiline label="تعليق اختياري" maxLength={400} value={note} onChangeText={setNote} />
      <Button
        title="حفظ التقييم"
        busy={busyWith('rate')}
        disabled={!stars}
        onPress={() => void save()}
      />
    </>
  );
}

const SCORES = [1, 2, 3, 4, 5].map((value) => ({ value, label: String(value) }));

/**
 * Keeps its text in its own state, apart from the shared note in useJourneys. The score is typed
 * as text and becomes a number on sending, "4" to 4; blank text would become 0, so the button
 * waits for a score and a reason.
 */
function CorrectionForm({ request: { id, revision }, journeys }: RatingCardProps) {
  const { act, busyWith } = journeys;
  const [score, setScore] = useState('');
  const [note, setNote] = useState('');
  const [reason, setReason] = useState('');
  return (
    <>
      <Field
        label="الدرجة المصححة (1–5)"
        keyboardType="numeric"
        value={score}
        onChangeText={setScore}
      />
      <Field
        multiline
        label="نص التقييم المصحح"
        maxLength={400}
        value={note}
        onChangeText={setNote}
      />
      <Field label="سبب التصحيح" value={reason} onChangeText={setReason} />
      <Button
        title="طلب مراجعة التصحيح"
        busy={busyWith('reviewCorrection')}
        disabled={!score.trim() || !reason.trim()}
        onPress={() =>
          void act('reviewCorrection', { id, revision, stars: Number(score), note, reason })
        }
      />
    </>
  );
}

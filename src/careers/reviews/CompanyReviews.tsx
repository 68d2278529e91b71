/*
 * Loads the reviews of one employer and shows their summary, the list and the user's own part from
 * the same data. The own part is a sign-in button, the form or the user's review, depending on the
 * session and on `writing`. Saving and deleting both get a complete `EmployerReviews` back and
 * pass it up to `reviews.setData`, so all parts change together without another load.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { vtGet, vtPost } from '@/core/topics';
import { readEmployerReviews, type EmployerReviews } from '@/core/wire/talent';
import { RatingSummary } from '@/kit/content/RatingSummary';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { card } from '@/kit/controls/menu';
import { LazyRows } from '@/kit/data/lazy';
import { Feedback, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';

import { EmployeeReview, OwnReview } from './EmployeeReview';
import { ReviewForm } from './ReviewForm';

/** The reviews of an employer by its employees, and the user's own. */
export function CompanyReviews({ employerId }: { employerId: number }) {
  // The employer is a dependency, so another `employerId` loads its own reviews.
  const reviews = useResource(
    async () => readEmployerReviews(await vtGet('talent', 'reviews', { employer: employerId })),
    [employerId],
  );
  return (
    <Loaded of={reviews}>
      {(data) => (
        <Box style={styles.column}>
          <SectionTitle title="تقييمات الموظفين" />
          {data.count ? (
            <Summary reviews={data} />
          ) : (
            <Text color={colors.ink2}>لا تقييمات منشورة بعد.</Text>
          )}
          <LazyRows items={data.items} rowHeight={130}>
            {(review) => <EmployeeReview key={review.id} review={review} />}
          </LazyRows>
          <OwnReviewOrForm
            key={employerId}
            employerId={employerId}
            reviews={data}
            onChange={reviews.setData}
          />
        </Box>
      )}
    </Loaded>
  );
}

/**
 * A rating missing from `distribution` counts as 0, so five bars always show. With a count of 4
 * and a distribution of 3 fives and 1 four, the bars get 3, 1, 0, 0, 0 out of a full 4.
 */
function Summary({ reviews: { average, count, distribution } }: { reviews: EmployerReviews }) {
  return (
    <Box style={styles.summary}>
      <RatingSummary
        average={average}
        countText={counted(count, 'تقييم منشور')}
        counts={[5, 4, 3, 2, 1].map((n) => ({ n, count: distribution[n] ?? 0 }))}
        fullBarCount={count}
      />
    </Box>
  );
}

interface OwnReviewOrFormProps {
  employerId: number;
  reviews: EmployerReviews;
  onChange: (reviews: EmployerReviews) => void;
}

function OwnReviewOrForm({
  employerId,
  reviews: { mine, canReview },
  onChange,
}: OwnReviewOrFormProps) {
  const router = useRouter();
  const signedIn = useSession((session) => session.user !== null);
  const { run, busy, error } = useAction();
  // The parent keys this component by employer, so an open form or an old notice doesn't carry
  // over to another employer.
  const [writing, setWriting] = useState(false);
  const [notice, setNotice] = useState('');

  const remove = () =>
    run(async () => {
      // Clears the message of an earlier save before the request, so it doesn't stand beside the
      // outcome of the deletion.
      setNotice('');
      onChange(
        readEmployerReviews(await vtPost('talent', 'review.delete', { employer: employerId })),
      );
    });

  // The hooks stand above this return because React needs the same hooks in the same order on
  // every render.
  if (!signedIn) {
    return <Button outline title="سجّل دخولك لكتابة تقييم" onPress={() => router.push('/auth')} />;
  }
  if (writing) {
    return (
      <ReviewForm
        employerId={employerId}
        mine={mine}
        onCancel={() => setWriting(false)}
        onSaved={(next) => {
          onChange(next);
          // Kept here and not in the form, which leaves the screen as soon as `writing` is false.
          setNotice(next.message ?? '');
          setWriting(false);
        }}
      />
    );
  }
  // An existing review goes before `canReview`: its author gets edit and delete. Without either,
  // just the feedback remains.
  return (
    <>
      {mine ? (
        <OwnReview
          review={mine}
          busy={busy}
          onEdit={() => setWriting(true)}
          onDelete={() => void remove()}
        />
      ) : canReview ? (
        <Button title="قيّم جهة العمل هذه" onPress={() => setWriting(true)} />
      ) : null}
      <Feedback error={error} notice={notice} />
    </>
  );
}

const styles = {
  column: { gap: 12 },
  summary: { ...card, padding: 16 },
} as const;

/*
 * Lists the comments of a listing with their average rating, and lets the user write a new one.
 * `Comments` notes which ids were there on its first render, so that it can tell later arrivals
 * apart. After posting, `Composer` calls the page's `reload`; the new comment comes back through
 * the `listing` prop and is not added to any local list.
 */
import Star from 'lucide-react-native/icons/star';
import { use, useRef, useState } from 'react';
import { Keyboard, type View } from 'react-native';

import { Api } from '@/core/marketApi';
import type { ListingComment, ListingDetail } from '@/core/wire/listing';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Choice } from '@/kit/controls/Choice';
import { LazyRows } from '@/kit/data/lazy';
import { useAction } from '@/kit/data/useAction';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Field } from '@/kit/forms/Field';
import { KeepVisibleContext } from '@/kit/forms/keepVisible';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Icon } from '@/kit/look/Icon';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { ratingOf } from './model';

interface CommentsProps {
  listing: ListingDetail;
  reload: () => Promise<void>;
}

export function Comments({ listing: { id, comments }, reload }: CommentsProps) {
  // The state has no setter, so the set stays as it was on the first render, across reloads. If it
  // holds ids 1 and 2 and a reload brings 3, just 3 is marked as new.
  const [initialIds] = useState(() => new Set(comments.map((comment) => comment.id)));
  return (
    <Section title="التعليقات والتقييمات" hint={<Average comments={comments} />}>
      <LazyRows items={comments} rowHeight={90}>
        {(comment) => (
          <Comment key={comment.id} comment={comment} isNew={!initialIds.has(comment.id)} />
        )}
      </LazyRows>
      {comments.length ? null : <Text color={colors.ink2}>كن أول من يكتب تعليقًا.</Text>}
      <Composer key={id} listingId={id} reload={reload} />
    </Section>
  );
}

function Average({ comments }: { comments: readonly ListingComment[] }) {
  // Without a result from `ratingOf` the heading shows no star at all, rather than an average of
  // zero. One decimal is kept even for whole numbers, so 4 shows as 4.0.
  const rating = ratingOf(comments);
  if (!rating) return null;
  return (
    <Box style={styles.average}>
      <Icon of={Star} size={17} color={colors.star} fill={colors.star} />
      <Text weight="bold">{rating.average.toFixed(1)}</Text>
      <Text size={13} color={colors.ink2}>{`(${rating.count})`}</Text>
    </Box>
  );
}

interface CommentProps {
  comment: ListingComment;
  /** True if the comment arrived while the page was open. Screen readers then announce it. */
  isNew: boolean;
}

/**
 * A missing or zero `rating` hides the stars, so that a comment without one does not look like the
 * worst rating.
 */
function Comment({ comment: { name, rating, body }, isNew }: CommentProps) {
  return (
    <Box accessibilityLiveRegion={isNew ? 'polite' : 'none'} style={styles.comment}>
      <Box style={styles.writer}>
        <Text userContent weight="bold" style={styles.name}>
          {name}
        </Text>
        {rating ? <Text size={13} color={colors.ink2}>{`${rating} ★`}</Text> : null}
      </Box>
      <Text userContent>{body}</Text>
    </Box>
  );
}

type ComposerProps = Pick<CommentsProps, 'reload'> & { listingId: number };

/**
 * Holds the text and stars being written. Its key is the listing id, so moving to another listing
 * starts with an empty text and five stars, and a draft cannot end up under the wrong listing.
 */
function Composer({ listingId, reload }: ComposerProps) {
  const signInFirst = useSignInFirst();
  const { run, busy } = useAction({ alerts: true });
  const [text, setText] = useState('');
  const [rating, setRating] = useState(5);
  // Spaces alone do not count as unsaved work. Text that is being sent does not either, but it
  // counts again if sending fails, because the text is still there.
  useUnsaved(Boolean(text.trim()) && !busy);
  // Points to the box around the field, stars and button, which is what gets scrolled into view.
  // `collapsable={false}` on that box keeps Android from optimising its native view away, which
  // would leave nothing to measure.
  const composerBox = useRef<View>(null);
  const keepVisible = use(KeepVisibleContext);

  const send = () =>
    signInFirst(
      () =>
        void run(async () => {
          await Api.comment(listingId, text, rating);
          // Runs only after the post has succeeded. A failure throws before this line, so the text
          // stays in the field for another try.
          setText('');
          Keyboard.dismiss();
          // Not awaited, so the composer is free again before the comments have loaded, and a
          // failed reload does not count as a failed comment.
          void reload();
        }),
    );
  return (
    <Locked while={busy}>
      <Box ref={composerBox} collapsable={false} style={styles.composer}>
        {/* Keeps the stars and the button visible above the keyboard, too. */}
        <KeepVisibleContext value={(field) => keepVisible(field, composerBox.current)}>
          <Field label="تعليقك" multiline maxLength={1000} value={text} onChangeText={setText} />
        </KeepVisibleContext>
        <Box style={styles.ratings}>
          {[1, 2, 3, 4, 5].map((stars) => (
            <Choice
              key={stars}
              label={`${stars} ★`}
              selected={stars === rating}
              onPress={() => setRating(stars)}
            />
          ))}
        </Box>
        <Button title="إضافة التعليق" busy={busy} disabled={!text.trim()} onPress={send} />
      </Box>
    </Locked>
  );
}

const styles = {
  average: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  comment: { gap: 4, padding: 12, borderRadius: 14, backgroundColor: colors.bg },
  writer: { flexDirection: 'row', gap: 8 },
  name: { flex: 1 },
  composer: { gap: 12 },
  /** A small gap, so that all five ratings fit on one line of a small phone. */
  ratings: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
} as const;

/*
 * Draws one inbox row, for a conversation about a listing or for a thread with a shop or team, and
 * opens the row's route on a press. The row model already carries the texts and the route; this
 * adds what changes on the phone, which is the saved draft and the age of the last message. Unread
 * messages change the weight, the colours and the background, and take precedence over a draft.
 */
import { useRouter } from 'expo-router';
import Store from 'lucide-react-native/icons/store';
import { memo } from 'react';

import { Avatar } from '@/kit/content/Avatar';
import { CountBadge } from '@/kit/content/CountBadge';
import { IconTile } from '@/kit/controls/menu';
import { useByMinute } from '@/kit/data/useNow';
import { ago } from '@/kit/look/format';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, lightColors } from '@/kit/look/theme';

import { useDraft } from '../useDraft';
import type { InboxRow } from './model';

export const InboxRowView = memo(function InboxRowView({ row }: { row: InboxRow }) {
  const router = useRouter();
  const isUnread = row.unread > 0;
  // Hooks must run on each render, so a thread, which has no conversation id, asks for the draft
  // of id 0 instead of skipping the call.
  const draft = useDraft(row.conversationId ?? 0);
  // With unread messages the last one is shown instead of the draft.
  const shownDraft = isUnread ? '' : draft.trim();
  // Computed from the current time by the minute, so that the age moves on while the row stays on
  // screen.
  const age = useByMinute((now) => ago(row.time, now));
  return (
    <Tap
      onPress={() => router.push(row.route)}
      pressedColor={colors.lightSoft}
      style={[styles.row, isUnread && styles.unread]}
    >
      {row.kind === 'store' ? (
        <IconTile Icon={Store} tone="mint" size={50} />
      ) : (
        <Avatar name={row.title} image={row.picture} size={50} />
      )}
      <Box style={styles.words}>
        <Box style={styles.line}>
          <Text
            userContent
            weight={isUnread ? 'bold' : 'medium'}
            size={15}
            numberOfLines={1}
            style={styles.long}
          >
            {row.title}
          </Text>
          <Text size={12} color={isUnread ? colors.ok : colors.ink3} numberOfLines={1}>
            {age}
          </Text>
        </Box>
        <Text userContent={row.kind === 'listing'} size={13} color={colors.ink2} numberOfLines={1}>
          {row.subject}
        </Text>
        <Box style={styles.line}>
          {shownDraft ? (
            <Text weight="medium" color={colors.ok}>
              مسودة:
            </Text>
          ) : null}
          <Text
            userContent={Boolean(shownDraft) || row.isUserText}
            weight={isUnread ? 'medium' : 'regular'}
            numberOfLines={1}
            style={styles.long}
          >
            {shownDraft || row.body}
          </Text>
          <CountBadge count={row.unread} size={22} color={lightColors.ok} />
        </Box>
      </Box>
    </Tap>
  );
});

/**
 * `long` takes the width left over in a `line`, so a long title or message is cut to one line
 * while the age and the count beside it keep their place.
 */
const styles = {
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: bgTone('#EEF2F4'),
  },
  unread: { backgroundColor: colors.lightSoft },
  words: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  long: { flex: 1 },
} as const;

/*
 * Draws one suggestion of the user as a card: title and status pill on top, then topic and day,
 * then the text. The answer of the staff follows in a tinted box once there is one. Labels and
 * tones are looked up in the tables of the model by the keys that the suggestion carries, so the
 * row holds no state and makes no request.
 */
import type { UserSuggestion } from '@/core/wire/suggestion';
import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { labelOf } from '@/lib/collections';
import { joined } from '@/locale/joined';

import { arabicDay } from '../arabicDay';
import {
  isSuggestionStatus,
  SUGGESTION_STATUSES,
  SUGGESTION_TONE,
  SUGGESTION_TOPICS,
} from './model';

export function SuggestionRow({ suggestion }: { suggestion: UserSuggestion }) {
  // The status is checked before it picks a tone, because a status that the app doesn't know has
  // no entry in SUGGESTION_TONE. Such a status gets the navy tone of "new".
  const { title, body, topic, status, created_at, admin_reply, replied_at } = suggestion;
  return (
    <Card gap={8}>
      <Box style={ui.between}>
        <Text userContent weight="bold" size={16} style={styles.title}>
          {title}
        </Text>
        <Pill
          label={labelOf(SUGGESTION_STATUSES, status)}
          tone={SUGGESTION_TONE[isSuggestionStatus(status) ? status : 'new']}
        />
      </Box>
      <Text size={13} color={colors.ink2}>
        {joined([labelOf(SUGGESTION_TOPICS, topic), arabicDay(created_at, 'short')])}
      </Text>
      <Text userContent>{body}</Text>
      {admin_reply ? (
        <Box style={styles.reply}>
          <Text weight="bold" size={13}>
            {joined(['ردّ فريق تافريو', arabicDay(replied_at, 'short')])}
          </Text>
          <Text userContent>{admin_reply}</Text>
        </Box>
      ) : null}
    </Card>
  );
}

const styles = {
  title: { flex: 1 },
  reply: { gap: 4, padding: 12, borderRadius: radius.md, backgroundColor: colors.lightSoft },
} as const;

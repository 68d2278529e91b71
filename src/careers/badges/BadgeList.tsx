/*
 * Draws a wrapping row of pills, one for each badge, from the badges that it is handed. It loads
 * nothing itself, so it serves both lists that come with a reply and those from the badge cache.
 */
import type { SkillBadge } from '@/core/wire/talent';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

/** The skill tests that a user has passed. */
export function BadgeList({ badges }: { badges: readonly SkillBadge[] }) {
  // An empty row would still be a child of the card around it and take up one of its gaps.
  if (!badges.length) return null;
  return (
    <Box style={styles.row}>
      {badges.map(({ test, skill, score }) => (
        <Box
          key={test}
          accessible
          accessibilityLabel={say(
            `شارة مهارة ${skill} بدرجة ${score}`,
            `${translate(skill)} skill badge, score ${score}`,
          )}
          style={styles.badge}
        >
          <Text userContent size={12} weight="bold" color={colors.navy}>
            {say(`✓ ${skill} · ${score}٪`, `✓ ${translate(skill)} · ${score}%`)}
          </Text>
        </Box>
      ))}
    </Box>
  );
}

/**
 * Wrapping keeps many badges within the width of a card.
 */
const styles = {
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  badge: {
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: radius.pill,
    paddingHorizontal: 10,
    paddingVertical: 3,
    backgroundColor: colors.lightSoft,
  },
} as const;

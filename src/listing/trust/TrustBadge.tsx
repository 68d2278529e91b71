/*
 * Draws one badge of a listing as a tinted box with a check mark and its label. If the badge has
 * inspection results, its source, date, checks and battery capacity follow; a report text is added
 * whenever there is one. Either of these makes the box take the full width.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';

import type { ListingTrustBadge } from '@/core/wire/listingTrust';
import { dayText } from '@/kit/look/format';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

/** A verified fact about a listing. An inspection also lists what was checked. */
export function TrustBadge({ badge }: { badge: ListingTrustBadge }) {
  // `battery` has three cases: undefined shows no line, null says that the capacity was not
  // tested, and a number such as 87 shows as 87%.
  const { label, source, issued_at, coverage, battery, report } = badge;
  // Without any checks the source, the date and the battery stay hidden, even if the badge has
  // them.
  const inspected = coverage.length > 0;
  const issueDate = dayText(issued_at);
  return (
    <Box
      accessible
      accessibilityLabel={`${translate('شارة:')} ${translate(label)}`}
      style={[styles.badge, (inspected || report) && styles.wide]}
    >
      <Box style={styles.title}>
        <Icon of={BadgeCheck} size={18} color={colors.ok} />
        <Text weight="bold" size={13} color={colors.ok}>
          {label}
        </Text>
      </Box>
      {inspected ? (
        <>
          <Text userContent size={12} color={colors.ink2}>
            {[source, issueDate].filter(Boolean).join(' · ')}
          </Text>
          {coverage.map((check) => (
            <Text key={check.label} userContent size={13}>
              {`${check.label} · ${check.status}`}
            </Text>
          ))}
          {battery === undefined ? null : (
            <Text size={13}>
              {battery === null ? 'سعة البطارية لم تُختبر.' : `سعة البطارية ${battery}%`}
            </Text>
          )}
        </>
      ) : null}
      {report ? (
        <Text userContent size={12} color={colors.ink2}>
          {report}
        </Text>
      ) : null}
    </Box>
  );
}

/**
 * `wide` comes after `badge` in the style list, so its vertical padding of 12 replaces the 8.
 */
const styles = {
  badge: {
    backgroundColor: colors.okSoft,
    borderRadius: 14,
    paddingHorizontal: 12,
    paddingVertical: 8,
    gap: 4,
  },
  wide: { width: '100%', paddingVertical: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
} as const;

/*
 * Shows the seller's text and, below a line, a grid of specifications. The text comes from the
 * listing itself, while the specifications are worked out by `specsOf` from the listing together
 * with the session's `meta`. Either part can be empty.
 */
import { useSession } from '@/core/SessionProvider';
import type { ListingDetail } from '@/core/wire/listing';
import { Section } from '@/kit/content/Section';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { LongText } from '../frame/LongText';
import { specsOf } from './model';

export function Description({ listing }: { listing: ListingDetail }) {
  // The selector picks `meta` alone, the one part of the session that this section needs.
  const meta = useSession((session) => session.meta);
  const specs = specsOf(listing, meta);
  // An empty body is replaced by a short notice, whereas empty specifications also drop their line
  // and heading. The `key` gives another listing a fresh `LongText`, so no state carries over.
  return (
    <Section title="الوصف">
      {listing.body ? (
        <LongText key={listing.id}>{listing.body}</LongText>
      ) : (
        <Text color={colors.ink2}>لا يوجد وصف إضافي.</Text>
      )}
      {specs.length ? (
        <>
          <Box style={ui.line} />
          <Text accessibilityRole="header" weight="bold" size={15}>
            المواصفات
          </Text>
          <Box style={styles.specs}>
            {specs.map(({ key, label, value }) => (
              <Box key={key} accessible style={styles.spec}>
                <Text size={12} color={colors.ink2} numberOfLines={2}>
                  {label}
                </Text>
                <Text weight="bold" numberOfLines={2}>
                  {value}
                </Text>
              </Box>
            ))}
          </Box>
        </>
      ) : null}
    </Section>
  );
}

/**
 * Two tiles of 46% fit in a row with the gap, and a third would need 138% and wraps. `flexGrow`
 * then fills the row, so with five tiles the last one takes the full width.
 */
const styles = {
  specs: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  spec: {
    flexGrow: 1,
    flexBasis: '46%',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: colors.bg,
  },
} as const;

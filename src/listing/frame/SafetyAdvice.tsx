/*
 * Shows a card with fixed safety advice and, below it, the menu rows that the caller passes in.
 * The component keeps no state and handles no presses itself; each row goes unchanged to
 * `MenuRow`. With an empty `rows`, the row container is left out too, and only the advice remains.
 * Titles serve as React keys, so two rows must not share one.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check';

import { Section, SectionRows } from '@/kit/content/Section';
import { IconTile, MenuRow, type MenuItem } from '@/kit/controls/menu';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

/** Safety tips for buyers. The `rows` below them are for reports. */
export function SafetyAdvice({ rows }: { rows: readonly MenuItem[] }) {
  return (
    <Section>
      <Box style={styles.advice}>
        <IconTile Icon={ShieldCheck} tone="green" />
        <Box style={styles.words}>
          <Text weight="bold" size={16}>
            سلامتك أولًا
          </Text>
          <Text size={13} color={colors.ink2}>
            عاين المنتج قبل الدفع، وتواصل عبر رسائل تافريو، ولا تشارك رموز التحقق مع أحد.
          </Text>
        </Box>
      </Box>
      {rows.length ? (
        <SectionRows>
          {rows.map((row, index) => (
            <MenuRow key={row.title} item={row} last={index === rows.length - 1} />
          ))}
        </SectionRows>
      ) : null}
    </Section>
  );
}

const styles = {
  advice: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 2 },
} as const;

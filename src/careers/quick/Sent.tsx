/*
 * Shows one sent application with its status, its date and a button to withdraw it. The parent
 * does the withdrawing and tells through `busy` when it is under way.
 */
import type { SentApplication } from '@/core/wire/talent';
import { Button } from '@/kit/Button';
import { card } from '@/kit/menu';
import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { ltr } from '@/lib/ltr';

import { statusText } from './statusText';

interface SentProps {
  application: SentApplication;
  busy: boolean;
  onWithdraw: () => void;
}

/** An application that the user sent. */
export function Sent({ application: { title, status, at }, busy, onWithdraw }: SentProps) {
  // An unknown status has an empty label, which `filter(Boolean)` drops, so the date then stands
  // without a separator before it.
  return (
    <Box style={styles.card}>
      <Text userContent weight="bold" size={16}>
        {title}
      </Text>
      <Text userContent color={colors.ink2}>
        {[statusText(status), ltr(at.slice(0, 10))].filter(Boolean).join(' · ')}
      </Text>
      <Button outline title="سحب الطلب وحذف بياناتي منه" busy={busy} onPress={onWithdraw} />
    </Box>
  );
}

/**
 * Padding and gap come after the spread so that they win over the same keys in `card`.
 */
const styles = { card: { ...card, padding: 16, gap: 8 } } as const;

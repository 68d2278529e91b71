import { SmallButton } from '@/kit/controls/SmallButton';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';

import type { Journeys } from './useJourneys';

/** The error of the last step, with a reload button: often the other party has just changed the request. */
export function StepError({ journeys: { error, refresh } }: { journeys: Journeys }) {
  if (!error) return null;
  return (
    <Box accessibilityRole="alert" accessibilityLiveRegion="assertive" style={styles.card}>
      <Text size={13} color={colors.red} style={styles.text}>
        {error}
      </Text>
      <SmallButton title="تحديث البيانات" onPress={() => void refresh()} />
    </Box>
  );
}

const styles = {
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 20,
    marginVertical: 10,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: radius.md,
    backgroundColor: colors.redSoft,
  },
  text: { flex: 1 },
} as const;

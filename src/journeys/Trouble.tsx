import { Button } from '@/kit/Button';
import { Box } from '@/kit/primitives';
import { Feedback } from '@/kit/states';

import type { Journeys } from './useJourneys';

/** Why the last step wasn't taken. Often the other side was quicker: then fresh data helps. */
export function Trouble({ journeys: { error, refresh } }: { journeys: Journeys }) {
  if (!error) return null;
  return (
    <Box accessibilityRole="alert" style={styles.card}>
      <Feedback error={error} />
      <Button outline title="تحديث البيانات" onPress={() => void refresh()} />
    </Box>
  );
}

const styles = { card: { paddingHorizontal: 20, paddingVertical: 10, gap: 10 } } as const;

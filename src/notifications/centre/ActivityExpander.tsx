/*
 * Draws a header button with the job and shop alerts below it. The parent holds the open state and
 * changes it through `onToggle`.
 */
import Bell from 'lucide-react-native/icons/bell';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';

import { card } from '@/kit/controls/menu';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { ActivityFeed } from '../activity/ActivityFeed';

/** A button that shows and hides the alerts about jobs and shops. */
export function ActivityExpander({ open, onToggle }: { open: boolean; onToggle: () => void }) {
  // The feed is mounted only while open, so a closed expander loads nothing. Closing it also
  // discards what was typed into the job-alert form.
  return (
    <Box style={styles.column}>
      <Tap expanded={open} onPress={onToggle} style={styles.button}>
        <Icon of={Bell} size={20} color={colors.navy} />
        <Text weight="bold" color={colors.navy} style={styles.title}>
          تنبيهات الوظائف والمتاجر
        </Text>
        <Icon of={open ? ChevronUp : ChevronDown} size={20} color={colors.ink3} />
      </Tap>
      {open ? <ActivityFeed /> : null}
    </Box>
  );
}

/**
 * `card` is spread first, so the values after it win. The title takes the free width and pushes
 * the arrow to the end of the row.
 */
const styles = {
  column: { gap: 12, paddingTop: 8 },
  button: { ...card, flexDirection: 'row', gap: 10, minHeight: 56, paddingHorizontal: 16 },
  title: { flex: 1 },
} as const;

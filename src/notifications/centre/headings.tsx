/*
 * Draws the headings between the entries of a notification list: the unread count with its button,
 * the day titles, and the two rows that open and extend the urgent block. The components keep no
 * state. Props decide what they show and taps leave through callbacks, so the owner of the list
 * changes the data and renders them again.
 */
import CheckCheck from 'lucide-react-native/icons/check-check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';

import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { DAY_LABELS, type DayGroup } from './when';

interface ListHeadProps {
  unread: number;
  busy: boolean;
  onReadAll: () => void;
}

/**
 * At 0 unread the button is left out rather than disabled, and the text says that everything is
 * read.
 */
export function ListHead({ unread, busy, onReadAll }: ListHeadProps) {
  return (
    <Box style={[ui.between, styles.head]}>
      <Text size={13} color={colors.ink2}>
        {unread > 0 ? say(`${unread} غير مقروءة`, `${unread} unread`) : 'كل الإشعارات مقروءة'}
      </Text>
      {unread > 0 ? (
        <Tap busy={busy} onPress={onReadAll} style={styles.link}>
          <Icon of={CheckCheck} size={18} color={colors.navy} />
          <Text size={13} weight="bold" color={colors.navy}>
            تعليم الكل كمقروء
          </Text>
        </Tap>
      ) : null}
    </Box>
  );
}

/**
 * The header role lets a screen reader jump from day to day.
 */
export const DayTitle = ({ day }: { day: DayGroup }) => (
  <Text accessibilityRole="header" weight="bold" size={14} color={colors.ink2} style={styles.day}>
    {DAY_LABELS[day]}
  </Text>
);

interface UrgentProps {
  total: number;
  onPress: () => void;
}

/**
 * For rows from `rowsOf`, `total` counts all urgent entries, not those on screen: 5 urgent with 3
 * pinned gives (5), even while closed.
 */
export function UrgentTitle({ total, open, onPress }: UrgentProps & { open: boolean }) {
  return (
    <Tap expanded={open} onPress={onPress} style={styles.urgent}>
      <Icon of={TriangleAlert} size={18} color={colors.red} />
      <Text userContent weight="bold" color={colors.red} style={styles.fill}>
        {`${translate('يتطلب إجراء')} (${total})`}
      </Text>
      <Icon of={open ? ChevronUp : ChevronDown} size={18} color={colors.ink3} />
    </Tap>
  );
}

/**
 * `rowsOf` adds a `more` row only to an open block with more than 3 urgent entries.
 */
export function MoreUrgent({ total, showsAll, onPress }: UrgentProps & { showsAll: boolean }) {
  return (
    <Tap onPress={onPress} style={styles.more}>
      <Text size={13} weight="bold" color={colors.navy}>
        {showsAll ? 'عرض أقل' : say(`عرض الكل (${total})`, `Show all (${total})`)}
      </Text>
    </Tap>
  );
}

/**
 * `as const` keeps 'row' and 'center' from widening to `string`, which style types reject.
 */
const styles = {
  head: { minHeight: 44 },
  link: { flexDirection: 'row', gap: 6 },
  day: { paddingTop: 6 },
  urgent: { flexDirection: 'row', gap: 8 },
  more: { alignItems: 'center' },
  fill: { flex: 1 },
} as const;

/*
 * Draws a square button that leads to the staff area and shows how many items wait there. A count
 * above zero darkens the border and is added to the spoken label; zero leaves both plain.
 */
import { useRouter } from 'expo-router';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';

import { CountBadge, onCorner } from '@/kit/content/CountBadge';
import { Icon } from '@/kit/look/Icon';
import { Tap } from '@/kit/look/primitives';
import { bgTone, colors, radius } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

interface AdminEntryButtonProps {
  /** The number of tickets, reports and other items that wait for the staff. */
  waiting?: number;
  /**
   * Sets both width and height; the icon inside stays at 21.
   */
  size?: number;
}

/** Opens the staff area. */
export function AdminEntryButton({ waiting = 0, size = 45 }: AdminEntryButtonProps) {
  // The press handler uses `replace`, so the staff area takes the place of the current screen in
  // the history instead of being stacked on it.
  const router = useRouter();
  return (
    <Tap
      userContent
      accessibilityLabel={translate('لوحة التحكم') + (waiting ? ` — ${waiting}` : '')}
      onPress={() => router.replace('/admin')}
      pressedColor={colors.lightSoft}
      style={[
        styles.square,
        { width: size, height: size, borderColor: waiting ? colors.navy : colors.line },
      ]}
    >
      <Icon of={LayoutGrid} size={21} color={colors.navy} />
      <CountBadge count={waiting} style={onCorner} />
    </Tap>
  );
}

const styles = {
  square: {
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: radius.surface,
    backgroundColor: bgTone('#fff'),
  },
} as const;

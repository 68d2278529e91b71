import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { layoutDirection } from '@/platform/direction';

import { Icon, type Glyph } from '../../look/Icon';
import { Tap, type TapProps } from '../../look/primitives';
import { naturalStyle } from '../../look/scale';
import { bgTone, colors } from '../../look/theme';
import { ui } from '../../look/ui';
import { useLeave } from '../useLeave';

/** The height of the bar's row, below the phone's status bar. */
export const TOP_BAR = 56;

interface FloatingBarProps {
  /** Over the page, no longer over the picture. */
  solid: boolean;
  /** What the page is about; shown while solid. */
  title?: ReactNode;
  /** The buttons at the end. */
  children?: ReactNode;
}

/** The way back and the page's own buttons, over its picture. What lies beside them stays touchable. */
export function FloatingBar({ solid, title, children }: FloatingBarProps) {
  const leave = useLeave();
  const { top } = useSafeAreaInsets();
  return (
    <View
      pointerEvents="box-none"
      style={[styles.bar, { paddingTop: top + 1 }, solid && styles.solid]}
    >
      <View pointerEvents="box-none" style={[ui.column, styles.row]}>
        <RoundIcon
          of={layoutDirection.isRtl() ? ChevronRight : ChevronLeft}
          label="رجوع"
          once={false}
          solid={solid}
          onPress={leave}
        />
        <View pointerEvents="none" style={styles.title}>
          {solid ? title : null}
        </View>
        {children}
      </View>
    </View>
  );
}

interface RoundIconProps extends Pick<TapProps, 'once'> {
  label: string;
  onPress: () => void;
  solid: boolean;
  of?: Glyph;
  /** For a button that keeps a state, such as "saved". */
  selected?: boolean;
  busy?: boolean;
  /** In place of a plain icon. */
  children?: ReactNode;
}

/** A button that can be read over any photo. */
export function RoundIcon({
  label,
  onPress,
  solid,
  of,
  selected,
  busy,
  once,
  children,
}: RoundIconProps) {
  return (
    <Tap
      accessibilityLabel={label}
      onPress={onPress}
      selected={selected}
      busy={busy}
      once={once}
      hitSlop={2}
      style={styles.touch}
    >
      <View style={[styles.disc, !solid && (selected ? styles.chosen : styles.overPhoto)]}>
        {of ? <Icon of={of} size={22} color={solid ? colors.navy : '#fff'} /> : children}
      </View>
    </Tap>
  );
}

const styles = {
  // Screen readers begin with what comes first; on Android that is what begins highest, if by a hair.
  bar: { position: 'absolute', top: -1, start: 0, end: 0, zIndex: 1 },
  solid: {
    backgroundColor: bgTone('#fff'),
    borderBottomWidth: 1,
    borderBottomColor: bgTone('#E8EEF0'),
  },
  row: {
    height: TOP_BAR,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 8,
  },
  title: { flex: 1, justifyContent: 'center' },
  touch: naturalStyle({ width: 44, height: 44, alignItems: 'center' } as const),
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  overPhoto: { backgroundColor: 'rgba(8,22,34,0.42)' },
  chosen: { backgroundColor: '#fff' },
} as const;

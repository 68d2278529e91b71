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
  /** Gives the bar a background, for when the page has scrolled and the picture isn't behind the bar. */
  solid: boolean;
  /** Shown only while `solid`. */
  title?: ReactNode;
  /** The buttons at the end. */
  children?: ReactNode;
}

/** The back button and other buttons, over the page's picture. Touches between them reach the picture. */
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
          repeats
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

interface RoundIconProps extends Pick<TapProps, 'repeats'> {
  label: string;
  onPress: () => void;
  solid: boolean;
  of?: Glyph;
  /** For a button that keeps a state, such as "saved". */
  selected?: boolean;
  busy?: boolean;
  /** Drawn instead of the icon `of`. */
  children?: ReactNode;
}

/** A round button that is visible on any photo. */
export function RoundIcon({
  label,
  onPress,
  solid,
  of,
  selected,
  busy,
  repeats,
  children,
}: RoundIconProps) {
  return (
    <Tap
      accessibilityLabel={label}
      onPress={onPress}
      selected={selected}
      busy={busy}
      repeats={repeats}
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
  // One point above the page: TalkBack starts with the highest element, which should be this bar.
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

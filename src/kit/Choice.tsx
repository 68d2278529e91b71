import { useRef } from 'react';
import type {
  LayoutRectangle,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
} from 'react-native';

import { layoutDirection } from '@/platform/direction';

import { Icon, type Glyph } from './Icon';
import { Box, Scroll, Tap, type TapProps } from './primitives';
import { Text } from './Text';
import { colors } from './theme';
import { ui } from './ui';

interface ChoiceProps extends Pick<
  TapProps,
  | 'accessibilityLabel'
  | 'accessibilityHint'
  | 'onLongPress'
  | 'onLayout'
  | 'disabled'
  | 'userContent'
> {
  label: string;
  selected: boolean;
  onPress: () => void;
  icon?: Glyph;
}

export function Choice({ label, selected, icon, ...press }: ChoiceProps) {
  return (
    <Tap
      accessibilityLabel={label}
      {...press}
      selected={selected}
      style={[styles.choice, selected ? styles.selected : ui.chip, icon && styles.withIcon]}
    >
      {icon ? <Icon of={icon} size={18} color={colors.navy} /> : null}
      <Box style={styles.label}>
        <Text
          userContent={press.userContent}
          weight={selected ? 'bold' : 'regular'}
          color={selected ? colors.navy : colors.ink}
        >
          {label}
        </Text>
        {/* As wide as when it is chosen: then nothing around it moves. */}
        {selected ? null : (
          <Text aria-hidden userContent={press.userContent} weight="bold" style={styles.room}>
            {label}
          </Text>
        )}
      </Box>
    </Tap>
  );
}

export interface ChoicesProps<T> {
  label?: string;
  value: T;
  items: readonly { value: T; label: string; disabled?: boolean }[];
  onChange: (value: T) => void;
  /** Where height is dear: the line is moved sideways. */
  oneLine?: boolean;
  /** Such a line on a page: it runs past the page's padding, to the edges of the screen. */
  toEdges?: boolean;
  /** The labels are somebody's own words, in their language. */
  userContent?: boolean;
}

/** One of a few, all in sight; for many there is `Picker`. */
export function Choices<T>({ label, oneLine, ...choices }: ChoicesProps<T>) {
  return (
    <Box style={styles.column}>
      {label ? (
        <Text userContent={choices.userContent} weight="medium">
          {label}
        </Text>
      ) : null}
      {oneLine ? (
        <Line {...choices} />
      ) : (
        <Box style={styles.row}>
          <Each {...choices} />
        </Box>
      )}
    </Box>
  );
}

interface EachProps<T> extends Omit<ChoicesProps<T>, 'label' | 'oneLine'> {
  onChosenLayout?: ChoiceProps['onLayout'];
}

function Each<T>({ value, items, onChange, userContent, onChosenLayout }: EachProps<T>) {
  return items.map((item) => (
    <Choice
      key={String(item.value)}
      userContent={userContent}
      label={item.label}
      selected={item.value === value}
      disabled={item.disabled}
      onPress={() => onChange(item.value)}
      // A browser measures only what was to be measured from the start.
      onLayout={onChosenLayout && ((event) => item.value === value && onChosenLayout(event))}
    />
  ));
}

interface Seen {
  chosen?: LayoutRectangle;
  whole?: number;
  shown?: number;
  /** How far the line has been moved from its start. */
  from?: number;
}

/** Opens where the chosen one can be seen, and brings it into sight when a part of it was pressed. */
function Line<T>({ toEdges = false, ...choices }: EachProps<T>) {
  const view = useRef<ScrollView>(null);
  const known = useRef<Seen>({});
  const brought = useRef<{ value: T }>(null);

  function learn(part: Seen): void {
    const { chosen, whole, shown, from = 0 } = Object.assign(known.current, part);
    if (!chosen || !whole || !shown) return;
    known.current.chosen = undefined;
    // Until another is chosen the line moves under the finger alone.
    if (brought.current?.value === choices.value) return;
    brought.current = { value: choices.value };
    const room = Math.max(0, whole - shown);
    const before = layoutDirection.isRtl() ? whole - chosen.x - chosen.width : chosen.x;
    if (before < from || before + chosen.width > from + shown) {
      const middle = Math.min(room, Math.max(0, before - (shown - chosen.width) / 2));
      view.current?.scrollTo({ x: layoutDirection.scrollX(middle, room), animated: false });
    }
  }

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const room = Math.max(0, contentSize.width - layoutMeasurement.width);
    // The way back is the same.
    known.current.from = layoutDirection.scrollX(contentOffset.x, room);
  }

  return (
    <Scroll
      ref={view}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={toEdges && styles.past}
      onScroll={follow}
      onContentSizeChange={(whole) => learn({ whole })}
      onLayout={({ nativeEvent }) => learn({ shown: nativeEvent.layout.width })}
      contentContainerStyle={[styles.line, toEdges && styles.ends]}
    >
      <Each
        {...choices}
        onChosenLayout={({ nativeEvent }) => learn({ chosen: nativeEvent.layout })}
      />
    </Scroll>
  );
}

const styles = {
  // A long label runs over several lines, not out of its box.
  choice: { maxWidth: '100%' },
  selected: { ...ui.chip, ...ui.selected },
  withIcon: { flexDirection: 'row', gap: 8 },
  label: { flexShrink: 1, alignSelf: 'flex-start', alignItems: 'center' },
  room: { height: 0, opacity: 0 },
  column: { gap: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  line: { gap: 8 },
  past: { marginHorizontal: -20 },
  ends: { paddingHorizontal: 20 },
} as const;

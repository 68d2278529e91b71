import { useEffect, useEffectEvent, useRef } from 'react';
import type { LayoutRectangle, ScrollView } from 'react-native';

import { itemText } from '@/locale/itemText';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

import { Icon, type Glyph } from '../look/Icon';
import { useReducedMotion } from '../look/motion';
import { Box, Scroll, Tap, type TapProps } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { ui } from '../look/ui';

interface ChoiceProps extends Pick<
  TapProps,
  | 'accessibilityLabel'
  | 'accessibilityHint'
  | 'onLongPress'
  | 'onLayout'
  | 'disabled'
  | 'busy'
  | 'userContent'
> {
  label: string;
  selected: boolean;
  onPress: () => void;
  icon?: Glyph;
  /** For a choice as wide as its row. It can't get wider, so no width is reserved for the bold label. */
  wide?: boolean;
  /** The longest text that the label may get later. Its width is reserved, so nothing moves then. */
  longest?: string;
}

export function Choice({
  label,
  selected,
  icon,
  wide,
  longest = selected || wide ? '' : label,
  ...press
}: ChoiceProps) {
  const text = (words: string) => (press.userContent ? words : itemText(words));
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
          {text(label)}
        </Text>
        {/* An invisible bold copy of the label: selecting the choice then doesn't make it wider. */}
        {longest ? (
          <Text aria-hidden userContent={press.userContent} weight="bold" style={styles.room}>
            {text(longest)}
          </Text>
        ) : null}
      </Box>
    </Tap>
  );
}

export interface ChoicesProps<T> {
  label?: string;
  value: T;
  items: readonly ({ value: T } & Pick<ChoiceProps, 'label' | 'longest' | 'disabled' | 'busy'>)[];
  onChange: (value: T) => void;
  /** A single row that scrolls sideways, to save height. */
  oneLine?: boolean;
  /** Doesn't wrap, for choices inside a `HorizontalScroll`. */
  noWrap?: boolean;
  /** Shows the choices as small tiles of equal size in a grid, as for payment methods. */
  asGrid?: boolean;
  /** With `oneLine`: extends past the page's padding to the edges of the screen. */
  toEdges?: boolean;
  /** The labels were written by users and aren't translated. */
  userContent?: boolean;
}

/** Adds a count to a choice's label. Counts load later, so the width of one digit is reserved until then. */
export function withCount<const Item extends { label: string }>(item: Item, count = 0) {
  const label = translate(item.label);
  return {
    ...item,
    label: count ? `${label} (${count})` : label,
    longest: `${label} (${count || 9})`,
  };
}

/** Lets the user choose one of a few visible options. For many options there is `Picker`. */
export function Choices<T>({ label, oneLine, noWrap, asGrid, ...choices }: ChoicesProps<T>) {
  return (
    <Box style={styles.column}>
      {label ? (
        <Text userContent={choices.userContent} weight="medium">
          {label}
        </Text>
      ) : null}
      {oneLine ? (
        <ScrollingRow {...choices} />
      ) : asGrid ? (
        <Grid {...choices} />
      ) : (
        <Box style={[styles.row, noWrap && styles.unbroken]}>
          <ChoiceButtons {...choices} />
        </Box>
      )}
    </Box>
  );
}

interface ChoiceButtonsProps<T> extends Omit<
  ChoicesProps<T>,
  'label' | 'oneLine' | 'noWrap' | 'asGrid'
> {
  onChoiceLayout?: (value: T, layout: LayoutRectangle) => void;
}

function ChoiceButtons<T>({
  value,
  items,
  onChange,
  userContent,
  onChoiceLayout,
}: ChoiceButtonsProps<T>) {
  return items.map((item) => (
    <Choice
      key={String(item.value)}
      userContent={userContent}
      label={item.label}
      longest={item.longest}
      selected={item.value === value}
      disabled={item.disabled}
      busy={item.busy}
      onPress={() => onChange(item.value)}
      onLayout={
        onChoiceLayout && (({ nativeEvent }) => onChoiceLayout(item.value, nativeEvent.layout))
      }
    />
  ));
}

function Grid<T>({ value, items, onChange, userContent }: ChoiceButtonsProps<T>) {
  const cellStyle = items.some(({ label }) => label.length > 16) ? styles.half : styles.third;
  return (
    <Box style={styles.grid}>
      {items.map((item) => {
        const selected = item.value === value;
        return (
          <Box key={String(item.value)} style={cellStyle}>
            <Tap
              accessibilityLabel={item.label}
              userContent={userContent}
              selected={selected}
              disabled={item.disabled}
              busy={item.busy}
              onPress={() => onChange(item.value)}
              style={[selected ? styles.selected : ui.chip, styles.tile]}
            >
              <Text
                userContent={userContent}
                size={13}
                weight={selected ? 'bold' : 'regular'}
                color={selected ? colors.navy : colors.ink}
                style={styles.centred}
              >
                {userContent ? item.label : itemText(item.label)}
              </Text>
            </Tap>
          </Box>
        );
      })}
    </Box>
  );
}

/** Scrolls to the selected choice when the row opens and whenever another one is selected. */
function ScrollingRow<T>({ toEdges = false, ...choices }: ChoiceButtonsProps<T>) {
  const scrollView = useRef<ScrollView>(null);
  const reducedMotion = useReducedMotion();
  const row = useRef({ contentWidth: 0, visibleWidth: 0, fromStart: 0, opened: false });
  const layouts = useRef(new Map<T, LayoutRectangle>());

  function scrollToSelected(): void {
    const { contentWidth, visibleWidth, fromStart, opened } = row.current;
    const layout = layouts.current.get(choices.value);
    if (!contentWidth || !visibleWidth || !layout) return;
    row.current.opened = true;
    const begin = layoutDirection.isRtl() ? contentWidth - layout.x - layout.width : layout.x;
    const end = begin + layout.width;
    const isVisible = begin >= fromStart && end <= fromStart + visibleWidth;
    if (isVisible) return;
    const maxScroll = Math.max(0, contentWidth - visibleWidth);
    const centred = begin - (visibleWidth - layout.width) / 2;
    const x = layoutDirection.scrollX(Math.min(maxScroll, Math.max(0, centred)), maxScroll);
    scrollView.current?.scrollTo({ x, animated: opened && !reducedMotion });
  }

  function updateRow(changes: Partial<typeof row.current>): void {
    Object.assign(row.current, changes);
    if (!row.current.opened) scrollToSelected();
  }

  const showSelected = useEffectEvent(scrollToSelected);
  useEffect(() => showSelected(), [choices.value]);

  return (
    <Scroll
      ref={scrollView}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={toEdges && styles.past}
      onContentSizeChange={(contentWidth) => updateRow({ contentWidth })}
      onLayout={({ nativeEvent }) => updateRow({ visibleWidth: nativeEvent.layout.width })}
      onScroll={({ nativeEvent }) => {
        const { contentWidth, visibleWidth } = row.current;
        // `scrollX` is its own inverse.
        const fromStart = layoutDirection.scrollX(
          nativeEvent.contentOffset.x,
          contentWidth - visibleWidth,
        );
        row.current.fromStart = fromStart;
      }}
      scrollEventThrottle={32}
      contentContainerStyle={[styles.line, toEdges && styles.ends]}
    >
      <ChoiceButtons
        {...choices}
        onChoiceLayout={(value, layout) => {
          layouts.current.set(value, layout);
          updateRow({});
        }}
      />
    </Scroll>
  );
}

const styles = {
  // Makes a long label wrap instead of leaving its box.
  choice: { maxWidth: '100%' },
  selected: { ...ui.chip, ...ui.selected },
  withIcon: { flexDirection: 'row', gap: 8 },
  label: { flexShrink: 1, alignSelf: 'flex-start', alignItems: 'center' },
  room: { height: 0, opacity: 0 },
  column: { gap: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  unbroken: { flexWrap: 'nowrap' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -3 },
  third: { width: '33.3%', padding: 3 },
  half: { width: '49.9%', padding: 3 },
  tile: { flexGrow: 1, paddingVertical: 2, paddingHorizontal: 4 },
  centred: { textAlign: 'center' },
  line: { gap: 8 },
  past: { marginHorizontal: -20 },
  ends: { paddingHorizontal: 20 },
} as const;

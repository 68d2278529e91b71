/*
 * Draws a labelled number slider that holds no value of its own: the value comes in through props,
 * and each change goes out through `onChange`. There are two ways to change it. The buttons and
 * the accessibility actions go through `move`, which counts in steps and clamps, while a touch or
 * drag on the track is turned from a position into a value by `handleTouch`. `Track` keeps just
 * its measured width as state, because touches arrive in pixels.
 */
import { useState } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

interface StepSliderProps {
  label: string;
  value: number;
  min: number;
  max: number;
  step: number;
  /** Formats the value with its unit; as a percentage by default. */
  format?: (value: number) => string;
  /**
   * Also called when the value stays the same, for example at a limit or during a drag within one
   * step.
   */
  onChange: (value: number) => void;
}

/** A slider with a button at each end, which moves it by one step. */
export function StepSlider(props: StepSliderProps) {
  const { label, value, min, max, step, format = percent, onChange } = props;
  // Clamps after adding, so a press at the end does nothing harmful: with a maximum of 90 and a
  // step of 5, 90 + 5 is cut back to 90.
  const move = (steps: number) => onChange(Math.min(max, Math.max(min, value + steps * step)));
  const text = format(value);
  return (
    <Box style={styles.column}>
      <Box style={ui.between}>
        <Text weight="medium">{label}</Text>
        <Text userContent weight="bold" size={16} color={colors.navy}>
          {text}
        </Text>
      </Box>
      <Box style={ui.row}>
        <StepButton
          sign="−"
          label={say(`إنقاص ${label}`, `Decrease ${translate(label).toLowerCase()}`)}
          onPress={() => move(-1)}
        />
        <Track {...props} text={text} move={move} />
        <StepButton
          sign="+"
          label={say(`زيادة ${label}`, `Increase ${translate(label).toLowerCase()}`)}
          onPress={() => move(1)}
        />
      </Box>
    </Box>
  );
}

interface TrackProps extends StepSliderProps {
  /**
   * The value as formatted by the parent, so that screen readers hear what is shown.
   */
  text: string;
  move: (steps: number) => void;
}

function Track({ label, value, min, max, step, text, onChange, move }: TrackProps) {
  // Starts at 1, and layout can't set it lower, because `handleTouch` divides by it.
  const [width, setWidth] = useState(1);
  // Needs `max` above `min`. A value of 45 between 0 and 90 gives "50%".
  const progress = `${((value - min) / (max - min)) * 100}%` as const;

  // Rounds to multiples of `step` counted from zero, so `min` and `max` must be such multiples
  // too. On a track 200 wide from 0 to 90 with a step of 5, a touch at 50 gives 0.25 from the
  // left, or 0.75 in a right-to-left layout. That is 67.5, or 13.5 steps, which becomes 14 steps
  // and a value of 70.
  function handleTouch({ nativeEvent }: GestureResponderEvent) {
    const fromLeft = Math.min(1, Math.max(0, nativeEvent.locationX / width));
    const share = layoutDirection.isRtl() ? 1 - fromLeft : fromLeft;
    onChange(Math.round((min + share * (max - min)) / step) * step);
  }

  return (
    <Box
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={translate(label)}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      aria-valuetext={text}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={({ nativeEvent }) =>
        move(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      onLayout={({ nativeEvent }) => setWidth(Math.max(1, nativeEvent.layout.width))}
      onStartShouldSetResponder={always}
      onMoveShouldSetResponder={always}
      // Keeps the page from scrolling during a drag.
      onResponderTerminationRequest={never}
      onResponderGrant={handleTouch}
      onResponderMove={handleTouch}
      style={styles.touch}
    >
      {/* `locationX` is relative to the touched view, so only the track itself takes touches. */}
      <Box pointerEvents="none" style={styles.bar}>
        <Box style={[styles.fill, { width: progress }]} />
      </Box>
      <Box pointerEvents="none" style={styles.rail}>
        <Box style={[styles.knob, { start: progress }]} />
      </Box>
    </Box>
  );
}

const percent = (value: number) => say(`${value}٪`, `${value}%`);

/**
 * `Track` treats each action other than "increment" as a step down.
 */
const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];
const always = () => true;
const never = () => false;

interface StepButtonProps {
  sign: string;
  label: string;
  onPress: () => void;
}

function StepButton({ sign, label, onPress }: StepButtonProps) {
  return (
    <Tap userContent accessibilityLabel={label} onPress={onPress} style={styles.step}>
      <Text size={20} weight="medium" color={colors.navy}>
        {sign}
      </Text>
    </Tap>
  );
}

/**
 * Also the amount by which the rail is shorter than the track. On a track 222 wide the rail has
 * 200, so at 50% the knob covers 100 to 122, and its centre is that of the track.
 */
const KNOB = 22;

const styles = {
  column: { gap: 4 },
  step: { ...ui.chip, width: 46, paddingHorizontal: 0, paddingVertical: 0, alignItems: 'center' },
  touch: { flex: 1, height: 44, justifyContent: 'center' },
  bar: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: bgTone('#E5E9EC') },
  fill: { height: 8, backgroundColor: colors.accent },
  // Narrower by the knob's width, so that the knob stays on the track.
  rail: { position: 'absolute', start: 0, end: KNOB, height: KNOB },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    borderWidth: 3,
    borderColor: colors.accent,
    backgroundColor: '#fff',
  },
} as const;

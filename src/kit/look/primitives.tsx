import { createContext, use, type ComponentPropsWithRef, type ReactNode } from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { translate } from '@/locale/translate';
import { DOUBLE_TAP_MS } from '@/platform/alerts/types';
import { TextInput } from '@/platform/textInput';

import { usePressInOrder, useTypingInOrder } from './pressOrder';
import { compactStyle, naturalStyle } from './scale';

// React Native's components, with styles scaled by `compactStyle`. Screens use these.

export function Box(props: ComponentPropsWithRef<typeof View>) {
  return <View {...props} style={compactStyle(props.style)} />;
}

/** While the keyboard is open, a tap presses a button at once, instead of only closing the keyboard. */
export function Scroll(props: ComponentPropsWithRef<typeof ScrollView>) {
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...props}
      style={compactStyle(props.style)}
      contentContainerStyle={compactStyle(props.contentContainerStyle)}
    />
  );
}

export function Input({
  editable,
  style,
  value,
  onChangeText,
  onSubmitEditing,
  ...rest
}: ComponentPropsWithRef<typeof TextInput>) {
  const locked = use(IsLockedContext);
  const typingProps = useTypingInOrder(value, onChangeText);
  const submit = usePressInOrder(onSubmitEditing, rest.accessibilityLabel);
  return (
    <TextInput
      {...rest}
      {...typingProps}
      onSubmitEditing={onSubmitEditing && submit}
      editable={locked ? false : editable}
      style={[compactStyle(style), locked && styles.off]}
    />
  );
}

const IsLockedContext = createContext(false);

/**
 * Locks a form `while` it is being sent: nothing inside can be pressed or edited, so it shows what was sent.
 */
export function Locked({ while: sending, children }: { while: boolean; children: ReactNode }) {
  return <IsLockedContext value={use(IsLockedContext) || sending}>{children}</IsLockedContext>;
}

export interface TapProps extends Omit<
  ComponentPropsWithRef<typeof Pressable>,
  'style' | 'disabled' | 'children'
> {
  children?: ReactNode;
  /** In Arabic; it is translated for screen readers. Without it they read the texts inside. */
  accessibilityLabel?: string;
  /** The label was written by a user, or is translated already: it is read out as it is. */
  userContent?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The background while pressed; without it the content fades a little. */
  pressedColor?: string;
  /** Fades the button and ignores presses. */
  disabled?: boolean;
  /** Like `disabled`, while a task is running. A press that came in the moment before still counts. */
  busy?: boolean;
  /** A double tap is one press. By default, quick taps on the same button all count. */
  once?: boolean;
  /** A quick tap counts even on a new button with the same label: three taps on "back" go back three pages. */
  repeats?: boolean;
  selected?: boolean;
  expanded?: boolean;
  checked?: boolean;
}

/**
 * The name of the item that the buttons inside belong to, in the user's language. Screen readers say it after
 * a button's label, to tell ten "delete" buttons apart.
 */
export const ItemNameContext = createContext('');

/**
 * Anything that can be pressed; a button by default. It is at least 44 points wide and high. The second tap
 * of a double tap doesn't press another button that the first tap has brought under the finger.
 */
export function Tap({
  accessibilityLabel,
  userContent = false,
  style,
  pressedColor,
  disabled = false,
  busy = false,
  once,
  repeats,
  selected,
  expanded,
  checked,
  onPress,
  ...rest
}: TapProps) {
  const isInactive = use(IsLockedContext) || disabled || busy;
  const itemName = use(ItemNameContext);
  // With `once`, the label may change with the input, as in "Show 12 results": it is still the same button.
  const identity = once ? itemName : [itemName, accessibilityLabel ?? rest.children];
  const press = usePressInOrder(disabled ? null : onPress, identity);
  const ownStyle = compactStyle(style);
  const base = runsInRow(ownStyle) ? styles.row : styles.column;
  const pressedStyle = pressedColor ? { backgroundColor: pressedColor } : styles.pressed;
  return (
    <Pressable
      accessibilityRole="button"
      {...pressTiming}
      // Without a label screen readers read the texts inside, and this value would replace them.
      accessibilityValue={accessibilityLabel && itemName ? { text: itemName } : undefined}
      {...rest}
      onPress={
        onPress &&
        ((event) => {
          const label = `${itemName} ${accessibilityLabel}`;
          if (acceptPress(event, label, { once, repeats })) press(event);
        })
      }
      accessibilityLabel={
        accessibilityLabel && !userContent ? translate(accessibilityLabel) : accessibilityLabel
      }
      disabled={isInactive}
      aria-disabled={isInactive}
      // Android would never stop saying "busy" for a button without a label.
      aria-busy={accessibilityLabel ? busy : undefined}
      aria-selected={selected}
      aria-expanded={expanded}
      aria-checked={checked}
      style={({ pressed }) => [base, ownStyle, pressed && pressedStyle, isInactive && styles.off]}
    />
  );
}

/** The last press that had an effect. */
let lastPress = {
  time: -Infinity,
  x: 0,
  y: 0,
  view: null as unknown,
  label: '',
  ignoreUntil: -Infinity,
  tappedAgain: false,
};

/**
 * Returns whether a press is meant for this button, and not for another one that was there a moment before. A
 * press that counts is remembered for the next call.
 *
 * Elements other than `Tap` have to call this, too, if pressing them may bring a button under the finger.
 */
export function acceptPress(
  event: GestureResponderEvent,
  label: string,
  { once = false, repeats = false }: Pick<TapProps, 'once' | 'repeats'>,
): boolean {
  const { x, y, time } = touchOf(event);
  // Presses of keyboards and screen readers have no position.
  if (!x && !y) return true;
  const { currentTarget: view } = event;
  const isSecond =
    isNearLastPress(x, y) &&
    (Math.abs(time - lastPress.time) < DOUBLE_TAP_MS || time < lastPress.ignoreUntil);
  // Lists reuse the views of a removed row for the next one, so the view alone doesn't identify the button.
  const isOther = label !== lastPress.label || (view !== lastPress.view && !repeats);
  const isTooMuch = isSecond && (once || isOther);
  if (isTooMuch) lastPress.time = time;
  else lastPress = { time, x, y, view, label, ignoreUntil: -Infinity, tappedAgain: false };
  return !isTooMuch;
}

/** Called by the root view when a touch ends, because busy buttons don't report touches. */
export function recordTouch(event: GestureResponderEvent): void {
  const { x, y, time } = touchOf(event);
  if (time > lastPress.time && isNearLastPress(x, y)) lastPress.tappedAgain = true;
}

/**
 * Call this when a press starts a task, and the returned function when the task has succeeded. Taps at the
 * same place are then ignored for a moment: impatient users still mean the old button, not what has appeared
 * there.
 */
export function trackPressTask(): () => void {
  const press = lastPress;
  const startTime = performance.now();
  return () => {
    const now = performance.now();
    const pressedElsewhere = lastPress.view !== press.view || lastPress.label !== press.label;
    if (now - startTime < DOUBLE_TAP_MS || pressedElsewhere) return;
    const isImpatient = lastPress.tappedAgain || lastPress !== press;
    lastPress.ignoreUntil = now + (isImpatient ? 800 : 300);
  };
}

function touchOf(event: GestureResponderEvent) {
  const { pageX: x, pageY: y, timestamp } = event?.nativeEvent ?? {};
  // The time of the touch itself. A busy phone delivers the event later.
  return { x, y, time: timestamp ?? event?.timeStamp };
}

const isNearLastPress = (x: number, y: number) =>
  Math.hypot(x - lastPress.x, y - lastPress.y) < MAX_DOUBLE_TAP_DISTANCE;

const MAX_DOUBLE_TAP_DISTANCE = 24;

/**
 * Shows at once that a button is pressed, in a browser, too. The pressed style stays 100 ms longer, so that
 * the page that the press opens renders first.
 */
const pressTiming: object = { delayPressIn: 0, delayPressOut: 100 };

function runsInRow(style: StyleProp<ViewStyle>): boolean {
  return StyleSheet.flatten(style)?.flexDirection?.startsWith('row') ?? false;
}

const fingertip = { minWidth: 44, minHeight: 44 } as const;

const styles = {
  column: naturalStyle({ ...fingertip, justifyContent: 'center' } as const),
  row: naturalStyle({ ...fingertip, alignItems: 'center' } as const),
  pressed: { opacity: 0.6 },
  off: { opacity: 0.55 },
};

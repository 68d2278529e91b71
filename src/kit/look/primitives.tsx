import {
  createContext,
  isValidElement,
  use,
  useLayoutEffect,
  useRef,
  useState,
  type ComponentPropsWithRef,
  type ReactNode,
} from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type TextInputSubmitEditingEvent,
  type ViewStyle,
} from 'react-native';

import { translate } from '@/locale/translate';
import { DOUBLE_TAP_MS } from '@/platform/alerts/types';
import { TextInput } from '@/platform/textInput';

import { compactStyle, naturalStyle } from './scale';

// The toolkit's views with their styles already scaled. Screens build on these.

export function Box(props: ComponentPropsWithRef<typeof View>) {
  return <View {...props} style={compactStyle(props.style)} />;
}

/** While the keyboard is open, the first tap already counts. */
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
  onChangeText,
  onSubmitEditing,
  ...rest
}: ComponentPropsWithRef<typeof TextInput>) {
  const locked = use(IsLocked);
  const submit = useWhenDrawn(onSubmitEditing, rest.accessibilityLabel);
  const [, draw] = useState({});
  // Each time it is drawn anew, and when it goes.
  useLayoutEffect(() => () => {
    isLetterDue = false;
  });
  return (
    <TextInput
      {...rest}
      onChangeText={(text) => {
        isLetterDue = true;
        draw({});
        onChangeText?.(text);
      }}
      onSubmitEditing={onSubmitEditing && submit}
      editable={locked ? false : editable}
      style={[compactStyle(style), locked && styles.off]}
    />
  );
}

/** Something was typed that isn't drawn yet. */
let isLetterDue = false;

/**
 * A busy phone hands over the last letter and the press that sends it in one go: the press waits until the
 * letter is drawn, and does what the button does by then. Where that says something else by now, as a list
 * uses its rows again, it does what it did when it was pressed.
 */
function useWhenDrawn<Event extends GestureResponderEvent | TextInputSubmitEditingEvent>(
  act: ((event: Event) => void) | null | undefined,
  says: ReactNode,
) {
  const drawn = useRef({ act, says });
  useLayoutEffect(() => {
    drawn.current = { act, says };
  });
  return (event: Event) => {
    if (!isLetterDue) return act?.(event);
    event.persist();
    onceDrawn(() => {
      const now = drawn.current;
      (wordsOf(now.says) === wordsOf(says) ? now.act : act)?.(event);
    });
  };
}

const onceDrawn = (act: () => void) => setTimeout(() => (isLetterDue ? onceDrawn(act) : act()));

function wordsOf(node: ReactNode): string {
  if (Array.isArray(node)) return node.map(wordsOf).join(' ');
  if (isValidElement<{ children?: ReactNode }>(node)) return wordsOf(node.props.children);
  return String(node);
}

const IsLocked = createContext(false);

/**
 * Locks a form `while` it is being sent: nothing inside can be pressed or written in, so
 * that what people see is what was sent.
 */
export function Locked({ while: sending, children }: { while: boolean; children: ReactNode }) {
  return <IsLocked value={use(IsLocked) || sending}>{children}</IsLocked>;
}

export interface TapProps extends Omit<
  ComponentPropsWithRef<typeof Pressable>,
  'style' | 'disabled' | 'children'
> {
  children?: ReactNode;
  /** Arabic; read out translated. Without it the texts inside are read. */
  accessibilityLabel?: string;
  /** The label holds a user's own words: read them as they are. */
  userContent?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The background while pressed; without it the content fades a little. */
  pressedColor?: string;
  /** Faded, and presses are ignored. */
  disabled?: boolean;
  /** As `disabled`, while something is under way. */
  busy?: boolean;
  /**
   * Two quick taps are one press. With `false` each counts, on the next page's button of this name as
   * well: three taps on the way back lead back three pages.
   */
  once?: boolean;
  selected?: boolean;
  expanded?: boolean;
  checked?: boolean;
}

/**
 * The one among many that the buttons inside belong to, in the user's language: a screen reader says
 * it after their names, so that ten times "delete" are ten things.
 */
export const About = createContext('');

/**
 * Everything that can be pressed: a button unless it says otherwise, never smaller than a
 * fingertip, its content in the vertical middle. The second of two quick taps never hits what the
 * first has brought under the finger.
 */
export function Tap({
  accessibilityLabel,
  userContent = false,
  style,
  pressedColor,
  disabled = false,
  busy = false,
  once,
  selected,
  expanded,
  checked,
  onPress,
  ...rest
}: TapProps) {
  const off = use(IsLocked) || disabled || busy;
  const about = use(About);
  // A form's button may name what was typed, as the number of results, and means it all the same.
  const says = once ? about : [about, accessibilityLabel ?? rest.children];
  const press = useWhenDrawn(off ? null : onPress, says);
  const own = compactStyle(style);
  const base = runsInRow(own) ? styles.row : styles.column;
  const pressedStyle = pressedColor ? { backgroundColor: pressedColor } : styles.pressed;
  return (
    <Pressable
      accessibilityRole="button"
      {...atOnce}
      // Without a label of its own the texts inside are read, and this would silence them.
      accessibilityValue={accessibilityLabel && about ? { text: about } : undefined}
      {...rest}
      onPress={
        onPress &&
        ((event) => isPress(event, `${about} ${accessibilityLabel}`, once) && press(event))
      }
      accessibilityLabel={
        accessibilityLabel && !userContent ? translate(accessibilityLabel) : accessibilityLabel
      }
      disabled={off}
      aria-disabled={off}
      // Android would go on calling a button without a label "busy".
      aria-busy={accessibilityLabel ? busy : undefined}
      aria-selected={selected}
      aria-expanded={expanded}
      aria-checked={checked}
      style={({ pressed }) => [base, own, pressed && pressedStyle, off && styles.off]}
    />
  );
}

/** The last press that did something, and what became of it. */
let last = {
  at: -Infinity,
  x: 0,
  y: 0,
  on: null as unknown,
  label: '',
  until: -Infinity,
  inVain: false,
};

/**
 * Whether a press means this button, not one that stood there or what it said a moment before. What is
 * tapped without being a `Tap` asks, too: it may bring something else under the finger.
 */
export function isPress(event: GestureResponderEvent, label: string, once?: boolean): boolean {
  const { x, y, at } = fingerOf(event);
  // A keyboard and a screen reader press without a place.
  if (!x && !y) return true;
  const { currentTarget: on } = event;
  const isSecond = isThere(x, y) && (Math.abs(at - last.at) < DOUBLE_TAP_MS || at < last.until);
  // A long list draws the next row with the views of the one that has gone.
  const isOther = label !== last.label || (on !== last.on && once !== false);
  const isTooMuch = isSecond && (once || isOther);
  if (isTooMuch) last.at = at;
  else last = { at, x, y, on, label, until: -Infinity, inVain: false };
  return !isTooMuch;
}

/** For the root view, which hears every touch that ends: those on a busy button reach nobody else. */
export function hearTouch(event: GestureResponderEvent): void {
  const { x, y, at } = fingerOf(event);
  if (at > last.at && isThere(x, y)) last.inVain = true;
}

/**
 * For what the last press has begun. Whoever taps until something happens taps on until they see it: once
 * the function that this gives says that it is done, the place still means that press for a moment.
 */
export function beginsByPress(): () => void {
  const press = last;
  const began = performance.now();
  return () => {
    const now = performance.now();
    // Whoever has pressed something else meanwhile has gone on.
    const hasGoneOn = last.on !== press.on || last.label !== press.label;
    if (now - began < DOUBLE_TAP_MS || hasGoneOn) return;
    last.until = now + (last.inVain || last !== press ? 800 : 300);
  };
}

function fingerOf(event: GestureResponderEvent) {
  const { pageX: x, pageY: y, timestamp } = event?.nativeEvent ?? {};
  // When the finger was there: a busy phone hears of it later.
  return { x, y, at: timestamp ?? event?.timeStamp };
}

const isThere = (x: number, y: number) => Math.hypot(x - last.x, y - last.y) < FINGER;

/** How far apart two taps of one finger may be. */
const FINGER = 24;

/**
 * A browser would wait before it shows the press; a phone doesn't. What the press opens comes before
 * the button's old look.
 */
const atOnce: object = { delayPressIn: 0, delayPressOut: 100 };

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

import { useEffect, useImperativeHandle, useRef, useState, type ComponentProps } from 'react';
import { Pressable, StyleSheet, TextInput as Field, View } from 'react-native';

import { hasArabic } from '@/lib/ltr';

import type { TextInput as Input } from './types';

export const TextInput: Input = (props) =>
  props.multiline ? <Field {...props} /> : <Line {...props} />;

/**
 * Android believes that a line can be scrolled: it would keep every finger, and no page could be moved
 * from there. Until somebody writes in it, a cover hears the taps and leaves all else to the page. It
 * lies over the field, not around it: that would hide the field from a screen reader's finger.
 *
 * A line shows the place of its caret. That rests at the beginning, and goes to the end with the focus,
 * where people write on.
 */
function Line({ ref, onFocus, onBlur, ...rest }: ComponentProps<Input>) {
  const { value = '', placeholder = '', selectTextOnFocus } = rest;
  const field = useRef<Field>(null);
  /**
   * As Android has it. The toolkit knows it sooner, and forgets it when somebody searches in a panel: that
   * is a window of its own, and the page under it keeps its focus.
   */
  const [focused, setFocused] = useState(false);
  /** The value that has been shown from its beginning. */
  const shown = useRef<string>(null);
  // Told to take the keyboard while it is off, it would never ask for it again.
  const isOff = rest.editable === false;
  const isCovered = isOff || !focused;

  const putCaret = (at: number) => field.current?.setSelection(at, at);

  function focus() {
    // A tap where somebody writes asks for the focus again.
    if (!focused) putCaret(value.length);
    Field.State.focusTextInput(field.current!);
  }
  useImperativeHandle(ref, () => Object.assign(field.current!, { focus }));

  // Not in `onBlur`: what is told before the last letter is known here, Android ignores.
  useEffect(() => (focused ? () => putCaret(0) : undefined), [focused]);

  const { flex, alignSelf } = StyleSheet.flatten(rest.style) ?? {};
  return (
    // In a row it takes the place of the field.
    <View style={flex ? { flexDirection: 'row', flex, alignSelf } : null}>
      <Field
        {...rest}
        ref={field}
        placeholder={
          isFromLeft(rest) && hasArabic(placeholder) ? `\u2067${placeholder}\u2069` : placeholder
        }
        // Android doesn't read it: it tells whoever inspects the screen that no finger is meant for the field.
        pointerEvents={isCovered ? 'none' : 'auto'}
        onFocus={(event) => {
          setFocused(true);
          // Android gives the focus by itself, too: to a screen reader, and to a keyboard with keys.
          if (!selectTextOnFocus) putCaret(value.length);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        // Android puts the caret behind each value that comes, after whatever it was told before.
        onScroll={() => {
          // Only once: a screen reader that reads by letters moves the caret, too.
          if (focused || field.current?.isFocused() || shown.current === value) return;
          shown.current = value;
          putCaret(0);
        }}
      />
      {isCovered ? (
        <Pressable
          aria-hidden
          accessible={false}
          focusable={false}
          disabled={isOff}
          onPress={focus}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </View>
  );
}

/** Android runs passwords and telephone numbers from the left, and their hints with them. */
const isFromLeft = ({ secureTextEntry, keyboardType }: ComponentProps<Input>) =>
  secureTextEntry || keyboardType === 'phone-pad';

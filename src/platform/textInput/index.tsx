import { useEffect, useImperativeHandle, useRef, useState, type ComponentProps } from 'react';
import { Pressable, StyleSheet, TextInput as Field, View } from 'react-native';

import { hasArabic } from '@/lib/ltr';

import type { TextInput as Input } from './types';

export const TextInput: Input = (props) =>
  props.multiline ? <Field {...props} /> : <OneLineField {...props} />;

/**
 * A one-line text field. On Android, touches on it only scroll the field's text, never the page. So an
 * invisible cover lies over the field until it has the focus: a tap on the cover focuses the field, and other
 * touches scroll the page. The cover is the field's sibling: a parent would hide it from screen readers.
 *
 * Android scrolls a field to its caret. So the caret stays at the start of the text, and moves to the end
 * with the focus.
 */
function OneLineField({ ref, onFocus, onBlur, ...rest }: ComponentProps<Input>) {
  const { value = '', placeholder = '', selectTextOnFocus } = rest;
  const field = useRef<Field>(null);
  /**
   * Whether Android has given this field the focus. React Native's own `isFocused` changes earlier, and turns
   * false when a field in a panel gets the focus, although Android keeps this one focused below the panel.
   */
  const [focused, setFocused] = useState(false);
  /** The last value that was scrolled to its start. */
  const scrolledValue = useRef<string>(null);
  // A disabled field that was once asked to focus would never open the keyboard again.
  const isDisabled = rest.editable === false;
  const isCovered = isDisabled || !focused;

  const putCaret = (position: number) => field.current?.setSelection(position, position);

  function focus() {
    // A tap on the focused field must leave the caret where it is.
    if (!focused) putCaret(value.length);
    Field.State.focusTextInput(field.current!);
  }
  useImperativeHandle(ref, () => Object.assign(field.current!, { focus }));

  // Moves the caret when the field has lost the focus. `onBlur` would be too early: Android ignores a
  // selection that is set before React knows the last letter typed.
  useEffect(() => {
    if (!focused) return;
    return () => putCaret(0);
  }, [focused]);

  const needsDirection = startsLeft(rest) && hasArabic(placeholder);
  const { flex, alignSelf } = StyleSheet.flatten(rest.style) ?? {};
  return (
    // The wrapper takes the field's place in a row.
    <View style={flex ? { flexDirection: 'row', flex, alignSelf } : null}>
      <Field
        {...rest}
        ref={field}
        placeholder={needsDirection ? `\u2067${placeholder}\u2069` : placeholder}
        // Android ignores this prop. It tells tests and inspectors that touches don't reach the field.
        pointerEvents={isCovered ? 'none' : 'auto'}
        onFocus={(event) => {
          setFocused(true);
          // Screen readers and hardware keyboards give the focus without calling `focus`.
          if (!selectTextOnFocus) putCaret(value.length);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        // Android moves the caret behind each new value and scrolls there.
        onScroll={() => {
          // Only once for each value: a screen reader that reads letter by letter moves the caret, too.
          if (focused || field.current?.isFocused() || scrolledValue.current === value) return;
          scrolledValue.current = value;
          putCaret(0);
        }}
      />
      {isCovered ? (
        <Pressable
          aria-hidden
          accessible={false}
          focusable={false}
          disabled={isDisabled}
          onPress={focus}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </View>
  );
}

/** Android aligns passwords and phone numbers to the left, and their placeholders with them. */
const startsLeft = ({ secureTextEntry, keyboardType }: ComponentProps<Input>) =>
  secureTextEntry || keyboardType === 'phone-pad';

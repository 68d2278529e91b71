import { useImperativeHandle, useRef, useState, type ComponentProps } from 'react';
import { Pressable, StyleSheet, TextInput as Field, View } from 'react-native';

import type { TextInput as Input } from './types';

/**
 * Android believes that a line can be scrolled unless it stands on the left: it would keep every finger,
 * and no page could be moved from there.
 */
export const TextInput: Input = (props) => {
  const isLeft = StyleSheet.flatten(props.style)?.textAlign === 'left';
  return props.multiline || isLeft ? <Field {...props} /> : <CoveredField {...props} />;
};

/**
 * Until somebody writes in it, a cover hears the taps and leaves all else to the page. It lies over the
 * field, not around it: that would hide the field from a screen reader's finger.
 */
function CoveredField({ ref, onFocus, onBlur, ...rest }: ComponentProps<Input>) {
  const field = useRef<Field>(null);
  useImperativeHandle(ref, () => field.current as Field);
  const [focused, setFocused] = useState(false);
  // Told to take the keyboard while it is off, it would never ask for it again.
  const isOff = rest.editable === false;
  const isCovered = isOff || !focused;
  const { flex, alignSelf } = StyleSheet.flatten(rest.style) ?? {};
  return (
    // In a row it takes the place of the field.
    <View style={flex ? { flexDirection: 'row', flex, alignSelf } : null}>
      <Field
        {...rest}
        ref={field}
        // Android doesn't read it: it tells whoever inspects the screen that no finger is meant for the field.
        pointerEvents={isCovered ? 'none' : 'auto'}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
      />
      {isCovered ? (
        <Pressable
          aria-hidden
          accessible={false}
          focusable={false}
          disabled={isOff}
          onPress={() => field.current?.focus()}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </View>
  );
}

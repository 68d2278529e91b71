/*
 * Draws a text field and, where the browser can't fit a multiline one to its content, sets the
 * height itself when `value` changes.
 */
import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { TextInput as Field } from 'react-native';

import type { TextInput as Input } from './types';

/** Multiline fields grow with their text, as on a phone, even in browsers without `field-sizing`. */
export const TextInput: Input = (props) =>
  props.multiline && !GROWS_BY_ITSELF ? <GrowingField {...props} /> : <Field {...props} />;

const GROWS_BY_ITSELF = CSS.supports('field-sizing', 'content');

const GrowingField: Input = ({ ref, ...props }) => {
  const field = useRef<Field & HTMLTextAreaElement>(null);
  useImperativeHandle(ref, () => field.current!);
  // A layout effect runs before the browser paints, so the old height never shows with the new
  // text.
  useLayoutEffect(() => {
    const { style, scrollHeight, clientHeight, offsetHeight } = field.current!;
    if (!props.value) style.height = '';
    else if (scrollHeight > clientHeight) {
      // `scrollHeight` leaves out the borders, so they are added: 80 + 42 - 40 gives 82px.
      style.height = `${scrollHeight + offsetHeight - clientHeight}px`;
    }
  }, [props.value]);
  return <Field {...props} ref={field} numberOfLines={1} />;
};

import type { TextProps } from 'react-native';

/** Returns props that limit a text to this many lines and end it with a whole word. */
export type CutAtWords = (lines: number) => Pick<TextProps, 'numberOfLines' | 'ellipsizeMode'> & {
  style?: object;
};

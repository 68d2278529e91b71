import type { TextProps } from 'react-native';

/** What keeps a text to so many lines and ends it with a whole word. */
export type CutAtWords = (lines: number) => Pick<TextProps, 'numberOfLines' | 'ellipsizeMode'> & {
  style?: object;
};

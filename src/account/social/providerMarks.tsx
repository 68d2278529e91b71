/*
 * Supplies the providers' marks as glyphs, so that a button can render them all with the same size
 * and color props. The letters ignore the color they are given, while the apple shape is filled
 * with it.
 */
import { Path, Svg } from 'react-native-svg';

import type { Glyph } from '@/kit/look/Icon';
import { Text } from '@/kit/look/Text';

/** Logos of the sign-in providers. The letters have the brands' own colors. */
export const PROVIDER_MARKS: Readonly<Record<string, Glyph>> = {
  google: letter('G', '#4285F4'),
  apple: ({ size = 20, color }) => (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path d={APPLE} fill={color} />
    </Svg>
  ),
  facebook: letter('f', '#1877F2'),
};

function letter(text: string, color: string): Glyph {
  return function Letter({ size = 20 }) {
    // The line is slightly taller than the letter: size 20 gives a font size of 22 on a line of
    // 24.
    return (
      <Text
        natural
        userContent
        aria-hidden
        weight="black"
        size={size * 1.1}
        color={color}
        style={{ lineHeight: size * 1.2 }}
      >
        {text}
      </Text>
    );
  };
}

/**
 * Read only when the mark renders, so it can be defined below PROVIDER_MARKS.
 */
const APPLE =
  'M12 7.2C13.4 7.2 14.3 6.2 16.2 6.2C18 6.2 19.4 7.1 20.2 8.4C17.6 9.9 18 13.6 20.8 14.7C20 17.3 18 20.8 15.9 20.8C14.5 20.8 13.9 19.9 12.2 19.9C10.5 19.9 9.8 20.8 8.5 20.8C6 20.8 3.4 16.3 3.4 12.3C3.4 8.6 5.8 6.2 8.3 6.2C10 6.2 11 7.2 12 7.2ZM15.4 1.6C15.5 3.6 13.9 5.5 11.9 5.6C11.8 3.7 13.5 1.8 15.4 1.6Z';

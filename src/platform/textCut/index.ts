import type { CutAtWords } from './types';

// With dots at its end the phone would cut inside a word.
export const cutAtWords: CutAtWords = (lines) => ({
  numberOfLines: lines,
  ellipsizeMode: 'clip',
});

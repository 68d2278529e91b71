import type { CutAtWords } from './types';

// With an ellipsis Android would cut inside a word.
export const cutAtWords: CutAtWords = (lines) => ({
  numberOfLines: lines,
  ellipsizeMode: 'clip',
});

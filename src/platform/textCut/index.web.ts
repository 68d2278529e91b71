import type { CutAtWords } from './types';

export const cutAtWords: CutAtWords = (lines) => (cuts[lines] ??= { style: cut(lines) });

const cuts: Record<number, { style: object }> = {};

/** `lh` is the height of one of its lines. */
const cut = (lines: number) => ({ maxHeight: `${lines}lh`, overflow: 'hidden' });

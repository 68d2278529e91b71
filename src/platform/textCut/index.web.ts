import type { CutAtWords } from './types';

export const cutAtWords: CutAtWords = (lines) => (cuts[lines] ??= { style: cut(lines) });

const cuts: Record<number, { style: object }> = {};

/** The CSS unit `lh` is the height of a line. */
const cut = (lines: number) => ({ maxHeight: `${lines}lh`, overflow: 'hidden' });

/**
 * The size at which a figure stands whole on its line, where `most` characters do at full size. A phone
 * would shrink it by itself; a browser cuts it, and half a number is another number.
 */
export const fitting = (size: number, figure: string, most: number): number =>
  size * Math.min(1, Math.max(0.4, most / figure.length));

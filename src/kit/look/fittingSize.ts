/**
 * Returns a font size at which `figure` fits on its line. Up to `fullSizeLength` characters fit at `size`.
 * Android could shrink the text by itself, but a browser would cut the number.
 */
export const fittingSize = (size: number, figure: string, fullSizeLength: number): number =>
  size * Math.min(1, Math.max(0.4, fullSizeLength / figure.length));

/*
 * The SVG paths of the brand symbol: two overlapping shapes, with a gap around the front one. The app's
 * marks and the launcher icon are drawn from them.
 */

/** Width and height of the SVG's view box. */
export const VIEW_SIZE = 96;
export const BACK_SHAPE =
  'M12.9 47A10 10 0 0 1 20.9 38.7L48 33.6A10 10 0 0 1 59.8 45L55.1 74A10 10 0 0 1 47.1 82.3L20 87.4A10 10 0 0 1 8.2 76Z';
export const FRONT_SHAPE =
  'M40.9 22A10 10 0 0 1 48.9 13.7L76 8.6A10 10 0 0 1 87.8 20L83.1 49A10 10 0 0 1 75.1 57.3L48 62.4A10 10 0 0 1 36.2 51Z';
/** Width of the gap. */
export const GAP_WIDTH = 5;
export const BRAND_NAVY = '#122C46';

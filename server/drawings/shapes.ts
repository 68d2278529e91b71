/** SVG shapes for pictures that are 400 wide and 300 high. */

export const box = (x: number, y: number, w: number, h: number, fill: string, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${radius}" fill="${fill}"/>`;

export const dot = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;

export const shape = (path: string, fill: string) => `<path d="${path}" fill="${fill}"/>`;

/**
 * SVG fills a path by default, so fill has to be none here. Round caps reach half the width beyond
 * both ends: 3 units for a width of 6.
 */
export const line = (path: string, colour: string, width = 3) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The stroke lies half inside and half outside the radius: radius 33 with width 11 covers 27.5 to
 * 38.5.
 */
export const ring = (x: number, y: number, radius: number, colour: string, width: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

/**
 * The opacity applies to the group as a whole, so overlapping parts inside it do not show through
 * each other.
 */
export const faint = (part: string, opacity: number) => `<g opacity="${opacity}">${part}</g>`;

/** Moves, turns and scales a part around its own origin. */
export const place = (part: string, x: number, y: number, angle = 0, scale = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${scale})">${part}</g>`;

/**
 * Turns x into 400 - x, so a part at 30 lands at 370.
 */
export const mirrored = (part: string) => `<g transform="translate(400 0) scale(-1 1)">${part}</g>`;

/**
 * Passes indexes from 0 and joins without a separator; a count of 0 gives an empty string.
 */
export const times = (count: number, part: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => part(index)).join('');

/** The soft shadow of something that stands on the ground. */
export const shadow = (x: number, y: number, rx: number, ry = rx / 8) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#shadow)"/>`;

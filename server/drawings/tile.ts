import { project } from '@/locale/geometry';

import { SEAS, ISLANDS, NILE } from './geography';
import { box, faint, line, shape } from './shapes';

const SIZE = 256;
const LAND = '#F3F0E8';
const WATER = '#A9CFDD';

/** The two angles in which all invented streets run. */
const DIRECTIONS = [0.31, 0.31 + Math.PI / 2];

/** Draws a map tile: the real Nile and coasts, with invented streets. */
export function drawTile(zoom: number, x: number, y: number): string {
  const [left, top] = [x * SIZE, y * SIZE];
  const path = (points: readonly (readonly [number, number])[]) =>
    points
      .map(([lat, lng], index) => {
        const pixel = project({ lat, lng }, zoom);
        return `${index ? 'L' : 'M'}${(pixel.x - left).toFixed(1)} ${(pixel.y - top).toFixed(1)}`;
      })
      .join('');
  // The river is about half a kilometre wide, and at least 1.5 pixels.
  const riverWidth = Math.max(1.5, 2 ** zoom / 230);
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}">` +
    box(0, 0, SIZE, SIZE, LAND) +
    parks(zoom, left, top) +
    (zoom > 8 ? streets(left, top) : '') +
    SEAS.map((sea) => shape(`${path(sea)}Z`, WATER)).join('') +
    ISLANDS.map((island) => shape(`${path(island)}Z`, LAND)).join('') +
    NILE.map((branch) => line(path(branch), WATER, riverWidth)).join('') +
    '</svg>'
  );
}

/** The streets that cross this tile, the widest ones on top. */
function streets(left: number, top: number): string {
  const streetKinds = [
    { every: 32, width: 1.5, colour: '#FFFFFF' },
    { every: 128, width: 4, colour: '#FFFFFF' },
    { every: 512, width: 7, colour: '#F6DFA8' },
  ];
  return streetKinds
    .map(({ every, width, colour }) =>
      DIRECTIONS.map((angle) => {
        const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
        const cornerDistances = [0, SIZE].flatMap((dx) =>
          [0, SIZE].map((dy) => (left + dx) * cos + (top + dy) * sin),
        );
        const first = Math.ceil(Math.min(...cornerDistances) / every);
        const last = Math.floor(Math.max(...cornerDistances) / every);
        let lines = '';
        for (let street = first; street <= last; street++) {
          // Leaves out some streets, so that the blocks differ in size.
          if (every === 32 && Math.abs(Math.imul(street, 2654435761)) % 5 < 2) continue;
          // Draws the street from its point nearest to the tile's middle, in both directions beyond the tile.
          const [middleX, middleY] = [left + SIZE / 2, top + SIZE / 2];
          const distance = street * every - (middleX * cos + middleY * sin);
          const [x, y] = [SIZE / 2 + distance * cos, SIZE / 2 + distance * sin];
          lines += `M${(x - sin * 400).toFixed(1)} ${(y + cos * 400).toFixed(1)}L${(x + sin * 400).toFixed(1)} ${(y - cos * 400).toFixed(1)}`;
        }
        return lines && line(lines, colour, width);
      }).join(''),
    )
    .join('');
}

/** Draws some blocks between the wide streets as parks. */
function parks(zoom: number, left: number, top: number): string {
  if (zoom < 11) return '';
  const [cos, sin] = [Math.cos(DIRECTIONS[0]!), Math.sin(DIRECTIONS[0]!)];
  const [middleX, middleY] = [left + SIZE / 2, top + SIZE / 2];
  // The block in the middle of the tile, counted along both directions of the streets.
  const column = Math.floor((middleX * cos + middleY * sin) / 128);
  const row = Math.floor((middleY * cos - middleX * sin) / 128);
  let blocks = '';
  for (let i = column - 2; i <= column + 2; i++) {
    for (let j = row - 2; j <= row + 2; j++) {
      const isPark = Math.abs(Math.imul(i * 73 + j * 151, 2654435761)) % 9 === 0;
      if (!isPark) continue;
      const corner = (a: number, b: number) => {
        const [along, across] = [(i + a) * 128, (j + b) * 128];
        return `${(along * cos - across * sin - left).toFixed(1)} ${(along * sin + across * cos - top).toFixed(1)}`;
      };
      blocks += `M${corner(0, 0)}L${corner(1, 0)}L${corner(1, 1)}L${corner(0, 1)}Z`;
    }
  }
  return blocks && faint(shape(blocks, '#C6DBB4'), 0.8);
}

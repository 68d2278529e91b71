import { ANIMALS } from './animals';
import { DEVICES } from './devices';
import { FURNITURE } from './furniture';
import { GOODS } from './goods';
import { inkFor, type Ink } from './ink';
import { LEISURE_DRAWINGS } from './leisure';
import { PLACES } from './places';
import { photoBackground } from './scenes';
import { box, mirrored, shadow } from './shapes';
import { SHOPS } from './shops';
import { VEHICLES } from './vehicles';
import { WEAR } from './wear';

/** Functions that draw a thing, by its name in the seeded listings. */
export type Drawings = Record<string, (ink: Ink) => string>;

const DRAWINGS: Drawings = {
  ...VEHICLES,
  ...PLACES,
  ...DEVICES,
  ...FURNITURE,
  ...WEAR,
  ...ANIMALS,
  ...GOODS,
  ...LEISURE_DRAWINGS,
  ...SHOPS,
};

export const canDraw = (subject: string): boolean => Object.hasOwn(DRAWINGS, subject);

/** Draws a picture from its name: "sedan-silver-1004" is a silver car, and the number varies it. */
export function drawPicture(name: string, width: number): string {
  const [subject = '', colour = '', number = ''] = name.split('-');
  const ink = inkFor(colour, Number(number) || 1);
  const isMirrored = ink.random() > 0.5;
  const drawing = canDraw(subject) ? DRAWINGS[subject]!(ink) : parcel(ink);
  // A shop's logo is square, so it shows only the middle of the drawing.
  const [height, viewBox] =
    subject === 'emblem' ? [width, '50 0 300 300'] : [width * 0.75, '0 0 400 300'];
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}" preserveAspectRatio="xMidYMid slice">` +
    '<defs><radialGradient id="shadow"><stop stop-color="#2B2A2E" stop-opacity=".34"/><stop offset="1" stop-color="#2B2A2E" stop-opacity="0"/></radialGradient></defs>' +
    (isMirrored ? mirrored(drawing) : drawing) +
    '</svg>'
  );
}

const parcel = (ink: Ink) =>
  photoBackground(ink) +
  shadow(200, 246, 110, 12) +
  box(110, 110, 180, 134, ink.wood, 6) +
  box(186, 110, 28, 134, ink.accent);

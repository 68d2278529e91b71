import { Path, Svg } from 'react-native-svg';

import type { Glyph, IconProps } from './Icon';

type Shape = [kind: string, attributes: Record<string, string | undefined>];

/**
 * Draws a line icon as one path. The bundler puts this in place of the icon library's own function, which
 * creates a native view for each stroke.
 */
export default function lineIcon({ node }: { node: Shape[] }): Glyph {
  const outline = memoize(() => node.map(outlineOf).join(''));
  return function LineIcon({
    size = 24,
    color = 'currentColor',
    fill = 'none',
    strokeWidth = 2,
  }: Omit<IconProps, 'of'>) {
    return (
      <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
        <Path
          d={outline()}
          fill={fill}
          stroke={color}
          strokeWidth={strokeWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    );
  };
}

function memoize<T>(make: () => T): () => T {
  let result: T | undefined;
  return () => (result ??= make());
}

/** Converts an SVG shape into path data. */
export function outlineOf([kind, { d, points, ...attributes }]: Shape): string {
  const {
    x = 0,
    y = 0,
    width = 0,
    height = 0,
    x1,
    y1,
    x2,
    y2,
    cx = 0,
    cy = 0,
    r = 0,
  } = numbersOf(attributes);
  const { rx = r, ry = rx } = numbersOf(attributes);
  switch (kind) {
    // `d` may begin with a relative command, so the path starts at the origin.
    case 'path':
      return `M0 0${d}`;
    case 'line':
      return `M${x1} ${y1}L${x2} ${y2}`;
    case 'polyline':
      return `M${points}`;
    case 'polygon':
      return `M${points}Z`;
    case 'rect':
      return (
        `M${x + rx} ${y}h${width - 2 * rx}a${rx} ${ry} 0 0 1 ${rx} ${ry}v${height - 2 * ry}` +
        `a${rx} ${ry} 0 0 1 ${-rx} ${ry}h${2 * rx - width}a${rx} ${ry} 0 0 1 ${-rx} ${-ry}` +
        `v${2 * ry - height}a${rx} ${ry} 0 0 1 ${rx} ${-ry}Z`
      );
    default:
      return `M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`;
  }
}

const numbersOf = (attributes: Record<string, string | undefined>) =>
  Object.fromEntries(
    Object.entries(attributes).map(([name, value]) => [name, Number(value)]),
  ) as Partial<Record<string, number>>;

/*
 * Compares whole path strings, so even a change in spacing fails.
 */
import { outlineOf } from './lineIcon';

// The rectangle starts at x + rx = 5 and its top edge is 18 − 2 × 2 = 14 long.
test.each([
  ['path', { d: 'm21 21-4.34-4.34' }, 'M0 0m21 21-4.34-4.34'],
  ['line', { x1: '1', y1: '2', x2: '3', y2: '4' }, 'M1 2L3 4'],
  ['circle', { cx: '11', cy: '11', r: '8' }, 'M3 11a8 8 0 1 0 16 0a8 8 0 1 0 -16 0Z'],
  [
    'rect',
    { x: '3', y: '3', width: '18', height: '10', rx: '2' },
    'M5 3h14a2 2 0 0 1 2 2v6a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2v-6a2 2 0 0 1 2 -2Z',
  ],
])('outlineOf converts a %s into path data', (kind, attributes, path) => {
  expect(outlineOf([kind, attributes])).toBe(path);
});

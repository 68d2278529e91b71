/*
 * Compares a whole drawing with one from another generator, then tests the longest text that fits.
 */
import { qrModules } from './qr';

/** The expected code, drawn by another QR code generator. */
const EXPECTED = `
#######...#....##.#######
#.....#..#####.#..#.....#
#.###.#.#.###.###.#.###.#
#.###.#..###....#.#.###.#
#.###.#...#..#.##.#.###.#
#.....#..###..##..#.....#
#######.#.#.#.#.#.#######
........###..####........
###.#####.#.##...##...#..
..#.##.##..#########.#..#
####..#..#...##..#.#..###
#.####..#..#.##.#.#.#..#.
...######...##.####....##
..#.##.#...###....##.#..#
#..##.#..#......###..####
.#.###..#.######.#.##...#
#.##..###..#.#..######.#.
........##...#..#...#..##
#######.###.#####.#.#####
#.....#.##.####.#...#...#
#.###.#.##...#..######.#.
#.###.#..##.####....#....
#.###.#.##...####...#.#.#
#.....#.######..#.##...#.
#######.#.#.##.###.....##`;

test('qrModules draws the same code as another generator', () => {
  // These 31 bytes need 33 with the mode and length, so they fit version 2 with its 34 data bytes:
  // 25 rows of 25 modules.
  const lines = qrModules('otpauth://totp/T:0?secret=ABCDE').map((row) =>
    row.map((dark) => (dark ? '#' : '.')).join(''),
  );
  expect(lines.join('\n')).toBe(EXPECTED.trim());
});

test('qrModules takes up to 106 characters and throws for more', () => {
  // 106 bytes and 2 more fill the 108 of version 5, which measures 17 + 4 × 5 = 37. One more byte
  // fits no version.
  expect(qrModules('x'.repeat(106))).toHaveLength(37);
  expect(() => qrModules('x'.repeat(107))).toThrow(RangeError);
});

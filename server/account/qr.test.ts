import { qrModules } from './qr';

/** The expected code, drawn by another QR code generator. */
const KNOWN = `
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

test('a short text becomes the code that readers know', () => {
  const drawn = qrModules('otpauth://totp/T:0?secret=ABCDE').map((row) =>
    row.map((dark) => (dark ? '#' : '.')).join(''),
  );
  expect(drawn.join('\n')).toBe(KNOWN.trim());
});

test('the longest text fills the largest code, and one letter more is refused', () => {
  expect(qrModules('x'.repeat(106))).toHaveLength(37);
  expect(() => qrModules('x'.repeat(107))).toThrow(RangeError);
});

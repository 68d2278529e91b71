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

test('qrModules draws the same code as another generator', () => {
  const drawn = qrModules('otpauth://totp/T:0?secret=ABCDE').map((row) =>
    row.map((dark) => (dark ? '#' : '.')).join(''),
  );
  expect(drawn.join('\n')).toBe(KNOWN.trim());
});

test('qrModules takes up to 106 characters and throws for more', () => {
  expect(qrModules('x'.repeat(106))).toHaveLength(37);
  expect(() => qrModules('x'.repeat(107))).toThrow(RangeError);
});

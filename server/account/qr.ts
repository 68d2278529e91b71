// Draws QR codes for texts of up to 106 bytes, more than an authenticator's address needs. It uses versions 1
// to 5 with the lowest error correction, in which all bytes are in one block.

/** For each version, the number of data bytes and of error-correction bytes. */
const VERSIONS = [
  [19, 7],
  [34, 10],
  [55, 15],
  [80, 20],
  [108, 26],
] as const;

/** The white border that scanners need to find the code. */
const MARGIN = 4;

/** The QR code as one SVG path of black squares. The drawing is `size` by `size`. */
export function qrDrawing(text: string): { size: number; path: string } {
  const rows = qrModules(text);
  const squares = rows.flatMap((row, y) =>
    row.map((dark, x) => (dark ? `M${x + MARGIN} ${y + MARGIN}h1v1h-1z` : '')),
  );
  return { size: rows.length + 2 * MARGIN, path: squares.join('') };
}

/** The code's modules, row by row: true for black ones. */
export function qrModules(text: string): boolean[][] {
  const bytes = new TextEncoder().encode(text);
  const version = VERSIONS.findIndex(([data]) => bytes.length + 2 <= data) + 1;
  const lengths = VERSIONS[version - 1];
  if (!lengths) throw new RangeError(`Too long for this QR code: ${bytes.length} bytes`);
  const [dataLength, checkLength] = lengths;
  const data = dataOf(bytes, dataLength);
  return drawModules(version, [...data, ...checkBytesOf(data, checkLength)]);
}

/** The data bytes: mode and length, the text, a terminator, and the padding that the standard prescribes. */
function dataOf(bytes: Uint8Array, length: number): number[] {
  const halves = [4, bytes.length >> 4, bytes.length & 15, ...[...bytes].flatMap(halvesOf), 0];
  const data: number[] = [];
  for (let index = 0; index < halves.length; index += 2)
    data.push((halves[index]! << 4) | halves[index + 1]!);
  for (let even = true; data.length < length; even = !even) data.push(even ? 0xec : 0x11);
  return data;
}

const halvesOf = (byte: number) => [byte >> 4, byte & 15];

/** Reed-Solomon error correction: the remainder of the data divided by the product of all (x - 2^i). */
function checkBytesOf(data: readonly number[], length: number): number[] {
  let divisor = [1];
  for (let root = 0, factor = 1; root < length; root++, factor = multiply(factor, 2)) {
    const shifted = [...divisor, 0];
    divisor = shifted.map((term, index) => term ^ multiply(divisor[index - 1] ?? 0, factor));
  }
  const remainder = [...data, ...Array<number>(length).fill(0)];
  for (let index = 0; index < data.length; index++) {
    const lead = remainder[index]!;
    divisor.forEach((term, offset) => (remainder[index + offset]! ^= multiply(term, lead)));
  }
  return remainder.slice(data.length);
}

/** Multiplies in the field of 256 elements that QR codes use. */
function multiply(a: number, b: number): number {
  let product = 0;
  for (let bit = 7; bit >= 0; bit--) {
    product = (product << 1) ^ (product & 0x80 ? 0x11d : 0);
    if ((b >> bit) & 1) product ^= a;
  }
  return product;
}

function drawModules(version: number, codewords: readonly number[]): boolean[][] {
  const size = 17 + 4 * version;
  const rows = Array.from({ length: size }, () => Array<boolean | undefined>(size).fill(undefined));
  const setModule = (x: number, y: number, dark: boolean) => {
    if (x >= 0 && y >= 0 && x < size && y < size) rows[y]![x] = dark;
  };
  /** Draws concentric squares. `isDark` gets the distance from the centre. */
  const addRings = (x: number, y: number, reach: number, isDark: (distance: number) => boolean) => {
    for (let dy = -reach; dy <= reach; dy++) {
      for (let dx = -reach; dx <= reach; dx++) {
        setModule(x + dx, y + dy, isDark(Math.max(Math.abs(dx), Math.abs(dy))));
      }
    }
  };

  for (let position = 8; position < size - 8; position++) {
    setModule(position, 6, position % 2 === 0);
    setModule(6, position, position % 2 === 0);
  }
  const isFinder = (distance: number) => distance < 2 || distance === 3;
  addRings(3, 3, 4, isFinder);
  addRings(size - 4, 3, 4, isFinder);
  addRings(3, size - 4, 4, isFinder);
  if (version > 1) addRings(size - 7, size - 7, 2, (distance) => distance !== 1);

  FORMAT.forEach((dark, index) => {
    // The format is drawn twice: around the top left corner, and split between two other corners.
    if (index < 8) setModule(8, index < 6 ? index : index + 1, dark);
    else setModule(index === 8 ? 7 : 14 - index, 8, dark);
    if (index < 8) setModule(size - 1 - index, 8, dark);
    else setModule(8, size - 15 + index, dark);
  });
  setModule(8, size - 8, true);

  const bits = codewords.flatMap((word) =>
    [7, 6, 5, 4, 3, 2, 1, 0].map((bit) => (word >> bit) & 1),
  );
  let nextBit = 0;
  // The data fills two columns at a time from the right, up and down in turn, without the timing column.
  for (let right = size - 1, up = true; right > 0; right -= right === 8 ? 3 : 2, up = !up) {
    for (let step = 0; step < size; step++) {
      const y = up ? size - 1 - step : step;
      for (const x of [right, right - 1]) {
        if (rows[y]![x] === undefined)
          setModule(x, y, (bits[nextBit++] === 1) !== ((x + y) % 2 === 0));
      }
    }
  }
  return rows as boolean[][];
}

/** The format bits for the lowest error correction and the chequered mask, lowest bit first. */
const FORMAT = [...'111011111000100'].toReversed().map((bit) => bit === '1');

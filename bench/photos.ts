import { crc32, deflateSync } from 'node:zlib';

const [WIDTH, HEIGHT] = [640, 592];

/**
 * Bitmaps of a photo's size, in place of the local marketplace's pictures. Those are SVG, which browsers draw
 * far more slowly than the photos of the real marketplace.
 */
export const photos: Buffer<ArrayBuffer>[] = [40, 90, 140, 190].map((tone) => {
  const rows = Buffer.alloc(HEIGHT * (1 + WIDTH * 3));
  for (let y = 0; y < HEIGHT; y++) {
    for (let x = 0; x < WIDTH; x++) {
      const offset = y * (1 + WIDTH * 3) + 1 + x * 3;
      const grain = (x * 7919 + y * 104729) % 13;
      rows[offset] = tone + grain;
      rows[offset + 1] = (x / 4 + grain) & 255;
      rows[offset + 2] = (y / 4 + grain) & 255;
    }
  }
  const size = Buffer.alloc(13);
  size.writeUInt32BE(WIDTH, 0);
  size.writeUInt32BE(HEIGHT, 4);
  size.set([8, 2, 0, 0, 0], 8);
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  const parts = [chunk('IHDR', size), chunk('IDAT', deflateSync(rows)), chunk('IEND')];
  return Buffer.concat([signature, ...parts]);
});

function chunk(type: string, data = Buffer.alloc(0)): Buffer {
  const body = Buffer.concat([Buffer.from(type), data]);
  const lengthAndCrc = Buffer.alloc(8);
  lengthAndCrc.writeUInt32BE(data.length, 0);
  lengthAndCrc.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([lengthAndCrc.subarray(0, 4), body, lengthAndCrc.subarray(4)]);
}

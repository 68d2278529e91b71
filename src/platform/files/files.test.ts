/** @jest-environment jsdom */
import { createHash } from 'node:crypto';

import { files } from './index.web';
import { md5 } from './md5';

// jsdom lacks these methods.
beforeAll(() => {
  Blob.prototype.arrayBuffer = function () {
    return new Promise((resolve) => {
      const reader = new FileReader();
      reader.onload = () => resolve(reader.result as ArrayBuffer);
      reader.readAsArrayBuffer(this);
    });
  };
  Blob.prototype.text = async function () {
    return Buffer.from(await this.arrayBuffer()).toString();
  };
});

const draft = `${files.documents}drafts/7/draft.json`;

test('`move` replaces an existing file', async () => {
  await files.writeText(draft, 'old');
  await files.writeText(`${draft}.pending`, 'سيارة');
  await files.move(`${draft}.pending`, draft);
  expect(await files.readText(draft)).toBe('سيارة');
  // The `.pending` name is gone, so `move` leaves no copy behind.
  expect(await files.list(`${files.documents}drafts/7/`)).toEqual(['draft.json']);
  // The five Arabic letters take two bytes each in UTF-8, so the size is 10, not 5.
  expect(await files.info(draft)).toMatchObject({ exists: true, size: 10 });
});

test('`remove` deletes a folder with its files, but no file whose name only begins with the same letters', async () => {
  await files.writeText(`${files.cache}private/a.pdf`, 'a');
  await files.writeText(`${files.cache}private/deep/b.pdf`, 'b');
  await files.writeText(`${files.cache}private.txt`, 'c');
  // The folder is named once, though two files lie under it, one of them a level deeper.
  expect(await files.list(files.cache)).toEqual(['private', 'private.txt']);
  await files.remove(`${files.cache}private/`);
  expect(await files.list(files.cache)).toEqual(['private.txt']);
  await expect(files.readText(`${files.cache}private/a.pdf`)).rejects.toThrow();
  // Removing a folder that is already gone must not reject.
  await expect(files.remove(`${files.cache}private/`)).resolves.toBeUndefined();
});

test('readBase64 returns a part of a file', async () => {
  await files.writeText(draft, '0123456789');
  // Takes an offset and a length: 3 bytes from byte 4 on are "456".
  expect(atob(await files.readBase64(draft, 4, 3))).toBe('456');
  // A length beyond the end is cut: only two bytes follow from byte 8 on.
  expect(atob(await files.readBase64(draft, 8, 100))).toBe('89');
});

// MD5 adds at least 9 bytes and fills up to a multiple of 64. So 55 bytes still fit in one block,
// 56 need a second, and 119 is the longest input for two.
test.each([0, 1, 55, 56, 63, 64, 119, 5000])('md5 of %i bytes is the same as in node', (length) => {
  const bytes = Uint8Array.from({ length }, (_, i) => (i * 31) & 255);
  expect(md5(bytes)).toBe(createHash('md5').update(bytes).digest('hex'));
});

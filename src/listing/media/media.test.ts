/*
 * Checks the size and duration limits of `pickListingMedia`, and which addresses `isVideo`
 * accepts. The picker and the upload are mocked, so each case decides what was picked, and the
 * checks between the two run for real. The cases lie exactly on a limit and one byte or
 * millisecond beyond it.
 */
import { isVideo } from '@/kit/content/attachments';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import { fileTexts } from '@/testing/device';
import { uploadInPieces } from '@/upload/uploadInPieces';

import { pickListingMedia } from './pickListingMedia';

jest.mock('@/platform/pickers', () => ({ pickers: { media: jest.fn() } }));
jest.mock('@/upload/uploadInPieces');

const MEGABYTE = 1_048_576;
const TOO_LARGE = 'الحد 24 ميجا للفيديو و8 ميجا للصور.';

test.each([
  ['panorama', 8 * MEGABYTE, 0, ''],
  ['panorama', 8 * MEGABYTE + 1, 0, TOO_LARGE],
  ['video', 24 * MEGABYTE, 90_000, ''],
  ['video', 24 * MEGABYTE + 1, 0, TOO_LARGE],
  ['video', MEGABYTE, 90_001, 'مدة الفيديو يجب ألا تتجاوز 90 ثانية.'],
] as const)(
  'picking a %s of %i bytes and %i ms fails with "%s"',
  async (kind, size, duration, refusal) => {
    const file = { uri: 'file:///a', name: null, size, type: null, duration };
    // Stands for the copy that the picker leaves on the device. It must exist first, or the last
    // check would pass without any deletion.
    fileTexts.set(file.uri, 'copied by the picker');
    jest.mocked(pickers.media).mockResolvedValue([file]);
    jest.mocked(uploadInPieces).mockResolvedValue({ id: 1, offset: size, size, uri: '/media/a' });
    // `info` has to report the size of the case, because the check reads the size from there and
    // not from the picked file.
    Object.assign(files, {
      info: async () => ({ exists: true, size, modified: 0 }),
      md5: async () => 'a',
    });
    const upload = pickListingMedia(kind, '1-live-x', () => {});
    if (refusal) await expect(upload).rejects.toThrow(refusal);
    else await expect(upload).resolves.toBe('/media/a');
    // Holds for both outcomes: the copy must be gone after a refusal as well as after an upload.
    expect(fileTexts.has(file.uri)).toBe(false);
  },
);

// The extension counts only in lower case and at the end of the path, before any query. `video=1`
// must match as a whole value, so `video=12` fails.
test.each([
  ['/media/a.mp4?w=1', true],
  ['/media/a.MP4', false],
  ['/media/a.mp4.jpg', false],
  ['/api/m/support-media/4?video=1', true],
  ['/api/m/support-media/4?video=12', false],
])('isVideo of %s is %s', (uri, expected) => {
  expect(isVideo(uri)).toBe(expected);
});

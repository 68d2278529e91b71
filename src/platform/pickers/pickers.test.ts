/*
 * Checks what `media` and `document` return, with the system pickers and the image manipulator
 * mocked and `fileTexts` in the role of the stored files. `mockPhoto` stores a picker's copy and
 * makes the library return it, while `beforeEach` prepares a manipulator that saves a smaller
 * file. The tests then compare the returned files with these texts and with the calls that the
 * mocks received.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { ImageManipulator } from 'expo-image-manipulator';
import { launchImageLibraryAsync, type ImagePickerAsset } from 'expo-image-picker';

import { fileTexts } from '@/testing/device';

import { pickers } from '.';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
}));
jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));

/** Makes the picker return a photo, and returns the address of the picker's copy. */
const mockPhoto = (name: string, mimeType: string, ending: string, size = [4000, 3000]) => {
  // The ending matters: the saved format follows the address, not the photo's name or MIME type.
  const uri = `file:///cache/ImagePicker/copy.${ending}`;
  // These 18 characters are the size expected of an unchanged photo. `fileSize` differs on purpose
  // from it, so a size taken from the picker would fail.
  fileTexts.set(uri, 'as large as it was');
  const asset = { type: 'image', uri, fileName: name, fileSize: 14_500_000, mimeType };
  const assets = [{ ...asset, width: size[0], height: size[1] } as ImagePickerAsset];
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
  return uri;
};

const SMALLER_COPY = 'file:///cache/ImageManipulator/drawn';
const resize = jest.fn();
const render = jest.fn();
const save = jest.fn();

beforeEach(() => {
  // A file left from an earlier test would break the check for an empty storage in `save`.
  fileTexts.clear();
  resize.mockReset();
  // The reset also removes the rejection that one of the tests sets.
  render.mockReset().mockResolvedValue({ saveAsync: save, release() {} });
  // Runs inside `media`, which passes on errors from saving, so a failed check here fails the
  // test.
  save.mockReset().mockImplementation(async () => {
    // The original must be gone: a full phone has no room for both.
    expect([...fileTexts]).toEqual([]);
    fileTexts.set(SMALLER_COPY, 'smaller');
    return { uri: SMALLER_COPY, width: 2048, height: 1536 };
  });
  jest.mocked(ImageManipulator.manipulate).mockReturnValue({
    resize,
    renderAsync: render,
    release() {},
  } as unknown as ReturnType<typeof ImageManipulator.manipulate>);
});

test.each([
  ['IMG_1.HEIC', 'image/heic', 'jpeg', 'IMG_1.jpg', 'image/jpeg'],
  ['سيارة.webp', 'image/webp', 'webp', 'سيارة.jpg', 'image/jpeg'],
  ['cat.gif', 'image/gif', 'gif', 'cat.jpg', 'image/jpeg'],
  ['screen', 'image/png', 'png', 'screen.png', 'image/png'],
])('`media` turns %s (%s, copied as .%s) into %s (%s)', async (name, was, ending, now, type) => {
  mockPhoto(name, was, ending);
  const [photo] = await pickers.media({ kind: 'image', quality: 0.8 });
  expect(photo).toMatchObject({ uri: SMALLER_COPY, name: now, type, size: 7, width: 2048 });
  // Cutting off "image/" leaves "jpeg" or "png", the values of the mocked `SaveFormat`.
  expect(save).toHaveBeenCalledWith({ compress: 0.8, format: type.slice(6) });
});

test.each([
  ['at full quality', 1],
  ['if the phone can’t decode it', 0.8],
])('`media` returns a photo unchanged %s', async (_when, quality) => {
  // At quality 1 nothing is drawn, so this has no effect; at 0.8 the failure is caught and the
  // original stays.
  render.mockRejectedValue(new Error('No room'));
  const uri = mockPhoto('IMG_1.HEIC', 'image/heic', 'jpeg');
  const [photo] = await pickers.media({ kind: 'image', quality });
  expect(photo).toMatchObject({ uri, name: 'IMG_1.HEIC', type: 'image/heic', size: 18 });
});

// The larger of 2048 / longer side and 1080 / shorter side is the scale, used only below 1. For
// 3000 × 4000 that is 0.512, so the width becomes 1536. The screenshot gets exactly 1 and keeps
// its size.
test.each([
  ['a photo', 4000, 3000, 2048],
  ['a photo held upright', 3000, 4000, 1536],
  ['a small photo', 1600, 1200, 1600],
  ['a long screenshot', 1080, 9000, 1080],
])('`media` resizes %s of %i × %i to a width of %i', async (_what, width, height, newWidth) => {
  mockPhoto('a.jpg', 'image/jpeg', 'jpeg', [width, height]);
  await pickers.media({ kind: 'image', quality: 0.8 });
  // Without a call to `resize` the photo keeps its width.
  const [smaller] = resize.mock.lastCall ?? [{ width }];
  expect(smaller).toEqual({ width: newWidth });
});

test('`document` copies each picked file into the cache, under an address of its own', async () => {
  const uris = ['content://cloud/document/1', 'content://cloud/document/2'];
  const paper = { name: 'عقد.pdf', mimeType: 'application/pdf', lastModified: 0 };
  jest.mocked(getDocumentAsync).mockImplementation(async (options) => {
    // The picker's own copying would freeze the app.
    expect(options?.copyToCacheDirectory).toBe(false);
    return { canceled: false, assets: uris.map((uri) => ({ ...paper, uri })) };
  });
  // Each file contains its own address, so the last check also notices copies that were swapped.
  for (const uri of uris) fileTexts.set(uri, uri);
  const papers = await pickers.document(['application/pdf'], { several: true });
  // The dots in the pattern stand for the slashes.
  for (const { uri } of papers) expect(uri).toMatch(/^file:...cache.DocumentPicker./);
  expect(papers.map(({ uri }) => fileTexts.get(uri))).toEqual(uris);
});

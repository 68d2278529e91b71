import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync, type ImagePickerAsset } from 'expo-image-picker';

import { texts } from '@/testing/device';

import { pickers } from '.';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));

/** What the system tells of a picture, and the copy that it hands over. */
const chosen = (name: string, mimeType: string, ending: string) =>
  ({
    type: 'image',
    uri: `file:///cache/ImagePicker/copy.${ending}`,
    fileName: name,
    fileSize: 14_500_000,
    mimeType,
    width: 4000,
    height: 3000,
  }) as ImagePickerAsset;

test.each([
  [0.8, 'IMG_1.HEIC', 'image/heic', 'jpeg', 'IMG_1.jpg', 'image/jpeg'],
  [0.8, 'سيارة.webp', 'image/webp', 'webp', 'سيارة.jpg', 'image/jpeg'],
  [0.8, 'cat.gif', 'image/gif', 'gif', 'cat.jpg', 'image/jpeg'],
  [0.8, 'screen', 'image/png', 'png', 'screen.png', 'image/png'],
  [1, 'IMG_1.HEIC', 'image/heic', 'jpeg', 'IMG_1.HEIC', 'image/heic'],
])('at quality %d %s, %s, in a .%s is %s, %s', async (quality, name, was, ending, now, type) => {
  const asset = chosen(name, was, ending);
  texts.set(asset.uri, 'smaller');
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  const [photo] = await pickers.media({ kind: 'image', quality });
  expect(photo).toMatchObject({ uri: asset.uri, name: now, type, size: 7 });
});

test('papers stay readable where private copies are kept, each under an address of its own', async () => {
  const uris = ['content://cloud/document/1', 'content://cloud/document/2'];
  const paper = { name: 'عقد.pdf', mimeType: 'application/pdf', lastModified: 0 };
  jest.mocked(getDocumentAsync).mockImplementation(async (options) => {
    // Else the system copies them itself, and the screen stands still meanwhile.
    expect(options?.copyToCacheDirectory).toBe(false);
    return { canceled: false, assets: uris.map((uri) => ({ ...paper, uri })) };
  });
  for (const uri of uris) texts.set(uri, uri);
  const papers = await pickers.document(['application/pdf'], { several: true });
  for (const { uri } of papers) expect(uri).toMatch(/^file:...cache.DocumentPicker./);
  expect(papers.map(({ uri }) => texts.get(uri))).toEqual(uris);
});

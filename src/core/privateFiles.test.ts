/*
 * Checks how private files are picked, uploaded, opened, kept and cleared, without a phone or a
 * server. The platform modules and `./requests` are replaced, and a map from address to content
 * plays the disk, so a test can compare the exact files left behind. The tests share that map, the
 * download reply and the mocks, which are reset before each test.
 */
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import { share } from '@/platform/share';

import { ApiError } from './api';
import {
  clearPrivateExports,
  deleteAssetDocument,
  openPrivateFile,
  openResume,
  pickCatalogPhoto,
  pickDocument,
  pickResume,
  privateTextFile,
  shareFile,
} from './privateFiles';
import { send, sendFormOnce } from './requests';
import { isAccountChange } from './token';

/**
 * Jest lifts the `jest.mock` calls above the imports and lets their factories refer to outer
 * variables only if the names begin with `mock`. Keep the prefix when renaming.
 */
const mockDisk = new Map<string, string>();
const mockReply = { status: 200 };

// `documents` and `cache` must be plain values here, because privateFiles.ts builds its folder
// paths from them while it loads. `mockDisk` is touched only inside functions, which run after it
// has been initialised.
jest.mock('@/platform/files', () => ({
  files: {
    documents: 'file:///documents/',
    cache: 'file:///cache/',
    readText: async (uri: string) => mockDisk.get(uri),
    writeText: async (uri: string, text: string) => void mockDisk.set(uri, text),
    move: async (from: string, to: string) => {
      mockDisk.set(to, mockDisk.get(from)!);
      mockDisk.delete(from);
    },
    download: jest.fn(async (from: string, to: string) => {
      mockDisk.set(to, from);
      return mockReply;
    }),
    list: async () => [...mockDisk.keys()].map((uri) => uri.split('/')[4]),
    remove: jest.fn(async (uri: string) => {
      // Matches by prefix, so that removing a folder also removes the files in it.
      for (const file of mockDisk.keys()) if (file.startsWith(uri)) mockDisk.delete(file);
    }),
  },
}));
jest.mock('@/platform/pickers', () => ({ pickers: { document: jest.fn(), media: jest.fn() } }));
jest.mock('@/platform/share', () => ({
  share: { canShareFiles: async () => true, file: jest.fn(async () => undefined) },
}));
jest.mock('./requests', () => ({ send: jest.fn(), sendFormOnce: jest.fn() }));

const uploads = jest.mocked(sendFormOnce);
/**
 * The id holds '../' to show that it can't steer the path of the copy.
 */
const cv = { id: '../7', name: 'سيرتي', uri: '/api/m/cv-files/7' };

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations, including unused `Once` values. A
  // test should therefore use up each one that it queues.
  jest.clearAllMocks();
  mockDisk.clear();
  mockReply.status = 200;
  uploads.mockResolvedValue({ id: 7, name: 'cv', uri: '/media/a.jpg' });
});

test('pickResume uploads a PDF of 10 MB, refuses a larger one, and returns null without a file', async () => {
  const pick = (size: number) =>
    jest
      .mocked(pickers.document)
      .mockResolvedValueOnce([{ uri: 'a', name: 'cv.pdf', size, type: null }]);
  // Exactly the limit, 10 × 1024 × 1024 bytes. The check refuses only larger sizes, so one more
  // byte fails below.
  pick(10485760);
  await pickResume();
  expect(uploads).toHaveBeenCalledWith('/api/m/cv-files', {
    file: { uri: 'a', name: 'cv.pdf', type: 'application/pdf', size: 10485760 },
  });

  pick(10485761);
  await expect(pickResume()).rejects.toThrow('الملف أكبر من 10 ميجا.');
  jest.mocked(pickers.document).mockResolvedValueOnce([]);
  expect(await pickResume()).toBeNull();
  // Still the one upload from the first pick: the size is checked before anything is sent, and a
  // closed picker ends earlier.
  expect(uploads).toHaveBeenCalledTimes(1);
});

test('pickCatalogPhoto adds the missing name and type of a picture', async () => {
  jest.mocked(pickers.media).mockResolvedValueOnce([{ uri: 'a', name: null, size: 0, type: null }]);
  expect(await pickCatalogPhoto()).toBe('/media/a.jpg');
  expect(uploads.mock.lastCall?.[1]).toEqual({
    file: { uri: 'a', name: 'photo.jpg', type: 'image/jpeg', size: 0 },
  });
});

test('openResume shares a copy whose name can’t lead out of the private folder', async () => {
  await openResume(cv);
  // The name 'cv-../7.pdf' loses its slash, which becomes '_'. The dots may stay, as they lead
  // nowhere without a slash.
  const copy = 'file:///cache/private/cv-.._7.pdf';
  expect([...mockDisk.keys()]).toEqual([copy]);
  expect(jest.mocked(share.file).mock.lastCall?.[0]).toBe(copy);
});

test('openResume removes the copy of a file that the server no longer has, and refuses other addresses', async () => {
  mockReply.status = 404;
  await expect(openResume(cv)).rejects.toThrow('الملف لم يعد متاحًا لهذا الحساب.');
  await expect(openResume({ ...cv, uri: 'https://example.com/a' })).rejects.toThrow(
    'مسار الملف غير صالح.',
  );
  // The mock download writes the copy even with a 404, so an empty disk proves that it was removed
  // afterwards. The foreign address is refused without a download.
  expect(mockDisk.size).toBe(0);
  expect(share.file).not.toHaveBeenCalled();
});

// HEIC isn't among the accepted types, so it takes the ending and identifier of JPEG, while the
// share sheet still gets 'image/heic'.
test.each([
  ['application/pdf', 'pdf', 'com.adobe.pdf'],
  ['image/webp', 'webp', 'public.image'],
  ['image/heic', 'jpg', 'public.image'],
])('openPrivateFile opens a document of the type %s as .%s', async (mime, ending, uti) => {
  const paper = { id: 'a/../7', name: 'عقد', uri: '/api/m/private-files/7', mime };
  await openPrivateFile(paper);
  const copy = `file:///cache/private/tavrio-a_.._7.${ending}`;
  expect(share.file).toHaveBeenCalledWith(copy, { mimeType: mime, title: 'عقد', uti });

  // A CV's path is private too, but has another prefix, so it is refused before any download and
  // only the first copy remains.
  await expect(openPrivateFile({ ...paper, uri: cv.uri })).rejects.toThrow('مسار الملف غير صالح.');
  expect([...mockDisk.keys()]).toEqual([copy]);
});

test('a document that arrives after the sign-out is neither shared nor kept', async () => {
  // Clears first and writes afterwards, so the clearing itself can't catch this file. `download`
  // has to notice that the count of clearings changed and remove the copy.
  jest.mocked(files.download).mockImplementationOnce(async (from, to) => {
    await clearPrivateExports();
    mockDisk.set(to, from);
    return mockReply;
  });
  const paper = { id: 7, name: '', uri: '/api/m/private-files/7', mime: '' };
  const failure = await openPrivateFile(paper).catch((failure: unknown) => failure);
  expect(isAccountChange(failure)).toBe(true);
  expect(mockDisk.size).toBe(0);
  expect(share.file).not.toHaveBeenCalled();
});

test('pickDocument accepts 8 MB and refuses a larger file', async () => {
  const file = { uri: 'a', name: 'id', size: 8388608, type: null };
  jest.mocked(pickers.document).mockResolvedValueOnce([file]);
  expect(await pickDocument()).toEqual({ ...file, type: 'application/pdf' });
  jest.mocked(pickers.document).mockResolvedValueOnce([{ ...file, size: 8388609 }]);
  await expect(pickDocument()).rejects.toThrow('الملف أكبر من 8 ميجا.');
});

// The server comes first: if the phone's copy went before a refusal, the document would still
// exist but its copy would be gone.
test('deleteAssetDocument keeps the phone’s copy if the server refuses, and removes it after a 404', async () => {
  const document = { id: 3, asset: '', kind: 'invoice', name: '', expires: '', uri: '' } as const;
  mockDisk.set('file:///cache/private/asset-3.pdf', '');
  jest.mocked(send).mockRejectedValueOnce(new Error('refused'));
  await expect(deleteAssetDocument(document)).rejects.toThrow('refused');
  expect(mockDisk.size).toBe(1);
  // An earlier try has deleted the file, but its reply was lost.
  jest.mocked(send).mockRejectedValueOnce(new ApiError('', 404));
  await deleteAssetDocument(document);
  expect(mockDisk.size).toBe(0);
});

test('privateTextFile moves a text of an earlier version from the cache to the documents', async () => {
  mockDisk.set('file:///cache/private/words.json', 'x');
  expect(await privateTextFile('words.json').read()).toBe('x');
  expect([...mockDisk.keys()]).toEqual(['file:///documents/private/words.json']);
});

test('clearPrivateExports removes all private files, even if one can’t be deleted at first', async () => {
  await shareFile('كشف/a.csv', 'x', 'text/csv');
  await privateTextFile('words.json').write('x');
  // The three Arabic letters and the slash give four underscores. No '.pending' file is left,
  // because `write` moves it to the final name.
  expect([...mockDisk.keys()]).toEqual([
    'file:///cache/private/____a.csv',
    'file:///documents/private/words.json',
  ]);
  for (const name of [
    'cv-1.pdf',
    'tavrio-stock.csv',
    'tavrio-77.pdf',
    'DocumentPicker/salary.pdf',
    'Audio/recording-1.m4a',
    'tavrio-browse.json',
  ]) {
    mockDisk.set(`file:///cache/${name}`, '');
  }
  // Hits the first removal, that of the private cache folder. The failure is swallowed, the other
  // paths are still removed, and the second call clears the rest.
  jest.mocked(files.remove).mockRejectedValueOnce(new Error('busy'));
  await clearPrivateExports();
  await clearPrivateExports();
  // The browsing cache survives, because its name matches none of the patterns for private files
  // outside their folders.
  expect([...mockDisk.keys()]).toEqual(['file:///cache/tavrio-browse.json']);
});

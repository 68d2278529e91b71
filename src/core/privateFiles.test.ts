import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import { share } from '@/platform/share';

import {
  clearPrivateExports,
  deleteAssetDocument,
  openResume,
  pickCatalogPhoto,
  pickResume,
  shareFile,
} from './privateFiles';
import { send } from './requests';

const mockDisk = new Map<string, string>();
const mockReply = { status: 200 };

jest.mock('@/platform/files', () => ({
  files: {
    cache: 'file:///cache/',
    writeText: async (uri: string, text: string) => void mockDisk.set(uri, text),
    download: async (from: string, to: string) => {
      mockDisk.set(to, from);
      return mockReply;
    },
    list: async () => [...mockDisk.keys()].map((uri) => uri.slice('file:///cache/'.length)),
    remove: jest.fn(async (uri: string) => {
      for (const file of mockDisk.keys()) if (file.startsWith(uri)) mockDisk.delete(file);
    }),
  },
}));
jest.mock('@/platform/pickers', () => ({ pickers: { document: jest.fn(), media: jest.fn() } }));
jest.mock('@/platform/share', () => ({
  share: { canShareFiles: async () => true, file: jest.fn(async () => undefined) },
}));
jest.mock('./requests', () => ({ send: jest.fn(), formOf: async (parts: object) => parts }));

const server = jest.mocked(send);
const cv = { id: '../7', name: 'سيرتي', uri: '/api/m/cv-files/7' };

beforeEach(() => {
  jest.clearAllMocks();
  mockDisk.clear();
  mockReply.status = 200;
  server.mockResolvedValue({ id: 7, name: 'cv', uri: '/media/a.jpg' });
});

test('a PDF of 10 MB goes up, a byte more does not, and closing the picker is no failure', async () => {
  const pick = (size: number) =>
    jest
      .mocked(pickers.document)
      .mockResolvedValueOnce([{ uri: 'a', name: 'cv.pdf', size, type: null }]);
  pick(10485760);
  await pickResume();
  expect(server).toHaveBeenCalledWith('POST', '/api/m/cv-files', {
    file: { uri: 'a', name: 'cv.pdf', type: 'application/pdf' },
  });

  pick(10485761);
  await expect(pickResume()).rejects.toThrow('الملف أكبر من 10 ميجا.');
  jest.mocked(pickers.document).mockResolvedValueOnce([]);
  expect(await pickResume()).toBeNull();
  expect(server).toHaveBeenCalledTimes(1);
});

test('a picture without a name or type gets both', async () => {
  jest.mocked(pickers.media).mockResolvedValueOnce([{ uri: 'a', name: null, size: 0, type: null }]);
  expect(await pickCatalogPhoto()).toBe('/media/a.jpg');
  expect(server.mock.lastCall?.[2]).toEqual({
    file: { uri: 'a', name: 'photo.jpg', type: 'image/jpeg' },
  });
});

test('a private file is shared from a copy that stays in its folder', async () => {
  await openResume(cv);
  const copy = 'file:///cache/private/cv-.._7.pdf';
  expect([...mockDisk.keys()]).toEqual([copy]);
  expect(jest.mocked(share.file).mock.lastCall?.[0]).toBe(copy);
});

test('a file that is gone leaves no copy; a foreign address is never opened', async () => {
  mockReply.status = 404;
  await expect(openResume(cv)).rejects.toThrow('الملف لم يعد متاحًا لهذا الحساب.');
  await expect(openResume({ ...cv, uri: 'https://example.com/a' })).rejects.toThrow(
    'مسار الملف غير صالح.',
  );
  expect(mockDisk.size).toBe(0);
  expect(share.file).not.toHaveBeenCalled();
});

test('a document that the server keeps keeps its copy', async () => {
  const document = { id: 3, asset: '', kind: 'invoice', name: '', expires: '', uri: '' } as const;
  mockDisk.set('file:///cache/private/asset-3.pdf', '');
  server.mockRejectedValueOnce(new Error('refused'));
  await expect(deleteAssetDocument(document)).rejects.toThrow('refused');
  expect(mockDisk.size).toBe(1);
  await deleteAssetDocument(document);
  expect(mockDisk.size).toBe(0);
});

test('nothing private stays behind, even when one file resists', async () => {
  await shareFile('كشف/a.csv', 'x', 'text/csv');
  expect([...mockDisk.keys()]).toEqual(['file:///cache/private/____a.csv']);
  for (const name of ['cv-1.pdf', 'tavrio-stock.csv', 'browse.json']) {
    mockDisk.set(`file:///cache/${name}`, '');
  }
  jest.mocked(files.remove).mockRejectedValueOnce(new Error('busy'));
  await clearPrivateExports();
  await clearPrivateExports();
  expect([...mockDisk.keys()]).toEqual(['file:///cache/browse.json']);
});

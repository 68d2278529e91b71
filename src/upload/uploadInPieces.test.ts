/*
 * Runs uploadInPieces against a mocked server to check when it resumes, starts over or gives up.
 * The start helper merges changes into a default file and collects saved entries in savedEntries,
 * which is emptied before each test while the mocks return to the replies of a working server.
 */
import { ApiError } from '@/core/api';
import { Uploads } from '@/core/uploadApi';

import { uploadInPieces, type UploadResumeEntry } from './uploadInPieces';

jest.mock('@/core/uploadApi');
// Returns the requested range instead of data, so the append mock can compute the next offset from
// it: '524288+75712' gives 600000.
jest.mock('@/platform/files', () => ({
  files: { readBase64: async (_: string, from: number, length: number) => `${from}+${length}` },
}));

const SIZE = 600_000;
const file = { uri: 'file:///a.mp4', size: SIZE, md5: 'aaa' };
const entry: UploadResumeEntry = { key: 'old', size: SIZE, md5: 'aaa', id: 7 };

const uploads = jest.mocked(Uploads);
let savedEntries: UploadResumeEntry[];

const start = (change: object = {}, last?: UploadResumeEntry) =>
  uploadInPieces(
    { ...file, ...change },
    { lastEntry: last, save: async (next) => void savedEntries.push(next), newKey: () => 'new' },
  );

beforeEach(() => {
  jest.resetAllMocks();
  savedEntries = [];
  uploads.create.mockResolvedValue({ id: 9, offset: 0, size: SIZE });
  // Two full pieces of 262144 bytes are done, which leaves 75712 for one last append.
  uploads.status.mockResolvedValue({ id: 7, offset: 524_288, size: SIZE });
  uploads.append.mockImplementation(async (id, offset, data) => ({
    id,
    offset: offset + Number(data.split('+')[1]),
    size: SIZE,
  }));
  uploads.finish.mockImplementation(async (id) => ({
    id,
    offset: SIZE,
    size: SIZE,
    uri: `/${id}`,
  }));
});

test('uploadInPieces continues the same file where the server stopped', async () => {
  await expect(start({}, entry)).resolves.toMatchObject({ uri: '/7' });
  expect(uploads.append.mock.calls).toEqual([[7, 524_288, '524288+75712']]);
  expect(uploads.create).not.toHaveBeenCalled();
});

test.each([
  ['another file of the same size', { md5: 'bbb' }, entry],
  ['a file without a checksum', { md5: '' }, { ...entry, md5: '' }],
])('%s starts a new upload, which is saved before the server is asked', async (_, change, last) => {
  uploads.create.mockRejectedValueOnce(new ApiError('لا اتصال', 0));
  await expect(start(change, last)).rejects.toThrow('لا اتصال');
  // The entry has no id because it was saved before create rejected.
  expect(savedEntries).toEqual([{ key: 'new', size: SIZE, ...change }]);
  expect(uploads.status).not.toHaveBeenCalled();
});

test('an upload that the server forgot starts over with a new key', async () => {
  uploads.status.mockRejectedValue(new ApiError('لا يوجد', 404));
  await expect(start({}, entry)).resolves.toMatchObject({ uri: '/9' });
  expect(uploads.create).toHaveBeenCalledWith('new', SIZE, undefined);
  expect(savedEntries.at(-1)).toMatchObject({ key: 'new', id: 9 });
  // Only a 404 counts as forgotten. Other failures are rethrown, so a brief outage doesn't discard
  // a resumable upload.
  uploads.status.mockRejectedValue(new ApiError('متوقفة', 503));
  await expect(start({}, entry)).rejects.toThrow('متوقفة');
});

test('an upload fails when the server accepts no data', async () => {
  // The offset stays at 0, so the loop has to throw after one append, or it would send the same
  // piece forever.
  uploads.append.mockResolvedValue({ id: 9, offset: 0, size: SIZE });
  await expect(start()).rejects.toThrow('توقف رفع الملف');
  expect(uploads.append).toHaveBeenCalledTimes(1);
});

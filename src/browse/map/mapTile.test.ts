/*
 * Tests the tile cache against a fake file system, a map from path to modification time.
 * Downloads, moves and removals edit that map, so a test can age a file by setting its time and
 * then check which paths remain.
 */
import { DAY } from '@/lib/durations';
import { files } from '@/platform/files';

import { mapTile } from './mapTile';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`.
 */
const mockFileTimes = new Map<string, number>();

jest.mock('@/platform/files', () => ({
  files: {
    documents: 'file:///documents/',
    info: jest.fn(async (uri: string) => ({
      exists: mockFileTimes.has(uri),
      size: 1,
      modified: mockFileTimes.get(uri) ?? 0,
    })),
    download: jest.fn(async (_from: string, to: string) => {
      mockFileTimes.set(to, Date.now());
      return { status: 200 };
    }),
    move: jest.fn(async (from: string, to: string) => {
      // Keeps the modification time, so a tile's age counts from its download.
      mockFileTimes.set(to, mockFileTimes.get(from) ?? 0);
      mockFileTimes.delete(from);
    }),
    remove: jest.fn(async (uri: string) => void mockFileTimes.delete(uri)),
  },
}));

const download = jest.mocked(files.download);
const tile = 'file:///documents/tavrio-map-cache/12-2403-1688.png';

beforeEach(() => {
  mockFileTimes.clear();
  download.mockClear();
});

test('a tile is loaded once and kept for seven days', async () => {
  // The second call comes while the first is pending and has to share its promise.
  const both = await Promise.all([mapTile(12, 2403, 1688), mapTile(12, 2403, 1688)]);
  expect(both).toEqual([tile, tile]);
  expect([...mockFileTimes.keys()]).toEqual([tile]);
  expect(download).toHaveBeenCalledTimes(1);

  mockFileTimes.set(tile, Date.now() - 6.9 * DAY);
  await mapTile(12, 2403, 1688);
  expect(download).toHaveBeenCalledTimes(1);

  // Exactly seven days is already too old, since the age must be below the limit.
  mockFileTimes.set(tile, Date.now() - 7 * DAY);
  await mapTile(12, 2403, 1688);
  expect(download).toHaveBeenCalledTimes(2);
});

test('a failed download leaves no file, and an old tile is used if there is one', async () => {
  // Leaves a file despite the error status, so the test can prove that it gets removed.
  const refuse = async (_from: string, to: string) => {
    mockFileTimes.set(to, Date.now());
    return { status: 503 };
  };
  download.mockImplementationOnce(refuse);
  await expect(mapTile(12, 2403, 1688)).rejects.toThrow('الخريطة غير متاحة الآن.');
  expect(mockFileTimes.size).toBe(0);

  mockFileTimes.set(tile, Date.now() - 30 * DAY);
  download.mockImplementationOnce(refuse);
  expect(await mapTile(12, 2403, 1688)).toBe(tile);
  expect([...mockFileTimes.keys()]).toEqual([tile]);
});

/*
 * Checks that uploadFile still returns the server path when its resume record can't be written.
 */
import { Uploads } from '@/core/uploadApi';
import { broken, files, fileTexts } from '@/testing/device';

import { uploadFile } from './uploadFile';

jest.mock('@/core/uploadApi');

test('uploadFile sends a video even if the phone has no storage left to save its progress', async () => {
  fileTexts.set('file:///film.mp4', 'film');
  Object.assign(files, { md5: async () => 'a', readBase64: async () => 'film' });
  // Offset 0 of 4 leads to a single append of 4 bytes, whose reply already carries a uri, so
  // Uploads.finish isn't called and needs no mocked result.
  jest.mocked(Uploads.create).mockResolvedValue({ id: 7, offset: 0, size: 4 });
  const finishedUpload = { id: 7, offset: 4, size: 4, uri: '/media/7.mp4' };
  jest.mocked(Uploads.append).mockResolvedValue(finishedUpload);
  broken.add('files.writeText');
  const options = { kind: 'video', recordPath: 'file:///note.json', onProgress() {} } as const;
  await expect(uploadFile({ uri: 'file:///film.mp4', size: 4 }, options)).resolves.toBe(
    finishedUpload.uri,
  );
});

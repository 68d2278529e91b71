/*
 * Checks that a video upload broken off halfway goes on from the last stored piece after a reload.
 * The third piece is held back, the page is reloaded, and the same file is chosen again. The
 * recorded offsets show that only the remaining pieces are sent, and the video must then actually
 * play.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';

import { expect, test } from './app';

const PIECE = 262_144;

/** A video that is uploaded in four pieces, padded with a `free` box, which players skip. */
function clip(): Buffer {
  const video = readFileSync(path.join(__dirname, '../server/seed/films/film-flat.mp4'));
  // In total 3.5 × 262,144 = 917,504 bytes, so pieces start at 0, 262,144, 524,288 and 786,432.
  const padding = Buffer.alloc(PIECE * 3.5 - video.length);
  // An MP4 box starts with its length as four big-endian bytes, header included, followed by its
  // four-letter type.
  padding.writeUInt32BE(padding.length);
  padding.write('free', 4);
  return Buffer.concat([video, padding]);
}

test('an interrupted video upload continues after a reload, and the video plays', async ({
  app,
}) => {
  const { page, marketplace } = app;
  const [id] = marketplace.publish(
    'دراجة طي للمدينة\nbicycles | 3500 | المعادي | seller | 2h | bicycle red |',
  );
  const offsets: number[] = [];
  page.on('request', (request) => {
    if (request.method() === 'PATCH') offsets.push(request.postDataJSON().offset);
  });
  const upload = async () => {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'إضافة أو استبدال فيديو' }).tap();
    await (await chooser).setFiles({ name: 'ride.mp4', mimeType: 'video/mp4', buffer: clip() });
  };

  await app.open(`/listing/${id}`, { as: 'seller' });
  // The third piece never arrives.
  await page.route('**/api/m/image-uploads/*', async (route) => {
    // The third request is neither continued nor aborted, so it stays pending and the progress
    // stands still at 2 / 3.5, or 57%.
    if (offsets.length < 3) await route.continue();
  });
  await upload();
  await expect(page.getByText('رفع الملف: 57%')).toBeVisible();

  await page.reload();
  await page.unroute('**/api/m/image-uploads/*');
  offsets.length = 0;
  await upload();
  await page.getByRole('button', { name: 'فيديو الإعلان' }).tap();
  // The two pieces that arrived before the reload aren't sent again.
  expect(offsets).toEqual([PIECE * 2, PIECE * 3]);

  const position = () =>
    page.locator('video').evaluate((video: HTMLVideoElement) => {
      // Browsers may block playback with sound that no user gesture started. Each poll calls
      // `play` again, and a time above 0.2 seconds shows that the film is running.
      video.muted = true;
      void video.play();
      return video.currentTime;
    });
  await expect.poll(position).toBeGreaterThan(0.2);
});

import { readFileSync } from 'node:fs';
import path from 'node:path';

import { expect, test } from './app';

const PIECE = 262_144;

/** A video that is uploaded in four pieces, padded with a `free` box, which players skip. */
function film(): Buffer {
  const short = readFileSync(path.join(__dirname, '../server/seed/films/film-flat.mp4'));
  const filling = Buffer.alloc(PIECE * 3.5 - short.length);
  filling.writeUInt32BE(filling.length);
  filling.write('free', 4);
  return Buffer.concat([short, filling]);
}

test('an interrupted video upload continues after a reload, and the video plays', async ({
  app,
}) => {
  const { page, marketplace } = app;
  const [id] = marketplace.publish(
    'دراجة طي للمدينة\nbicycles | 3500 | المعادي | seller | 2h | bicycle red |',
  );
  const sent: number[] = [];
  page.on('request', (request) => {
    if (request.method() === 'PATCH') sent.push(request.postDataJSON().offset);
  });
  const send = async () => {
    const choosing = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'إضافة أو استبدال فيديو' }).tap();
    await (await choosing).setFiles({ name: 'ride.mp4', mimeType: 'video/mp4', buffer: film() });
  };

  await app.open(`/listing/${id}`, { as: 'seller' });
  // The third piece never arrives.
  await page.route('**/api/m/image-uploads/*', async (route) => {
    if (sent.length < 3) await route.continue();
  });
  await send();
  await expect(page.getByText('رفع الملف: 57%')).toBeVisible();

  await page.reload();
  await page.unroute('**/api/m/image-uploads/*');
  sent.length = 0;
  await send();
  await page.getByRole('button', { name: 'فيديو الإعلان' }).tap();
  expect(sent).toEqual([PIECE * 2, PIECE * 3]);

  const position = () =>
    page.locator('video').evaluate((video: HTMLVideoElement) => {
      video.muted = true;
      void video.play();
      return video.currentTime;
    });
  await expect.poll(position).toBeGreaterThan(0.2);
});

/*
 * Follows a listing from an empty form to a buyer's screen, with a connection failure on the way.
 * The browser is first made to refuse storing files, then a draft is filled in and saved, and its
 * photo upload is cut off at the second piece. After a reload the draft must be back, and
 * publishing must resume the upload where it stopped. A recorded list of offsets proves which
 * pieces were sent.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';

import { expect, press, test } from './app';

/**
 * The expected offsets are multiples of this, so it has to equal the size in which the app cuts
 * its uploads.
 */
const PIECE = 262_144;
const TITLE = 'كاميرا فورية زرقاء مع الحقيبة';

/** A photo that is uploaded in three pieces. Decoders ignore the padding after the image. */
function photo(): Buffer {
  const picture = readFileSync(path.join(__dirname, '../assets/icon.png'));
  // The total is 2.5 × 262,144 = 655,360 bytes, so pieces start at 0, 262,144 and 524,288, the
  // last one half full. The icon must stay smaller than that, as a negative padding length throws.
  return Buffer.concat([picture, Buffer.alloc(PIECE * 2.5 - picture.length)]);
}

test('a new listing survives a failed upload and a reload, and a buyer finds it', async ({
  app,
}) => {
  const { page } = app;
  const choose = async (field: string, item: string) => {
    await press(page, field);
    await press(page, item);
  };

  // As in Safari's private windows, where the browser stores no files.
  await page.addInitScript(() => {
    // Init scripts run before the page's own code on each load, so the refusal also holds after
    // the reload. Only a Blob directly among the value's properties is refused; other values go to
    // the real method.
    const { put } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.put = function (value: object, key) {
      if (Object.values(value).some((part) => part instanceof Blob)) throw new Error('No files');
      return put.call(this, value, key);
    };
  });
  await app.open('/publish', { as: 'seller' });
  await press(page, 'أجهزة وإلكترونيات');
  await choose('القسم الفرعي', 'كاميرات');
  await page.getByLabel('عنوان الإعلان').fill(TITLE);
  await choose('المحافظة', 'القاهرة');
  await choose('المدينة', 'المعادي');
  await press(page, 'متابعة');

  const chooser = page.waitForEvent('filechooser');
  await press(page, 'رفع صور المنتج');
  await (await chooser).setFiles({ name: 'camera.png', mimeType: 'image/png', buffer: photo() });
  await expect(page.getByRole('button', { name: 'حذف الصورة المختارة' })).toBeVisible();
  await press(page, 'متابعة');
  // The price is typed in Arabic digits and must reach the buyer as 3,400.
  await page.getByLabel('السعر (EGP)').fill('٣٤٠٠');
  await press(page, 'استلام من البائع');
  await press(page, 'متابعة');
  await page.getByRole('radio', { name: 'رسائل تافريو فقط' }).tap();
  // The app stores the draft after a pause in typing, or when it goes to the background.
  await app.skipTime(0);
  await expect(page.getByText(/^حُفظت المسودة على هذا الجهاز/)).toBeVisible();

  // The route below relies on this list: with one offset recorded the piece goes through, with two
  // the request is aborted.
  const offsets: number[] = [];
  page.on('request', (request) => {
    if (request.method() === 'PATCH') offsets.push(request.postDataJSON().offset);
  });
  // The second piece never arrives.
  await page.route('**/api/m/image-uploads/*', (route) =>
    offsets.length < 2 ? route.continue() : route.abort(),
  );
  await press(page, 'نشر الإعلان');
  await expect(page.getByText('تعذّر الاتصال بتافريو')).toBeVisible();

  await page.unroute('**/api/m/image-uploads/*');
  await page.reload();
  await expect(page.getByText('استعدنا مسودتك وصورها المحفوظة على هذا الجهاز.')).toBeVisible();
  await expect(page.getByText(TITLE)).toBeVisible();
  await expect(page.getByRole('radio', { name: 'رسائل تافريو فقط' })).toBeChecked();
  // Emptied in place, because the request listener keeps pushing to this same array.
  offsets.length = 0;
  await press(page, 'نشر الإعلان');
  await expect(page.getByText('تمت إضافة إعلانك الجديد بنجاح')).toBeVisible();
  // The first piece, at offset 0, isn't sent again even though the page was reloaded in between.
  expect(offsets).toEqual([PIECE, PIECE * 2]);

  const buyer = await app.openOnNewPhone('/?q=كاميرا فورية', { as: 'buyer' });
  await buyer.getByRole('button', { name: TITLE }).first().tap();
  await buyer.waitForURL('**/listing/*');
  await expect(buyer.getByText('3,400').last()).toBeVisible();
});

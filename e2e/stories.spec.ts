/*
 * Takes a story from the seller's editor to a buyer's screen. The seller zooms and drags the
 * photo, adds words, chooses a duration and pays; the clock is then moved forward until the story
 * is live. A buyer on another phone opens it, sees the same crop and replies, which leads into a
 * chat. The crop is compared by measuring the picture against its frame in the buyer's page.
 */
import type { Page } from '@playwright/test';

import { expect, press, test } from './app';

test('a seller crops and pays for a story about a listing, and a buyer watches it and replies', async ({
  app,
}) => {
  const [id] = app.marketplace.publish(
    'عود شرقي خشب ورد بحقيبته\nguitars | 4200 | المعادي | seller | 1h | oud brown',
  );
  const ahmed = app.page;
  await app.open(`/stories?listing=${id}`, { as: 'seller' });

  // Zooms in, and drags the photo to the right until its left edge reaches the frame's.
  const frame = ahmed.getByLabel('إطار الصورة: اسحب لتحريكها، وكبّر بإصبعين');
  // The labelled frame and the picture share a parent, so the picture is found through it. Zooming
  // waits until it is visible.
  await expect(frame.locator('..').locator('img')).toBeVisible();
  await ahmed.getByRole('button', { name: 'تكبير' }).tap();
  await ahmed.getByRole('button', { name: 'تكبير' }).tap();
  // Mouse positions are relative to the viewport, so the frame is scrolled into view before it is
  // measured; the other order would give outdated coordinates.
  await frame.scrollIntoViewIfNeeded();
  const { x, y } = (await frame.boundingBox())!;
  await ahmed.mouse.move(x + 40, y + 60);
  await ahmed.mouse.down();
  // Each move is split into four, so the app receives a gradual drag. In all the pointer travels
  // from 40 to 320, which is 280 pixels to the right.
  await ahmed.mouse.move(x + 150, y + 60, { steps: 4 });
  await ahmed.mouse.move(x + 320, y + 60, { steps: 4 });
  await ahmed.mouse.up();

  // The double space still matches the single one expected on the buyer's phone, because
  // Playwright normalises whitespace when it looks for text.
  await ahmed.getByRole('textbox').fill('صوته  دافئ');
  await ahmed.getByRole('radio', { name: /^يوم/ }).tap();
  await ahmed.getByRole('button', { name: /^متابعة للدفع · 25/ }).tap();
  await ahmed.getByRole('textbox', { name: 'رقم المحفظة الذي حوّلت منه' }).fill('٠١١١٢٣٤٥٦٧٨');
  await press(ahmed, 'حوّلت المبلغ');
  await expect(ahmed.getByText(/^ننتظر رسالة تأكيد/)).toBeVisible();
  await app.skipTime(11_000);
  await expect(ahmed.getByText('0 مشاهدة')).toBeVisible();

  const sara = await app.openOnNewPhone('/', { as: 'buyer' });
  await sara.getByRole('button', { name: 'إعلانات مميزة من أحمد فؤاد · جديدة' }).tap();
  // The seller's older story, about a car, plays first.
  await expect(sara.getByText(/^فبريكا بالكامل/)).toBeVisible();
  // A tap near the left side moves on to the next story, which is the new one.
  await sara.mouse.click(60, 300);
  await expect(sara.getByText('صوته دافئ')).toBeVisible();
  // Polled, because the picture may still be loading when the words appear.
  await expect.poll(() => zoomOf(sara)).toEqual({ atLeftEdge: true, zoomed: true });
  await sara.getByRole('button', { name: 'ما آخر سعر؟' }).tap();
  await sara.getByRole('button', { name: 'فتح المحادثة' }).tap();
  await expect(sara).toHaveURL(/\/chat\/\d+/);
  await expect(sara.getByText('ما آخر سعر؟').last()).toBeVisible();
});

/** Whether the oud's photo is zoomed in and starts at the frame's left edge. */
const zoomOf = (page: Page) =>
  page
    .locator('img[src*="oud"]')
    .last()
    .evaluate((picture) => {
      const inner = picture.getBoundingClientRect();
      let frame = picture.parentElement!;
      // Climbs to the nearest ancestor with rounded corners and takes that as the frame. One must
      // exist: past the root the parent is null and the measurement throws.
      while (getComputedStyle(frame).borderRadius === '0px') frame = frame.parentElement!;
      const outer = frame.getBoundingClientRect();
      return {
        atLeftEdge: Math.abs(inner.left - outer.left) < 2,
        zoomed: inner.height > 1.4 * outer.height,
      };
    });

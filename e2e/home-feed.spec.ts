/*
 * Covers how the home feed loads and scrolls. The first test records requested feed pages, opens a
 * card found by listingInView, and compares its position after both ways of going back. The second
 * checks that a new search resets the scroll position. The third opens home while an image request
 * stays unanswered.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, test } from './app';

test('the home feed loads page by page, and keeps its scroll position while a listing is open', async ({
  app: { page, open },
}) => {
  // Holds the page parameter of each feed request, or null where it is absent. The listener is
  // attached before the app opens, so the first request counts too.
  const loadedPages = new Set<string | null>();
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname === '/api/m/feed') loadedPages.add(searchParams.get('page'));
  });
  await open('/');
  await expect(page.getByTestId('listing').first()).toBeVisible();
  await page.mouse.move(200, 500);
  // One turn of the wheel may not reach the third page, so scrolling repeats until that page has
  // been requested.
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    expect(loadedPages).toContain('3');
  }).toPass();

  const card = await listingInView(page);
  const title = (await card.getByRole('button').first().getAttribute('aria-label'))!;
  const position = await card.boundingBox();
  // Found by title, because the locators from all() are bound to an index and could point to
  // another listing after a re-render.
  const sameCard = page.getByTestId('listing').filter({ hasText: title });
  const backButton = page.getByRole('button', { name: 'رجوع' });
  for (const goBack of [() => page.goBack(), () => backButton.tap()]) {
    // The app ignores a press that follows another one at once, so the tap is repeated.
    await expect(async () => {
      await sameCard.first().getByRole('button').first().tap();
      await expect(page).toHaveURL(/\/listing\/\d+/, { timeout: 1000 });
    }).toPass();
    await goBack();
    await expect(page).toHaveURL(/\/$/);
    await expect.poll(() => sameCard.first().boundingBox()).toEqual(position);
  }
});

test('a new search starts at the top, even if the previous results were scrolled down', async ({
  app: { page, open },
}) => {
  await open('/?cat=cars');
  const count = page.getByText(/^\d+ (نتيجة|نتائج)$/);
  await expect(count).toBeInViewport();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 900);
  // Without this check the last one could pass although nothing had scrolled.
  await expect(count).not.toBeInViewport();
  await page.getByRole('button', { name: 'سيارات للبيع', exact: true }).tap();
  await expect(count).toBeInViewport();
});

test('home opens although an image on the page never loads', async ({ app: { page, prepare } }) => {
  await prepare();
  await page.route('**/never.png', () => {});
  await page.addInitScript(() => {
    new Image().src = '/never.png';
  });
  // By default goto waits for the load event, which the unanswered image holds back.
  await page.goto('/', { waitUntil: 'commit' });
  await expect(page.getByTestId('listing').first()).toBeVisible();
});

/** Returns a listing in the middle of the screen. */
async function listingInView(page: Page): Promise<Locator> {
  for (const card of await page.getByTestId('listing').all()) {
    const box = await card.boundingBox();
    // boundingBox gives null for an invisible card; y is the distance of its top edge from the top
    // of the viewport.
    if (box && box.y > 100 && box.y < 500) return card;
  }
  throw new Error('No listing in view');
}

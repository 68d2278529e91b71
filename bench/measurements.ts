import type { Browser, BrowserContext, Locator, Page } from '@playwright/test';

/** How many times slower the phone's processor is than the one of this machine. */
export const CPU_SLOWDOWN = 4;

const PHONE = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  reducedMotion: 'reduce',
} as const;

/**
 * Opens the address in a new browser context of a phone's size and runs `measure` on the page. The processor
 * is slowed down by the factor `slowdown`.
 */
export async function onPhone<T>(
  browser: Browser,
  url: string,
  slowdown: number,
  measure: (page: Page) => Promise<T>,
): Promise<T> {
  const context = await browser.newContext(PHONE);
  try {
    return await measureNewPage(context, url, slowdown, measure);
  } finally {
    await context.close();
  }
}

/** The page starts with empty storage, except that the welcome screen counts as seen. */
async function measureNewPage<T>(
  context: BrowserContext,
  url: string,
  slowdown: number,
  measure: (page: Page) => Promise<T>,
): Promise<T> {
  const page = await context.newPage();
  await page.addInitScript(() => {
    localStorage.clear();
    localStorage.setItem('secure:zelqa.market.intro.v4', 'done');
  });
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.goto(url, { waitUntil: 'commit' });
  const measured = await measure(page);
  await page.close();
  return measured;
}

/** The time from opening the page until a whole row of listings is visible. */
export async function timeToFirstCards(page: Page): Promise<number> {
  const time = await page.waitForFunction(() => {
    const cards = [...document.querySelectorAll('[data-testid=listing]')];
    const visibleCards = cards.filter((card) => card.getBoundingClientRect().top < innerHeight);
    return visibleCards.length >= 2 && performance.now();
  });
  return Number(await time.jsonValue());
}

/** The number of views on the page when its first listings are visible. */
export async function countViews(page: Page): Promise<number> {
  await timeToFirstCards(page);
  return page.locator('#root *').count();
}

/** Pixels per frame: three and a half screens a second, like fast swipes. */
const SCROLL_STEP = 50;

/** Scrolls through the whole feed and back to the top, and measures memory, frame times and cards. */
export async function measureFeed(page: Page) {
  // After the last listing the feed starts again, with `cycle` in the request.
  const feed = { ended: false };
  page.on('request', (request) => (feed.ended ||= /\/feed\?.*cycle=/.test(request.url())));
  await timeToFirstCards(page);
  await page.waitForTimeout(2000);

  const memoryBefore = await memoryUsed(page);
  const frames: number[] = [];
  let mostCards = 0;
  async function scroll(step: number): Promise<boolean> {
    const measured = await page.evaluate(scrollOn, step);
    frames.push(...measured.frames);
    mostCards = Math.max(mostCards, measured.cards);
    return measured.atTop;
  }
  while (!feed.ended) await scroll(SCROLL_STEP);
  while (!(await scroll(-SCROLL_STEP)));

  await page.waitForTimeout(2000);
  const sortedFrames = frames.toSorted((a, b) => a - b);
  return {
    mostCards,
    grownMb: ((await memoryUsed(page)) - memoryBefore) / 1e6,
    slowFrameMs: sortedFrames[Math.floor(sortedFrames.length * 0.95)]!,
  };
}

async function scrollOn(step: number) {
  const [list] = [...document.querySelectorAll('div')].filter(
    (box) => box.clientHeight > 400 && box.scrollHeight > box.clientHeight + 100,
  );
  const frames: number[] = [];
  let last = await new Promise(requestAnimationFrame);
  for (let frame = 0; frame < 200; frame++) {
    list!.scrollTop += step;
    const now = await new Promise(requestAnimationFrame);
    frames.push(now - last);
    last = now;
  }
  const cards = document.querySelectorAll('[data-testid=listing]').length;
  return { frames, cards, atTop: list!.scrollTop <= 0 };
}

async function memoryUsed(page: Page): Promise<number> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('HeapProfiler.collectGarbage');
  return (await devtools.send('Runtime.getHeapUsage')).usedSize;
}

const TAP_MS = 90;

/** The time from lifting the finger off the filter button until the filters are visible. */
export async function timeToFilters(page: Page): Promise<number> {
  await timeToFirstCards(page);
  await page.waitForTimeout(3000);
  const button = page.getByRole('button', { name: 'فتح الفلاتر', exact: true }).first();
  return timeToHeading(page, button, 'الفلاتر');
}

/**
 * Opens the first listing and measures three times: from the touch until the card dims, from lifting the
 * finger until the listing's page is visible, and from the server's reply until the description is visible.
 */
export async function measureListing(page: Page) {
  await timeToFirstCards(page);
  await page.waitForTimeout(3000);
  const card = page.getByTestId('listing').first().getByRole('button').first();
  const title = (await card.getAttribute('aria-label'))!;
  const dimmed = await timeToDimmedCard(page, card);
  const opened = await timeToHeading(page, card, title);
  return { dimmed, opened, described: await page.evaluate(waitForDescription) };
}

/** The time from the touch until the card is dimmed. The touch is then cancelled, so that nothing opens. */
async function timeToDimmedCard(page: Page, card: Locator): Promise<number> {
  const dimmed = card.evaluate(waitForDimming);
  const devtools = await page.context().newCDPSession(page);
  const finger = await middleOf(card);
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [finger] });
  const time = await dimmed;
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchCancel', touchPoints: [] });
  await page.waitForTimeout(1000);
  return time;
}

async function waitForDimming(card: Element): Promise<number> {
  const touchEvent = await new Promise<Event>((resolve) => {
    addEventListener('touchstart', resolve, { capture: true, once: true });
  });
  while (getComputedStyle(card).opacity === '1') await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
  return performance.now() - touchEvent.timeStamp;
}

/** The time from lifting the finger off a button until this heading is visible. */
async function timeToHeading(page: Page, button: Locator, heading: string): Promise<number> {
  const finger = await middleOf(button);
  const time = page.evaluate(waitForHeading, heading);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [finger] });
  await page.waitForTimeout(TAP_MS);
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  return time;
}

async function middleOf(button: Locator) {
  const { x, y, width, height } = (await button.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}

async function waitForHeading(heading: string): Promise<number> {
  const liftEvent = await new Promise<Event>((resolve) => {
    addEventListener('touchend', resolve, { capture: true, once: true });
  });
  while (
    ![...document.querySelectorAll('[role=heading]')].some((title) => {
      const { height, bottom } = title.getBoundingClientRect();
      return title.textContent === heading && height > 0 && bottom < innerHeight;
    })
  ) {
    await new Promise(requestAnimationFrame);
  }
  // The heading is on screen one frame after it was added to the page.
  await new Promise(requestAnimationFrame);
  return performance.now() - liftEvent.timeStamp;
}

async function waitForDescription(): Promise<number> {
  while (!document.querySelector('#root')?.textContent?.includes('الوصف')) {
    await new Promise(requestAnimationFrame);
  }
  await new Promise(requestAnimationFrame);
  const now = performance.now();
  const replies = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  return now - replies.findLast(({ name }) => /\/listings\/\d+$/.test(name))!.responseEnd;
}

/** What somebody feels on home: when it is there, how it scrolls, how fast its filters answer. */
import type { Browser, Page } from '@playwright/test';

export const SLOWED = 4;

interface Phone {
  /** How many times slower than this machine. */
  slowed?: number;
  reducedMotion?: 'reduce' | 'no-preference';
}

/** Opens the app in a phone that has been here before, and closes it when `measure` is done. */
export async function onPhone<T>(
  browser: Browser,
  url: string,
  { slowed = 1, reducedMotion = 'reduce' }: Phone,
  measure: (page: Page) => Promise<T>,
): Promise<T> {
  const viewport = { width: 390, height: 844 };
  const context = await browser.newContext({ viewport, hasTouch: true, reducedMotion });
  try {
    const page = await context.newPage();
    await page.addInitScript(() => localStorage.setItem('secure:zelqa.market.intro.v4', 'done'));
    const devtools = await context.newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowed });
    await page.goto(url, { waitUntil: 'commit' });
    return await measure(page);
  } finally {
    await context.close();
  }
}

/** From opening the page to the first words or picture on it. */
export const firstContent = (page: Page): Promise<number> =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        new PerformanceObserver((list) => {
          const entry = list.getEntriesByName('first-contentful-paint')[0];
          if (entry) resolve(entry.startTime);
        }).observe({ type: 'paint', buffered: true });
      }),
  );

/** From opening the page to a whole row of listings in sight. */
export async function firstCards(page: Page): Promise<number> {
  const time = await page.waitForFunction(() => {
    const cards = [...document.querySelectorAll('[data-testid=listing]')];
    const seen = cards.filter((card) => card.getBoundingClientRect().top < innerHeight);
    return seen.length >= 2 && performance.now();
  });
  return Number(await time.jsonValue());
}

/** Pixels a frame: a quick thumb, three and a half screens every second. */
const STEP = 50;

/** Scrolls until every listing has been there once, and back to the top. */
export async function throughTheFeed(page: Page) {
  // After its last listing the feed begins again.
  const feed = { ended: false };
  page.on('request', (request) => (feed.ended ||= /\/feed\?.*cycle=/.test(request.url())));
  await firstCards(page);
  await page.waitForTimeout(2000);

  const before = await memory(page);
  const frames: number[] = [];
  let mostCards = 0;
  async function scroll(step: number): Promise<boolean> {
    const stretch = await page.evaluate(scrollOn, step);
    frames.push(...stretch.frames);
    mostCards = Math.max(mostCards, stretch.cards);
    return stretch.atTop;
  }
  while (!feed.ended) await scroll(STEP);
  while (!(await scroll(-STEP)));

  await page.waitForTimeout(2000);
  const slowest = frames.toSorted((a, b) => a - b);
  return {
    mostCards,
    grownMb: ((await memory(page)) - before) / 1e6,
    frameMs: slowest[Math.floor(slowest.length * 0.95)]!,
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

async function memory(page: Page): Promise<number> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('HeapProfiler.collectGarbage');
  return (await devtools.send('Runtime.getHeapUsage')).usedSize;
}

/** From the finger to the picture that answers it: opening the filters, and choosing one. */
export async function filterAnswers(page: Page): Promise<{ open: number; choose: number }> {
  await firstCards(page);
  await page.waitForTimeout(3000);
  const open = await answerTo(page, 'فتح الفلاتر');
  await page.waitForTimeout(2000);
  return { open, choose: await answerTo(page, 'مع صور') };
}

async function answerTo(page: Page, name: string): Promise<number> {
  const slowest = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const events: number[] = [0];
        new PerformanceObserver((list) => {
          events.push(...list.getEntries().map(({ duration }) => duration));
        }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
        setTimeout(() => resolve(Math.max(...events)), 1500);
      }),
  );
  await page.getByRole('button', { name, exact: true }).first().tap();
  return slowest;
}

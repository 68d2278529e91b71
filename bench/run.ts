/** Measures how fast the app feels on a phone. `npm run bench` runs it. */
import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';

import { chromium, type Browser } from '@playwright/test';

import { createMarketplace } from '../server/marketplace';
import { LISTINGS } from '../server/seed/listings';
import { serve } from '../server/serve';
import { makeBarePage } from './barePage';
import { workUntilFirstCards } from './firstWork';
import {
  countViews,
  CPU_SLOWDOWN,
  measureFeed,
  measureListing,
  onPhone,
  timeToFilters,
  timeToFirstCards,
} from './measurements';
import { photos } from './photos';

const root = path.resolve(__dirname, '..');
const build = path.join(root, 'build');
/**
 * This export must exist before the run: the code below exports only the Android app and the bare
 * page.
 */
const web = path.join(build, 'web');
const PAIRS = 7;
const CONDITIONS = `(processor slowed ${CPU_SLOWDOWN}×, median of ${PAIRS})`;
const LONG_FEED_LENGTH = 2000;

void main();

/**
 * The timed parts run one after another, so that they don't compete for the processor. If one step
 * fails, the later ones don't run.
 */
async function main() {
  const { renders, views } = await workUntilFirstCards();
  console.log(`Components that appear until home shows its first listings: ${renders.first}`);
  print('Components drawn again until then', renders.again, 450);
  print('Views made until then', views, 500);
  const bytecode = bytecodeSize(exportApp(root, 'android', 'android'));
  console.log(`Android bytecode: ${(bytecode / 1e6).toFixed(2)} MB`);

  const browser = await chromium.launch({ executablePath: process.env.TAVRIO_BROWSER });
  await measureHome(browser);
  await measureLongFeed(browser);
  await browser.close();
}

/** Measures home and a bare page in turn, so that a busy machine slows both down. */
async function measureHome(browser: Browser) {
  const marketplace = createMarketplace();
  const app = await serve({ marketplace, webRoot: web, port: 0 });
  const appWithPhotos = await serve({
    marketplace: { fetch: withPhotos(marketplace.fetch) },
    webRoot: web,
    port: 0,
  });
  // The export in `buildBarePage` blocks this process until it ends, so it has to come before the
  // first page is opened.
  const bare = await serve({ marketplace, webRoot: buildBarePage(), port: 0 });
  // The bare page gets as many views as home has, so that the ratio shows what home costs beyond
  // drawing them.
  const views = await onPhone(browser, app.url, 1, countViews);
  const ratios: number[] = [];
  const filterTimes: number[] = [];
  const listingTimes: Awaited<ReturnType<typeof measureListing>>[] = [];
  for (let pair = 0; pair < PAIRS; pair++) {
    const bareMs = await onPhone(
      browser,
      `${bare.url}/?views=${views}`,
      CPU_SLOWDOWN,
      timeToFirstCards,
    );
    const homeMs = await onPhone(browser, app.url, CPU_SLOWDOWN, timeToFirstCards);
    // Divided pair by pair, before the median: 1200 ms against 800 gives 1.5, and so does a slower
    // pair of 1800 against 1200.
    ratios.push(homeMs / bareMs);
    filterTimes.push(await onPhone(browser, app.url, CPU_SLOWDOWN, timeToFilters));
    listingTimes.push(await onPhone(browser, appWithPhotos.url, CPU_SLOWDOWN, measureListing));
  }
  console.log(
    `Home against a bare page of ${views} views ${CONDITIONS}: ${median(ratios).toFixed(2)}`,
  );
  print(`From the finger to the filters, ms ${CONDITIONS}`, median(filterTimes), 100);
  const dimmed = listingTimes.map((listing) => listing.dimmed);
  print(`From the touch to a card's answer, ms ${CONDITIONS}`, median(dimmed), 100);
  const opened = listingTimes.map((listing) => listing.opened);
  print(`From the finger to its listing's page, ms ${CONDITIONS}`, median(opened), 100);
  const described = listingTimes.map((listing) => listing.described);
  print(`From the server's reply to its description, ms ${CONDITIONS}`, median(described), 400);
  await Promise.all([app.close(), appWithPhotos.close(), bare.close()]);
}

async function measureLongFeed(browser: Browser) {
  const marketplace = createMarketplace();
  let published = 0;
  // Each round publishes the whole seed text again and counts what came of it. The total can pass
  // the goal: with 30 a round, 67 rounds give 2010.
  while (published < LONG_FEED_LENGTH)
    published += marketplace.publish(LISTINGS.join('\n\n')).length;
  const app = await serve({
    marketplace: { fetch: withPhotos(marketplace.fetch) },
    webRoot: web,
    port: 0,
  });
  const feed = await onPhone(browser, app.url, 1, measureFeed);
  await app.close();
  const feedLabel = `${LONG_FEED_LENGTH} listings, down and back`;
  print(`${feedLabel}: most cards drawn at once`, feed.mostCards, 60);
  print(`${feedLabel}: memory grown, MB`, feed.grownMb, 60);
  print(`${feedLabel}: 95 % of frames within, ms`, feed.slowFrameMs, 25);
}

/**
 * Requests for media get a bitmap from `photos`, and all others go through unchanged. `fetch` is
 * called as a plain function, so it must work without its `this`.
 */
function withPhotos(fetch: (request: Request) => Promise<Response>) {
  return async (request: Request) => {
    if (!request.url.includes('/media/')) return fetch(request);
    // The first digits in the path choose the picture, so one address gets the same one each time:
    // `/media/7` gives 7 % 4 = 3, the last. A path without digits counts as 0.
    const [number] = /\d+/.exec(new URL(request.url).pathname) ?? [0];
    const headers = { 'content-type': 'image/png', 'cache-control': 'max-age=3600' };
    return new Response(photos[Number(number) % photos.length], { headers });
  };
}

function buildBarePage(): string {
  const project = path.join(build, 'bare');
  makeBarePage(project);
  return exportApp(project, 'web', 'bare-web');
}

function exportApp(project: string, platform: string, name: string): string {
  const folder = path.join(build, name);
  const expo = path.join(root, 'node_modules/expo/bin/cli');
  const args = [expo, 'export', '-p', platform, '--output-dir', folder];
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };
  const { status, stderr } = spawnSync(process.execPath, args, { cwd: project, env });
  // `status` is null if the process was killed or never started, which counts as a failure too.
  if (status !== 0) throw new Error(String(stderr));
  return folder;
}

/**
 * Sums the Hermes bytecode files at any depth. Their names are relative to the folder, so they are
 * joined to it again. Without such a file the size is 0.
 */
function bytecodeSize(folder: string): number {
  const names = fs.readdirSync(folder, { recursive: true, encoding: 'utf8' });
  const bytecode = names.filter((name) => name.endsWith('.hbc'));
  return bytecode.reduce((sum, name) => sum + fs.statSync(path.join(folder, name)).size, 0);
}

/**
 * Sorts a copy, so the caller's order stays. An even count gives the upper of the two middle
 * values: 4 for [1, 2, 4, 9]. The list must not be empty.
 */
function median(values: number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;
}

/**
 * The limit is only printed beside the value; passing it doesn't stop the run. The value is
 * rounded, so 100.4 shows as 100.
 */
function print(label: string, value: number, limit: number) {
  console.log(`${label}: ${value.toFixed(0)} (limit ${limit})`);
}

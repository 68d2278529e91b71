/** What the app costs against an empty one of the same toolkit, measured in the same run. */
import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';

import { chromium } from '@playwright/test';

import { createMarketplace } from '../server/marketplace';
import { LISTINGS } from '../server/seed/listings';
import { serve } from '../server/serve';
import { makeEmptyApp } from './emptyApp';
import { photos } from './photos';
import { workUntilFirstCards } from './redraws';
import { filterAnswers, firstCards, firstContent, onPhone, SLOWED, throughTheFeed } from './home';

const root = path.resolve(__dirname, '..');
const build = path.join(root, 'build');
const emptyApp = path.join(build, 'empty');
const PAIRS = 7;
const LONG_FEED = 2000;

void main();

async function main() {
  const { redraws, views } = await workUntilFirstCards();
  printLimit('Components drawn until home shows its first listings', redraws, 450);
  printLimit('Views made until then', views, 500);

  console.log('Building both apps…');
  makeEmptyApp(emptyApp);
  const ours = { web: path.join(build, 'web'), bytecode: exportApp(root, 'android', 'android') };
  const empty = {
    web: exportApp(emptyApp, 'web', 'empty-web'),
    bytecode: exportApp(emptyApp, 'android', 'empty-android'),
  };

  const size = (folder: string) => bytecodeSize(folder) / 1e6;
  print('Android bytecode, MB', size(ours.bytecode), size(empty.bytecode), 2);

  const browser = await chromium.launch({ executablePath: process.env.TAVRIO_BROWSER });
  const marketplace = createMarketplace();
  const [app, reference] = await Promise.all(
    [ours.web, empty.web].map((webRoot) => serve({ marketplace, webRoot, port: 0 })),
  );
  const times = { app: [] as number[], reference: [] as number[], cards: [] as number[] };
  const slow = { slowed: SLOWED };
  const moving = { ...slow, reducedMotion: 'no-preference' } as const;
  for (let pair = 0; pair < PAIRS; pair++) {
    times.reference.push(await onPhone(browser, reference!.url, moving, firstContent));
    times.app.push(await onPhone(browser, app!.url, moving, firstContent));
    times.cards.push(await onPhone(browser, app!.url, slow, firstCards));
  }
  const how = `(processor slowed ${SLOWED}×, median of ${PAIRS})`;
  const nothing = median(times.reference);
  print(`First content, ms ${how}`, median(times.app), nothing, 0);
  print(`Home with its first listings, ms ${how}`, median(times.cards), nothing, 0);

  const answers = { open: [] as number[], choose: [] as number[] };
  for (let time = 0; time < PAIRS; time++) {
    const { open, choose } = await onPhone(browser, app!.url, slow, filterAnswers);
    answers.open.push(open);
    answers.choose.push(choose);
  }
  printLimit(`Opening the filters, ms ${how}`, median(answers.open), 100);
  printLimit(`Choosing a filter, ms ${how}`, median(answers.choose), 100);

  for (let held = 0; held < LONG_FEED;) {
    held += marketplace.publish(LISTINGS.join('\n\n')).length;
  }
  const market = await serve({
    marketplace: { fetch: withPhotos(marketplace.fetch) },
    webRoot: ours.web,
    port: 0,
  });
  const feed = await onPhone(browser, market.url, {}, throughTheFeed);
  await market.close();
  const where = `${LONG_FEED} listings, down and back`;
  printLimit(`${where}: most cards drawn at once`, feed.mostCards, 60);
  printLimit(`${where}: memory grown, MB`, feed.grownMb, 60);
  printLimit(`${where}: 95 % of frames within, ms`, feed.frameMs, 25);

  await browser.close();
  await Promise.all([app!.close(), reference!.close()]);
}

function withPhotos(fetch: (request: Request) => Promise<Response>) {
  return async (request: Request) => {
    const [number] = /\d+/.exec(new URL(request.url).pathname) ?? [0];
    if (!request.url.includes('/media/')) return fetch(request);
    const headers = { 'content-type': 'image/png', 'cache-control': 'max-age=3600' };
    return new Response(photos[Number(number) % photos.length], { headers });
  };
}

function exportApp(project: string, platform: string, name: string): string {
  const folder = path.join(build, name);
  const expo = path.join(root, 'node_modules/expo/bin/cli');
  const args = [expo, 'export', '-p', platform, '--output-dir', folder];
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };
  const { status, stderr } = spawnSync(process.execPath, args, { cwd: project, env });
  if (status !== 0) throw new Error(String(stderr));
  return folder;
}

function bytecodeSize(folder: string): number {
  const names = fs.readdirSync(folder, { recursive: true, encoding: 'utf8' });
  const bytecode = names.filter((name) => name.endsWith('.hbc'));
  return bytecode.reduce((sum, name) => sum + fs.statSync(path.join(folder, name)).size, 0);
}

function median(values: number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;
}

function print(what: string, ours: number, empty: number, digits: number) {
  const ratio = (ours / empty).toFixed(2);
  console.log(`${what}: ${ours.toFixed(digits)} against ${empty.toFixed(digits)} = ${ratio}`);
}

function printLimit(what: string, value: number, limit: number) {
  console.log(`${what}: ${value.toFixed(0)} (limit ${limit})`);
}

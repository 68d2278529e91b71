/** What the app costs against an empty one of the same toolkit, measured in the same run. */
import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';

import { chromium, type Browser } from '@playwright/test';

import { createMarketplace } from '../server/marketplace';
import { serve } from '../server/serve';
import { makeEmptyApp } from './emptyApp';

const root = path.resolve(__dirname, '..');
const build = path.join(root, 'build');
const emptyApp = path.join(build, 'empty');
const PAIRS = 7;
const SLOWED = 4;

void main();

async function main() {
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
  const times = { app: [] as number[], reference: [] as number[] };
  for (let pair = 0; pair < PAIRS; pair++) {
    times.reference.push(await firstContent(browser, reference!.url));
    times.app.push(await firstContent(browser, app!.url));
  }
  print(
    `First content, ms (processor slowed ${SLOWED}×, median of ${PAIRS})`,
    median(times.app),
    median(times.reference),
    0,
  );

  await browser.close();
  await Promise.all([app!.close(), reference!.close()]);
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

/** From opening the page to the first words or picture on it, on a phone that has been here before. */
async function firstContent(browser: Browser, url: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await page.addInitScript(() => localStorage.setItem('secure:zelqa.market.intro.v4', 'done'));
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await page.goto(url);
  const time = await page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        new PerformanceObserver((list) => {
          const entry = list.getEntriesByName('first-contentful-paint')[0];
          if (entry) resolve(entry.startTime);
        }).observe({ type: 'paint', buffered: true });
      }),
  );
  await context.close();
  return time;
}

function median(values: number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;
}

function print(what: string, ours: number, empty: number, digits: number) {
  const ratio = (ours / empty).toFixed(2);
  console.log(`${what}: ${ours.toFixed(digits)} against ${empty.toFixed(digits)} = ${ratio}`);
}

/*
 * Finds a Chromium or Chrome that the scripts can start. A browser named in TAVRIO_BROWSER wins,
 * then the folders of PATH and the usual places are searched, and only then does apt-get install
 * one.
 */
import { accessSync, constants } from 'node:fs';
import path from 'node:path';

import { Problem, run, step } from './run.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const notOnPath = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];
const NO_BROWSER =
  'The browser tests need Chromium or Chrome. Install one, or name its program in TAVRIO_BROWSER.';

/** The browser's path: named in TAVRIO_BROWSER, found on this machine, or now installed from Debian. */
export async function ensureBrowser() {
  const chosenFile = process.env.TAVRIO_BROWSER;
  if (chosenFile) {
    if (canRun(chosenFile)) return chosenFile;
    // A wrong name stops the script, so that no other browser silently takes its place.
    throw new Problem(`TAVRIO_BROWSER names ${chosenFile}, which can't be run.`);
  }
  const found = findBrowser();
  if (found) return found;
  if (canRun('/usr/bin/apt-get')) return step('Installing Chromium from Debian', installFromDebian);
  throw new Problem(NO_BROWSER);
}

function findBrowser() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const onPath = folders.flatMap((folder) => names.map((name) => path.join(folder, name)));
  return [...onPath, ...notOnPath].find(canRun);
}

async function installFromDebian() {
  // With -n, sudo fails instead of asking for a password, which nobody could type: the program
  // gets no input.
  const asRoot = process.getuid?.() === 0 ? [] : ['sudo', '-n'];
  const apt = (...args) => {
    const [command, ...rest] = [...asRoot, 'apt-get', ...args];
    return run(command, rest, { env: { DEBIAN_FRONTEND: 'noninteractive' } });
  };
  await apt('update', '-qq');
  await apt('install', '-y', '-qq', '--no-install-recommends', 'chromium');
  // run reports a failure in its result and doesn't throw, so this second search decides whether
  // the installation worked.
  const installed = findBrowser();
  if (!installed) throw new Problem(NO_BROWSER);
  return installed;
}

function canRun(file) {
  try {
    // On Windows X_OK only tells whether the file exists.
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

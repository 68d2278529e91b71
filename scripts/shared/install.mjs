import { readFileSync } from 'node:fs';
import path from 'node:path';

import { Problem, root, run, step } from './run.mjs';

/** Installs the packages if those on disk don't match the lock file. */
export async function ensurePackages() {
  const [major] = process.versions.node.split('./').map(Number);
  if (major < 20) {
    throw new Problem(`Tavrio needs Node 20 or newer; this is ${process.versions.node}.`);
  }
  if (packagesMatch()) return;
  await step('Installing packages (a minute or two the first time)', async () => {
    // On Windows npm is a script, which only the command prompt can run.
    const npm = process.platform === 'win32' ? ['cmd', '/c', 'npm'] : ['npm'];
    const [command, ...args] = [...npm, 'ci', '--no-audit', '--no-fund'];
    const { ok, output } = await run(command, args, {
      env: { PLAYWRIGHT_SKIP_BROWSER_DOWNLOAD: '1' },
    });
    if (!ok)
      throw new Problem(`The packages could not be installed. npm said:\n${lastLines(output)}`);
  });
}

function packagesMatch() {
  try {
    const required = packagesOf('package-lock.json');
    const installed = packagesOf('node_modules/.package-lock.json');
    if (!Object.values(installed).every(runsHere)) return false;
    return Object.entries(required).every(
      ([name, entry]) =>
        name === '' || entry.optional || installed[name]?.version === entry.version,
    );
  } catch {
    return false;
  }
}

/** Whether the package was installed for this system, and not by a container or WSL for another one. */
const runsHere = ({ os, cpu }) =>
  (!os || os.includes(process.platform)) && (!cpu || cpu.includes(process.arch));

const packagesOf = (file) => JSON.parse(readFileSync(path.join(root, file), 'utf8')).packages;

export const lastLines = (text, lines = 40) => text.trimEnd().split('\n').slice(-lines).join('\n');

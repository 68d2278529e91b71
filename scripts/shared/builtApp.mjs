/*
 * Runs expo export only when the sources have changed. A hash of them is kept in .sources inside
 * the build's folder, and a call that computes the same hash returns at once.
 */
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { lastLines } from './install.mjs';
import { Problem, root, step, runTool } from './run.mjs';

const inputs = ['src', 'assets', 'public', 'index.ts', 'app.config.ts', 'package-lock.json'];
const configs = [
  'babel.config.js',
  'metro.config.js',
  'scripts/shared/quickStart.cjs',
  'tsconfig.json',
];

/** Builds the app, unless the build on disk was made from the same sources. */
export async function ensureApp(folder, title, args, env) {
  const stamp = path.join(folder, '.sources');
  // Taken before the build, so a file saved during it leads to a new build next time.
  const sources = fingerprint([...inputs, ...configs]);
  if (read(stamp) === sources) return;
  await step(title, async () => {
    // This removes the old stamp too, so a failed build is never taken for a finished one.
    rmSync(folder, { recursive: true, force: true });
    const { ok, output } = await runTool('expo', ['export', ...args, '--output-dir', folder], {
      env,
    });
    if (!ok) throw new Problem(`The app could not be built:\n${lastLines(output)}`);
  });
  writeFileSync(stamp, sources);
}

/**
 * Hashes paths as well as contents, so renaming a file also changes the result. Tests are left
 * out, and a missing file counts as empty.
 */
function fingerprint(names) {
  const hash = createHash('sha1');
  const add = (file) => {
    const entries = entriesOf(file);
    if (entries) for (const entry of entries) add(path.join(file, entry));
    else if (!/\.test\.tsx?$/.test(file)) hash.update(file).update(read(file) ?? '');
  };
  for (const name of names) add(path.join(root, name));
  return hash.digest('hex');
}

function entriesOf(folder) {
  try {
    // Sorted, so that the same files give the same hash. Reading a plain file as a folder throws,
    // and null then marks it as a file.
    return readdirSync(folder).sort();
  } catch {
    return null;
  }
}

function read(file) {
  try {
    return readFileSync(file, 'utf8');
  } catch {
    return null;
  }
}

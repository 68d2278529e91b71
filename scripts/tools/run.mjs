import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../..');
export const build = path.join(root, 'build');

const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1', NO_COLOR: '1' };
/** Each tool chooses it by itself: with "production" from a shell none would be installed. */
const own = { NODE_ENV: undefined };

/** Something a person can act on: shown as one sentence, without a stack. */
export class Problem extends Error {}

export async function main(work) {
  try {
    await work();
  } catch (error) {
    console.error(error instanceof Problem ? `\n${error.message}` : error);
    process.exit(1);
  }
}

process.once('SIGTERM', () => process.exit(143));

/** Runs a program and gives its output; `show` passes the output through as it comes. */
export function run(command, args, { cwd = root, env = {}, show = false } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...own, ...quiet, ...env },
      stdio: show ? 'inherit' : ['ignore', 'pipe', 'pipe'],
    });
    // Whoever ends this program ends what it started.
    const end = () => child.kill();
    process.once('exit', end);
    child.once('close', () => process.removeListener('exit', end));
    let output = '';
    child.stdout?.on('data', (data) => (output += data));
    child.stderr?.on('data', (data) => (output += data));
    child.on('error', (error) => resolve({ ok: false, output: String(error) }));
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}

/** The same for a program that an installed package brings along. */
export function tool(name, args, options) {
  return run(process.execPath, [toolFile(name), ...args], options);
}

function toolFile(name) {
  const [owner, bin = name] = name.split('#');
  const file = createRequire(path.join(root, 'package.json')).resolve(`${owner}/package.json`);
  const entry = createRequire(import.meta.url)(file).bin;
  return path.join(path.dirname(file), typeof entry === 'string' ? entry : entry[bin]);
}

/** Names a step while it runs, and how long it took. */
export async function step(title, work) {
  const began = Date.now();
  const seconds = () => `${((Date.now() - began) / 1000).toFixed(0)} s`;
  const live = process.stdout.isTTY;
  const timer =
    live && setInterval(() => process.stdout.write(`\r  … ${title} (${seconds()})`), 500);
  if (!live) console.log(`  … ${title}`);
  try {
    const result = await work();
    clearInterval(timer);
    console.log(`${live ? '\r' : ''}  ✓ ${title} (${seconds()})`);
    return result;
  } catch (error) {
    clearInterval(timer);
    console.log(`${live ? '\r' : ''}  ✗ ${title} (${seconds()})`);
    throw error;
  }
}

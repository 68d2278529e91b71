import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../..');
export const buildFolder = path.join(root, 'build');

const quietTools = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1', NO_COLOR: '1' };
/** The shell's NODE_ENV isn't passed on: with "production", npm wouldn't install the development tools. */
const withoutNodeEnv = { NODE_ENV: undefined };

/** An error that a person can fix. It is shown as one sentence, without a stack. */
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

/** Runs a program and returns its output. With `show` the output goes to the terminal instead. */
export function run(command, args, { cwd = root, env = {}, show = false } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...withoutNodeEnv, ...quietTools, ...env },
      stdio: show ? 'inherit' : ['ignore', 'pipe', 'pipe'],
    });
    // If this process ends, the program ends, too.
    const stop = () => child.kill();
    process.once('exit', stop);
    child.once('close', () => process.removeListener('exit', stop));
    let output = '';
    child.stdout?.on('data', (data) => (output += data));
    child.stderr?.on('data', (data) => (output += data));
    child.on('error', (error) => resolve({ ok: false, output: String(error) }));
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}

/** Runs a program of an installed package: "package", or "package#program" if the names differ. */
export function runTool(name, args, options) {
  return run(process.execPath, [toolFile(name), ...args], options);
}

function toolFile(name) {
  const [owner, bin = name] = name.split('#');
  const file = createRequire(path.join(root, 'package.json')).resolve(`${owner}/package.json`);
  const entry = createRequire(import.meta.url)(file).bin;
  return path.join(path.dirname(file), typeof entry === 'string' ? entry : entry[bin]);
}

/** Shows the title of a step while it runs, and how long it took. */
export async function step(title, work) {
  const startTime = Date.now();
  const seconds = () => `${((Date.now() - startTime) / 1000).toFixed(0)} s`;
  const isTerminal = process.stdout.isTTY;
  const timer =
    isTerminal && setInterval(() => process.stdout.write(`\r  … ${title} (${seconds()})`), 500);
  if (!isTerminal) console.log(`  … ${title}`);
  try {
    const result = await work();
    clearInterval(timer);
    console.log(`${isTerminal ? '\r' : ''}  ✓ ${title} (${seconds()})`);
    return result;
  } catch (error) {
    clearInterval(timer);
    console.log(`${isTerminal ? '\r' : ''}  ✗ ${title} (${seconds()})`);
    throw error;
  }
}

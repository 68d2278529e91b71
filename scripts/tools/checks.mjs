/*
 * Pairs the title of each check with a function that starts its tool, so nothing runs on import
 * and the caller decides when, and beside what, each one starts.
 */
import { tool } from './run.mjs';

/** What `npm run check` tells in seconds. Each gives `{ ok, output }`. */
export const quickChecks = {
  'Formatting (npm run format mends it)': () =>
    tool('prettier', ['--check', '--log-level=warn', '.']),
  Lint: () => tool('oxlint', ['--deny-warnings']),
  'Import directions, cycles, loose strings': () => tool('tsx', ['scripts/house.ts']),
  'English for every text': () => tool('tsx', ['scripts/untranslated.ts']),
  'Types, Android': () => tool('typescript#tsc', ['-p', '.', '--noEmit']),
  'Types, browser': () => tool('typescript#tsc', ['-p', 'tsconfig.web.json', '--noEmit']),
};

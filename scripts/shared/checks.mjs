import { tool } from './run.mjs';

/** The checks of `npm run check`. Each one returns `{ ok, output }`. */
export const quickChecks = {
  'Formatting (npm run format mends it)': () =>
    run('prettier', '--check --log-level=warn --cache --cache-location=build/formatting.json .'),
  Lint: () => tool('oxlint', ['--deny-warnings']),
  'Import directions, cycles, loose strings': () => tool('tsx', ['scripts/codeRules.ts']),
  // The marketplace shares code with the app, and can't start if that code imports React Native.
  'The marketplace runs without the app': () => tool('tsx', ['server/marketplace.ts']),
  'English for every text': () => tool('tsx', ['scripts/untranslated.ts']),
  'Types, Android': () => types('tsconfig.json'),
  'Only built-ins that the phone has': () => types('tsconfig.phone.json'),
  'Types, browser': () => types('tsconfig.web.json'),
};

const types = (config) => run('typescript-native#tsc', `-p ${config} --noEmit`);

const run = (name, options) => tool(name, options.split(' '));

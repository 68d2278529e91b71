import { runTool } from './run.mjs';

/** The checks of `npm run check`. Each one returns `{ ok, output }`. */
export const quickChecks = {
  'Formatting (npm run format mends it)': () =>
    runTool('prettier', [
      '--check',
      '--log-level=warn',
      '--cache',
      '--cache-location=build/formatting.json',
      '.',
    ]),
  Lint: () => runTool('oxlint', ['--deny-warnings']),
  'Import directions, cycles, loose strings': () => runTool('tsx', ['scripts/codeRules.ts']),
  // The marketplace shares code with the app, and can't start if that code imports React Native.
  'The marketplace runs without the app': () => runTool('tsx', ['server/marketplace.ts']),
  'English for every text': () => runTool('tsx', ['scripts/untranslated.ts']),
  'Types, Android': () => checkTypes('tsconfig.json'),
  'Only built-ins that the phone has': () => checkTypes('tsconfig.phone.json'),
  'Types, browser': () => checkTypes('tsconfig.web.json'),
};

const checkTypes = (config) => runTool('typescript-native#tsc', ['-p', config, '--noEmit']);

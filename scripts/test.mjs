/*
 * Runs the whole test suite in stages, one after another, while the checks within a stage run side
 * by side through `runChecks`. A stage with failures rejects; its error is kept until the other
 * stages have run, and then all are reported together. Jest and Playwright also write JSON
 * reports, from which the shared `counts` are added up for the summary. Packages and the browser
 * must be ready before the first stage.
 */
import { cpSync, existsSync, mkdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import path from 'node:path';

import { ensureBrowser } from './shared/browser.mjs';
import { quickChecks } from './shared/checks.mjs';
import { ensurePackages } from './shared/install.mjs';
import { testServer } from './shared/phoneApp.mjs';
import { runChecks } from './shared/runChecks.mjs';
import { Problem, buildFolder, main, root, runTool } from './shared/run.mjs';

const counts = { passed: 0, failed: 0 };

/**
 * Functions, so that nothing starts before its turn. The loop hands the browser to each stage, but
 * only the end-to-end tests take it.
 */
const stages = [
  () => runChecks(quickChecks),
  () => runChecks({ 'Unit and component tests': runUnitTests }),
  (browser) =>
    runChecks({ 'End-to-end tests, phone and browser': () => runEndToEndTests(browser) }),
  () =>
    runChecks({
      'Android bytecode': buildBytecode,
      'Android project': generateProject,
      'No Android app without its server': buildWithoutServer,
    }),
];

await main(async () => {
  await ensurePackages();
  const browser = await ensureBrowser();
  mkdirSync(buildFolder, { recursive: true });
  const problems = [];
  // The later stages run even if one fails.
  for (const stage of stages) await stage(browser).catch((problem) => problems.push(problem));
  console.log(`\n${counts.passed} passed, ${counts.failed} failed`);
  // An error other than a `Problem` goes first and is thrown unchanged, so its stack isn't lost in
  // the joined messages.
  const unexpected = problems.find((problem) => !(problem instanceof Problem));
  if (unexpected) throw unexpected;
  if (problems.length) throw new Problem(problems.map(({ message }) => message).join('\n'));
});

async function runUnitTests() {
  const report = path.join(buildFolder, 'jest.json');
  // Without this, a run that dies before it writes its report would be counted with the numbers of
  // the run before.
  rmSync(report, { force: true });
  const result = await runTool('jest', [
    '--json',
    `--outputFile=${report}`,
    // Restarts workers that use more than this after a test file. All tests then need half the memory.
    '--workerIdleMemoryLimit=550MB',
  ]);
  const { numPassedTests, numFailedTests, numFailedTestSuites } = readReport(report);
  // A test file that can't load has no failed tests, only a failed suite. So 0 failed tests and 2
  // failed suites add 2, while 3 failed tests in 1 suite add 3.
  addCounts(numPassedTests, numFailedTests || numFailedTestSuites);
  return result;
}

async function runEndToEndTests(browser) {
  const report = path.join(buildFolder, 'endToEnd.json');
  rmSync(report, { force: true });
  const result = await runTool('@playwright/test#playwright', ['test', '--reporter=dot,json'], {
    env: { TAVRIO_BROWSER: browser, PLAYWRIGHT_JSON_OUTPUT_NAME: report },
  });
  const { expected, flaky, unexpected } = readReport(report).stats;
  // A flaky test failed at first and passed when tried again, so it counts as passed: 40 expected
  // and 2 flaky add 42.
  addCounts(expected + flaky, unexpected);
  return result;
}

async function buildBytecode() {
  const result = await exportAndroid('android', testServer);
  // A good exit code isn't enough: the output must also name an `.hbc` file, or the export made no
  // bytecode.
  return { ...result, ok: result.ok && /\.hbc/.test(result.output) };
}

async function buildWithoutServer() {
  const { ok, output } = await exportAndroid('nowhere', { EXPO_PUBLIC_TAVRIO_ORIGIN: '' });
  // The result is turned round: the export has to fail, and with this very message. A failure for
  // another reason doesn't pass.
  return { ok: !ok && output.includes('set EXPO_PUBLIC_TAVRIO_ORIGIN'), output };
}

function exportAndroid(name, env) {
  return runTool(
    'expo',
    ['export', '-p', 'android', '--output-dir', path.join(buildFolder, name)],
    {
      env,
    },
  );
}

/** Generates the project in `build`, so that a developer's own `android` folder stays as it is. */
async function generateProject() {
  const folder = path.join(buildFolder, 'native');
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const names = ['package.json', 'app.config.ts', 'androidProject.ts', 'tsconfig.json', 'assets'];
  // On Windows node 22 crashes here without a filter if the path has Arabic letters.
  const copyOptions = { recursive: true, filter: () => true };
  for (const name of names) cpSync(path.join(root, name), path.join(folder, name), copyOptions);
  symlinkSync(path.join(root, 'node_modules'), path.join(folder, 'node_modules'), 'junction');
  const prebuild = ['prebuild', '-p', 'android', '--no-install'];
  // Generating the project again must not add anything twice.
  for (const args of [prebuild, [...prebuild, '--no-clean']]) {
    const result = await runTool('expo', args, { cwd: folder, env: testServer });
    if (!result.ok) return result;
  }
  const expectedPieces = {
    'AndroidManifest.xml': [
      'android:allowBackup="false"',
      'android:usesCleartextTraffic="false"',
      'android:taskAffinity=""',
      'permission.CAMERA" tools:node="remove"',
      'android:host="tavrio.example" android:pathPrefix="/l/"',
      'permission.SCHEDULE_EXACT_ALARM"',
    ],
    'res/values/styles.xml': ['<item name="android:useBoundsForWidth">false</item>'],
    'java/com/tavrio/app/MainActivity.kt': ['fun dispatchTouchEvent(', 'setIntent('],
    'java/com/tavrio/app/MainApplication.kt': ['.pingInterval(60, '],
  };
  const wrongPieces = Object.entries(expectedPieces).flatMap(([file, pieces]) => {
    const text = readFileSync(path.join(folder, 'android/app/src/main', file), 'utf8');
    // Splitting gives one part more than the piece occurs: 1 if it is absent, 2 if it is there
    // once, 3 if it is there twice. Just 2 is right, which also reveals what the second prebuild
    // repeated.
    return pieces.filter((piece) => text.split(piece).length !== 2);
  });
  return {
    ok: !wrongPieces.length,
    output: `Not there, or more than once: ${wrongPieces.join(', ')}`,
  };
}

function addCounts(passed, failed) {
  counts.passed += passed;
  counts.failed += failed;
}

function readReport(file) {
  // A missing report counts as one failure. The object has the fields of both report formats, so
  // either caller can read it.
  if (!existsSync(file))
    return {
      numPassedTests: 0,
      numFailedTests: 1,
      stats: { expected: 0, flaky: 0, unexpected: 1 },
    };
  return JSON.parse(readFileSync(file, 'utf8'));
}

/*
 * Installs the packages first, because the checks run tools from them, then runs quickChecks.
 */
import { quickChecks } from './shared/checks.mjs';
import { ensurePackages } from './shared/install.mjs';
import { main } from './shared/run.mjs';
import { runChecks } from './shared/runChecks.mjs';

await main(async () => {
  await ensurePackages();
  await runChecks(quickChecks);
});

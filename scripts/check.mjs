import { quickChecks } from './shared/checks.mjs';
import { ensurePackages } from './shared/install.mjs';
import { main } from './shared/run.mjs';
import { runAll } from './shared/report.mjs';

await main(async () => {
  await ensurePackages();
  await runAll(quickChecks);
});

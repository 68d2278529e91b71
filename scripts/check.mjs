import { quickChecks } from './tools/checks.mjs';
import { ensurePackages } from './tools/install.mjs';
import { main } from './tools/run.mjs';
import { runAll } from './tools/report.mjs';

await main(async () => {
  await ensurePackages();
  await runAll(quickChecks);
});

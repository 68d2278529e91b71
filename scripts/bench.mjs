/*
 * Prepares the packages, a browser and the Android and web builds in turn, then runs bench/run.ts
 * and passes its success or failure on as the exit code.
 */
import { ensureBrowser } from './shared/browser.mjs';
import { ensurePackages } from './shared/install.mjs';
import { ensurePhoneApp, testServer } from './shared/phoneApp.mjs';
import { main, runTool } from './shared/run.mjs';
import { ensureWebApp } from './shared/webApp.mjs';

await main(async () => {
  await ensurePackages();
  const browser = await ensureBrowser();
  await ensurePhoneApp();
  await ensureWebApp();
  const { ok } = await runTool('tsx', ['bench/run.ts'], {
    show: true,
    env: { ...testServer, TAVRIO_BROWSER: browser },
  });
  process.exitCode = ok ? 0 : 1;
});

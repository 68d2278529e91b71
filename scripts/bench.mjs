import { ensureBrowser } from './tools/browser.mjs';
import { ensurePackages } from './tools/install.mjs';
import { ensurePhoneApp, testServer } from './tools/phoneApp.mjs';
import { main, tool } from './tools/run.mjs';
import { ensureWebApp } from './tools/webApp.mjs';

await main(async () => {
  await ensurePackages();
  const browser = await ensureBrowser();
  await ensurePhoneApp();
  await ensureWebApp();
  const { ok } = await tool('tsx', ['bench/run.ts'], {
    show: true,
    env: { ...testServer, TAVRIO_BROWSER: browser },
  });
  process.exitCode = ok ? 0 : 1;
});

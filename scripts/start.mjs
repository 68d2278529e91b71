import { ensurePackages } from './tools/install.mjs';
import { main, tool } from './tools/run.mjs';
import { ensureWebApp } from './tools/webApp.mjs';

await main(async () => {
  console.log('Tavrio: the app in your browser, with a marketplace of its own.\n');
  await ensurePackages();
  await ensureWebApp();
  const { ok } = await tool('tsx', ['scripts/serve.ts'], { show: true });
  process.exitCode = ok ? 0 : 1;
});

/*
 * Prepares the packages, then the browser build, then runs the server script and turns its result
 * into the exit code.
 */
import { ensurePackages } from './shared/install.mjs';
import { main, runTool } from './shared/run.mjs';
import { ensureWebApp } from './shared/webApp.mjs';

await main(async () => {
  console.log('Tavrio: the app in your browser, with a marketplace of its own.\n');
  await ensurePackages();
  await ensureWebApp();
  const { ok } = await runTool('tsx', ['scripts/serve.ts'], { show: true });
  process.exitCode = ok ? 0 : 1;
});

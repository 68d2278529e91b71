import { createServer } from 'node:net';

import { ensurePackages } from './shared/install.mjs';
import { Problem, main, runTool } from './shared/run.mjs';

const port = Number(process.env.PORT ?? 4100);

await main(async () => {
  console.log('Tavrio: the app in your browser, renewed as you save its files.');
  console.log('The very first page takes a minute or two. Enter starts the marketplace anew.\n');
  await ensurePackages();
  await freePort(port).catch(() => {
    throw new Problem(`Port ${port} is taken. Choose another: PORT=${port + 1} npm run dev`);
  });
  const marketplacePort = await freePort(0);
  await Promise.race([
    // The marketplace forgets everything when it restarts, so changes in `src` don't restart it.
    runTool('tsx', ['watch', '--clear-screen=false', '--exclude=src/**', 'scripts/serve.ts'], {
      show: true,
      env: { PORT: marketplacePort, HOST: '', TAVRIO_PAGE: `http://localhost:${port}` },
    }),
    runTool('expo', ['start', '--localhost', `--port=${port}`], {
      show: true,
      // In headless mode Expo doesn't listen to the keyboard, and downloads no debugger for phones.
      env: { CI: 'false', EXPO_UNSTABLE_HEADLESS: '1', TAVRIO_MARKETPLACE: marketplacePort },
    }),
  ]);
  process.exit(1);
});

/** Returns the port if it is free; for 0, any free port. */
function freePort(wantedPort) {
  return new Promise((resolve, reject) => {
    const server = createServer().once('error', reject);
    server.listen(wantedPort, '127.0.0.1', () => {
      const { port } = server.address();
      server.close(() => resolve(port));
    });
  });
}

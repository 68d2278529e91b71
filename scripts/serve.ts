/*
 * Starts the marketplace with demo data access for a person at this terminal: it prints the page's
 * address, the demo accounts and the messages that the marketplace delivers.
 */
import { isIP } from 'node:net';
import path from 'node:path';

import { createMarketplace, DEMO_ACCOUNTS } from '../server/marketplace';
import { serve } from '../server/serve';

const port = Number(process.env.PORT ?? 4100);
const { HOST = '' } = process.env;

serve({
  marketplace: createMarketplace({
    busy: true,
    deliver: ({ to, text }) => console.log(`  ✉ ${to}: ${text}`),
  }),
  webRoot: path.resolve(__dirname, '../build/web'),
  port,
  // Some shells set HOST to the machine's name. That must not open the marketplace to the network.
  host: isIP(HOST) ? HOST : undefined,
}).then(
  ({ url }) => {
    // `npm run dev` sets TAVRIO_PAGE, because there the bundler serves the page on a port other
    // than the marketplace's.
    console.log(`\n  Open ${process.env.TAVRIO_PAGE ?? url}\n`);
    for (const [role, { phone, password }] of Object.entries(DEMO_ACCOUNTS)) {
      console.log(`  ${role.padEnd(7)} ${phone}   password ${password}`);
    }
    console.log('\n  Ctrl+C ends it; the marketplace starts afresh each time.\n');
  },
  (error: NodeJS.ErrnoException) => {
    // With port 4100 taken, the message suggests PORT=4101.
    console.error(
      error.code === 'EADDRINUSE'
        ? `Port ${port} is taken. Choose another: PORT=${port + 1} npm start`
        : `The marketplace could not start: ${error.message}`,
    );
    process.exit(1);
  },
);

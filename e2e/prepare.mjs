import { ensureBrowser } from '../scripts/tools/browser.mjs';
import { ensurePhoneApp } from '../scripts/tools/phoneApp.mjs';
import { ensureWebApp } from '../scripts/tools/webApp.mjs';

/** Even a single test runs the app as its sources are now. */
export default async function prepare() {
  process.env.TAVRIO_BROWSER = await ensureBrowser();
  await ensureWebApp();
  await ensurePhoneApp();
}

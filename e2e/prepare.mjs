import { ensureBrowser } from '../scripts/shared/browser.mjs';
import { ensurePhoneApp } from '../scripts/shared/phoneApp.mjs';
import { ensureWebApp } from '../scripts/shared/webApp.mjs';

/** Even a single test runs the app as its sources are now. */
export default async function prepare() {
  process.env.TAVRIO_BROWSER = await ensureBrowser();
  await ensureWebApp();
  await ensurePhoneApp();
}

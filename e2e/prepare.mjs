import { ensureBrowser } from '../scripts/shared/browser.mjs';
import { ensurePhoneApp } from '../scripts/shared/phoneApp.mjs';
import { ensureWebApp } from '../scripts/shared/webApp.mjs';

/** Builds the app first, so that even a single test runs the current sources. */
export default async function prepare() {
  process.env.TAVRIO_BROWSER = await ensureBrowser();
  await ensureWebApp();
  await ensurePhoneApp();
}

import { Phone } from '../e2e/phone/phone';
import { countRenders, type Renders } from '../e2e/phone/renders';
import { isListing } from '../e2e/phone/screen';
import { createMarketplace } from '../server/marketplace';

/** How long a reply takes on a weak network. */
const REPLY_MS = 400;

/**
 * Counts the components and views that the Android app draws until home shows its first listings. The result
 * is the same on every machine.
 */
export async function workUntilFirstCards(): Promise<{ renders: Renders; views: number }> {
  const counter = countRenders();
  const phone = new Phone({
    marketplace: createMarketplace(),
    replyMs: REPLY_MS,
    // With real random numbers, home would show different listings each time.
    globals: { ...counter.globals, Math: Object.create(Math, { random: { value: () => 0.5 } }) },
  });
  await phone.open('/');
  await phone.sees(isListing, 'a listing');
  return { renders: counter.renders, views: phone.viewsMade };
}

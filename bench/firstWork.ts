import { countDrawings, type Drawn } from '../e2e/phone/drawings';
import { Phone } from '../e2e/phone/phone';
import { isListing } from '../e2e/phone/screen';
import { createMarketplace } from '../server/marketplace';

/** How long a reply takes on a weak network. */
const REPLY_MS = 400;

/**
 * Counts the components and views that the Android app draws until home shows its first listings. The result
 * is the same on every machine.
 */
export async function workUntilFirstCards(): Promise<{ drawn: Drawn; views: number }> {
  const watch = countDrawings();
  const phone = new Phone({
    marketplace: createMarketplace(),
    replyMs: REPLY_MS,
    // With real random numbers, home would show different listings each time.
    globals: { ...watch.globals, Math: Object.create(Math, { random: { value: () => 0.5 } }) },
  });
  await phone.open('/');
  await phone.sees(isListing, 'a listing');
  return { drawn: watch.drawn, views: phone.viewsMade };
}

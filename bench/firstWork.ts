import { Phone } from '../e2e/phone/phone';
import { isListing } from '../e2e/phone/screen';
import { createMarketplace } from '../server/marketplace';

/** How long a reply takes on a weak network. */
const REPLY_MS = 400;

export interface Drawn {
  /** Components that appeared. */
  first: number;
  /** Components that were there and were drawn again. */
  again: number;
}

/**
 * What the Android app does until home shows its first listings: components drawn and views made.
 * These are counts, the same on every machine.
 */
export async function workUntilFirstCards(): Promise<{ drawn: Drawn; views: number }> {
  const watch = countDrawings();
  const phone = new Phone({
    marketplace: createMarketplace(),
    replyMs: REPLY_MS,
    // Chance would put other listings on home each time.
    globals: { ...watch.globals, Math: Object.create(Math, { random: { value: () => 0.5 } }) },
  });
  await phone.open('/');
  await phone.sees(isListing, 'a listing');
  return { drawn: watch.drawn, views: phone.viewsMade };
}

/** The part of React's records that tells what it drew. */
interface Fiber {
  tag: number;
  flags: number;
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

const FUNCTION_COMPONENTS = [0, 11, 15];
const DRAWN = 1;

function countDrawings() {
  const drawn: Drawn = { first: 0, again: 0 };
  const look = (fiber: Fiber) => {
    if (FUNCTION_COMPONENTS.includes(fiber.tag) && fiber.flags & DRAWN) {
      drawn[fiber.alternate ? 'again' : 'first']++;
    }
    // Below a component that stayed as it was, the records are those of an earlier drawing.
    if (fiber.alternate?.child === fiber.child) return;
    for (let child = fiber.child; child; child = child.sibling) look(child);
  };
  const hook = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_renderer: number, { current }: { current: Fiber }) => look(current),
    onCommitFiberUnmount() {},
  };
  return { globals: { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook }, drawn };
}

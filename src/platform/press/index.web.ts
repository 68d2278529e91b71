/** All that can be pressed can be reached by keyboard, too. */
const PRESSED = 'button, [tabindex="0"]';
/** Here a browser does more with a touch than press. */
const OWN_TOUCH = 'a, audio, input, label, select, textarea, video, :disabled';

/** A finger that goes further scrolls. */
const STAYS_PX = 10;

/**
 * Has a press count in the moment the finger leaves. A browser plays a mouse first, which comes, goes
 * down and up and only then clicks: on a slow phone that takes longer than what the press opens, and
 * that mouse meets what has opened under the finger meanwhile.
 */
export function pressWithoutDelay(): void {
  let start: Touch | undefined;
  /** The last finger has scrolled, which the browser lets nobody stop: the page may roll on. */
  let thrown = false;
  let stillSince = 0;
  const page = document.documentElement;
  const follow = ({ touches, timeStamp }: TouchEvent) => {
    page.dataset.pressed = 'by finger';
    start = touches.length === 1 && timeStamp > stillSince ? touches[0] : undefined;
    thrown = false;
    stillSince = 0;
  };
  const forget = ({ changedTouches: [finger] }: TouchEvent) => {
    if (start && distance(start, finger!) > STAYS_PX) start = undefined;
  };
  // A finger that stops a rolling page presses nothing: the browser knows when it was one.
  const roll = ({ type, timeStamp }: Event) => {
    if (thrown) stillSince = type === 'scrollend' ? timeStamp : Infinity;
  };
  addEventListener('scroll', roll, { capture: true, passive: true });
  addEventListener('scrollend', roll, { capture: true, passive: true });
  addEventListener('touchstart', follow, { capture: true, passive: true });
  addEventListener('keydown', ({ key }) => key === 'Tab' && delete page.dataset.pressed);
  addEventListener('touchmove', forget, { capture: true, passive: true });
  addEventListener('touchend', (event) => {
    thrown = !event.cancelable;
    forget(event);
    if (!start || event.defaultPrevented || !event.cancelable) return;
    const touched = (event.target as Element).closest<HTMLElement>(`${PRESSED}, ${OWN_TOUCH}`);
    if (!touched || touched.matches(OWN_TOUCH)) return;
    event.preventDefault();
    // Who was typing has left the field before the press counts.
    touched.focus({ preventScroll: true });
    const { clientX, clientY } = event.changedTouches[0]!;
    const press = { bubbles: true, cancelable: true, view: window, detail: 1, clientX, clientY };
    // The toolkit waits for that mouse to go up before it minds a real one.
    for (const type of ['mouseup', 'click']) {
      event.target!.dispatchEvent(new MouseEvent(type, press));
    }
  });
}

const distance = (a: Touch, b: Touch) => Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY);

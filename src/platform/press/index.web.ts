/** All that can be pressed can be reached by keyboard, too. */
const PRESSED = 'button, [tabindex="0"]';
/** Here a browser does more with a touch than press. */
const OWN_TOUCH = 'a, audio, input, label, select, textarea, video, :disabled';

/** A finger that goes further scrolls, one that rests longer asks for a menu. */
const STAYS_PX = 10;
const RESTS_MS = 400;

/**
 * Has a press count in the moment the finger leaves. A browser plays a mouse first, which comes, goes
 * down and up and only then clicks: on a slow phone that takes longer than what the press opens.
 */
export function pressWithoutDelay(): void {
  let start: { finger: Touch; time: number } | undefined;
  const page = document.documentElement;
  const follow = ({ touches, timeStamp }: TouchEvent) => {
    page.dataset.pressed = 'by finger';
    start = touches.length === 1 ? { finger: touches[0]!, time: timeStamp } : undefined;
  };
  const forget = ({ changedTouches: [finger] }: TouchEvent) => {
    if (start && distance(start.finger, finger!) > STAYS_PX) start = undefined;
  };
  addEventListener('touchstart', follow, { capture: true, passive: true });
  addEventListener('keydown', ({ key }) => key === 'Tab' && delete page.dataset.pressed);
  addEventListener('touchmove', forget, { capture: true, passive: true });
  addEventListener('touchend', (event) => {
    forget(event);
    const rested = !start || event.timeStamp - start.time > RESTS_MS;
    const touched = (event.target as Element).closest<HTMLElement>(`${PRESSED}, ${OWN_TOUCH}`);
    if (rested || event.defaultPrevented || !event.cancelable) return;
    if (!touched || touched.matches(OWN_TOUCH)) return;
    event.preventDefault();
    // Who was typing has left the field before the press counts.
    if (document.activeElement !== document.body) touched.focus({ preventScroll: true });
    const { clientX, clientY } = event.changedTouches[0]!;
    const press = { bubbles: true, cancelable: true, view: window, detail: 1, clientX, clientY };
    // The toolkit waits for that mouse to go up before it minds a real one.
    for (const type of ['mouseup', 'click']) {
      event.target!.dispatchEvent(new MouseEvent(type, press));
    }
  });
}

const distance = (a: Touch, b: Touch) => Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY);

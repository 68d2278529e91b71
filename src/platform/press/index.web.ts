/** All that can be pressed can be reached by keyboard, too. */
const PRESSED = 'button, [tabindex="0"]';
/** Here a browser does more with a touch than press. */
const OWN_TOUCH = 'a, audio, input, label, select, textarea, video, :disabled';

/** A finger that goes further scrolls. */
const STAYS_PX = 10;

/** Has fingers press and a mouse pull as on a phone. To be called once. */
export function pressAsOnPhone(): void {
  pressWithoutDelay();
  pullByMouse();
  scrollFromAnywhere();
}

/**
 * Makes a press count in the moment the finger leaves. A browser first plays the events of a mouse that
 * comes, goes down and up, and only then clicks. On a slow phone that takes longer than opening the next
 * screen, and the played mouse then meets what has opened under the finger.
 */
function pressWithoutDelay(): void {
  let start: Touch | undefined;
  /** The last touch scrolled the page, which may still be rolling. */
  let thrown = false;
  /** When the page stopped rolling; Infinity while it does. */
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
  // A touch that stops a rolling page is no press: it began before the page stood still.
  const roll = ({ type, timeStamp }: Event) => {
    if (thrown) stillSince = type === 'scrollend' ? timeStamp : Infinity;
  };
  addEventListener('scroll', roll, { capture: true, passive: true });
  addEventListener('scrollend', roll, { capture: true, passive: true });
  addEventListener('touchstart', follow, { capture: true, passive: true });
  addEventListener('keydown', ({ key }) => key === 'Tab' && delete page.dataset.pressed);
  addEventListener('touchmove', forget, { capture: true, passive: true });
  addEventListener('touchend', (event) => {
    // Only the end of a scroll can't be cancelled.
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
    // React Native's web version ignores real mice until the played one has gone up.
    for (const type of ['mouseup', 'click']) {
      event.target!.dispatchEvent(new MouseEvent(type, press));
    }
  });
}

/** Has a mouse pull strips sideways as a finger does: most have no wheel for it. */
function pullByMouse(): void {
  addEventListener('pointerdown', ({ pointerType, button, target, clientX: start }) => {
    if (pointerType !== 'mouse' || button !== 0) return;
    const strip = stripAround(target as Element);
    if (!strip) return;
    const { scrollLeft } = strip;
    let pulled = false;
    const ended = new AbortController();
    const { signal } = ended;
    // The browser's own ways to drag: text is selected, pictures are carried away.
    for (const type of ['selectstart', 'dragstart']) {
      addEventListener(type, (event) => event.preventDefault(), { signal });
    }
    const pull = ({ clientX }: PointerEvent) => {
      pulled ||= Math.abs(clientX - start) > STAYS_PX;
      if (!pulled) return;
      strip.style.scrollSnapType = 'none';
      strip.scrollLeft = scrollLeft + start - clientX;
    };
    const letGo = () => {
      strip.style.scrollSnapType = '';
      // After the click that the browser makes of it.
      setTimeout(() => ended.abort());
    };
    const drop = (click: MouseEvent) => pulled && click.stopPropagation();
    addEventListener('pointermove', pull, { signal });
    addEventListener('pointerup', letGo, { signal });
    addEventListener('click', drop, { signal, capture: true });
  });
}

/** What keys are typed into or turn, whatever they do to a page. */
const TAKES_KEYS = 'audio, input, select, textarea, video';

/** How far keys scroll, in heights of what they scroll: a line of the last page stays in sight. */
const KEYS: Record<string, number> = {
  ' ': 0.9,
  PageDown: 0.9,
  PageUp: -0.9,
  End: 1e4,
  Home: -1e4,
};

/** On a computer the page is a narrow column: the wheel beside it and keys scroll what stands in it. */
function scrollFromAnywhere(): void {
  addEventListener(
    'wheel',
    ({ target, deltaY, ctrlKey }) => {
      // With Ctrl it changes the size of the page.
      if (target === document.documentElement && !ctrlKey) scroll(scrolledPage(), deltaY);
    },
    { passive: true },
  );
  addEventListener('keydown', (event) => {
    const { key, shiftKey, ctrlKey, altKey, metaKey } = event;
    const target = event.target as Element;
    const heights = KEYS[key];
    if (!heights || event.defaultPrevented || ctrlKey || altKey || metaKey) return;
    if (target.closest(key === ' ' ? `${PRESSED}, ${OWN_TOUCH}` : TAKES_KEYS)) return;
    const page = scrolledPage();
    // Around what has the focus the browser scrolls by itself.
    if (!page || page.contains(target)) return;
    event.preventDefault();
    scroll(page, page.clientHeight * (key === ' ' && shiftKey ? -heights : heights));
  });
}

/** The outermost list whose middle nothing covers: with a panel open it is the panel's. */
function scrolledPage(): Element | undefined {
  return [...document.querySelectorAll('div')].find((view) => {
    if (view.scrollHeight <= view.clientHeight) return false;
    if (!/auto|scroll/.test(getComputedStyle(view).overflowY)) return false;
    const { x, y, width, height } = view.getBoundingClientRect();
    return view.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });
}

/** As a wheel over it: lists that run upwards turn that round themselves. */
function scroll(page: Element | undefined, deltaY: number): void {
  const wheel = new WheelEvent('wheel', { deltaY, bubbles: true, cancelable: true });
  if (page?.firstElementChild?.dispatchEvent(wheel)) page.scrollBy({ top: deltaY });
}

/** What can be moved sideways under the mouse. */
function stripAround(pressed: Element): HTMLElement | null {
  for (let at = pressed.closest('div'); at; at = at.parentElement as HTMLDivElement | null) {
    const wider = at.scrollWidth > at.clientWidth;
    if (wider && /auto|scroll/.test(getComputedStyle(at).overflowX)) return at;
  }
  return null;
}

const distance = (a: Touch, b: Touch) => Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY);

/** Selects the pressable elements, which can all get the keyboard's focus. */
const PRESSABLE = 'button, [tabindex="0"]';
/** Selects the elements whose touches are left to the browser. */
const OWN_TOUCH = 'a, audio, input, label, select, textarea, video, :disabled';

/** A touch that moves further than this scrolls and doesn't press. */
const TAP_RANGE_PX = 10;

/** Makes touches and the mouse work as on a phone. Call it once. */
export function pressAsOnPhone(): void {
  pressWithoutDelay();
  pullByMouse();
  scrollFromAnywhere();
}

/**
 * Clicks as soon as the finger is lifted. A browser sends emulated mouse events first. On a slow phone
 * these arrive after the next screen has opened, and press what is there.
 */
function pressWithoutDelay(): void {
  let start: Touch | undefined;
  /** Whether the last touch scrolled the page, which may still be moving. */
  let hasScrolled = false;
  /** When the page stopped moving; Infinity while it moves. */
  let stillSince = 0;
  const page = document.documentElement;
  const startTouch = ({ touches, timeStamp }: TouchEvent) => {
    page.dataset.pressed = 'by finger';
    start = touches.length === 1 && timeStamp > stillSince ? touches[0] : undefined;
    hasScrolled = false;
    stillSince = 0;
  };
  const cancelIfMoved = ({ changedTouches: [finger] }: TouchEvent) => {
    if (start && distance(start, finger!) > TAP_RANGE_PX) start = undefined;
  };
  // A touch that stops a moving page isn't a press.
  const followScroll = ({ type, timeStamp }: Event) => {
    if (hasScrolled) stillSince = type === 'scrollend' ? timeStamp : Infinity;
  };
  addEventListener('scroll', followScroll, { capture: true, passive: true });
  addEventListener('scrollend', followScroll, { capture: true, passive: true });
  addEventListener('touchstart', startTouch, { capture: true, passive: true });
  addEventListener('keydown', ({ key }) => key === 'Tab' && delete page.dataset.pressed);
  addEventListener('touchmove', cancelIfMoved, { capture: true, passive: true });
  addEventListener('touchend', (event) => {
    // A browser makes `touchend` uncancelable only after scrolling.
    hasScrolled = !event.cancelable;
    cancelIfMoved(event);
    if (!start || event.defaultPrevented || !event.cancelable) return;
    const element = (event.target as Element).closest<HTMLElement>(`${PRESSABLE}, ${OWN_TOUCH}`);
    if (!element || element.matches(OWN_TOUCH)) return;
    event.preventDefault();
    // A text field must lose the focus before the press is handled.
    element.focus({ preventScroll: true });
    const { clientX, clientY } = event.changedTouches[0]!;
    const press = { bubbles: true, cancelable: true, view: window, detail: 1, clientX, clientY };
    // After a touch React Native Web ignores the mouse until an emulated `mouseup` arrives.
    for (const type of ['mouseup', 'click']) {
      event.target!.dispatchEvent(new MouseEvent(type, press));
    }
  });
}

/** Lets the mouse drag rows that scroll sideways, since most mice have no wheel for that. */
function pullByMouse(): void {
  addEventListener('pointerdown', ({ pointerType, button, target, clientX: start }) => {
    if (pointerType !== 'mouse' || button !== 0) return;
    const row = rowAround(target as Element);
    if (!row) return;
    const { scrollLeft } = row;
    let isPulled = false;
    const controller = new AbortController();
    const { signal } = controller;
    // Otherwise the browser would select text or drag pictures.
    for (const type of ['selectstart', 'dragstart']) {
      addEventListener(type, (event) => event.preventDefault(), { signal });
    }
    const followMouse = ({ clientX }: PointerEvent) => {
      isPulled ||= Math.abs(clientX - start) > TAP_RANGE_PX;
      if (!isPulled) return;
      row.style.scrollSnapType = 'none';
      row.scrollLeft = scrollLeft + start - clientX;
    };
    const endPull = () => {
      row.style.scrollSnapType = '';
      // Waits for the click that follows `pointerup`, because `stopClick` has to stop it.
      setTimeout(() => controller.abort());
    };
    const stopClick = (click: MouseEvent) => isPulled && click.stopPropagation();
    addEventListener('pointermove', followMouse, { signal });
    addEventListener('pointerup', endPull, { signal });
    addEventListener('click', stopClick, { signal, capture: true });
  });
}

/** Selects the elements that handle the `SCROLL_KEYS` themselves. */
const TAKES_KEYS = 'audio, input, select, textarea, video';

/** How far each key scrolls, in heights of the visible part. 0.9 keeps the last lines in sight. */
const SCROLL_KEYS: Record<string, number> = {
  ' ': 0.9,
  PageDown: 0.9,
  PageUp: -0.9,
  End: 1e4,
  Home: -1e4,
};

/** On a computer the app is a narrow column. Lets the keys and the wheel scroll it from outside, too. */
function scrollFromAnywhere(): void {
  addEventListener(
    'wheel',
    ({ target, deltaY, ctrlKey }) => {
      // Ctrl and the wheel zoom the page.
      if (target === document.documentElement && !ctrlKey) scroll(scrolledPage(), deltaY);
    },
    { passive: true },
  );
  addEventListener('keydown', (event) => {
    const { key, shiftKey, ctrlKey, altKey, metaKey } = event;
    const target = event.target as Element;
    const heights = SCROLL_KEYS[key];
    if (!heights || event.defaultPrevented || ctrlKey || altKey || metaKey) return;
    if (target.closest(key === ' ' ? `${PRESSABLE}, ${OWN_TOUCH}` : TAKES_KEYS)) return;
    const page = scrolledPage();
    // The browser itself scrolls the views around the focused element.
    if (!page || page.contains(target)) return;
    event.preventDefault();
    scroll(page, page.clientHeight * (key === ' ' && shiftKey ? -heights : heights));
  });
}

/** Returns the outermost scrolling view whose middle isn't covered: the panel's view if a panel is open. */
function scrolledPage(): Element | undefined {
  return [...document.querySelectorAll('div')].find((view) => {
    if (view.scrollHeight <= view.clientHeight) return false;
    if (!/auto|scroll/.test(getComputedStyle(view).overflowY)) return false;
    const { x, y, width, height } = view.getBoundingClientRect();
    return view.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });
}

/** Sends a wheel event first, because inverted lists handle it themselves. */
function scroll(page: Element | undefined, deltaY: number): void {
  const wheel = new WheelEvent('wheel', { deltaY, bubbles: true, cancelable: true });
  if (page?.firstElementChild?.dispatchEvent(wheel)) page.scrollBy({ top: deltaY });
}

/** Returns the closest view around the element that scrolls sideways. */
function rowAround(element: Element): HTMLElement | null {
  for (let box = element.closest('div'); box; box = box.parentElement as HTMLDivElement | null) {
    const isWider = box.scrollWidth > box.clientWidth;
    if (isWider && /auto|scroll/.test(getComputedStyle(box).overflowX)) return box;
  }
  return null;
}

const distance = (a: Touch, b: Touch) => Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY);

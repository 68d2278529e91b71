import type { Clock } from './clock';

export interface View {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  children: View[];
  /** React's own reference to the view, which events are sent to. */
  handle: unknown;
  /** The window of the phone, which changes its size when the phone turns. */
  window: Size;
}

interface Size {
  width: number;
  height: number;
}

export const SCREEN = { width: 390, height: 844 };
const LANDSCAPE = { width: SCREEN.height, height: SCREEN.width };

/** React's event priorities. A discrete event is rendered at the end of its task. */
const DISCRETE = 2;
const DEFAULT = 32;

type Send = (handle: unknown, event: string, detail: object) => void;

/** The phone's native views. React Native creates them, and receives their events. */
export class Views {
  /** The views on the screen, from back to front. */
  drawn: View[] = [];
  /** How many views were ever created. */
  made = 0;
  /** The field into which the keyboard types. */
  focused: View | undefined;
  /** The focused fields: a page keeps its own while a modal with another one is open over it. */
  #focusedFields: View[] = [];
  readonly #measured = new Set<number>();
  readonly #carets = new Map<number, Caret>();
  readonly window: Size = { ...SCREEN };
  #isLandscape = false;
  /** Whether a page has ever set an orientation. The window stays upright until then. */
  #hasOrientation = false;
  #root = 0;
  #send: Send = () => undefined;
  #hasFinger = false;
  /** The priority at which React renders the changes of the current event. */
  #priority = DEFAULT;

  /** `tellKeyboard` is called when the keyboard opens or closes, `tellWindow` when the window has turned. */
  constructor(
    readonly clock: Clock,
    readonly tellKeyboard: (open: boolean) => void = () => undefined,
    readonly tellWindow: (size: Size) => void = () => undefined,
  ) {}

  send(view: View, event: string, detail: object) {
    // React Native treats every event as discrete, except those while a finger is down.
    if (event === 'topTouchEnd' || event === 'topTouchCancel') this.#hasFinger = false;
    this.#priority = this.#hasFinger ? DEFAULT : DISCRETE;
    this.#send(view.handle, event, detail);
    this.#priority = DEFAULT;
    if (event === 'topTouchStart') this.#hasFinger = true;
  }

  /** Turns the phone to landscape. */
  rotate() {
    this.#isLandscape = true;
    this.#turnWindow();
  }

  /** The page in front decides whether the window turns with the phone. It does if the page sets nothing. */
  #turnWindow() {
    const [pages] = find(this.drawn, ({ name }) => name === 'RNSScreenStack');
    const orientations = pages?.children.map(({ props }) => props.screenOrientation) ?? [];
    this.#hasOrientation ||= orientations.some(Boolean);
    const mayTurn = this.#hasOrientation && (orientations.at(-1) ?? 'default') === 'default';
    const { width, height } = mayTurn && this.#isLandscape ? LANDSCAPE : SCREEN;
    if (width === this.window.width) return;
    Object.assign(this.window, { width, height });
    this.#measured.clear();
    this.#tellSizes();
    this.tellWindow(this.window);
  }

  /** Focuses a field and opens the keyboard, unless the field can't be edited. */
  focus(view: View) {
    if (view.props.editable === false) return;
    if (!this.#focusedFields.some(({ tag }) => tag === view.tag)) {
      const modal = this.#modalOf(view);
      this.#focusedFields
        .filter((field) => this.#modalOf(field) === modal)
        .forEach((field) => this.#blur(field));
      this.#focusedFields.push(view);
      this.send(view, 'topFocus', { target: view.tag });
    }
    this.#openKeyboard(view);
  }

  /** Taps a field, which also puts the caret where the finger is. */
  touch(view: View) {
    this.#moveCaret(view, CARET_AFTER_TAP);
    this.focus(view);
  }

  #blur(view: View) {
    if (!this.#focusedFields.some(({ tag }) => tag === view.tag)) return;
    this.#focusedFields = this.#focusedFields.filter(({ tag }) => tag !== view.tag);
    this.send(view, 'topBlur', { target: view.tag });
    if (view.tag === this.focused?.tag) this.#openKeyboard(undefined);
  }

  #openKeyboard(view: View | undefined) {
    const wasOpen = this.focused !== undefined;
    const isOpen = view !== undefined;
    this.focused = view;
    if (isOpen !== wasOpen) this.tellKeyboard(isOpen);
  }

  /** The tag of the innermost modal around a view; undefined if the view is on the page itself. */
  #modalOf({ tag }: View) {
    const isModalAround = ({ name, children }: View) =>
      name === 'RCTModalHostView' && find(children, (part) => part.tag === tag).length > 0;
    return find(this.drawn, isModalAround).at(-1)?.tag;
  }

  /** The interface that React Native draws through. It never changes a view, but copies it. */
  manager() {
    const copy = (view: View, children: unknown, props: unknown): View => ({
      ...view,
      children: Array.isArray(children) ? [...children] : [],
      props: props && typeof props === 'object' ? { ...view.props, ...props } : view.props,
    });
    return {
      createNode: (tag: number, name: string, _root: number, props: object, handle: unknown) => {
        this.made++;
        return { tag, name, props: { ...props }, children: [], handle, window: this.window };
      },
      cloneNode: (view: View) => copy(view, view.children, null),
      cloneNodeWithNewChildren: (view: View, children?: View[]) => copy(view, children, null),
      cloneNodeWithNewProps: (view: View, props: object) => copy(view, view.children, props),
      cloneNodeWithNewChildrenAndProps: (view: View, ...changes: unknown[]) =>
        copy(
          view,
          changes.find(Array.isArray),
          changes.find((change) => !Array.isArray(change)),
        ),
      appendChild(parent: View, child: View) {
        parent.children.push(child);
        return parent;
      },
      createChildSet: (): View[] => [],
      appendChildToSet: (set: View[], child: View) => void set.push(child),
      completeRoot: (root: number, views: View[]) => {
        // This drawing is for an older window, which is gone.
        if (root < this.#root) return;
        this.#root = root;
        this.drawn = views;
        this.#hideCoveredModals();
        this.clock.after(1, () => {
          this.#turnWindow();
          this.#tellSizes();
          this.#setTexts();
        });
      },
      registerEventHandler: (send: Send) => void (this.#send = send),
      ...measureMethods,
      setNativeProps() {},
      dispatchCommand: (view: View, command: string, args: unknown[]) => {
        if (command === 'focus') this.clock.after(0, () => this.focus(view));
        if (command === 'blur') this.clock.after(0, () => this.#blur(view));
        if (command === 'setTextAndSelection' && args[2] !== -1) {
          this.clock.after(0, () => this.#moveCaret(view, Number(args[2])));
        }
      },
      sendAccessibilityEvent() {},
      setIsJSResponder() {},
      configureNextLayoutAnimation() {},
      findShadowNodeByTag_DEPRECATED: () => null,
      unstable_DefaultEventPriority: DEFAULT,
      unstable_DiscreteEventPriority: DISCRETE,
      unstable_ContinuousEventPriority: 8,
      unstable_IdleEventPriority: 268435456,
      unstable_getCurrentEventPriority: () => this.#priority,
    };
  }

  /** Android hides a modal while another page covers the one it belongs to. */
  #hideCoveredModals() {
    const stacks = find(this.drawn, ({ name }) => name === 'RNSScreenStack');
    const covered = stacks.flatMap(({ children }) => children.slice(0, -1));
    const panels = find(covered, ({ name }) => name === 'RCTModalHostView');
    for (const { props } of panels) hiddenModals.add(props);
  }

  caretOf({ tag }: View) {
    return this.#carets.get(tag)?.position;
  }

  /**
   * Moves the carets of fields whose text the app has changed. A caret keeps its distance from the end of
   * the text, so the first text leaves it at the end.
   */
  #setTexts() {
    for (const view of find(this.drawn, ({ name }) => name === 'AndroidTextInput')) {
      const { position, length } = this.#carets.get(view.tag) ?? { position: 0, length: 0 };
      const newLength = String(view.props.text ?? '').length;
      if (newLength === length) continue;
      this.#carets.set(view.tag, { position, length: newLength });
      this.#moveCaret(view, position + newLength - length);
    }
  }

  /** Moves the caret. A single-line field scrolls to show it, and then sends an event. */
  #moveCaret(view: View, target: number) {
    const { position, length } = this.#carets.get(view.tag) ?? { position: 0, length: 0 };
    const newPosition = Math.max(0, Math.min(target, length));
    this.#carets.set(view.tag, { position: newPosition, length });
    const wasScrolled = position > LETTERS_IN_VIEW;
    const isScrolled = newPosition > LETTERS_IN_VIEW;
    if (isScrolled !== wasScrolled) this.send(view, 'topScroll', { target: view.tag });
  }

  /** Tells new views their size, and all views once the window has turned. Pictures are loaded at once. */
  #tellSizes() {
    const isNew = ({ tag, name, props }: View) =>
      !this.#measured.has(tag) &&
      (Boolean(props.onLayout) || name === 'RNCSafeAreaProvider' || isPicture(name));
    for (const view of find(this.drawn, isNew)) {
      this.#measured.add(view.tag);
      const frame = { x: 0, y: 0, ...sizeOf(view) };
      if (view.name === 'RNCSafeAreaProvider') {
        const insets = { top: 24, bottom: 16, left: 0, right: 0 };
        this.send(view, 'topInsetsChange', { insets, frame });
      } else if (isPicture(view.name)) {
        this.send(view, 'topLoad', { source: { width: 640, height: 592 } });
      } else this.send(view, 'topLayout', { layout: frame });
    }
  }
}

/** The props of hidden modals: Android shows a modal again only when a prop changes. */
const hiddenModals = new WeakSet<object>();

export const isHiddenModal = ({ props }: View) => hiddenModals.has(props);

interface Caret {
  position: number;
  /** The length of the field's text. */
  length: number;
}

/** How many letters a line shows. */
const LETTERS_IN_VIEW = 36;

/** The caret's position after a tap in a field. */
export const CARET_AFTER_TAP = 5;

const isPicture = (name: string) => name.endsWith('ExpoImage');

/** All views in these trees for which `matches` returns true, from back to front. */
export function find(views: readonly View[], matches: (view: View) => boolean): View[] {
  return views.flatMap((view) => [
    ...(matches(view) ? [view] : []),
    ...find(view.children, matches),
  ]);
}

/** The size of a view. There is no real layout: only lists and listings have a size of their own. */
function sizeOf(view: View | null) {
  const { width, height } = view?.window ?? SCREEN;
  if (view?.name === 'RCTScrollView') return { width, height: height - 144 };
  if (view?.props.testID === 'listing') return { width, height: 260 };
  return { width, height };
}

type OnMeasured = (...numbers: number[]) => void;

/** Functions that measure a view. All views are at the top left corner. */
const measureMethods = {
  getBoundingClientRect: rectOf,
  measure: (view: View, callback: OnMeasured) => callback(...rectOf(view), 0, 0),
  measureInWindow: (view: View, callback: OnMeasured) => callback(...rectOf(view)),
  measureLayout: (view: View, _other: View, _failed: unknown, callback: OnMeasured) =>
    callback(...rectOf(view)),
  compareDocumentPosition: () => 0,
};

function rectOf(view: View | null) {
  const { width, height } = sizeOf(view);
  return [0, 0, width, height];
}

/** The native module behind the DOM methods of a view. */
export const viewQuestions = {
  ...measureMethods,
  getParentNode: () => null,
  getChildNodes: () => [],
  getRootNode: () => null,
  linkRootNode: () => null,
  getOffset: () => [null, 0, 0],
  getInnerSize: (view: View) => rectOf(view).slice(2),
  isConnected: () => true,
};

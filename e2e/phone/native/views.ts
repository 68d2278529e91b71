import type { Clock } from './clock';

export interface View {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  children: View[];
  /** What the app's drawing code knows the view by. */
  handle: unknown;
  /** Of its phone, as large as it is now. */
  window: Size;
}

interface Size {
  width: number;
  height: number;
}

export const SCREEN = { width: 390, height: 844 };
const LAID = { width: SCREEN.height, height: SCREEN.width };

/** React's event priorities: a discrete one is rendered at the end of its task. */
const DISCRETE = 2;
const DEFAULT = 32;

type Send = (handle: unknown, event: string, detail: object) => void;

/** The views of the phone: the app's drawing code makes them, and hears here what happens to them. */
export class Views {
  /** What is drawn now, from back to front. */
  drawn: View[] = [];
  /** How many were ever made. */
  made = 0;
  /** The field that the keyboard is open for. */
  focused: View | undefined;
  /** The fields with the focus of their window. A page keeps its own while a panel is over it. */
  #chosen: View[] = [];
  readonly #measured = new Set<number>();
  readonly #carets = new Map<number, Caret>();
  readonly window: Size = { ...SCREEN };
  #isLaid = false;
  /** Until a page asks for something the window stays upright, as the app's manifest has it. */
  #isAsked = false;
  #root = 0;
  #send: Send = () => undefined;
  #hasFinger = false;
  /** How soon React renders what the event of this moment changes. */
  #priority = DEFAULT;

  /** `tellKeyboard` hears when it opens or closes, `tellWindow` when the window has turned. */
  constructor(
    readonly clock: Clock,
    readonly tellKeyboard: (open: boolean) => void = () => undefined,
    readonly tellWindow: (size: Size) => void = () => undefined,
  ) {}

  send(view: View, event: string, detail: object) {
    // Every event is discrete for React, but for what happens while a finger is down.
    if (event === 'topTouchEnd' || event === 'topTouchCancel') this.#hasFinger = false;
    this.#priority = this.#hasFinger ? DEFAULT : DISCRETE;
    this.#send(view.handle, event, detail);
    this.#priority = DEFAULT;
    if (event === 'topTouchStart') this.#hasFinger = true;
  }

  /** Somebody holds the phone on its side. */
  lay() {
    this.#isLaid = true;
    this.#turnWindow();
  }

  /** The page in front decides whether the window turns with the phone; one that asks for nothing does. */
  #turnWindow() {
    const [pages] = find(this.drawn, ({ name }) => name === 'RNSScreenStack');
    const asked = pages?.children.map(({ props }) => props.screenOrientation) ?? [];
    this.#isAsked ||= asked.some(Boolean);
    const turns = this.#isAsked && (asked.at(-1) ?? 'default') === 'default';
    const { width, height } = turns && this.#isLaid ? LAID : SCREEN;
    if (width === this.window.width) return;
    Object.assign(this.window, { width, height });
    this.#measured.clear();
    this.#tellSizes();
    this.tellWindow(this.window);
  }

  /** Opens the keyboard for a field. One that is off gets none. */
  focus(view: View) {
    if (view.props.editable === false) return;
    if (!this.#chosen.some(({ tag }) => tag === view.tag)) {
      const window = this.#windowOf(view);
      this.#chosen
        .filter((other) => this.#windowOf(other) === window)
        .forEach((other) => this.#leave(other));
      this.#chosen.push(view);
      this.send(view, 'topFocus', { target: view.tag });
    }
    this.#openKeyboard(view);
  }

  /** A finger on a field itself puts the caret where it touches. */
  touch(view: View) {
    this.#moveCaret(view, FINGER);
    this.focus(view);
  }

  #leave(view: View) {
    if (!this.#chosen.some(({ tag }) => tag === view.tag)) return;
    this.#chosen = this.#chosen.filter(({ tag }) => tag !== view.tag);
    this.send(view, 'topBlur', { target: view.tag });
    if (view.tag === this.focused?.tag) this.#openKeyboard(undefined);
  }

  #openKeyboard(view: View | undefined) {
    const before = this.focused;
    this.focused = view;
    if (!view !== !before) this.tellKeyboard(Boolean(view));
  }

  #windowOf({ tag }: View) {
    const holds = ({ name, children }: View) =>
      name === 'RCTModalHostView' && find(children, (part) => part.tag === tag).length > 0;
    return find(this.drawn, holds).at(-1)?.tag;
  }

  /** The interface that the app draws through. Views never change: it makes changed copies of them. */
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
        // An older window is gone.
        if (root < this.#root) return;
        this.#root = root;
        this.drawn = views;
        this.#closeWindows();
        this.clock.after(1, () => {
          this.#turnWindow();
          this.#tellSizes();
          this.#setTexts();
        });
      },
      registerEventHandler: (send: Send) => void (this.#send = send),
      ...measuring,
      setNativeProps() {},
      dispatchCommand: (view: View, command: string, args: unknown[]) => {
        if (command === 'focus') this.clock.after(0, () => this.focus(view));
        if (command === 'blur') this.clock.after(0, () => this.#leave(view));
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

  /** The phone closes a panel while another page covers its own. */
  #closeWindows() {
    const stacks = find(this.drawn, ({ name }) => name === 'RNSScreenStack');
    const covered = stacks.flatMap(({ children }) => children.slice(0, -1));
    const panels = find(covered, ({ name }) => name === 'RCTModalHostView');
    for (const { props } of panels) closed.add(props);
  }

  /** How many letters stand before the caret of a field. */
  caretOf({ tag }: View) {
    return this.#carets.get(tag)?.at;
  }

  /**
   * A text that comes leaves the caret as far from the end as it was: behind the first one. Commands of
   * the same moment have run by then.
   */
  #setTexts() {
    for (const view of find(this.drawn, ({ name }) => name === 'AndroidTextInput')) {
      const { at, length } = this.#carets.get(view.tag) ?? { at: 0, length: 0 };
      const now = String(view.props.text ?? '').length;
      if (now === length) continue;
      this.#carets.set(view.tag, { at, length: now });
      this.#moveCaret(view, at + now - length);
    }
  }

  /** A line shows the place of its caret, and tells when it moves for that. */
  #moveCaret(view: View, to: number) {
    const { at, length } = this.#carets.get(view.tag) ?? { at: 0, length: 0 };
    const now = Math.max(0, Math.min(to, length));
    this.#carets.set(view.tag, { at: now, length });
    if (now > LINE !== at > LINE) this.send(view, 'topScroll', { target: view.tag });
  }

  /**
   * New views hear their size once, as after the phone's first layout, and all of them when the window has
   * turned; pictures are there at once.
   */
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

/** By its properties: the phone opens a panel again once one of them is another. */
const closed = new WeakSet<object>();

export const isClosed = ({ props }: View) => closed.has(props);

interface Caret {
  at: number;
  /** Of the text that it stands in. */
  length: number;
}

/** How many letters a line shows. */
const LINE = 36;

/** How many letters stand before a finger. */
export const FINGER = 5;

const isPicture = (name: string) => name.endsWith('ExpoImage');

/** The views below these that `fits`, from back to front. */
export function find(views: readonly View[], fits: (view: View) => boolean): View[] {
  return views.flatMap((view) => [...(fits(view) ? [view] : []), ...find(view.children, fits)]);
}

/** Nothing is laid out here: a list fills the page, a listing has the height of its card. */
function sizeOf(view: View | null) {
  const { width, height } = view?.window ?? SCREEN;
  if (view?.name === 'RCTScrollView') return { width, height: height - 144 };
  if (view?.props.testID === 'listing') return { width, height: 260 };
  return { width, height };
}

type Tell = (...numbers: number[]) => void;

/** Where a view is and how large. */
const measuring = {
  getBoundingClientRect: rectOf,
  measure: (view: View, tell: Tell) => tell(...rectOf(view), 0, 0),
  measureInWindow: (view: View, tell: Tell) => tell(...rectOf(view)),
  measureLayout: (view: View, _other: View, _failed: unknown, tell: Tell) => tell(...rectOf(view)),
  compareDocumentPosition: () => 0,
};

function rectOf(view: View | null) {
  const { width, height } = sizeOf(view);
  return [0, 0, width, height];
}

/** The module that answers for a view which the app holds. */
export const viewQuestions = {
  ...measuring,
  getParentNode: () => null,
  getChildNodes: () => [],
  getRootNode: () => null,
  linkRootNode: () => null,
  getOffset: () => [null, 0, 0],
  getInnerSize: (view: View) => rectOf(view).slice(2),
  isConnected: () => true,
};

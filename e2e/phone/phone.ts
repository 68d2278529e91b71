import type { Marketplace } from '../../server/marketplace';
import { secretsOf, type Visit } from '../visit';
import { Clock } from './native/clock';
import { describe, startApp, type RunningApp } from './native/engine';
import { expo, type Device } from './native/expoModules';
import { newMemory, type Colours, type Notice } from './native/memory';
import { Network, nextTurn } from './native/network';
import {
  BUTTONS,
  pixelsOf,
  reactModules,
  visibleColours,
  type Dialog,
} from './native/reactModules';
import { SCREEN, Views, type View } from './native/views';
import {
  hasText,
  isField,
  keepsFinger,
  pressable,
  topmost,
  visible,
  wordsOf,
  type Words,
} from './screen';

/** How long to wait for something on the screen. It is simulated time, which passes at once. */
const TIMEOUT_MS = 10_000;
/** How long the user looks before they press something. */
const REACTION_MS = 500;
/** How long the user reads an alert before they answer it. */
const READING_MS = 900;
/** How long a notification may take to appear: the app only checks for new ones now and then. */
const RING_MS = 60_000;
/** How long an untouched screen stays lit. */
const SCREEN_MS = 30_000;
/** How long a finger stays on a button. */
const PRESS_MS = 90;
/** How long a cheap phone takes to open a window. */
const WINDOW_MS = 1000;
/** How long the app takes to restart itself. */
const RELOAD_MS = 300;

/** The position of the open keyboard. */
const KEYBOARD = {
  duration: 0,
  endCoordinates: { screenX: 0, screenY: 544, width: SCREEN.width, height: 300 },
};

const isAbout = ({ title, body }: Notice, words: string) => `${title} ${body}`.includes(words);

/** The link for a path. Home has none: the app's icon opens it. */
const linkTo = (path: string) =>
  path === '/' ? null : path.startsWith('/') ? `tavrio://${path}` : path;

interface Options {
  /** Answers the app's requests, whatever host they are for. */
  marketplace: Pick<Marketplace, 'fetch'>;
  /** How long a reply takes, in the phone's time. */
  replyMs?: number;
  /** Global variables that the app gets in addition to the phone's own, or in place of them. */
  globals?: object;
}

/** A phone that runs the app's Android bundle. Its native side is simulated in node. */
export class Phone {
  /** All uncaught errors, and all errors that the app has logged. */
  readonly faults: string[] = [];
  /** How often the app has started, also by itself. */
  starts = 0;
  memory = newMemory();
  readonly #marketplace: Pick<Marketplace, 'fetch'>;
  #clock = new Clock();
  #views!: Views;
  readonly #network: Network;
  readonly #globals: object;
  #dialog: Dialog | undefined;
  /** Events that a busy phone delivers together with the next press. */
  #latePress: (() => void) | undefined;
  #lateLetters: (() => void) | undefined;
  #emit!: RunningApp;
  /** The link that opened the app's window; null if the app was opened by its icon. */
  #opener: string | null = null;
  #device!: Device;

  constructor({ marketplace, replyMs = 0, globals = {} }: Options) {
    this.#network = new Network(async (request) => {
      if (replyMs) await new Promise<void>((pass) => this.#clock.after(replyMs, pass));
      return marketplace.fetch(request);
    });
    this.#marketplace = marketplace;
    this.#globals = globals;
  }

  /** Prepares the phone, and starts the app with a link. */
  async open(path: string, visit?: Visit) {
    await this.prepare(visit);
    this.start(path);
  }

  /** Stores what an earlier use of the app would have left, for a `start` later on. */
  async prepare(visit: Visit = {}) {
    this.memory = newMemory(await secretsOf(visit, this.#marketplace));
    this.memory.rightToLeft = visit.language !== 'en';
  }

  /** Restarts the app by its icon or through a link. The phone keeps its memory. */
  start(path = '/') {
    this.#opener = linkTo(path);
    this.#begin(path);
  }

  /** Like `start`, but in a window that Android has kept, and that no longer knows which link opened it. */
  wake(path = '/') {
    this.#opener = null;
    this.#begin(path);
  }

  #begin(path: string) {
    this.memory.colours.app = 'unspecified';
    this.#run(linkTo(path));
  }

  #run(newestLink: string | null) {
    this.starts++;
    const clock = (this.#clock = new Clock());
    const views = (this.#views = new Views(
      clock,
      (open) => this.#emit(open ? 'keyboardDidShow' : 'keyboardDidHide', KEYBOARD),
      (window) => this.#emit('didUpdateDimensions', pixelsOf(window)),
    ));
    const { memory } = this;
    const reload = () => clock.after(RELOAD_MS, () => this.#run(this.#device.address));
    this.#device = { clock, memory, network: this.#network, address: newestLink, reload };
    const modules = reactModules(
      clock,
      memory,
      () => this.#opener,
      (dialog) => (this.#dialog = dialog),
      (...event) => this.#emit(...event),
    );
    this.#emit = startApp({
      clock,
      natives: {
        nativeFabricUIManager: views.manager(),
        __turboModuleProxy: modules,
        nativeModuleProxy: new Proxy({}, { get: (_, name) => modules(String(name)) ?? undefined }),
        expo: expo(this.#device),
        ...this.#globals,
      },
      onFault: (fault) => this.faults.push(fault),
    });
  }

  /** The visible views, from back to front. */
  get views(): View[] {
    return visible(this.#views.drawn);
  }

  /** Whether the app's window is in landscape. */
  get isLandscape() {
    const { width, height } = this.#views.window;
    return width > height;
  }

  /** How many views the app has made since it started. */
  get viewsMade() {
    return this.#views.made;
  }

  get texts(): string[] {
    return this.views.map(wordsOf).filter(Boolean);
  }

  /** The name of the field into which the keyboard types. */
  get focusedField() {
    const { focused } = this.#views;
    return focused && wordsOf(focused);
  }

  async caretIn(field: Words) {
    return this.#views.caretOf(await this.#field(field));
  }

  get alert() {
    return this.#dialog?.message;
  }

  /** The last address that the app gave to a browser or the dialler. */
  get openedAddress() {
    return this.memory.openedAddress;
  }

  /** Waits for these words to be on the screen. */
  async shows(words: Words) {
    await this.sees((view) => hasText(view, words), words);
  }

  /** Waits for a view that `matches`. An error message calls it by its `name`. */
  async sees(matches: (view: View) => boolean, name: unknown): Promise<View> {
    let view: View | undefined;
    const isThere = await this.#untilDrawn(() => {
      view = this.views.find(matches);
      return view !== undefined;
    });
    if (isThere) return view!;
    throw new Error(`Not on the screen: ${name}\nThere is: ${this.texts.join(' | ')}`);
  }

  /** Waits for these words to have left the screen. */
  async hides(words: Words) {
    const isGone = await this.#untilDrawn(() => !this.views.some((view) => hasText(view, words)));
    if (!isGone) throw new Error(`Still on the screen: ${words}`);
  }

  /**
   * Presses the first button with these words, or the `last` one. With `late` a busy phone delivers the press
   * together with the next one.
   */
  async press(words: Words, { late = false, last = false } = {}) {
    await this.sees(pressable(words), words);
    await this.wait(REACTION_MS);
    // The app may have drawn the button anew meanwhile.
    const first = await this.sees(pressable(words), words);
    const view = last ? this.views.findLast(pressable(words))! : first;
    if (!late) return this.#touch(view);
    const { now } = this.#clock;
    const finger = this.#finger(view, 300, () => now);
    const letters = this.#lateLetters;
    this.#lateLetters = undefined;
    this.#latePress = () => {
      finger.down();
      letters?.();
      finger.up();
    };
  }

  async tap(field: Words) {
    await this.#touch(await this.#touchedView(field));
  }

  /** Tries to scroll the page from this field. False if the field keeps the touch to itself. */
  async drag(field: Words) {
    const view = await this.#touchedView(field);
    if (keepsFinger(view)) return false;
    await this.#touch(view, 'topTouchCancel');
    return true;
  }

  #field(name: Words) {
    return this.sees((view) => isField(view) && hasText(view, name), name);
  }

  /** The view that receives a touch on this field. */
  async #touchedView(field: Words) {
    return topmost(await this.#field(field), this.#views.drawn);
  }

  async #touch(view: View, end = 'topTouchEnd') {
    const finger = this.#finger(view, 50);
    const isTogether = Boolean(this.#latePress);
    // A busy phone delivers both presses in one task.
    this.#latePress?.();
    this.#latePress = undefined;
    finger.down();
    if (!isTogether) await this.wait(PRESS_MS);
    this.#lateLetters?.();
    this.#lateLetters = undefined;
    finger.up(end);
    if (isField(view) && end === 'topTouchEnd') this.#views.touch(view);
    await this.wait(0);
  }

  /** A touch at this place. A late one keeps the `time` at which the finger was there. */
  #finger(view: View, position: number, time = () => this.#clock.now) {
    const finger = { identifier: 0, target: view.tag, pageX: position, pageY: position, force: 1 };
    const touch = (event: string, touches: object[]) => {
      const timestamp = time();
      const detail = { ...finger, timestamp, locationX: 5, locationY: 5 };
      const changedTouches = [detail];
      this.#views.send(view, event, { ...detail, touches, changedTouches, targetTouches: touches });
    };
    return {
      down: () => touch('topTouchStart', [finger]),
      up: (end = 'topTouchEnd') => touch(end, []),
    };
  }

  /** Opens a link in a new window of the app, which was left with the back button but still runs. */
  reopen(path: string) {
    this.#opener = this.#device.address = linkTo(path);
    this.#clock.after(WINDOW_MS, this.#emit.reopen);
  }

  /** Draws the app in a new window, as Android does when the font size or the language changes. */
  redraw() {
    this.#opener = null;
    this.#emit.redraw();
  }

  /** Turns the phone to landscape. The app's window follows if the page in front allows it. */
  async rotate() {
    this.#views.rotate();
    await this.wait(0);
  }

  /** Switches the phone itself to dark or light mode. */
  turn(to: Colours) {
    const { colours } = this.memory;
    const before = visibleColours(colours);
    colours.phone = to;
    const colorScheme = visibleColours(colours);
    if (colorScheme !== before) this.#emit('appearanceChanged', { colorScheme });
  }

  /** Opens a link from another app while this one runs. */
  async follow(path: string) {
    this.#device.address = linkTo(path);
    this.#emit('url', { url: linkTo(path) });
    await this.wait(0);
  }

  /** Waits for a notification with these words. */
  async rings(words: string) {
    const hasArrived = () =>
      [...this.memory.tray.values()].some((notice) => isAbout(notice, words));
    if (!(await this.until(hasArrived, RING_MS))) throw new Error(`No notice says: ${words}`);
  }

  /** Taps a notification while the app is closed, which starts the app. */
  tapNotice(words: string) {
    const { tray, tap } = this.memory;
    const [id, content] = [...tray].find(([, notice]) => isAbout(notice, words)) ?? [];
    if (!id || !content) throw new Error(`No notice says: ${words}`);
    tray.delete(id);
    tap.on = { id, content };
    this.start();
  }

  async answer(button: string) {
    const keys = Object.keys(BUTTONS) as (keyof typeof BUTTONS)[];
    const findKey = () => keys.find((key) => this.#dialog?.[key] === button);
    if (!(await this.until(() => Boolean(findKey())))) throw new Error(`Nothing asks: ${button}`);
    await this.wait(READING_MS);
    const { answer } = this.#dialog!;
    const key = findKey()!;
    this.#dialog = undefined;
    answer('clicked', BUTTONS[key]);
    await this.wait(0);
  }

  /** Presses Android's back button. True if that leaves the app. */
  async back() {
    this.memory.hasExited = false;
    this.#emit('hardwareBackPress');
    await this.wait(0);
    return this.memory.hasExited;
  }

  /**
   * Types into the field with this name, up to its `maxLength`. With `submit` the keyboard's own button is
   * pressed in the same moment; with `late` the text arrives together with the next press.
   */
  async type(field: Words, input: string, { submit = false, late = false } = {}) {
    const view = await this.#field(field);
    const text = input.slice(0, (view.props.maxLength as number | undefined) ?? input.length);
    const { tag: target } = view;
    const sendText = () => this.#views.send(view, 'topChange', { target, text, eventCount: 1 });
    this.#views.focus(view);
    if (late) this.#lateLetters = sendText;
    else sendText();
    if (submit) this.#views.send(view, 'topSubmitEditing', { target, text });
    await this.wait(0);
  }

  /** Leaves the phone alone until its screen turns off, unless the app keeps it on, and for `ms` longer. */
  async rest(ms: number) {
    await this.wait(SCREEN_MS);
    if (this.memory.keepsScreenOn) await this.wait(ms);
    else await this.leave(ms);
  }

  /** Locks the phone, or opens another app, for `ms`. */
  async leave(ms: number) {
    this.#setInFront(false);
    await this.wait(ms);
    this.#setInFront(true);
    await this.wait(0);
  }

  /**
   * A phone call that lasts `talkMs`. Android pauses all players and resumes them when the call ends, while
   * the phone's own app stays in front for another `ms`.
   */
  async call(talkMs: number, ms: number) {
    const players = [...this.memory.activePlayers];
    for (const player of players) player.pause();
    this.#setInFront(false);
    await this.wait(talkMs);
    for (const player of players) player.play();
    await this.wait(ms);
    this.#setInFront(true);
    await this.wait(0);
  }

  /** Brings the app to the front or to the background. Players and recorders learn it before the app. */
  #setInFront(inFront: boolean) {
    this.#clock.setInFront(inFront);
    this.#emit('appStateDidChange', { app_state: inFront ? 'active' : 'background' });
  }

  /** Lets the phone's time pass. */
  async wait(ms: number) {
    await this.until(() => false, ms);
  }

  /** Lets time pass until `condition` returns true, and returns false if it never does. */
  async until(condition: () => boolean, timeoutMs = TIMEOUT_MS): Promise<boolean> {
    const end = this.#clock.now + timeoutMs;
    for (;;) {
      await nextTurn();
      if (this.#clock.next > this.#clock.now) await this.#network.settle();
      if (condition()) return true;
      if (this.#clock.next > end) {
        this.#clock.now = Math.max(this.#clock.now, end);
        return false;
      }
      this.#runNext();
    }
  }

  /** Like `until`, but checks only when the screen has changed. */
  #untilDrawn(condition: () => boolean) {
    let lastDrawn: View[] | undefined;
    return this.until(() => {
      if (lastDrawn === this.#views.drawn) return false;
      lastDrawn = this.#views.drawn;
      return condition();
    });
  }

  #runNext() {
    try {
      this.#clock.runNext();
    } catch (error) {
      this.faults.push(describe(error));
    }
  }
}

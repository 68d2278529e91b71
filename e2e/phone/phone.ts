import type { Marketplace } from '../../server/marketplace';
import { secretsOf, type Visit } from '../visit';
import { Clock } from './native/clock';
import { describe, startApp, type Running } from './native/engine';
import { expo, type Device } from './native/expoModules';
import { newMemory, type Colours, type Notice } from './native/memory';
import { Network, nextTurn } from './native/network';
import { BUTTONS, pixelsOf, reactModules, shownIn, type Dialog } from './native/reactModules';
import { SCREEN, Views, type View } from './native/views';
import {
  isField,
  keepsFinger,
  pressable,
  says,
  topmost,
  visible,
  wordsOf,
  type Words,
} from './screen';

/** In the phone's own time: it costs nothing to be patient. */
const PATIENCE_MS = 10_000;
/** How long people look before they press. */
const REACTION_MS = 500;
/** How long people read a question. */
const READING_MS = 900;
/** How long news may take to reach the tray: the app looks for it now and then. */
const RING_MS = 60_000;
/** How long an untouched screen stays lit. */
const SCREEN_MS = 30_000;
/** How long a finger rests on what it presses. */
const PRESS_MS = 90;
/** How long a cheap phone takes to open a window. */
const WINDOW_MS = 1000;
/** How long the app takes to start anew by itself. */
const RELOAD_MS = 300;

/** Where the keyboard stands when it is open. */
const KEYBOARD = {
  duration: 0,
  endCoordinates: { screenX: 0, screenY: 544, width: SCREEN.width, height: 300 },
};

const isAbout = ({ title, body }: Notice, words: string) => `${title} ${body}`.includes(words);

/** None leads home: that is what the app's icon opens. */
const linkTo = (path: string) =>
  path === '/' ? null : path.startsWith('/') ? `tavrio://${path}` : path;

interface Options {
  /** Answers whatever host the app names. */
  marketplace: Pick<Marketplace, 'fetch'>;
  /** How long a reply takes, in the phone's time. */
  replyMs?: number;
  /** Stands beside what the phone gives the app, or in its place. */
  globals?: object;
}

/** A phone with the app that people install: the Android bundle, with its native side played here. */
export class Phone {
  /** Every error that nobody caught, and each one the app logged. */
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
  /** What a busy phone hands over together with the next press. */
  #latePress: (() => void) | undefined;
  #lateLetters: (() => void) | undefined;
  #emit!: Running;
  /** The link that opened the app's window; none for its icon. */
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

  /** Opens a link on a phone with this past. */
  async open(path: string, visit?: Visit) {
    await this.prepare(visit);
    this.start(path);
  }

  /** Gives the phone its past, for a `start` later on. */
  async prepare(visit: Visit = {}) {
    this.memory = newMemory(await secretsOf(visit, this.#marketplace));
    this.memory.rightToLeft = visit.language !== 'en';
  }

  /** Starts the app anew, by its icon or through a link; the phone remembers what it did. */
  start(path = '/') {
    this.#opener = linkTo(path);
    this.#begin(path);
  }

  /** The same where the phone has ended the app but kept its window: that forgets what opened it. */
  wake(path = '/') {
    this.#opener = null;
    this.#begin(path);
  }

  #begin(path: string) {
    this.memory.colours.asked = 'unspecified';
    this.#run(linkTo(path));
  }

  #run(newest: string | null) {
    this.starts++;
    const clock = (this.#clock = new Clock());
    const views = (this.#views = new Views(
      clock,
      (open) => this.#emit(open ? 'keyboardDidShow' : 'keyboardDidHide', KEYBOARD),
      (window) => this.#emit('didUpdateDimensions', pixelsOf(window)),
    ));
    const { memory } = this;
    const reload = () => clock.after(RELOAD_MS, () => this.#run(this.#device.address));
    this.#device = { clock, memory, network: this.#network, address: newest, reload };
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

  /** What can be seen now, from back to front. */
  get views(): View[] {
    return visible(this.#views.drawn);
  }

  /** Whether the app's window lies on its side. */
  get lies() {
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

  /** The name of the field that the keyboard is open for. */
  get writesIn() {
    const { focused } = this.#views;
    return focused && wordsOf(focused);
  }

  /** How many letters stand before the caret of this field. */
  async caretIn(field: Words) {
    return this.#views.caretOf(await this.#field(field));
  }

  /** What the question or alert above the app says. */
  get alert() {
    return this.#dialog?.message;
  }

  /** The last address that the app gave to a browser or the dialler. */
  get handedOver() {
    return this.memory.handedOver;
  }

  /** Waits for these words to be on the screen. */
  async shows(words: Words) {
    await this.sees((view) => says(view, words), words);
  }

  /** Waits for a view like this; `what` names it when it doesn't come. */
  async sees(fits: (view: View) => boolean, what: unknown): Promise<View> {
    let found: View | undefined;
    if (await this.#drawn(() => Boolean((found = this.views.find(fits))))) return found!;
    throw new Error(`Not on the screen: ${what}\nThere is: ${this.texts.join(' | ')}`);
  }

  /** Waits for these words to have left the screen. */
  async hides(words: Words) {
    const gone = await this.#drawn(() => !this.views.some((view) => says(view, words)));
    if (!gone) throw new Error(`Still on the screen: ${words}`);
  }

  /**
   * A finger on the first thing that can be pressed and holds these words. With `late` a busy phone hands it
   * over together with the next press.
   */
  async press(words: Words, { late = false } = {}) {
    await this.sees(pressable(words), words);
    await this.wait(REACTION_MS);
    const view = await this.sees(pressable(words), words);
    if (!late) return this.#touch(view);
    const finger = this.#finger(view, 300);
    this.#latePress = () => {
      finger.down();
      finger.up();
    };
  }

  /** A finger on the field with this name. */
  async tap(field: Words) {
    await this.#touch(await this.#under(field));
  }

  /** A finger that moves the page, beginning on this field. False when the field keeps it. */
  async drag(field: Words) {
    const view = await this.#under(field);
    if (keepsFinger(view)) return false;
    await this.#touch(view, 'topTouchCancel');
    return true;
  }

  #field(name: Words) {
    return this.sees((view) => isField(view) && says(view, name), name);
  }

  /** What a finger touches where this field is. */
  async #under(field: Words) {
    return topmost(await this.#field(field), this.#views.drawn);
  }

  async #touch(view: View, end = 'topTouchEnd') {
    const finger = this.#finger(view, 50);
    const isTogether = Boolean(this.#latePress);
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

  #finger(view: View, at: number) {
    const finger = { identifier: 0, target: view.tag, pageX: at, pageY: at, force: 1 };
    const touch = (event: string, touches: object[]) => {
      const timestamp = this.#clock.now;
      const detail = { ...finger, timestamp, locationX: 5, locationY: 5 };
      const changedTouches = [detail];
      this.#views.send(view, event, { ...detail, touches, changedTouches, targetTouches: touches });
    };
    return {
      down: () => touch('topTouchStart', [finger]),
      up: (end = 'topTouchEnd') => touch(end, []),
    };
  }

  /** The app was left by the way back, and runs on without a window: a link opens a new one. */
  reopen(path: string) {
    this.#opener = this.#device.address = linkTo(path);
    this.#clock.after(WINDOW_MS, this.#emit.reopen);
  }

  /** The phone's letters change, or its language: it draws the app anew. */
  redraw() {
    this.#opener = null;
    this.#emit.redraw();
  }

  /** Somebody holds the phone on its side: the app's window turns with it where its page lets it. */
  async lay() {
    this.#views.lay();
    await this.wait(0);
  }

  /** The phone's own colours turn, as in the evening. */
  turn(to: Colours) {
    const { colours } = this.memory;
    const before = shownIn(colours);
    colours.phone = to;
    const colorScheme = shownIn(colours);
    if (colorScheme !== before) this.#emit('appearanceChanged', { colorScheme });
  }

  /** A link, pressed in another app while this one runs. */
  async follow(path: string) {
    this.#device.address = linkTo(path);
    this.#emit('url', { url: linkTo(path) });
    await this.wait(0);
  }

  /** Waits for a notice with these words to stand in the phone's tray. */
  async rings(words: string) {
    const rang = () => [...this.memory.tray.values()].some((notice) => isAbout(notice, words));
    if (!(await this.until(rang, RING_MS))) throw new Error(`No notice says: ${words}`);
  }

  /** A finger on a notice in the tray while the app is closed: that opens it. */
  tapNotice(words: string) {
    const { tray, tap } = this.memory;
    const [id, content] = [...tray].find(([, notice]) => isAbout(notice, words)) ?? [];
    if (!id || !content) throw new Error(`No notice says: ${words}`);
    tray.delete(id);
    tap.on = { id, content };
    this.start();
  }

  /** A finger on a button of the question that stands above the app. */
  async answer(button: string) {
    const keys = Object.keys(BUTTONS) as (keyof typeof BUTTONS)[];
    const chosen = () => keys.find((key) => this.#dialog?.[key] === button);
    if (!(await this.until(() => Boolean(chosen())))) throw new Error(`Nothing asks: ${button}`);
    await this.wait(READING_MS);
    const { answer } = this.#dialog!;
    const key = chosen()!;
    this.#dialog = undefined;
    answer('clicked', BUTTONS[key]);
    await this.wait(0);
  }

  /** The phone's own way back. True when it leads out of the app. */
  async back() {
    this.memory.left = false;
    this.#emit('hardwareBackPress');
    await this.wait(0);
    return this.memory.left;
  }

  /**
   * Writes or pastes into the field with this name, which takes no more than it may hold; `submit` presses
   * the keyboard's own button then. A busy phone hands over both in one go. With `late` the words come
   * together with the next press.
   */
  async type(field: Words, typed: string, { submit = false, late = false } = {}) {
    const view = await this.#field(field);
    const text = typed.slice(0, (view.props.maxLength as number | undefined) ?? typed.length);
    const { tag: target } = view;
    const handOver = () => this.#views.send(view, 'topChange', { target, text, eventCount: 1 });
    this.#views.focus(view);
    if (late) this.#lateLetters = handOver;
    else handOver();
    if (submit) this.#views.send(view, 'topSubmitEditing', { target, text });
    await this.wait(0);
  }

  /** Nobody touches the phone until its screen goes dark, unless the app keeps it lit, and `ms` longer. */
  async rest(ms: number) {
    await this.wait(SCREEN_MS);
    if (this.memory.lit) await this.wait(ms);
    else await this.leave(ms);
  }

  /** For so long the phone is locked, or another app is in front. */
  async leave(ms: number) {
    this.#turn(false);
    await this.wait(ms);
    this.#turn(true);
    await this.wait(0);
  }

  /**
   * Somebody calls, and talks for so long. The phone halts who is heard, and lets them go on as soon as the
   * call is over: its own page is still in front then, for another `ms`.
   */
  async call(talk: number, ms: number) {
    const halted = [...this.memory.heard];
    for (const player of halted) player.pause();
    this.#turn(false);
    await this.wait(talk);
    for (const player of halted) player.play();
    await this.wait(ms);
    this.#turn(true);
    await this.wait(0);
  }

  /** What the phone does by itself comes first: the app hears of it afterwards. */
  #turn(inFront: boolean) {
    this.#clock.turn(inFront);
    this.#emit('appStateDidChange', { app_state: inFront ? 'active' : 'background' });
  }

  /** Lets the phone's time pass. */
  async wait(ms: number) {
    await this.until(() => false, ms);
  }

  /** Lets time pass until it is so, or tells that it never was. */
  async until(isSo: () => boolean, patienceMs = PATIENCE_MS): Promise<boolean> {
    const end = this.#clock.now + patienceMs;
    for (;;) {
      await nextTurn();
      if (this.#clock.next > this.#clock.now) await this.#network.settle();
      if (isSo()) return true;
      if (this.#clock.next > end) {
        this.#clock.now = Math.max(this.#clock.now, end);
        return false;
      }
      this.#runNext();
    }
  }

  /** The same for what is on the screen: it is looked at when it has changed. */
  #drawn(isSo: () => boolean) {
    let seen: View[] | undefined;
    return this.until(() => {
      if (seen === this.#views.drawn) return false;
      seen = this.#views.drawn;
      return isSo();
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

import vm from 'node:vm';

import { androidBundle } from '../bundle';
import { timers, type Clock } from './clock';

interface Engine {
  clock: Clock;
  /** Global variables from the phone's native side. */
  natives: object;
  /** Called with every uncaught error, and with every error that the app logs. */
  onFault: (fault: string) => void;
}

/** The running app. Calling it sends an event of the phone to the app. */
export interface RunningApp {
  (event: string, detail?: object): void;
  /** Draws the app in a new window, and closes the old window only after that, as Android does. */
  redraw(): void;
  /** Closes the old window, and then draws the app in a new one. */
  reopen(): void;
}

/** Runs the bundle as the phone's engine would. */
export function startApp({ clock, natives, onFault }: Engine): RunningApp {
  const callable: Record<string, () => Callable> = {};
  const report = (error: unknown) => onFault(describe(error));
  const app = vm.createContext({
    ...timers(clock),
    ...natives,
    console: {
      ...Object.fromEntries(QUIET.map((name) => [name, () => undefined])),
      assert: (condition: unknown, ...parts: unknown[]) =>
        condition || onFault(parts.map(describe).join(' ')),
      error: (...parts: unknown[]) => onFault(parts.map(describe).join(' ')),
    },
    queueMicrotask,
    TextEncoder,
    atob,
    btoa,
    HermesInternal: { hasPromise: () => true, getRuntimeProperties: () => ({}) },
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    RN$useAlwaysAvailableJSErrorHandling: true,
    RN$handleException: (error: unknown) => {
      report(error);
      return true;
    },
    RN$inExceptionHandler: () => false,
    RN$registerCallableModule: (name: string, module: () => never) => (callable[name] = module),
    __nativeComponentRegistry__hasComponent: () => true,
  });
  app.global = app.window = app;
  vm.runInContext(REMOVE_BUILT_INS, app);
  vm.runInContext(LIKE_THE_PHONE, app)(() => clock.dateMs);
  androidBundle().runInContext(app);
  let rootTag = 1;
  const draw = () => {
    rootTag += 10;
    const options = { rootTag, initialProps: {}, fabric: true, concurrentRoot: true };
    callable.AppRegistry!().runApplication('main', options);
  };
  draw();
  const emit: RunningApp = (...event) => callable.RCTDeviceEventEmitter!().emit(...event);
  const close = (window: number) => (app.RN$stopSurface as (rootTag: number) => void)(window);
  emit.redraw = () => {
    const oldWindow = rootTag;
    draw();
    close(oldWindow);
  };
  emit.reopen = () => {
    close(rootTag);
    draw();
  };
  return emit;
}

/** The app's modules that the native side calls. */
interface Callable {
  runApplication(name: string, options: object): void;
  emit: (event: string, detail?: object) => void;
}

const QUIET = ['log', 'info', 'debug', 'warn', 'trace', 'group', 'groupEnd', 'groupCollapsed'];

/** Removes the built-ins that node has and the phone's engine lacks. */
const REMOVE_BUILT_INS = `{
  const remove = (owner, ...names) => names.forEach((name) => delete owner[name]);
  const prototypeOf = Object.getPrototypeOf;
  remove(globalThis, 'SharedArrayBuffer', 'Atomics', 'FinalizationRegistry', 'WebAssembly', 'Iterator');
  remove(Array.prototype, 'toSorted');
  remove(prototypeOf(Int8Array.prototype), 'toSorted', 'toReversed', 'with');
  remove(ArrayBuffer.prototype, 'resize', 'resizable', 'maxByteLength');
  remove(Array, 'fromAsync');
  remove(Object, 'groupBy');
  remove(Map, 'groupBy');
  const iterators = prototypeOf(prototypeOf([].values()));
  remove(iterators, ...Object.getOwnPropertyNames(iterators));

  const NodeSymbol = Symbol;
  const { species, ...symbols } = Object.getOwnPropertyDescriptors(NodeSymbol);
  globalThis.Symbol = Object.defineProperties((name) => NodeSymbol(name), symbols);

  const construct = (NodeRegExp, args, newTarget = NodeRegExp) => {
    if (String(args[1] ?? '').includes('v')) throw new SyntaxError('Invalid RegExp: Invalid flags');
    return Reflect.construct(NodeRegExp, args, newTarget);
  };
  const apply = (NodeRegExp, _this, args) => construct(NodeRegExp, args);
  globalThis.RegExp = new Proxy(RegExp, { construct, apply });
}`;

/**
 * Gives the app the phone's time, and only the part of `Intl` that its engine has. As in that engine, a month
 * or an hour that is too large rolls over, and dates with slashes can't be read.
 */
const LIKE_THE_PHONE = `(now) => {
  const { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales } = Intl;
  globalThis.Intl = { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales };
  const NodeDate = Date;
  const parse = (text) => {
    if (/^\\d{4}\\//.test(text)) return NaN;
    const time = NodeDate.parse(text);
    const isTooLarge = Number.isNaN(time) && /^\\d{4}-\\d\\d-\\d\\d(T[\\d:]+)?$/.test(text);
    if (!isTooLarge) return time;
    const [year, month, ...rest] = text.split(/\\D/).map(Number);
    if (text.includes('T')) return new NodeDate(year, month - 1, ...rest).getTime();
    return NodeDate.UTC(year, month - 1, ...rest);
  };
  const readArguments = (args) => {
    if (!args.length) return [now()];
    return typeof args[0] === 'string' ? [parse(args[0])] : args;
  };
  globalThis.Date = class extends Date {
    constructor(...args) {
      super(...readArguments(args));
    }
    static now() { return now(); }
    static parse(text) { return parse(text); }
  };
}`;

/** An error as text. `instanceof` can't recognise it, because the app runs in a context of its own. */
export function describe(value: unknown): string {
  const { message, stack } = (value ?? {}) as Partial<Error>;
  return message === undefined ? String(value) : `${message}\n${stack ?? ''}`;
}

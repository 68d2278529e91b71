import type { Clock } from './clock';
import type { Colours, Memory } from './memory';
import { nativeModules } from './modules';
import { viewQuestions, SCREEN } from './views';

const SCALE = 3;
const FRAME_MS = 1000 / 60;

/** An alert on the screen. `answer` tells the app which button was pressed. */
export interface Dialog {
  message?: string;
  buttonPositive?: string;
  buttonNegative?: string;
  buttonNeutral?: string;
  answer: (event: string, button: number) => void;
}

/** The native modules of React Native itself. */
export function reactModules(
  clock: Clock,
  memory: Memory,
  /** The link that opened the app's window. Links that the app receives later don't change it. */
  address: string | null | (() => string | null),
  showDialog: (dialog: Dialog) => void,
  emit: (event: string, detail: object) => void = () => undefined,
) {
  const { colours } = memory;
  return nativeModules({
    PlatformConstants: constants({
      reactNativeVersion: { major: 0, minor: 86, patch: 3 },
      Version: 34,
      Release: '14',
      uiMode: 'normal',
      isTesting: false,
    }),
    DeviceInfo: constants({ Dimensions: pixelsOf(SCREEN) }),
    SourceCode: constants({ scriptURL: 'file:///index.android.bundle' }),
    StatusBarManager: constants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
    BlobModule: constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'tavrio' }),
    UIManager: constants({}),
    ToastAndroid: constants({}),
    I18nManager: {
      ...constants({ isRTL: memory.rightToLeft, doLeftAndRightSwapInRTL: true }),
      // The reading direction changes when the app starts the next time.
      forceRTL: (rightToLeft: boolean) => void (memory.rightToLeft = rightToLeft),
    },
    DialogManagerAndroid: {
      ...constants({ buttonClicked: 'clicked', dismissed: 'dismissed', ...BUTTONS }),
      showAlert: (dialog: object, _failed: unknown, answer: Dialog['answer']) =>
        showDialog({ ...dialog, answer }),
    },
    IntentAndroid: {
      getInitialURL: async () => (typeof address === 'function' ? address() : address),
      openURL: async (url: string) => void (memory.openedAddress = url),
    },
    DeviceEventManager: { invokeDefaultBackPressHandler: () => void (memory.hasExited = true) },
    Appearance: {
      getColorScheme: () => visibleColours(colours),
      // Android's UI thread changes the colours a moment later, and then tells the app.
      setColorScheme: (scheme: Memory['colours']['app']) =>
        clock.after(FRAME_MS, () => {
          const before = visibleColours(colours);
          colours.app = scheme;
          const colorScheme = visibleColours(colours);
          if (colorScheme !== before) emit('appearanceChanged', { colorScheme });
        }),
    },
    AppState: {
      ...constants({ initialAppState: 'active' }),
      getCurrentAppState: (callback: (state: object) => void) => callback({ app_state: 'active' }),
    },
    AccessibilityInfo: {
      isReduceMotionEnabled: (callback: (on: boolean) => void) => callback(true),
      isTouchExplorationEnabled: (callback: (on: boolean) => void) => callback(false),
    },
    NativeAnimatedModule: animations(clock),
    NativeAnimatedTurboModule: null,
    NativeMicrotasksCxx: { queueMicrotask },
    NativeDOMCxx: viewQuestions,
    WorkletsModule: { installTurboModule: () => true },
    ExpoModulesCore: null,
    HeadlessJsTaskSupport: null,
    EXDevLauncher: null,
    NativePerformanceCxx: null,
    NativeIntersectionObserverCxx: null,
    NativeMutationObserverCxx: null,
  });
}

/** The window's size in pixels, as React Native receives it. */
export function pixelsOf({ width, height }: typeof SCREEN) {
  const screen = {
    width: width * SCALE,
    height: height * SCALE,
    scale: SCALE,
    fontScale: 1,
    densityDpi: 160 * SCALE,
  };
  return { windowPhysicalPixels: screen, screenPhysicalPixels: screen };
}

export const visibleColours = ({ phone, app }: Memory['colours']): Colours =>
  app === 'unspecified' ? phone : app;

/** Android's numbers for the buttons of an alert. */
export const BUTTONS = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 } as const;

const constants = (values: object) => ({ getConstants: () => values });

interface AnimationConfig {
  frames?: number[];
  toValue?: number;
}

/** The native animations. They last as long as on a phone, but change no view. */
function animations(clock: Clock) {
  const runningAnimations = new Map<number, { timer: number; end: (result: object) => void }>();
  return {
    startAnimatingNode(
      id: number,
      _value: number,
      { frames = [], toValue }: AnimationConfig,
      end: (result: object) => void,
    ) {
      const finish = () => {
        runningAnimations.delete(id);
        end({ finished: true, value: toValue });
      };
      runningAnimations.set(id, { timer: clock.after(frames.length * FRAME_MS, finish), end });
    },
    stopAnimation(id: number) {
      const running = runningAnimations.get(id);
      if (!running) return;
      runningAnimations.delete(id);
      clock.cancel(running.timer);
      running.end({ finished: false });
    },
  };
}

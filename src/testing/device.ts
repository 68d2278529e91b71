/*
 * Imitates a phone in memory, so that tests can run the app's code without native modules.
 * Storage, files, alerts and recordings live in exported collections that a test can fill or
 * inspect, while functions such as setForeground and setPosition play the part of the user or the
 * system. Names put into broken make the matching operation fail. This state belongs to the module
 * and outlives a test, so resetDevice has to run between tests.
 */
import type { AlertButton, ShowAlert } from '@/platform/alerts/types';
import type { AppActivity } from '@/platform/appState/types';
import type { BackgroundTasks } from '@/platform/backgroundTask/types';
import type { PickDate } from '@/platform/datePicker/types';
import type { Files } from '@/platform/files/types';
import type { DeviceLocation, Position } from '@/platform/location/types';
import type { Microphone } from '@/platform/microphone/types';
import type { MotionSetting } from '@/platform/motion/types';
import type { Notifications } from '@/platform/notifications/types';
import type { SecureStore } from '@/platform/secureStore/types';
import type { ForgetVoices, UseVoicePlayer } from '@/platform/voicePlayer/types';

// A phone in memory. `setup.ts` replaces the platform modules with it.

/** The values in the secure store. */
export const secureValues = new Map<string, string>();
/** The contents of the files, by address. */
export const fileTexts = new Map<string, string>();

/** The operations that fail, such as "files.remove" or "secureStore.set". */
export const broken = new Set<string>();

/**
 * The async methods call this first, so a broken operation gives a rejected promise and leaves the
 * stored values untouched.
 */
function failIfBroken(operation: string): void {
  if (broken.has(operation)) throw new Error(`${operation} failed`);
}

export const secureStore = {
  async get(key) {
    failIfBroken('secureStore.get');
    return secureValues.get(key) ?? null;
  },
  async set(key, value) {
    failIfBroken('secureStore.set');
    secureValues.set(key, value);
  },
  async delete(key) {
    failIfBroken('secureStore.delete');
    secureValues.delete(key);
  },
  // The synchronous pair works on the same map but ignores broken.
  getNow: (key) => secureValues.get(key) ?? null,
  setNow: (key, value) => void secureValues.set(key, value),
  afterFirstUnlock: 1,
} as SecureStore;

export const files = {
  documents: 'file:///documents/',
  cache: 'file:///cache/',
  async readText(uri) {
    failIfBroken('files.readText');
    const text = fileTexts.get(uri);
    if (text === undefined) throw new Error('No such file');
    return text;
  },
  async writeText(uri, text) {
    failIfBroken('files.writeText');
    fileTexts.set(uri, text);
  },
  async remove(uri) {
    failIfBroken('files.remove');
    for (const path of fileTexts.keys()) {
      if (path === uri || (uri.endsWith('/') && path.startsWith(uri))) fileTexts.delete(path);
    }
  },
  async copy(from, to) {
    // Reads through readText, so a missing source or a broken "files.readText" makes copy and move
    // fail as well. The write goes straight to the map, and a broken "files.writeText" has no
    // effect here.
    fileTexts.set(to, await files.readText(from));
  },
  async move(from, to) {
    // The source is deleted only after the copy has worked, so a failed move loses nothing.
    await files.copy(from, to);
    fileTexts.delete(from);
  },
  async info(uri) {
    failIfBroken('files.info');
    const text = fileTexts.get(uri);
    // An empty file exists with size 0, and so the check is against undefined. The size counts
    // characters, not bytes: "words" gives 5.
    return { exists: text !== undefined, size: text?.length ?? 0, modified: 0 };
  },
  // A missing file becomes an empty part and not an error.
  formPart: async (uri: string, name: string, type: string) =>
    new File([fileTexts.get(uri) ?? ''], name, { type }) as Blob,
  formBody: (form) => form,
} as Files;

let inFront = true;
const activeListeners = new Set<() => void>();
const inactiveListeners = new Set<() => void>();

function subscribe(listeners: Set<() => void>, listener: () => void): () => void {
  listeners.add(listener);
  // The returned function ends the subscription. As the listeners are in a set, adding the same
  // function twice calls it once.
  return () => listeners.delete(listener);
}

export const appActivity: AppActivity = {
  isActive: () => inFront,
  onActive: (listener) => subscribe(activeListeners, listener),
  onInactive: (listener) => subscribe(inactiveListeners, listener),
};

/** Sends the app to the background, or brings it back. */
export function setForeground(front: boolean): void {
  // Set before the listeners run, so that one which asks isActive gets the new answer. They are
  // called even if the state was the same before.
  inFront = front;
  for (const listener of front ? activeListeners : inactiveListeners) listener();
}

export const reloadApp = async () => {};

/** Reduced motion, so that tests don't wait for animations. */
export const motion: MotionSetting = { isReduced: async () => true, onChange: () => () => {} };

export const backgroundTasks: BackgroundTasks = {
  define() {},
  async register() {},
  async unregister() {},
};

/**
 * Refused for good: canAskAgain is false, so asking can't change the answer.
 */
const noPermission = async () => ({ granted: false, canAskAgain: false });

/** The user hasn't allowed notifications. */
export const notifications: Notifications = {
  permission: noPermission,
  askPermission: noPermission,
  async createChannel() {},
  setForegroundRule() {},
  async present() {},
  async schedule() {},
  listScheduled: async () => [],
  async cancel() {},
  listShown: async () => [],
  async dismiss() {},
  onTap: () => () => {},
  takeTap() {},
  // No push token exists, which fits the refused permission.
  pushToken: async () => null,
  async dropPushToken() {},
  onPushToken: () => () => {},
};

/** The alerts shown so far, newest last. */
export const alerts: { title: string; text?: string; buttons: AlertButton[] }[] = [];

/**
 * Only records the alert and presses nothing. A test plays the user by calling onPress of a
 * recorded button.
 */
export const showAlert: ShowAlert = (title, text, buttons = []) =>
  void alerts.push({ title, text, buttons });

/** The user closes the picker without a choice. */
export const pickDate: PickDate = () => {};

/** A silent player with a recording of four seconds. */
export const useVoicePlayer: UseVoicePlayer = () => ({
  playing: false,
  finished: false,
  duration: 4,
  async play() {},
  pause() {},
});

export const forgetVoices: ForgetVoices = async () => {};

/** How many recordings have begun, and how many of them still run. */
export const recordings = { begun: 0, running: 0 };

export const microphone: Microphone = {
  async askPermission() {
    // Adding "microphone" to broken stands for a user who refuses the permission.
    return !broken.has('microphone');
  },
  async record() {
    // The count goes up first, so the first recording after a reset is note-1.m4a.
    const uri = `file:///cache/note-${++recordings.begun}.m4a`;
    const startedAt = Date.now();
    recordings.running++;
    return {
      elapsed: () => Date.now() - startedAt,
      async stop() {
        recordings.running--;
        // The file comes into being on stop; while the recording runs, its address has no
        // contents.
        fileTexts.set(uri, 'words');
        return uri;
      },
    };
  },
};

let position: Position | null = null;

/** Sets the phone's position. With null the user doesn't allow location. */
export const setPosition = (newPosition: Position | null) => void (position = newPosition);

/**
 * Read at the time of the call, so a later setPosition changes the answer.
 */
const locationPermission = async () => ({ granted: position !== null, canAskAgain: false });

export const deviceLocation: DeviceLocation = {
  permission: locationPermission,
  askPermission: locationPermission,
  isOn: async () => true,
  async turnOn() {},
  // Gives null without a position, while current throws. Callers meet both ways of having no
  // location.
  lastKnown: async () => position,
  async current() {
    if (!position) throw new Error('Not allowed');
    return position;
  },
};

export function resetDevice(): void {
  // Emptied in place, because tests and app modules hold a reference to this same array. The maps,
  // the sets and the recordings object are reset in the same manner.
  alerts.length = 0;
  position = null;
  recordings.begun = recordings.running = 0;
  secureValues.clear();
  fileTexts.clear();
  broken.clear();
  // Drops the listeners of screens from an earlier test, which setForeground would otherwise still
  // call.
  activeListeners.clear();
  inactiveListeners.clear();
  inFront = true;
}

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
export const keys = new Map<string, string>();
/** The contents of the files, by address. */
export const texts = new Map<string, string>();

/** The operations that fail, such as "files.remove" or "secureStore.set". */
export const broken = new Set<string>();

function works(operation: string): void {
  if (broken.has(operation)) throw new Error(`${operation} failed`);
}

export const secureStore = {
  async get(key) {
    works('secureStore.get');
    return keys.get(key) ?? null;
  },
  async set(key, value) {
    works('secureStore.set');
    keys.set(key, value);
  },
  async delete(key) {
    works('secureStore.delete');
    keys.delete(key);
  },
  getNow: (key) => keys.get(key) ?? null,
  setNow: (key, value) => void keys.set(key, value),
  afterFirstUnlock: 1,
} as SecureStore;

export const files = {
  documents: 'file:///documents/',
  cache: 'file:///cache/',
  async readText(uri) {
    works('files.readText');
    const text = texts.get(uri);
    if (text === undefined) throw new Error('No such file');
    return text;
  },
  async writeText(uri, text) {
    works('files.writeText');
    texts.set(uri, text);
  },
  async remove(uri) {
    works('files.remove');
    for (const one of texts.keys()) {
      if (one === uri || (uri.endsWith('/') && one.startsWith(uri))) texts.delete(one);
    }
  },
  async copy(from, to) {
    texts.set(to, await files.readText(from));
  },
  async move(from, to) {
    await files.copy(from, to);
    texts.delete(from);
  },
  async info(uri) {
    works('files.info');
    const text = texts.get(uri);
    return { exists: text !== undefined, size: text?.length ?? 0, modified: 0 };
  },
  formPart: async (uri: string, name: string, type: string) =>
    new File([texts.get(uri) ?? ''], name, { type }) as Blob,
  formBody: (form) => form,
} as Files;

let inFront = true;
const returning = new Set<() => void>();
const leaving = new Set<() => void>();

function listen(listeners: Set<() => void>, listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const appActivity: AppActivity = {
  isActive: () => inFront,
  onActive: (listener) => listen(returning, listener),
  onInactive: (listener) => listen(leaving, listener),
};

/** Sends the app to the background, or brings it back. */
export function setForeground(front: boolean): void {
  inFront = front;
  for (const listener of front ? returning : leaving) listener();
}

export const reloadApp = async () => {};

/** Reduced motion, so that tests don't wait for animations. */
export const motion: MotionSetting = { isReduced: async () => true, onChange: () => () => {} };

export const backgroundTasks: BackgroundTasks = {
  define() {},
  async register() {},
  async unregister() {},
};

const refused = async () => ({ granted: false, canAskAgain: false });

/** The user hasn't allowed notifications. */
export const notifications: Notifications = {
  permission: refused,
  askPermission: refused,
  async createChannel() {},
  setForegroundRule() {},
  async present() {},
  async schedule() {},
  scheduled: async () => [],
  async cancel() {},
  shown: async () => [],
  async dismiss() {},
  onTap: () => () => {},
  takeTap() {},
  pushToken: async () => null,
  async dropPushToken() {},
  onPushToken: () => () => {},
};

/** The alerts shown so far, newest last. */
export const alerts: { title: string; text?: string; buttons: AlertButton[] }[] = [];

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
    return !broken.has('microphone');
  },
  async record() {
    const uri = `file:///cache/note-${++recordings.begun}.m4a`;
    const began = Date.now();
    recordings.running++;
    return {
      elapsed: () => Date.now() - began,
      async stop() {
        recordings.running--;
        texts.set(uri, 'words');
        return uri;
      },
    };
  },
};

let position: Position | null = null;

/** Sets the phone's position. With null the user doesn't allow location. */
export const setPosition = (where: Position | null) => void (position = where);

const located = async () => ({ granted: position !== null, canAskAgain: false });

export const deviceLocation: DeviceLocation = {
  permission: located,
  askPermission: located,
  servicesOn: async () => true,
  async turnOn() {},
  lastKnown: async () => position,
  async current() {
    if (!position) throw new Error('Not allowed');
    return position;
  },
};

export function resetDevice(): void {
  alerts.length = 0;
  position = null;
  recordings.begun = recordings.running = 0;
  keys.clear();
  texts.clear();
  broken.clear();
  returning.clear();
  leaving.clear();
  inFront = true;
}

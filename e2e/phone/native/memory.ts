import type { Clock } from './clock';
import { SharedObject } from './expoObjects';

/** A picture in the phone's library. */
interface Photo {
  name: string;
  type: string;
  size: number;
}

export interface Notice {
  title: string;
  body: string;
  data?: object;
}

export type Colours = 'light' | 'dark';

/** The data that stays on the phone when the app ends. */
export interface Memory {
  /** The secure store. */
  secrets: Map<string, string>;
  files: Map<string, string>;
  /** The photos that the user picks next, in this order. */
  pickedPhotos: Photo[];
  /** The documents that the user picks next, by their addresses in `files`. */
  pickedDocuments: string[];
  /** Whether the app keeps the screen on. */
  keepsScreenOn: boolean;
  /** The players that currently play sound. While there are any, Android pauses other apps' music. */
  activePlayers: Set<{ play(): void; pause(): void }>;
  /** How often the players have woken the phone to report their position. */
  wakes: number;
  rightToLeft: boolean;
  /** Whether the user allows notifications, and how often they have refused. */
  notices: { allowed: boolean; refusals: number };
  /**
   * The permission to use the phone's location. `answers` has the user's next answers to the permission
   * dialog; `on` tells whether location is switched on.
   */
  location: {
    answers: ('allow' | 'refuse' | 'close')[];
    allowed: boolean;
    refusals: number;
    blocked: boolean;
    on: boolean;
  };
  /** The phone's own colours, and those that the app has set, which last until its process ends. */
  colours: { phone: Colours; app: Colours | 'unspecified' };
  /** The notifications in the phone's tray. */
  tray: Map<string, Notice>;
  /** The notification that was tapped last, until the app has handled it. */
  tap: { on: { id: string; content: Notice } | null };
  /** The last address that the app opened in another app, such as a browser or the dialler. */
  openedAddress: string;
  /** Whether the back button has left the app. */
  hasExited: boolean;
}

/** The memory of a new phone whose language is Arabic. */
export const newMemory = (secrets: [string, string][] = []): Memory => ({
  secrets: new Map(secrets),
  files: new Map(),
  pickedPhotos: [],
  pickedDocuments: [],
  keepsScreenOn: false,
  activePlayers: new Set(),
  wakes: 0,
  rightToLeft: true,
  notices: { allowed: true, refusals: 0 },
  location: { answers: [], allowed: false, refusals: 0, blocked: false, on: true },
  colours: { phone: 'light', app: 'unspecified' },
  tray: new Map(),
  tap: { on: null },
  openedAddress: '',
  hasExited: false,
});

export function secureStore({ secrets }: Memory) {
  const get = (key: string) => secrets.get(key) ?? null;
  const set = (value: string, key: string) => void secrets.set(key, value);
  return {
    AFTER_FIRST_UNLOCK: 0,
    getValueWithKeySync: get,
    getValueWithKeyAsync: async (key: string) => get(key),
    setValueWithKeySync: set,
    setValueWithKeyAsync: async (value: string, key: string) => set(value, key),
    deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
  };
}

/** The folders in which the app may keep files. */
export const folders = {
  documentDirectory: 'file:///documents/',
  cacheDirectory: 'file:///cache/',
  bundleDirectory: 'file:///app/',
};

/** The image view's disk cache. */
export const PICTURE_CACHE = `${folders.cacheDirectory}image_manager_disk_cache/`;

/** The thread that all native modules share. Network requests also wait until it is free. */
export interface Thread {
  free: Promise<void>;
}

/** How long a document takes to arrive from cloud storage. */
const CLOUD_MS = 20_000;
/** The beginning of the addresses of documents whose size isn't known before they arrive. */
export const STREAMED = 'content://cloud/streamed/';

const arrival = (uri: string, clock: Clock) =>
  new Promise<void>((arrive) => clock.after(uri.startsWith('content:') ? CLOUD_MS : 0, arrive));

/** Expo's `File`. Copies of streamed files are empty, because their size isn't known beforehand. */
export const localFile = ({ files }: Memory, clock: Clock) =>
  class LocalFile extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    validatePath() {}
    get exists() {
      return files.has(this.uri);
    }
    async bytes() {
      if (!this.exists) throw new Error(`No file ${this.uri}`);
      return new TextEncoder().encode(files.get(this.uri));
    }
    textSync() {
      return files.get(this.uri);
    }
    write(text: string) {
      files.set(this.uri, text);
    }
    delete() {
      files.delete(this.uri);
    }
    async copy({ uri }: LocalFile) {
      await arrival(this.uri, clock);
      files.set(uri, this.uri.startsWith(STREAMED) ? '' : files.get(this.uri)!);
    }
  };

/** Expo's older file system. A folder is just the beginning of its files' addresses. */
export function fileSystem({ files }: Memory, clock: Clock, thread: Thread) {
  const pathsIn = (address: string) => {
    const folder = address.replace(/\/?$/, '/');
    return [...files.keys()].filter((name) => name === address || name.startsWith(folder));
  };
  const read = (address: string) => {
    const text = files.get(address);
    if (text === undefined) throw new Error(`No file ${address}`);
    return text;
  };
  return {
    ...folders,
    readAsStringAsync: async (address: string) => read(address),
    writeAsStringAsync: async (address: string, text: string) => void files.set(address, text),
    async copyAsync({ from, to }: { from: string; to: string }) {
      await (thread.free = arrival(from, clock));
      files.set(to, read(from));
    },
    async moveAsync({ from, to }: { from: string; to: string }) {
      files.set(to, read(from));
      files.delete(from);
    },
    async deleteAsync(address: string) {
      for (const name of pathsIn(address)) files.delete(name);
    },
    /** Never settles, like a download whose connection breaks off halfway. */
    downloadAsync: () => new Promise(() => undefined),
    async getInfoAsync(address: string) {
      if (!pathsIn(address).length) return { exists: false, isDirectory: false };
      const size = files.get(address)?.length ?? 0;
      return { exists: true, isDirectory: !files.has(address), size, modificationTime: 0 };
    },
    async readDirectoryAsync(address: string) {
      const start = address.replace(/\/?$/, '/').length;
      return [...new Set(pathsIn(address).map((name) => name.slice(start).split('/')[0]))];
    },
  };
}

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

/** What stays on the phone when the app ends. */
export interface Memory {
  /** The secure store. */
  secrets: Map<string, string>;
  files: Map<string, string>;
  /** What is chosen in the library next, in this order. */
  chosen: Photo[];
  /** The same among the papers, by their addresses in `files`. */
  papers: string[];
  /** Whether the app keeps the screen lit. */
  lit: boolean;
  /** The players that can be heard: while there is one, other apps' music waits. */
  heard: Set<{ play(): void; pause(): void }>;
  /** How often the players have woken the phone to tell where they stand. */
  wakes: number;
  rightToLeft: boolean;
  /** What its owner says to notices, and how often they have refused them. */
  notices: { allowed: boolean; refusals: number };
  /**
   * What its owner answers to the app's next questions for the location, what came of the last ones, and
   * whether location is switched on.
   */
  whereabouts: {
    answers: ('allow' | 'refuse' | 'close')[];
    allowed: boolean;
    refusals: number;
    blocked: boolean;
    on: boolean;
  };
  /** The phone's own colours, and those that the app has asked for: they hold until its process ends. */
  colours: { phone: Colours; asked: Colours | 'unspecified' };
  /** Notices that stand in the phone's tray. */
  tray: Map<string, Notice>;
  /** The notice that was pressed last, until the app has dealt with it. */
  tap: { on: { id: string; content: Notice } | null };
  /** The last address that the app handed to another one: a browser, the dialler. */
  handedOver: string;
  /** Whether the way back has led out of the app. */
  left: boolean;
}

/** A phone turned to Arabic, on which nothing has happened yet. */
export const newMemory = (secrets: [string, string][] = []): Memory => ({
  secrets: new Map(secrets),
  files: new Map(),
  chosen: [],
  papers: [],
  lit: false,
  heard: new Set(),
  wakes: 0,
  rightToLeft: true,
  notices: { allowed: true, refusals: 0 },
  whereabouts: { answers: [], allowed: false, refusals: 0, blocked: false, on: true },
  colours: { phone: 'light', asked: 'unspecified' },
  tray: new Map(),
  tap: { on: null },
  handedOver: '',
  left: false,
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

/** Where the app may keep files. */
export const folders = {
  documentDirectory: 'file:///documents/',
  cacheDirectory: 'file:///cache/',
  bundleDirectory: 'file:///app/',
};

/** Where the image view keeps what it has shown. */
export const PICTURES = `${folders.cacheDirectory}image_manager_disk_cache/`;

/** The one thread of all native modules: a request, too, waits until it is free. */
export interface Thread {
  free: Promise<void>;
}

/** How long a cloud takes to bring a paper. Of one that it streams nobody knows the size before. */
const CLOUD_MS = 20_000;
export const STREAMED = 'content://cloud/streamed/';

const arrival = (uri: string, clock: Clock) =>
  new Promise<void>((arrive) => clock.after(uri.startsWith('content:') ? CLOUD_MS : 0, arrive));

/** A file for an app that reads or writes it whole. It is copied beside everything else, as far as its size goes. */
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

/** Texts by their address; folders are no more than the beginnings of names. */
export function fileSystem({ files }: Memory, clock: Clock, thread: Thread) {
  const within = (address: string) => {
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
      for (const name of within(address)) files.delete(name);
    },
    /** Every one is cut halfway, and then the system never answers. */
    downloadAsync: () => new Promise(() => undefined),
    async getInfoAsync(address: string) {
      if (!within(address).length) return { exists: false, isDirectory: false };
      const size = files.get(address)?.length ?? 0;
      return { exists: true, isDirectory: !files.has(address), size, modificationTime: 0 };
    },
    async readDirectoryAsync(address: string) {
      const start = address.replace(/\/?$/, '/').length;
      return [...new Set(within(address).map((name) => name.slice(start).split('/')[0]))];
    },
  };
}

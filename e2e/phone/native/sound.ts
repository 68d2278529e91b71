import type { Clock } from './clock';
import { SharedObject } from './expoObjects';
import { folders, type Memory } from './memory';
import type { Network } from './network';

interface Source {
  uri: string;
  headers?: Record<string, string>;
}

const NOTE_SECONDS = 4;

/** The phone's recorder and its player, without a sound. */
export function sound(clock: Clock, { files, heard }: Memory, network: Network) {
  /** The addresses of what stays in the app's memory. */
  const loaded = new Set<string>();

  async function isThere({ uri, headers }: Source) {
    if (uri.startsWith('file:')) return files.has(uri);
    if (loaded.has(uri)) return true;
    return (await network.ask(new Request(uri, { headers }))).reply.ok;
  }

  class AudioRecorder extends SharedObject {
    #began = 0;

    get currentTime() {
      return (clock.now - this.#began) / 1000;
    }
    async prepareToRecordAsync() {}
    record() {
      this.#began = clock.now;
    }
    async stop() {
      const url = `${folders.cacheDirectory}Audio/recording-${this.#began}.m4a`;
      files.set(url, 'words');
      return { url };
    }
  }

  /** A failure leaves it idle: it plays nothing more until it gets a source again. */
  class AudioPlayer extends SharedObject {
    #state = 'idle';
    #wanted = false;

    constructor(source: Source | null) {
      super();
      if (source) void this.#load(source);
    }

    get currentStatus() {
      const ready = this.#state === 'ready';
      return {
        playbackState: this.#state,
        playing: ready && this.#wanted,
        duration: ready ? NOTE_SECONDS : 0,
        currentTime: 0,
        didJustFinish: false,
      };
    }
    replace(source: Source) {
      void this.#load(source);
    }
    play() {
      this.#wanted = true;
      this.#tell();
    }
    pause() {
      this.#wanted = false;
      this.#tell();
    }

    async #load(source: Source) {
      this.#state = 'buffering';
      const there = await isThere(source).catch(() => false);
      this.#state = there ? 'ready' : 'idle';
      this.#tell();
    }
    #tell() {
      const { playing } = this.currentStatus;
      if (playing) heard.add(this);
      else heard.delete(this);
      this.emit('playbackStatusUpdate', this.currentStatus);
    }
  }

  const requestRecordingPermissionsAsync = async () => ({ granted: true });
  return {
    AudioRecorder,
    AudioPlayer,
    requestRecordingPermissionsAsync,
    async preload(source: Source) {
      if (!(await isThere(source))) throw new Error(`Nothing at ${source.uri}`);
      loaded.add(source.uri);
    },
    clearPreloadedSource: async ({ uri }: Source) => void loaded.delete(uri),
    clearAllPreloadedSources: async () => loaded.clear(),
  };
}

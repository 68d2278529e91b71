import type { Clock } from './clock';
import { SharedObject } from './expoObjects';
import { folders, type Memory } from './memory';
import type { Network } from './network';

interface Source {
  uri: string;
  headers?: Record<string, string>;
}

/** The length of every recording: longer than an untouched screen stays on. */
const NOTE_MS = 45_000;
/** How long a cheap phone takes to start recording. */
const PREPARE_MS = 200;

/** The phone's recorder and player, without sound. Both pause while the app is in the background. */
export function sound(clock: Clock, memory: Memory, network: Network) {
  const { files, heard } = memory;
  /** The addresses of preloaded recordings. */
  const preloaded = new Set<string>();

  async function canLoad({ uri, headers }: Source) {
    if (uri.startsWith('file:')) return files.has(uri);
    if (preloaded.has(uri)) return true;
    return (await network.ask(new Request(uri, { headers }))).reply.ok;
  }

  class AudioRecorder extends SharedObject {
    #state: 'ready' | 'recording' | 'halted' = 'ready';
    #began = 0;
    #recorded = 0;

    constructor() {
      super();
      clock.onTurn((inFront) => {
        if (inFront && this.#state === 'halted') this.record();
        if (!inFront && this.#state === 'recording') {
          this.#recorded = this.currentTime * 1000;
          this.#state = 'halted';
        }
      });
    }
    get currentTime() {
      const since = this.#state === 'recording' ? clock.now - this.#began : 0;
      return (this.#recorded + since) / 1000;
    }
    prepareToRecordAsync() {
      return new Promise<void>((ready) => clock.after(PREPARE_MS, ready));
    }
    record() {
      this.#state = 'recording';
      this.#began = clock.now;
    }
    async stop() {
      this.#state = 'ready';
      const url = `${folders.cacheDirectory}Audio/recording-${this.#began}.m4a`;
      files.set(url, 'words');
      return { url };
    }
  }

  /** After a failed load the player is idle: it plays nothing until it gets a source again. */
  class AudioPlayer extends SharedObject {
    readonly id = crypto.randomUUID();
    #state = 'idle';
    #wanted = false;
    #muted = false;
    /** Whether Android has paused the player, and will resume it. */
    #halted = false;
    /** The playback position at the last change of state; `#since` is the time of that change. */
    #from = 0;
    #since = 0;
    #end = 0;
    #next = 0;

    constructor(
      source: Source | null,
      readonly updateInterval: number,
    ) {
      super();
      if (source) void this.#load(source);
      clock.onTurn((inFront) => {
        if (inFront && this.#halted) {
          this.#halted = false;
          this.play();
        } else if (!inFront && this.#playing) {
          this.#halted = true;
          this.pause();
        }
      });
    }

    get #playing() {
      return this.#state === 'ready' && this.#wanted;
    }
    get #at() {
      return this.#from + (this.#playing ? clock.now - this.#since : 0);
    }
    get currentStatus() {
      const isLoaded = this.#state === 'ready' || this.#state === 'ended';
      return {
        playbackState: this.#state,
        playing: this.#playing,
        duration: isLoaded ? NOTE_MS / 1000 : 0,
        currentTime: this.#at / 1000,
        didJustFinish: false,
      };
    }
    get muted() {
      return this.#muted;
    }
    set muted(muted: boolean) {
      this.#muted = muted;
      this.#sound();
    }
    replace(source: Source) {
      void this.#load(source);
    }
    play() {
      this.#want(true);
    }
    pause() {
      this.#want(false);
    }
    async seekTo(seconds: number) {
      this.#move(() => {
        this.#from = seconds * 1000;
        if (this.#state === 'ended') this.#state = 'ready';
      });
    }

    /** A player that is released while it plays never reports its end, so other apps' music stays paused. */
    release() {
      clock.cancel(this.#next);
      clock.cancel(this.#end);
    }

    async #load(source: Source) {
      this.#move(() => (this.#state = 'buffering'));
      const isLoaded = await canLoad(source).catch(() => false);
      this.#move(() => {
        this.#from = 0;
        this.#state = isLoaded ? 'ready' : 'idle';
      });
      this.#wake();
    }
    /** A player with a source keeps waking the phone to report its position, even while paused. */
    #wake() {
      clock.cancel(this.#next);
      this.#next = clock.after(this.updateInterval, () => {
        memory.wakes++;
        if (this.#playing) this.#tell();
        this.#wake();
      });
    }
    #want(wanted: boolean) {
      this.#move(() => (this.#wanted = wanted));
    }
    #move(change: () => void) {
      this.#from = this.#at;
      change();
      this.#since = clock.now;
      clock.cancel(this.#end);
      if (this.#playing) this.#end = clock.after(NOTE_MS - this.#from, () => this.#finish());
      this.#tell();
    }
    #finish() {
      this.#move(() => (this.#state = 'ended'));
      this.emit('playbackStatusUpdate', { ...this.currentStatus, didJustFinish: true });
    }
    #tell() {
      this.#sound();
      this.emit('playbackStatusUpdate', this.currentStatus);
    }
    #sound() {
      if (this.#playing && !this.#muted) heard.add(this);
      else heard.delete(this);
    }
  }

  const requestRecordingPermissionsAsync = async () => ({ granted: true });
  return {
    AudioRecorder,
    AudioPlayer,
    requestRecordingPermissionsAsync,
    async preload(source: Source) {
      if (!(await canLoad(source))) throw new Error(`Nothing at ${source.uri}`);
      preloaded.add(source.uri);
    },
    clearPreloadedSource: async ({ uri }: Source) => void preloaded.delete(uri),
    clearAllPreloadedSources: async () => preloaded.clear(),
  };
}

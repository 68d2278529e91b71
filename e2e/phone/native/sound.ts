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
  const { files, activePlayers } = memory;
  /** The addresses of preloaded recordings. */
  const preloaded = new Set<string>();

  async function canLoad({ uri, headers }: Source) {
    if (uri.startsWith('file:')) return files.has(uri);
    if (preloaded.has(uri)) return true;
    return (await network.ask(new Request(uri, { headers }))).reply.ok;
  }

  class AudioRecorder extends SharedObject {
    #state: 'ready' | 'recording' | 'interrupted' = 'ready';
    #startedAt = 0;
    #recordedMs = 0;

    constructor() {
      super();
      clock.onFrontChange((inFront) => {
        if (inFront && this.#state === 'interrupted') this.record();
        if (!inFront && this.#state === 'recording') {
          this.#recordedMs = this.currentTime * 1000;
          this.#state = 'interrupted';
        }
      });
    }
    get currentTime() {
      const since = this.#state === 'recording' ? clock.now - this.#startedAt : 0;
      return (this.#recordedMs + since) / 1000;
    }
    prepareToRecordAsync() {
      return new Promise<void>((ready) => clock.after(PREPARE_MS, ready));
    }
    record() {
      this.#state = 'recording';
      this.#startedAt = clock.now;
    }
    async stop() {
      this.#state = 'ready';
      this.#recordedMs = 0;
      const url = `${folders.cacheDirectory}Audio/recording-${this.#startedAt}.m4a`;
      files.set(url, 'words');
      return { url };
    }
  }

  /** After a failed load the player is idle: it plays nothing until it gets a source again. */
  class AudioPlayer extends SharedObject {
    readonly id = crypto.randomUUID();
    #state = 'idle';
    #shouldPlay = false;
    #muted = false;
    /** Whether Android has paused the player, and will resume it. */
    #isInterrupted = false;
    /** The playback position at the last change of state; `#changedAt` is the time of that change. */
    #lastPosition = 0;
    #changedAt = 0;
    #endTimer = 0;
    #reportTimer = 0;

    constructor(
      source: Source | null,
      readonly updateInterval: number,
    ) {
      super();
      if (source) void this.#load(source);
      clock.onFrontChange((inFront) => {
        if (inFront && this.#isInterrupted) {
          this.#isInterrupted = false;
          this.play();
        } else if (!inFront && this.#playing) {
          this.#isInterrupted = true;
          this.pause();
        }
      });
    }

    get #playing() {
      return this.#state === 'ready' && this.#shouldPlay;
    }
    get #position() {
      return this.#lastPosition + (this.#playing ? clock.now - this.#changedAt : 0);
    }
    get currentStatus() {
      const isLoaded = this.#state === 'ready' || this.#state === 'ended';
      return {
        playbackState: this.#state,
        playing: this.#playing,
        duration: isLoaded ? NOTE_MS / 1000 : 0,
        currentTime: this.#position / 1000,
        didJustFinish: false,
      };
    }
    get muted() {
      return this.#muted;
    }
    set muted(muted: boolean) {
      this.#muted = muted;
      this.#updateActivePlayers();
    }
    replace(source: Source) {
      void this.#load(source);
    }
    play() {
      this.#setShouldPlay(true);
    }
    pause() {
      this.#setShouldPlay(false);
    }
    async seekTo(seconds: number) {
      this.#change(() => {
        this.#lastPosition = seconds * 1000;
        if (this.#state === 'ended') this.#state = 'ready';
      });
    }

    /** A player that is released while it plays never reports its end, so other apps' music stays paused. */
    release() {
      clock.cancel(this.#reportTimer);
      clock.cancel(this.#endTimer);
    }

    async #load(source: Source) {
      this.#change(() => (this.#state = 'buffering'));
      const isLoaded = await canLoad(source).catch(() => false);
      this.#change(() => {
        this.#lastPosition = 0;
        this.#state = isLoaded ? 'ready' : 'idle';
      });
      this.#scheduleReport();
    }
    /** A player with a source keeps waking the phone to report its position, even while paused. */
    #scheduleReport() {
      clock.cancel(this.#reportTimer);
      this.#reportTimer = clock.after(this.updateInterval, () => {
        memory.wakes++;
        if (this.#playing) this.#report();
        this.#scheduleReport();
      });
    }
    #setShouldPlay(shouldPlay: boolean) {
      this.#change(() => (this.#shouldPlay = shouldPlay));
    }
    #change(update: () => void) {
      this.#lastPosition = this.#position;
      update();
      this.#changedAt = clock.now;
      clock.cancel(this.#endTimer);
      if (this.#playing)
        this.#endTimer = clock.after(NOTE_MS - this.#lastPosition, () => this.#finish());
      this.#report();
    }
    #finish() {
      this.#change(() => (this.#state = 'ended'));
      this.emit('playbackStatusUpdate', { ...this.currentStatus, didJustFinish: true });
    }
    #report() {
      this.#updateActivePlayers();
      this.emit('playbackStatusUpdate', this.currentStatus);
    }
    #updateActivePlayers() {
      if (this.#playing && !this.#muted) activePlayers.add(this);
      else activePlayers.delete(this);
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

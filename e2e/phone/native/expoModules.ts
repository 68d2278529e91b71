/*
 * Builds the native side that Expo's JavaScript talks to, as fakes over one device's clock, memory
 * and network. Lookups go through the `modules` proxy to `nativeModules`, which creates a module
 * on first use and lets unlisted methods be called without effect. The older file system and fetch
 * share one thread object: while `copyAsync` waits for a document, requests started through
 * `ExpoFetchModule` wait too.
 */
import type { Clock } from './clock';
import { EventEmitter, NativeModule, SharedObject, SharedRef } from './expoObjects';
import { documentPicker, imageManipulator, imagePicker } from './library';
import { locationModule } from './location';
import {
  fileSystem,
  folders,
  localFile,
  PICTURE_CACHE,
  secureStore,
  type Memory,
  type Thread,
} from './memory';
import { nativeModules } from './modules';
import type { Network } from './network';
import { noticeModules } from './notices';
import { sound } from './sound';

export interface Device {
  clock: Clock;
  memory: Memory;
  network: Network;
  /** The newest link that has reached the app, until the app has read it. */
  address: string | null;
  reload: () => void;
}

/** The native side of the app's Expo packages. */
export function expo(device: Device) {
  // `address` stays out of this list because it changes: a copy taken here would miss links that
  // arrive later.
  const { clock, memory, network, reload } = device;
  const thread: Thread = { free: Promise.resolve() };
  const disk = fileSystem(memory, clock, thread);
  const moduleOf = nativeModules({
    ...noticeModules(memory),
    ExpoSecureStore: secureStore(memory),
    ExponentFileSystem: disk,
    FileSystem: {
      ...folders,
      FileSystemFile: localFile(memory, clock),
      FileSystemDirectory: SharedObject,
      FileSystemUploadTask: SharedObject,
      FileSystemDownloadTask: SharedObject,
    },
    ExpoFetchModule: network.module(thread),
    ExpoLinking: {
      getLinkingURL: () => device.address,
      clearInitialURL: () => void (device.address = null),
    },
    ExpoFontLoader: { getLoadedFonts: () => FONTS },
    ExponentConstants: { executionEnvironment: 'bare', manifest: MANIFEST },
    ExpoApplication: { nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1' },
    ExpoImage: {
      Image: SharedRef,
      // The folder's address ends with a slash, so other files in the cache directory stay.
      clearDiskCache: () => disk.deleteAsync(PICTURE_CACHE),
      async prefetch(uris: string[]) {
        // With two or more pictures Android may settle the promise twice, which crashes the app.
        if (uris.length > 1) reload();
        return true;
      },
    },
    ExpoSharing: {
      isAvailableAsync: async () => true,
      shareAsync: async (file: string) => void (memory.openedAddress = file),
    },
    ExpoVideo: { VideoPlayer: videoPlayer(network), VideoThumbnail: SharedRef },
    ExpoAudio: sound(clock, memory, network),
    ExpoLocation: locationModule(clock, memory),
    ExpoKeepAwake: keepAwake(memory),
    ExponentImagePicker: imagePicker(memory),
    ExpoImageManipulator: imageManipulator(memory),
    ExpoDocumentPicker: documentPicker(memory),
    ...Object.fromEntries(ABSENT.map((name) => [name, null])),
  });
  // `modules` gives undefined for symbols and for the names in `ABSENT`, whose entries are null.
  // An unlisted name still gives an object, so a missing module must be named in `ABSENT`.
  return {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    uuidv4: () => crypto.randomUUID(),
    getViewConfig: () => ({
      validAttributes: { source: true, recyclingKey: true },
      directEventTypes: { topLoad: { registrationName: 'onLoad' } },
    }),
    reloadAppAsync: async () => reload(),
    modules: new Proxy(
      {},
      { get: (_, name) => (typeof name === 'string' ? (moduleOf(name) ?? undefined) : undefined) },
    ),
  };
}

/** A player loads its video as soon as it is created, even if nobody plays it. */
const videoPlayer = (network: Network) =>
  class VideoPlayer extends SharedObject {
    /**
     * The request goes out at once, without waiting for the shared thread. If it fails, the player
     * stays silent about it, but a `uri` that `Request` can't parse throws here.
     */
    constructor({ uri, headers }: { uri: string; headers?: Record<string, string> }) {
      super();
      network.ask(new Request(uri, { headers })).catch(() => undefined);
    }
    play() {}
  };

/** Keeps the screen on while any part of the app still asks for it. */
function keepAwake(memory: Memory) {
  // A set counts a repeated reason once, so a single `deactivate` ends it however often it was
  // activated.
  const reasons = new Set<string>();
  return {
    async activate(reason: string) {
      reasons.add(reason);
      memory.keepsScreenOn = true;
    },
    // With reasons 'a' and 'b' active, deactivating 'a' leaves one, and the screen stays on;
    // deactivating 'b' leaves none, and it may go off.
    async deactivate(reason: string) {
      reasons.delete(reason);
      memory.keepsScreenOn = reasons.size > 0;
    },
  };
}

const FONTS = ['400Regular', '500Medium', '700Bold', '800ExtraBold'].map(
  (face) => `Tajawal_${face}`,
);
const MANIFEST = JSON.stringify({ name: 'Tavrio', slug: 'tavrio', scheme: 'tavrio' });

/** Expo modules that the released app doesn't contain. */
const ABSENT = ['ExpoUpdates', 'ExpoGo', 'ExpoObserve', 'ExpoAppMetrics'];

import { SharedObject, SharedRef } from './expoObjects';
import { folders, type Memory } from './memory';

interface Options {
  quality: number;
  allowsMultipleSelection: boolean;
  orderedSelection?: boolean;
}

const PHOTO_SIZE = { width: 4000, height: 3000 };
const REWRITTEN = { png: '\x89PNG…', jpeg: '\xFF\xD8\xFF…' };

/**
 * Android's photo picker: it returns copies, with the name, type and size of the originals. With a quality
 * below 1 the copies are re-encoded, but keep their file extension.
 */
export const imagePicker = (memory: Memory) => ({
  async launchImageLibraryAsync(options: Options) {
    const { pickedPhotos, files } = memory;
    const { quality, allowsMultipleSelection, orderedSelection } = options;
    const photos = allowsMultipleSelection ? pickedPhotos : pickedPhotos.slice(0, 1);
    const assets = photos.map(({ name, type, size }, index) => {
      const ending = /(png|gif|bmp|webp)$/.exec(type)?.[0] ?? 'jpeg';
      const uri = `${folders.cacheDirectory}ImagePicker/${index}.${ending}`;
      const encoded = ending === 'png' ? REWRITTEN.png : REWRITTEN.jpeg;
      files.set(uri, quality === 1 ? name.padEnd(size) : encoded);
      const details = { fileName: name, fileSize: size, mimeType: type };
      return { type: 'image', uri, ...PHOTO_SIZE, ...details };
    });
    // Sorted by date unless the app asks for the order of selection.
    return { canceled: false, assets: orderedSelection ? assets : assets.toReversed() };
  },
});

/**
 * Resizes pictures, and drops their camera data. A cheap phone has memory for one picture at a time: the
 * next picture fails until the previous one is released.
 */
export function imageManipulator({ files }: Memory) {
  const unreleased = new Set<object>();

  class Drawing extends SharedObject {
    readonly #fits = unreleased.size === 0;
    #size = PHOTO_SIZE;

    constructor() {
      super();
      unreleased.add(this);
    }
    resize({ width }: { width: number }) {
      this.#size = { width, height: Math.trunc((width * this.#size.height) / this.#size.width) };
      return this;
    }
    async renderAsync() {
      if (!this.#fits) throw new Error('Loading bitmap failed');
      return new Picture(this.#size);
    }
    override release() {
      unreleased.delete(this);
    }
  }

  class Picture extends SharedRef {
    constructor(readonly size: typeof PHOTO_SIZE) {
      super();
      unreleased.add(this);
    }
    async saveAsync({ format }: { format: 'jpeg' | 'png' }) {
      const ending = format === 'png' ? 'png' : 'jpg';
      const uri = `${folders.cacheDirectory}ImageManipulator/${crypto.randomUUID()}.${ending}`;
      files.set(uri, `${REWRITTEN[format]} ${this.size.width}`);
      return { uri, ...this.size };
    }
    override release() {
      unreleased.delete(this);
    }
  }

  return { manipulate: () => new Drawing() };
}

/** Android's document picker: it returns the names and addresses of the documents. */
export const documentPicker = (memory: Memory) => ({
  getDocumentAsync: async () => ({
    canceled: false,
    assets: memory.pickedDocuments.map((uri) => ({
      uri,
      name: 'عقد.pdf',
      mimeType: 'application/pdf',
    })),
  }),
});

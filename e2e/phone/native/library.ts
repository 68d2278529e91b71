import { folders, type Memory } from './memory';

interface Options {
  quality: number;
  allowsMultipleSelection: boolean;
  orderedSelection?: boolean;
}

const REWRITTEN = { png: '\x89PNG…', jpeg: '\xFF\xD8\xFF…' };

/**
 * The system's picker: it hands over copies, and tells the name, kind and size of the originals. Below
 * full quality a copy is written anew, but for its ending.
 */
export const imagePicker = (memory: Memory) => ({
  async launchImageLibraryAsync(options: Options) {
    const { chosen, files } = memory;
    const { quality, allowsMultipleSelection, orderedSelection } = options;
    const photos = allowsMultipleSelection ? chosen : chosen.slice(0, 1);
    const assets = photos.map(({ name, type, size }, at) => {
      const ending = /(png|gif|bmp|webp)$/.exec(type)?.[0] ?? 'jpeg';
      const uri = `${folders.cacheDirectory}ImagePicker/${at}.${ending}`;
      const anew = ending === 'png' ? REWRITTEN.png : REWRITTEN.jpeg;
      files.set(uri, quality === 1 ? name.padEnd(size) : anew);
      const told = { fileName: name, fileSize: size, mimeType: type };
      return { type: 'image', uri, width: 4000, height: 3000, ...told };
    });
    // By their date, unless the order matters to the app.
    return { canceled: false, assets: orderedSelection ? assets : assets.toReversed() };
  },
});

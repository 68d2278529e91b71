/*
 * Picks files through a hidden file input and returns blob addresses for them. `document` and
 * `media` share `pick`; `media` then loads each file into an image or video element to add its
 * measures.
 */
import type { MediaOptions, PickedFile, Pickers } from './types';

export const pickers: Pickers = {
  document: (types, { several = false } = {}) => pick(types.join(','), several ? Infinity : 1),
  media: pickMedia,
  missedFiles: async () => [],
};

const MIME_TYPES = { image: 'image/*', video: 'video/*', any: 'image/*,video/*' };

async function pickMedia({ kind, limit = 1 }: MediaOptions): Promise<PickedFile[]> {
  const files = await pick(MIME_TYPES[kind], limit);
  return Promise.all(files.map(async (file) => ({ ...file, ...(await measure(file)) })));
}

function pick(accept: string, limit: number): Promise<PickedFile[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  // The input knows only one or many, so `finish` applies the exact limit: of five files chosen
  // with a limit of 3, the first three stay.
  input.multiple = limit > 1;
  input.hidden = true;
  document.body.append(input);

  return new Promise((resolve) => {
    function finish() {
      input.remove();
      resolve(
        [...(input.files ?? [])].slice(0, limit).map((file) => ({
          uri: URL.createObjectURL(file),
          name: file.name,
          size: file.size,
          type: file.type || null,
        })),
      );
    }
    input.onchange = finish;
    // Closing the dialog fires no `change`. Without this the promise would never settle; now it
    // gives an empty list.
    input.oncancel = finish;
    input.click();
  });
}

type Measures = Pick<PickedFile, 'width' | 'height' | 'duration'>;

/** Returns the size and duration, or nothing for a file that the browser can't decode. */
function measure({ uri, type }: PickedFile): Promise<Measures> {
  return new Promise((resolve) => {
    if (type?.startsWith('video/')) {
      const video = document.createElement('video');
      // The browser tells seconds: 12.5 becomes 12,500 ms.
      video.onloadedmetadata = () =>
        resolve({
          width: video.videoWidth,
          height: video.videoHeight,
          duration: video.duration * 1000,
        });
      // Resolves rather than rejects, so that one unreadable file doesn't fail the whole selection
      // in `pickMedia`.
      video.onerror = () => resolve({});
      video.src = uri;
    } else {
      const image = new Image();
      image.onload = () => resolve({ width: image.naturalWidth, height: image.naturalHeight });
      image.onerror = () => resolve({});
      image.src = uri;
    }
  });
}

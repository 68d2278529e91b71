import { getDocumentAsync, type DocumentPickerAsset } from 'expo-document-picker';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  getPendingResultAsync,
  launchImageLibraryAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
} from 'expo-image-picker';

import { randomPart } from '@/lib/randomPart';

import { files } from '../files';
import type { MediaOptions, PickedFile, Pickers } from './types';

export const pickers: Pickers = {
  async document(types, { several = false } = {}) {
    await forgetEarlier();
    const { assets } = await getDocumentAsync({
      type: types,
      multiple: several,
      // The picker's own copying stops the whole screen, for as long as a paper comes from a cloud.
      copyToCacheDirectory: false,
    });
    return Promise.all((assets ?? []).map(copied));
  },
  async media(options) {
    await forgetEarlier();
    const { assets } = await launchImageLibraryAsync(systemOptions(options));
    return picked(assets, options.quality);
  },
  async missed(quality) {
    await forgetEarlier();
    const result = await getPendingResultAsync();
    return result && 'assets' in result ? picked(result.assets, quality) : [];
  },
};

let earlier: Promise<unknown> | undefined;

/**
 * Frees the phone of what was picked before the app was last opened: nobody needs those copies any more.
 * What has been picked since may still stand in a form.
 */
const forgetEarlier = () =>
  (earlier ??= Promise.all(
    ['DocumentPicker', 'ImagePicker', 'ImageManipulator'].map((folder) =>
      files.remove(`${files.cache}${folder}/`).catch(() => undefined),
    ),
  ));

async function copied({ uri, name, size, mimeType }: DocumentPickerAsset): Promise<PickedFile> {
  const copy = `${files.cache}DocumentPicker/${randomPart()}`;
  await files.copy(uri, copy);
  return { uri: copy, name, size: size ?? 0, type: mimeType ?? null };
}

function systemOptions(options: MediaOptions): ImagePickerOptions {
  const { kind, limit = 1, crop, maxVideoSeconds } = options;
  return {
    mediaTypes: kind === 'any' ? ['images', 'videos'] : kind === 'video' ? ['videos'] : ['images'],
    // Else it draws each picture anew itself, as large as it is, and puts the camera's notes back.
    quality: 1,
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    orderedSelection: true,
    allowsEditing: crop !== undefined && limit === 1,
    aspect: crop,
    videoMaxDuration: maxVideoSeconds,
  };
}

/** The copies that the system hands over: what it tells is of the originals. */
async function picked(
  assets: readonly ImagePickerAsset[] | null,
  quality: number,
): Promise<PickedFile[]> {
  const found: PickedFile[] = [];
  // One after the other: a cheap phone has no room for several pictures at once.
  for (const asset of assets ?? []) {
    const untouched = asset.type !== 'image' || quality === 1;
    const copy = untouched ? asset : await drawnAnew(asset, quality);
    found.push({
      uri: copy.uri,
      name: copy.fileName ?? null,
      size: (await files.info(copy.uri)).size,
      type: copy.mimeType ?? null,
      width: copy.width,
      height: copy.height,
      duration: copy.duration ?? undefined,
    });
  }
  return found;
}

/** Smaller, and without the camera's notes; what the phone can't draw stays as it is. */
async function drawnAnew(photo: ImagePickerAsset, quality: number): Promise<ImagePickerAsset> {
  const { uri, fileName } = photo;
  const [format, ending, mimeType] = uri.endsWith('.png')
    ? [SaveFormat.PNG, '.png', 'image/png']
    : [SaveFormat.JPEG, '.jpg', 'image/jpeg'];
  const drawing = await draw(photo).catch(() => null);
  if (!drawing) return photo;
  try {
    // The original makes room: a full phone would keep half a picture, and call it drawn.
    await files.remove(uri).catch(() => undefined);
    const copy = await drawing.saveAsync({ compress: quality, format });
    return { ...photo, ...copy, fileName: fileName?.replace(/(\.\w+)?$/, ending), mimeType };
  } finally {
    drawing.release();
  }
}

/** A long screenshot stays wide enough to be read. */
const LONGER_SIDE = 2048;
const SHORTER_SIDE = 1080;

async function draw({ uri, width, height }: ImagePickerAsset) {
  const share = Math.max(
    LONGER_SIDE / Math.max(width, height),
    SHORTER_SIDE / Math.min(width, height),
  );
  const original = ImageManipulator.manipulate(uri);
  try {
    if (share < 1) original.resize({ width: Math.round(width * share) });
    return await original.renderAsync();
  } finally {
    original.release();
  }
}

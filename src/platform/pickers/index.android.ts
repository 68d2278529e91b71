import { getDocumentAsync, type DocumentPickerAsset } from 'expo-document-picker';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  getPendingResultAsync,
  launchImageLibraryAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type MediaType,
} from 'expo-image-picker';

import { randomPart } from '@/lib/randomPart';

import { files } from '../files';
import type { MediaOptions, PickedFile, Pickers } from './types';

export const pickers: Pickers = {
  async document(types, { several = false } = {}) {
    await deleteOldCopies();
    const { assets } = await getDocumentAsync({
      type: types,
      multiple: several,
      // The picker's own copying would freeze the app while a document comes from a cloud.
      copyToCacheDirectory: false,
    });
    return Promise.all((assets ?? []).map(copyFile));
  },
  async media(options) {
    await deleteOldCopies();
    const { assets } = await launchImageLibraryAsync(systemOptions(options));
    return prepareMedia(assets, options.quality);
  },
  async missedFiles(quality) {
    await deleteOldCopies();
    const result = await getPendingResultAsync();
    return result && 'assets' in result ? prepareMedia(result.assets, quality) : [];
  },
};

let deletion: Promise<unknown> | undefined;

/** Deletes the copies of files picked before this start. Newer ones may still be in use in a form. */
const deleteOldCopies = () =>
  (deletion ??= Promise.all(
    ['DocumentPicker', 'ImagePicker', 'ImageManipulator'].map((folder) =>
      files.remove(`${files.cache}${folder}/`).catch(() => undefined),
    ),
  ));

async function copyFile({ uri, name, size, mimeType }: DocumentPickerAsset): Promise<PickedFile> {
  const copy = `${files.cache}DocumentPicker/${randomPart()}`;
  await files.copy(uri, copy);
  return { uri: copy, name, size: size ?? 0, type: mimeType ?? null };
}

const MEDIA_TYPES: Record<MediaOptions['kind'], MediaType[]> = {
  image: ['images'],
  video: ['videos'],
  any: ['images', 'videos'],
};

function systemOptions(options: MediaOptions): ImagePickerOptions {
  const { kind, limit = 1, crop, maxVideoSeconds } = options;
  return {
    mediaTypes: MEDIA_TYPES[kind],
    // Below 1 the picker would encode each picture again at full size, and keep the camera's EXIF data.
    quality: 1,
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    orderedSelection: true,
    allowsEditing: crop !== undefined && limit === 1,
    aspect: crop,
    videoMaxDuration: maxVideoSeconds,
  };
}

/** Makes photos smaller, and adds the file sizes, which the picker doesn't tell. */
async function prepareMedia(
  assets: readonly ImagePickerAsset[] | null,
  quality: number,
): Promise<PickedFile[]> {
  const pickedFiles: PickedFile[] = [];
  // One picture after the other: a cheap phone lacks the memory for several at once.
  for (const asset of assets ?? []) {
    const isUnchanged = asset.type !== 'image' || quality === 1;
    const copy = isUnchanged ? asset : await smallerCopy(asset, quality);
    pickedFiles.push({
      uri: copy.uri,
      name: copy.fileName ?? null,
      size: (await files.info(copy.uri)).size,
      type: copy.mimeType ?? null,
      width: copy.width,
      height: copy.height,
      duration: copy.duration ?? undefined,
    });
  }
  return pickedFiles;
}

/** Saves a photo smaller and without its EXIF data. A photo that Android can't decode stays as it is. */
async function smallerCopy(photo: ImagePickerAsset, quality: number): Promise<ImagePickerAsset> {
  const { uri, fileName } = photo;
  const [format, ending, mimeType] = uri.endsWith('.png')
    ? [SaveFormat.PNG, '.png', 'image/png']
    : [SaveFormat.JPEG, '.jpg', 'image/jpeg'];
  const drawing = await drawSmaller(photo).catch(() => null);
  if (!drawing) return photo;
  try {
    // Deletes the original first: on a full phone half a picture would be saved, without an error.
    await files.remove(uri).catch(() => undefined);
    const copy = await drawing.saveAsync({ compress: quality, format });
    return { ...photo, ...copy, fileName: fileName?.replace(/(\.\w+)?$/, ending), mimeType };
  } finally {
    drawing.release();
  }
}

/** Photos shrink until one side reaches its limit. `SHORTER_SIDE` keeps long screenshots readable. */
const LONGER_SIDE = 2048;
const SHORTER_SIDE = 1080;

async function drawSmaller({ uri, width, height }: ImagePickerAsset) {
  const scale = Math.max(
    LONGER_SIDE / Math.max(width, height),
    SHORTER_SIDE / Math.min(width, height),
  );
  const context = ImageManipulator.manipulate(uri);
  try {
    if (scale < 1) context.resize({ width: Math.round(width * scale) });
    return await context.renderAsync();
  } finally {
    context.release();
  }
}

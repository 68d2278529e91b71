import { getDocumentAsync, type DocumentPickerAsset } from 'expo-document-picker';
import {
  getPendingResultAsync,
  launchImageLibraryAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';

import { randomPart } from '@/lib/randomPart';

import { files } from '../files';
import type { MediaOptions, PickedFile, Pickers } from './types';

export const pickers: Pickers = {
  async document(types, { several = false } = {}) {
    const { assets } = await getDocumentAsync({
      type: types,
      multiple: several,
      // The picker's own copying stops the whole screen, for as long as a paper comes from a cloud.
      copyToCacheDirectory: false,
    });
    return Promise.all((assets ?? []).map(copied));
  },
  media: async (options) =>
    picked(await launchImageLibraryAsync(systemOptions(options)), options.quality === 1),
  async missed() {
    const result = await getPendingResultAsync();
    return result && 'assets' in result ? picked(result) : [];
  },
};

async function copied({ uri, name, size, mimeType }: DocumentPickerAsset): Promise<PickedFile> {
  const copy = `${files.cache}DocumentPicker/${randomPart()}`;
  await files.copy(uri, copy);
  return { uri: copy, name, size: size ?? 0, type: mimeType ?? null };
}

function systemOptions(options: MediaOptions): ImagePickerOptions {
  const { kind, quality, limit = 1, crop, maxVideoSeconds } = options;
  return {
    mediaTypes: kind === 'any' ? ['images', 'videos'] : kind === 'video' ? ['videos'] : ['images'],
    quality,
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    orderedSelection: true,
    allowsEditing: crop !== undefined && limit === 1,
    aspect: crop,
    videoMaxDuration: maxVideoSeconds,
  };
}

/** The copies that the system hands over: what it tells is of the originals, which may be far larger. */
function picked({ assets }: ImagePickerResult, untouched = false): Promise<PickedFile[]> {
  return Promise.all(
    (assets ?? []).map(async (asset) => {
      const copy = asset.type === 'image' && !untouched ? drawnAnew(asset) : asset;
      return {
        uri: copy.uri,
        name: copy.fileName ?? null,
        size: (await files.info(copy.uri)).size,
        type: copy.mimeType ?? null,
        width: copy.width,
        height: copy.height,
        duration: copy.duration ?? undefined,
      };
    }),
  );
}

/** Below full quality a PNG stays one, and every other picture becomes a JPEG, whatever its file is called. */
function drawnAnew(asset: ImagePickerAsset): ImagePickerAsset {
  const [ending, mimeType] = asset.uri.endsWith('.png')
    ? ['.png', 'image/png']
    : ['.jpg', 'image/jpeg'];
  return { ...asset, fileName: asset.fileName?.replace(/(\.\w+)?$/, ending), mimeType };
}

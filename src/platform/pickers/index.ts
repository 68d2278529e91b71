import { getDocumentAsync } from 'expo-document-picker';
import {
  getPendingResultAsync,
  launchImageLibraryAsync,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';

import type { MediaOptions, PickedFile, Pickers } from './types';

export const pickers: Pickers = {
  async document(types, { several = false } = {}) {
    const { assets } = await getDocumentAsync({
      type: types,
      multiple: several,
      copyToCacheDirectory: true,
    });
    return (assets ?? []).map(({ uri, name, size, mimeType }) => ({
      uri,
      name,
      size: size ?? 0,
      type: mimeType ?? null,
    }));
  },
  media: async (options) => picked(await launchImageLibraryAsync(systemOptions(options))),
  async missed() {
    const result = await getPendingResultAsync();
    return result && 'assets' in result ? picked(result) : [];
  },
};

function systemOptions(options: MediaOptions): ImagePickerOptions {
  const { kind, quality, limit = 1, crop, maxVideoSeconds } = options;
  return {
    mediaTypes: kind === 'any' ? ['images', 'videos'] : kind === 'video' ? ['videos'] : ['images'],
    quality,
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    allowsEditing: crop !== undefined && limit === 1,
    aspect: crop,
    videoMaxDuration: maxVideoSeconds,
  };
}

function picked({ assets }: ImagePickerResult): PickedFile[] {
  return (assets ?? []).map((asset) => ({
    uri: asset.uri,
    name: asset.fileName ?? null,
    size: asset.fileSize ?? 0,
    type: asset.mimeType ?? null,
    width: asset.width,
    height: asset.height,
    duration: asset.duration ?? undefined,
  }));
}

import { Image } from 'expo-image';

import type { ForgetPictures, ImageView as ImageViewType, PreloadPictures } from './types';

export const ImageView: ImageViewType = Image;

// One call for each picture: the promise of a call with several may settle twice, which crashes the app.
export const preloadPictures: PreloadPictures = (uris) => {
  for (const uri of uris) Image.prefetch(uri).catch(() => undefined);
};

export const forgetPictures: ForgetPictures = () =>
  Promise.all([Image.clearDiskCache(), Image.clearMemoryCache()]);

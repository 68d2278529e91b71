import { Image } from 'expo-image';

import type { ForgetPictures, ImageView as View, LoadAhead } from './types';

export const ImageView: View = Image;

export const loadAhead: LoadAhead = (uris) => {
  Image.prefetch(uris).catch(() => undefined);
};

export const forgetPictures: ForgetPictures = () =>
  Promise.all([Image.clearDiskCache(), Image.clearMemoryCache()]);

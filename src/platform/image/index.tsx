import { Image } from 'expo-image';

import type { ForgetPictures, ImageView as View, LoadAhead } from './types';

export const ImageView: View = Image;

// One by one: several that arrive together may settle the promise of their call twice, which ends the app.
export const loadAhead: LoadAhead = (uris) => {
  for (const uri of uris) Image.prefetch(uri).catch(() => undefined);
};

export const forgetPictures: ForgetPictures = () =>
  Promise.all([Image.clearDiskCache(), Image.clearMemoryCache()]);

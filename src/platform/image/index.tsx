import { Image } from 'expo-image';

import type { ImageView as View, LoadAhead } from './types';

export const ImageView: View = Image;

export const loadAhead: LoadAhead = (uris) => {
  Image.prefetch(uris).catch(() => undefined);
};

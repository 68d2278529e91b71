import { Image } from 'expo-image';

import type { ImageView as View } from './types';

export const ImageView: View = Image;

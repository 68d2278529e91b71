import type { ImageProps } from 'expo-image';
import type { ComponentType } from 'react';

/** The platform's image view, with a cache, a fade-in and load events. */
export type ImageView = ComponentType<ImageProps>;

/** Loads pictures before they are shown. If that fails, they load when they are shown. */
export type PreloadPictures = (uris: string[]) => void;

/** Empties the image view's own caches. */
export type ForgetPictures = () => Promise<unknown>;

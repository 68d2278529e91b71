import type { ImageProps } from 'expo-image';
import type { ComponentType } from 'react';

/** The platform's image view: cached, fading in, telling of loads and failures. */
export type ImageView = ComponentType<ImageProps>;

/** Gets pictures that will be shown next; a failure only means that they load later. */
export type LoadAhead = (uris: string[]) => void;

/** Empties the image view's own caches. */
export type ForgetPictures = () => Promise<unknown>;

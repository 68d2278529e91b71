import type { ComponentType, Ref } from 'react';
import type { ImageProps } from 'expo-image';

/** The platform's image view: cached, fading in, telling of loads and failures. */
export type ImageView = ComponentType<ImageProps & { ref?: Ref<unknown> }>;

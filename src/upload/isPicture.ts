import { MAX_BYTES } from '@/lib/fileSizes';
import type { PickedFile } from '@/platform/pickers/types';

const TYPES = ['image/jpeg', 'image/png', 'image/webp'];

/** Whether the server will take it as a picture. What the phone doesn't tell is seen when it goes up. */
export const isPicture = ({ size, type }: PickedFile): boolean =>
  size <= MAX_BYTES.photo && (!type || TYPES.includes(type));

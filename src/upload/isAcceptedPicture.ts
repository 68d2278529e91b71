import { MAX_BYTES } from '@/lib/fileSizes';
import type { PickedFile } from '@/platform/pickers/types';

const TYPES = ['image/jpeg', 'image/png', 'image/webp'];

/** Whether the server accepts the file as a picture. A file of unknown type passes: the server checks it. */
export const isAcceptedPicture = ({ size, type }: PickedFile): boolean =>
  size <= MAX_BYTES.photo && (!type || TYPES.includes(type));

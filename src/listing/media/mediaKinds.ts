import CirclePlay from 'lucide-react-native/icons/circle-play';
import Map from 'lucide-react-native/icons/map';
import Mountain from 'lucide-react-native/icons/mountain';

import type { UploadKind } from '@/core/uploadApi';
import type { Glyph } from '@/kit/look/Icon';
import { MAX_BYTES } from '@/lib/fileSizes';

export interface MediaKind {
  kind: UploadKind;
  title: string;
  icon: Glyph;
  /** Label of the owner's upload button. */
  addLabel: string;
  fileType: 'video' | 'image';
  /**
   * Below 1, the phone converts the photo to JPEG, as the server requires. Some panoramas are too large for
   * that.
   */
  quality: number;
  maxBytes: number;
}

/** In the order in which the page shows them. */
export const MEDIA_KINDS: readonly MediaKind[] = [
  {
    kind: 'video',
    title: 'فيديو الإعلان',
    icon: CirclePlay,
    addLabel: 'إضافة أو استبدال فيديو',
    fileType: 'video',
    quality: 1,
    maxBytes: MAX_BYTES.video,
  },
  {
    kind: 'floorplan',
    title: 'مخطط العقار',
    icon: Map,
    addLabel: 'إضافة أو استبدال مخطط',
    fileType: 'image',
    quality: 0.9,
    maxBytes: MAX_BYTES.photo,
  },
  {
    kind: 'panorama',
    title: 'صورة بانورامية',
    icon: Mountain,
    addLabel: 'إضافة أو استبدال صورة بانورامية',
    fileType: 'image',
    quality: 1,
    maxBytes: MAX_BYTES.photo,
  },
];

/*
 * Describes the kinds of listing media as data, so that buttons, file picking and size limits can
 * be driven from one table. Each `kind` appears once and can therefore serve as a lookup key.
 */
import CirclePlay from 'lucide-react-native/icons/circle-play';
import Map from 'lucide-react-native/icons/map';
import Mountain from 'lucide-react-native/icons/mountain';

import type { UploadKind } from '@/core/uploadApi';
import type { Glyph } from '@/kit/Icon';

export interface MediaKind {
  kind: UploadKind;
  title: string;
  icon: Glyph;
  /** The owner's button. */
  add: string;
  picks: 'video' | 'image';
  /** Bytes. */
  limit: number;
}

/**
 * A binary megabyte, 1024 × 1024 bytes. The video limit thus comes to 25,165,824 bytes and the
 * picture limit to 8,388,608.
 */
const MEGABYTE = 1_048_576;

/** In the order in which they stand on the page. */
export const MEDIA_KINDS: readonly MediaKind[] = [
  {
    kind: 'video',
    title: 'فيديو الإعلان',
    icon: CirclePlay,
    add: 'إضافة أو استبدال فيديو',
    picks: 'video',
    limit: 24 * MEGABYTE,
  },
  {
    kind: 'floorplan',
    title: 'مخطط العقار',
    icon: Map,
    add: 'إضافة أو استبدال مخطط',
    picks: 'image',
    limit: 8 * MEGABYTE,
  },
  {
    kind: 'panorama',
    title: 'صورة بانورامية',
    icon: Mountain,
    add: 'إضافة أو استبدال صورة بانورامية',
    picks: 'image',
    limit: 8 * MEGABYTE,
  },
];

import { MAX_BYTES } from '@/lib/fileSizes';
import { pickers } from '@/platform/pickers';

const TYPES = ['image/jpeg', 'image/png', 'image/webp', 'image/heic'];

/** A photo from the phone, or null when the user closed the picker. */
export async function pickChatPhoto(): Promise<{ uri: string; type: string } | null> {
  const [photo] = await pickers.media({ kind: 'image', quality: 0.8 });
  if (!photo) return null;
  if (photo.size > MAX_BYTES.photo) throw new Error('الحد الأقصى لحجم الصورة 8 ميجابايت.');
  const type = TYPES.find((type) => type === photo.type) ?? 'image/jpeg';
  return { uri: photo.uri, type };
}

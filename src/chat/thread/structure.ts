import type { ChatMessage, ChatMeta } from '@/core/wire/conversation';

/** Messages that say more than words: a meeting or a place. */
export const isStructured = ({ kind }: Pick<ChatMessage, 'kind'>): boolean =>
  kind === 'meeting' || kind === 'location';

/** Sent by the server in somebody's absence. */
export const isAutoReply = ({ meta }: Pick<ChatMessage, 'meta'>): boolean => meta?.auto === true;

/** The web map with a mark at a point. */
export function mapUrl({ lat, lng }: { lat: number; lng: number }): string {
  const [north, east] = [lat.toFixed(5), lng.toFixed(5)];
  return `https://www.openstreetmap.org/?mlat=${north}&mlon=${east}#map=16/${north}/${east}`;
}

export const offerStatus = (status = 'pending'): string => OFFER[status] ?? status;

const OFFER: Readonly<Record<string, string>> = {
  pending: 'في انتظار الرد',
  accepted: 'تم قبول العرض',
  rejected: 'تم رفض العرض',
};

export const meetingStatus = (status: ChatMeta['status']): string =>
  MEETING[status ?? ''] ?? 'بانتظار الرد';

const MEETING: Readonly<Record<string, string>> = {
  accepted: 'تم قبول الموعد',
  cancelled: 'أُلغي الموعد',
  declined: 'تم الاعتذار',
};

import type { ChatMessage, MeetingProposal } from '@/core/wire/conversation';
import { entryOf } from '@/lib/collections';

/** Messages that say more than words: a meeting or a place. */
export const isStructured = ({ kind }: Pick<ChatMessage, 'kind'>): boolean =>
  kind === 'meeting' || kind === 'location';

/** Sent by the server in somebody's absence. */
export const isAutoReply = ({ meta }: Pick<ChatMessage, 'meta'>): boolean => meta?.auto === true;

/** By its kind: what stands for a message that may have no words of its own. */
export const WORDLESS: Readonly<Record<string, string>> = {
  offer: 'عرض سعر',
  image: 'صورة',
  audio: 'رسالة صوتية',
  meeting: 'اقتراح لقاء في مكان عام',
  location: 'موقع',
};

/** What has become of an offer or a meeting; the empty text for all else. */
export const standing = ({ status, meta }: ChatMessage): string => status ?? meta?.status ?? '';

export const offerStatus = (status = 'pending'): string => entryOf(OFFER, status) ?? status;

const OFFER: Readonly<Record<string, string>> = {
  pending: 'في انتظار الرد',
  accepted: 'تم قبول العرض',
  rejected: 'تم رفض العرض',
};

export const meetingStatus = (status: MeetingProposal['status']): string =>
  entryOf(MEETING, status) ?? 'بانتظار الرد';

const MEETING: Readonly<Record<string, string>> = {
  accepted: 'تم قبول الموعد',
  cancelled: 'أُلغي الموعد',
  declined: 'تم الاعتذار',
};

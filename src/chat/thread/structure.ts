import type { ChatMessage, MeetingProposal } from '@/core/wire/conversation';
import { entryOf } from '@/lib/collections';

export const isStructured = ({ kind }: Pick<ChatMessage, 'kind'>): boolean =>
  kind === 'meeting' || kind === 'location';

/** Whether the server sent the message for a user who was away. */
export const isAutoReply = ({ meta }: Pick<ChatMessage, 'meta'>): boolean => meta?.auto === true;

/** Labels by kind, for messages that may have no text. */
export const KIND_LABELS: Readonly<Record<string, string>> = {
  offer: 'عرض سعر',
  image: 'صورة',
  audio: 'رسالة صوتية',
  meeting: 'اقتراح لقاء في مكان عام',
  location: 'موقع',
};

/** Status of an offer or a meeting; empty for all other messages. */
export const statusOf = ({ status, meta }: ChatMessage): string => status ?? meta?.status ?? '';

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

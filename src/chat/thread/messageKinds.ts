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

export const offerStatusText = (status = 'pending'): string =>
  entryOf(OFFER_STATUSES, status) ?? status;

const OFFER_STATUSES: Readonly<Record<string, string>> = {
  pending: 'في انتظار الرد',
  accepted: 'تم قبول العرض',
  rejected: 'تم رفض العرض',
};

export const meetingStatusText = (status: MeetingProposal['status']): string =>
  entryOf(MEETING_STATUSES, status) ?? 'بانتظار الرد';

const MEETING_STATUSES: Readonly<Record<string, string>> = {
  accepted: 'تم قبول الموعد',
  cancelled: 'أُلغي الموعد',
  declined: 'تم الاعتذار',
};

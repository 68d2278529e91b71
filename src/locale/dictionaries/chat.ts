/*
 * Pairs Arabic texts for writing, recording and sending messages with English, keeping the same
 * numbered placeholders on both sides.
 */
import type { Phrases } from './phrases';

export const CHAT_PHRASES: Phrases = {
  'عرض سعر: {0} {1}': 'Offer: {0} {1}',
  'إيقاف التسجيل': 'Stop recording',
  'إيقاف التسجيل · {0} ث': 'Stop recording · {0} s',
  'اكتب رسالة': 'Write a message',
  'اكتب رسالتك هنا': 'Write your message here',
  'المرفقات والأدوات': 'Attachments and tools',
  'إرسال الرسالة': 'Send message',
};

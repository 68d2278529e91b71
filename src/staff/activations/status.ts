/*
 * Turns an activation entry into the short texts of its card. `statusLine` joins up to three
 * parts: the state, the SMS delivery and the manual sending; empty parts are dropped together with
 * their separator.
 */
import type { ActivationEntry } from '@/core/wire/staff';
import { dateText } from '@/lib/dates';
import { countedAfterPreposition } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

/** The status of a code, whether it was sent by SMS, and who has marked it as sent. */
export function statusLine(entry: ActivationEntry): string {
  const { sentAt, sentBy } = entry;
  const senderText = sentBy ? say(` بواسطة ${sentBy}`, ` by ${sentBy}`) : '';
  const sentText = sentAt ? translate('أُرسل') + senderText : '';
  return [stateText(entry), translate(smsText(entry)), sentText].filter(Boolean).join(' · ');
}

function stateText({ state, usedAt, leftMinutes = 0 }: ActivationEntry): string {
  if (state === 'used') {
    // Without a time, the text would end in a space, which `trim` removes.
    const time = usedAt ? cairoMoment(usedAt) : '';
    return say(`استُعمل ${time}`, `Used ${time}`).trim();
  }
  // Any state other than 'used' and 'waiting' reads as expired.
  if (state !== 'waiting') return translate('انتهى بلا استعمال');
  return say(
    `ينتظر · ينتهي بعد ${countedAfterPreposition(leftMinutes, 'دقيقة')}`,
    `Waiting · expires in ${leftMinutes} min`,
  );
}

function smsText({ state, auto }: ActivationEntry): string {
  // The order matters: a sent or queued SMS is shown in every state, while a failed one, or none,
  // asks staff to act only as long as the code waits.
  if (auto === 'sent') return 'وصله SMS تلقائيًا';
  if (auto === 'queued') return 'جارٍ إرساله SMS من هاتف الرسائل';
  if (state !== 'waiting') return '';
  return auto === 'failed' ? 'فشل SMS — أرسله أنت' : 'أرسله أنت';
}

/** All staff see the time in Cairo, wherever they are. */
export const cairoMoment = (time: string): string =>
  dateText(time, 'ar-EG-u-nu-latn', {
    timeZone: 'Africa/Cairo',
    day: 'numeric',
    month: 'short',
    hour: 'numeric',
    minute: '2-digit',
  }) || time;

import type { ActivationEntry } from '@/core/wire/staff';
import { dateText } from '@/lib/dates';
import { countedAfter } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

/** The status of a code, whether it was sent by SMS, and who has marked it as sent. */
export function statusLine(entry: ActivationEntry): string {
  const { sentAt, sentBy } = entry;
  const by = sentBy ? say(` بواسطة ${sentBy}`, ` by ${sentBy}`) : '';
  const sent = sentAt ? translate('أُرسل') + by : '';
  return [standing(entry), translate(messageOf(entry)), sent].filter(Boolean).join(' · ');
}

function standing({ state, usedAt, leftMinutes = 0 }: ActivationEntry): string {
  if (state === 'used') {
    const at = usedAt ? cairoMoment(usedAt) : '';
    return say(`استُعمل ${at}`, `Used ${at}`).trim();
  }
  if (state !== 'waiting') return translate('انتهى بلا استعمال');
  return say(
    `ينتظر · ينتهي بعد ${countedAfter(leftMinutes, 'دقيقة')}`,
    `Waiting · expires in ${leftMinutes} min`,
  );
}

function messageOf({ state, auto }: ActivationEntry): string {
  if (auto === 'sent') return 'وصله SMS تلقائيًا';
  if (auto === 'queued') return 'جارٍ إرساله SMS من هاتف الرسائل';
  if (state !== 'waiting') return '';
  return auto === 'failed' ? 'فشل SMS — أرسله أنت' : 'أرسله أنت';
}

/** All staff see the time in Cairo, wherever they are. */
export const cairoMoment = (at: string): string =>
  dateText(at, 'ar-EG-u-nu-latn', {
    timeZone: 'Africa/Cairo',
    day: 'numeric',
    month: 'short',
    hour: 'numeric',
    minute: '2-digit',
  }) || at;

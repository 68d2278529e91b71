import type { ActivationEntry } from '@/core/wire/staff';
import { dateText } from '@/lib/dates';
import { countedAfter } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

/** Where a code stands, whether a message took it there, and who says that they sent it. */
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

/** The staff all read one clock. */
export const cairoMoment = (at: string): string =>
  dateText(at, 'ar-EG-u-nu-latn', {
    timeZone: 'Africa/Cairo',
    day: 'numeric',
    month: 'short',
    hour: 'numeric',
    minute: '2-digit',
  }) || at;

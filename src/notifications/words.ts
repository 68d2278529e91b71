import type { NotificationItem } from '@/core/wire/notification';
import { asWritten } from '@/lib/ltr';
import { isEnglish } from '@/locale/language';
import { translate } from '@/locale/translate';

type Words = Pick<NotificationItem, 'title' | 'body'>;

/** In English, names, messages, comments and titles stay as people wrote them. */
export function wordsOf({ title, body, kind, icon, actors }: NotificationItem): Words {
  if (!isEnglish()) return { title, body };
  const named = actors.reduce(
    (text, { name }) => text.replace(` ${name} `, () => ` ${asWritten(name)} `),
    ` ${title} `,
  );
  const isMessage = kind === 'messages' || icon === 'comment';
  return { title: translate(named.trim()), body: isMessage ? body : body.replace(OURS, inEnglish) };
}

/**
 * Lines that the server wrote: a price before a title, or a sentence. People's titles don't end in a full
 * stop.
 */
const OURS = /^((?:[\d.,]+ \S+|مجانًا) · )(.+)$|^.*\.$/gm;

const inEnglish = (line: string, price?: string, title = '') =>
  translate(price ? price + asWritten(title) : line);

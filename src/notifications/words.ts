import type { NotificationItem } from '@/core/wire/notification';
import { asWritten } from '@/lib/ltr';
import { isEnglish } from '@/locale/language';
import { translate } from '@/locale/translate';

type Words = Pick<NotificationItem, 'title' | 'body'>;

/**
 * Returns the notification's title and body. In English, the server's own words are translated; names,
 * messages, comments and listing titles in them stay as people wrote them.
 */
export function wordsOf({ title, body, kind, icon, actors }: NotificationItem): Words {
  if (!isEnglish()) return { title, body };
  // The spaces around the title let the names at its beginning and its end match, too.
  let marked = ` ${title} `;
  for (const { name } of actors) marked = marked.replace(` ${name} `, () => ` ${asWritten(name)} `);
  const isMessage = kind === 'messages' || icon === 'comment';
  return {
    title: translate(marked.trim()),
    body: isMessage ? body : body.replace(SERVER_LINES, inEnglish),
  };
}

/**
 * Matches the lines of a body that the server wrote: a price before a listing's title, or a sentence that
 * ends in a full stop. Any other line is a user's text.
 */
const SERVER_LINES = /^((?:[\d.,]+ \S+|مجانًا) · )(.+)$|^.*\.$/gm;

const inEnglish = (line: string, price?: string, title = '') =>
  translate(price ? price + asWritten(title) : line);

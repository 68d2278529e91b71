import type { ListedArticle } from '@/core/wire/content';
import { hasKey } from '@/lib/collections';
import { dateText } from '@/lib/dates';
import { translate } from '@/locale/translate';

export const ARTICLE_KINDS = { news: 'أخبار', review: 'تقييم', guide: 'دليل' } as const;

export type ArticleKind = keyof typeof ARTICLE_KINDS;

/** "دليل · 3 مايو 2026": articles are dated in Arabic, whatever the language around them. */
export function articleLine(
  { kind, published_at }: Pick<ListedArticle, 'kind' | 'published_at'>,
  author = '',
): string {
  const label = hasKey(ARTICLE_KINDS, kind) ? translate(ARTICLE_KINDS[kind]) : '';
  const day = dateText(published_at, 'ar-EG-u-nu-latn', {
    day: 'numeric',
    month: 'long',
    year: 'numeric',
  });
  return [label, day && apart(day), translate(author)].filter(Boolean).join(' · ');
}

/** Keeps the words of an Arabic date in their order, also within an English line. */
const apart = (day: string) => `\u2067${day}\u2069`;

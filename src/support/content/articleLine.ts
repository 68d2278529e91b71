/*
 * Builds the line of facts about an article from its kind, date and author, and holds the labels
 * of the kinds.
 */
import type { ListedArticle } from '@/core/wire/content';
import { hasKey } from '@/lib/collections';
import { joined } from '@/locale/joined';

import { arabicDay } from '../arabicDay';

export const ARTICLE_KINDS = { news: 'أخبار', review: 'تقييم', guide: 'دليل' } as const;

export type ArticleKind = keyof typeof ARTICLE_KINDS;

/** "دليل · 3 مايو 2026 · فريق تافريو" */
export function articleLine(
  { kind, published_at }: Pick<ListedArticle, 'kind' | 'published_at'>,
  author = '',
): string {
  // An unknown kind becomes an empty label, just as a missing author becomes an empty text.
  const label = hasKey(ARTICLE_KINDS, kind) ? ARTICLE_KINDS[kind] : '';
  return joined([label, arabicDay(published_at, 'long'), author]);
}

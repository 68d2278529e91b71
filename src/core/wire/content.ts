import { itemsOf, list, listOrThrow, maybe, or, record, text, type Read } from '@/lib/read';

const readSection = record({ h: maybe(text), p: maybe(text) });

/** An information page, such as the privacy policy. */
const readPage = record({
  title: maybe(text),
  intro: maybe(text),
  sections: listOrThrow(readSection),
});
export type CmsPage = Read<typeof readPage>;

export const readCmsPage = record({ page: readPage });

const listedFields = {
  title: text,
  kind: or(text, ''),
  published_at: or(text, ''),
  summary: maybe(text),
  cover_url: maybe(text),
};

const readListedArticle = record({ slug: text, ...listedFields });
export type ListedArticle = Read<typeof readListedArticle>;

export const readArticles = itemsOf(readListedArticle);

const readArticle = record({
  ...listedFields,
  author: maybe(text),
  body: or(text, ''),
  tags: list(text),
  category_slug: maybe(text),
});
export type CmsArticle = Read<typeof readArticle>;

export const readArticlePage = record({
  article: readArticle,
  related: list(record({ slug: text, title: text })),
});
export type ArticlePage = Read<typeof readArticlePage>;

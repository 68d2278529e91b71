/*
 * Serves information pages and articles through read-only routes. The articles are prepared once,
 * when `contentRoutes` is called, and the handlers share them: the list sends short entries, and a
 * single article comes with related ones.
 */
import { Hono } from 'hono';

import type { ListedArticle } from '@/core/wire/content';
import { DAY } from '@/lib/durations';

import { iso, refuse, type HonoEnv } from '../http';
import type { State } from '../state';
import { ARTICLES } from './articles';
import { PAGES } from './pages';

/** Texts by the Tavrio team: information pages, news and guides. */
export function contentRoutes(state: State): Hono<HonoEnv> {
  // Taken once, so the publishing dates stay put between requests. An article with `daysAgo` 3 is
  // dated three days before this moment.
  const start = state.now();
  const articles = ARTICLES.map(({ daysAgo, ...article }) => ({
    ...article,
    published_at: iso(start - daysAgo * DAY),
  }));

  return new Hono<HonoEnv>()
    .get('/api/m/pages/:slug', (call) => {
      const page =
        PAGES.get(call.req.param('slug')) ?? refuse(404, 'ربما تغيّر الرابط أو لم يعد متاحًا.');
      return call.json({ page });
    })
    .get('/api/m/articles', (call) => {
      const { kind, cat } = call.req.query();
      // A missing or empty filter lets everything through; if both are given, both must match.
      const items = articles
        .filter(
          (article) => (!kind || article.kind === kind) && (!cat || article.category_slug === cat),
        )
        .map(asListed);
      return call.json({ items });
    })
    .get('/api/m/articles/:slug', (call) => {
      const slug = call.req.param('slug');
      const article =
        articles.find((article) => article.slug === slug) ?? refuse(404, 'المقال غير موجود.');
      // At most two others of the same kind, in list order. Comparing by identity works because
      // `article` comes from this same array.
      const related = articles
        .filter((entry) => entry !== article && entry.kind === article.kind)
        .slice(0, 2)
        .map((entry) => ({ slug: entry.slug, title: entry.title }));
      const { slug: _slug, ...shown } = article;
      return call.json({ article: shown, related });
    });
}

function asListed({ slug, title, kind, published_at, summary, cover_url }: ListedArticle) {
  return { slug, title, kind, published_at, summary, cover_url };
}

import { Api } from '@/core/marketApi';
import { readCmsPage, type CmsPage } from '@/core/wire/content';
import { useLookup } from '@/kit/data/useLookup';

export type PageSlug = 'safety' | 'faq' | 'about' | 'privacy' | 'terms';

/** Loads a page from the server once; undefined while it loads, null if that fails. */
export function useCmsPage(slug: PageSlug): CmsPage | null | undefined {
  const reply = useLookup(slug, () =>
    Api.page(slug)
      .then(readCmsPage)
      .catch(() => ({ page: null })),
  );
  return reply?.page;
}

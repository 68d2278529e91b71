import { useEffect, useState } from 'react';

import { Api } from '@/core/marketApi';
import { readCmsPage, type CmsPage } from '@/core/wire/content';

export type PageSlug = 'safety' | 'faq' | 'about' | 'privacy' | 'terms';

/** A page of the server, asked for once: undefined while it loads, null when it can't be had. */
export function useCmsPage(slug: PageSlug): CmsPage | null | undefined {
  const [held, setHeld] = useState<{ slug: PageSlug; page: CmsPage | null }>();
  useEffect(() => {
    let left = false;
    const keep = (page: CmsPage | null) => !left && setHeld({ slug, page });
    Api.page(slug)
      .then(readCmsPage)
      .then(
        ({ page }) => keep(page),
        () => keep(null),
      );
    return () => {
      left = true;
    };
  }, [slug]);
  return held?.slug === slug ? held.page : undefined;
}

import { useState } from 'react';

import { AdminApi } from '@/core/staffApi';
import { readAdminDocument, type AdminDocument } from '@/core/wire/staffPage';
import { useResource } from '@/kit/data/useResource';

import { inStaffWords } from './wording';

export interface LoadedPage {
  /** The path of the page, which its forms are sent to. */
  path: string;
  document: AdminDocument;
}

/** The highest number of redirects in a row. More are treated as an endless loop. */
const MAX_HOPS = 5;

/** Loads the staff page at a path, and the pages that its forms and links lead to. */
export function useAdminPage(firstPath: string) {
  // An object, not just the path: a link to the same page then loads it again, too.
  const [visit, setVisit] = useState({ path: firstPath });
  const pageResource = useResource(load, [visit]);
  // The page on screen, which `reload` loads again. After a redirect it isn't the page of the visit.
  const path = pageResource.data?.path ?? visit.path;

  function load(): Promise<LoadedPage> {
    return loadPage(path);
  }

  return {
    path,
    page: pageResource.data,
    error: pageResource.error || pageResource.data?.document.error || '',
    reload: pageResource.reload,
    goTo: (path: string) => setVisit({ path }),

    /**
     * Sends a form. If the reply is a page, it replaces the current page. `onReplaced` is called when the
     * page was replaced or reloaded. `reloaded` is set if the reply redirects to the form's own page.
     */
    async post(
      fields: object,
      onReplaced: () => void,
    ): Promise<{ reply: AdminDocument; reloaded?: Promise<void> }> {
      const reply = readPage(await AdminApi.submit(path, fields));
      const { redirect, error } = reply;
      if (redirect === path) return { reply, reloaded: pageResource.reload().then(onReplaced) };
      if (redirect) {
        // Ignores the redirect if the user has opened another page in the meantime.
        if (redirect.startsWith('/admin')) {
          setVisit((current) => (current === visit ? { path: redirect } : current));
        }
      } else if (!error) {
        pageResource.setData({ path, document: reply });
        onReplaced();
      }
      return { reply };
    },
  };
}

const readPage = (reply: unknown) => inStaffWords(readAdminDocument(reply));

async function loadPage(path: string, hops = 0): Promise<LoadedPage> {
  const document = readPage(await AdminApi.page(path));
  const { redirect } = document;
  if (!redirect?.startsWith('/admin') || redirect === path) return { path, document };
  if (hops === MAX_HOPS) throw new Error('تعذّر فتح هذه الصفحة. أبلغ المسؤول عن اللوحة.');
  return loadPage(redirect, hops + 1);
}

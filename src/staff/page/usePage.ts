import { useState } from 'react';

import { AdminApi } from '@/core/staffApi';
import { readAdminDocument, type AdminDocument } from '@/core/wire/staffPage';
import { useResource } from '@/kit/data/useResource';

import { inStaffWords } from './wording';

export interface Shown {
  /** Where it stands: its forms are sent there. */
  path: string;
  document: AdminDocument;
}

/** A page may send on to another, that one to a third: more is a circle. */
const MOST_HOPS = 5;

/** The staff page at a path, wherever its forms and links lead. */
export function usePage(first: string) {
  // Each visit starts from nothing, also one to the same path.
  const [place, setPlace] = useState({ path: first });
  const page = useResource(load, [place]);
  const path = page.data?.path ?? place.path;

  function load(): Promise<Shown> {
    return follow(path);
  }

  return {
    path,
    shown: page.data,
    error: page.error || page.data?.document.error || '',
    reload: page.reload,
    goTo: (path: string) => setPlace({ path }),

    /**
     * Sends a form of the page; the answer comes back, and takes its place if it is a page. `onAnew`
     * is told when the page has come anew, even though it may read as before. Where the form leads back
     * to its own page, `reloaded` ends with that.
     */
    async post(
      fields: object,
      onAnew: () => void,
    ): Promise<{ reply: AdminDocument; reloaded?: Promise<void> }> {
      const reply = read(await AdminApi.submit(path, fields));
      const { redirect, error } = reply;
      if (redirect === path) return { reply, reloaded: page.reload().then(onAnew) };
      if (redirect) {
        // Only from where the form was sent: somebody may have gone on.
        if (redirect.startsWith('/admin')) {
          setPlace((now) => (now === place ? { path: redirect } : now));
        }
      } else if (!error) {
        page.setData({ path, document: reply });
        onAnew();
      }
      return { reply };
    },
  };
}

const read = (reply: unknown) => inStaffWords(readAdminDocument(reply));

async function follow(path: string, hops = 0): Promise<Shown> {
  const document = read(await AdminApi.page(path));
  const { redirect } = document;
  if (!redirect?.startsWith('/admin') || redirect === path) return { path, document };
  if (hops === MOST_HOPS) throw new Error('تعذّر فتح هذه الصفحة. أبلغ المسؤول عن اللوحة.');
  return follow(redirect, hops + 1);
}

import { router } from 'expo-router';

import { hasUnfinishedWork } from '@/core/unfinished';
import { links } from '@/platform/links';

/** What makes the app start anew at once, as a wrong direction does, has done so by then. */
const SETTLED_MS = 3000;

let started = false;

/**
 * Where a link of the phone's leads. The router only knows the one that opened the app's window, and an
 * app that the phone has ended meanwhile is woken by a newer one.
 */
export function redirectSystemPath(link: { path: string; initial: boolean }): string | null {
  // Later starts lead home again, but one that follows at once still needs the link.
  setTimeout(links.forgetNewest, SETTLED_MS);
  const path = pathOf(link.path);
  if (!link.initial) {
    if (!hasUnfinishedWork()) return path;
    // To a tab the router would close what lies over the tabs, without asking about what is unsaved.
    router.push(path);
    return null;
  }
  // An app that starts anew stands in its old window. Each further window has been opened since.
  const opener = started ? path : '/';
  started = true;
  return pathOf(links.newest() ?? opener);
}

/** The router would decode a whole link twice, and break a code with a plus in it. */
const pathOf = (link: string) => link.replace(/^(https?:\/\/[^/?#]*|[^:/?#]+:)?\/*/, '/');

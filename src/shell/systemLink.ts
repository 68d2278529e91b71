import { router } from 'expo-router';

import { hasUnfinishedWork } from '@/core/unfinished';
import { links } from '@/platform/links';

/** By then the app has restarted if it had to, for example because of a wrong layout direction. */
const SETTLED_MS = 3000;

let windowOpened = false;

/**
 * Returns the path to open for a link from outside the app. The router only knows the link that opened
 * the app's window. If Android has ended the app since, a newer link may have started it again.
 */
export function redirectSystemPath(link: { path: string; initial: boolean }): string | null {
  // A restart right after the start still needs the link. Later restarts open home.
  setTimeout(links.forgetNewest, SETTLED_MS);
  const path = pathOf(link.path);
  if (!link.initial) {
    if (!hasUnfinishedWork()) return path;
    // Returning a tab's path would close the screens above the tabs without asking about unsaved input.
    router.push(path);
    return null;
  }
  // After a restart the first window still has its old link. Later windows have new ones.
  const windowPath = windowOpened ? path : '/';
  windowOpened = true;
  return pathOf(links.newest() ?? windowPath);
}

/** Removes scheme and host: the router would decode a whole link twice, and break a "+" in a code. */
const pathOf = (link: string) => link.replace(/^(https?:\/\/[^/?#]*|[^:/?#]+:)?\/*/, '/');

import { withoutQuery } from './forms';

type Target =
  /** A staff page in the same screen. */
  | { to: 'here'; path: string }
  /** A staff page in a new screen. */
  | { to: 'page'; path: string }
  | { to: 'listing'; id: string }
  /** An address that another app opens. */
  | { to: 'app'; address: string }
  /** A page of the server, which opens in the browser. */
  | { to: 'web'; path: string };

/** The path is encoded once more, because the router decodes it twice: "%26" would become "&". */
export const pageRoute = (path: string) =>
  ({ pathname: '/admin-page', params: { path: encodeURIComponent(path) } }) as const;

/** The target of a link on a staff page; null if it leads nowhere. */
export function targetOf(href: string, currentPath: string, replace = false): Target | null {
  if (!href || href.startsWith('#')) return null;
  const target = href.startsWith('?') ? withoutQuery(currentPath) + href : href;
  if (target.startsWith('/admin')) {
    const elsewhere = withoutQuery(target) !== withoutQuery(currentPath);
    return { to: elsewhere && !replace ? 'page' : 'here', path: target };
  }
  const id = /^\/(?:l|listing)\/(\d+)/.exec(target)?.[1];
  if (id) return { to: 'listing', id };
  if (/^(https?|mailto|tel|sms|whatsapp):/i.test(target)) return { to: 'app', address: target };
  return target.startsWith('/') ? { to: 'web', path: target } : null;
}

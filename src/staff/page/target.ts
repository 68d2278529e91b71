import { withoutQuery } from './forms';

type Target =
  /** A staff page in the place of the one on show. */
  | { to: 'here'; path: string }
  /** One on top of it. */
  | { to: 'page'; path: string }
  | { to: 'listing'; id: string }
  /** Something for another app. */
  | { to: 'app'; address: string }
  /** A page of the server, in the browser. */
  | { to: 'web'; path: string };

/** The router decodes what an address says twice: once would turn a "%26" of the path into its "&". */
export const pageRoute = (path: string) =>
  ({ pathname: '/admin-page', params: { path: encodeURIComponent(path) } }) as const;

/** Where a link of a staff page leads; null is nowhere. */
export function targetOf(href: string, current: string, replace = false): Target | null {
  if (!href || href.startsWith('#')) return null;
  const target = href.startsWith('?') ? withoutQuery(current) + href : href;
  if (target.startsWith('/admin')) {
    const elsewhere = withoutQuery(target) !== withoutQuery(current);
    return { to: elsewhere && !replace ? 'page' : 'here', path: target };
  }
  const id = /^\/(?:l|listing)\/(\d+)/.exec(target)?.[1];
  if (id) return { to: 'listing', id };
  if (/^(https?|mailto|tel|sms|whatsapp):/i.test(target)) return { to: 'app', address: target };
  return target.startsWith('/') ? { to: 'web', path: target } : null;
}

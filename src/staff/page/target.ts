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
  const address = href.startsWith('?') ? withoutQuery(currentPath) + href : href;
  if (address.startsWith('/admin')) {
    const elsewhere = withoutQuery(address) !== withoutQuery(currentPath);
    return { to: elsewhere && !replace ? 'page' : 'here', path: address };
  }
  const id = /^\/(?:l|listing)\/(\d+)/.exec(address)?.[1];
  if (id) return { to: 'listing', id };
  if (/^(https?|mailto|tel|sms|whatsapp):/i.test(address)) return { to: 'app', address };
  return address.startsWith('/') ? { to: 'web', path: address } : null;
}

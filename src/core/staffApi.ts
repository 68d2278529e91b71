import { get, send, sendOnce } from './requests';

/** The staff area. The server decides who has access and what they see. */
export const AdminApi = {
  nav: () => get('/api/m/admin-app/nav', uncached),
  /** `path` may contain a query. */
  page: (path: string) => get(`/api/m/admin-app/page?path=${encodeURIComponent(path)}`, slow),
  submit: (path: string, fields: object) =>
    sendOnce('/api/m/admin-app/page', { path, fields }, slow),
};

/** The SMS codes for registration and new passwords. The staff can send them by hand. */
export const ActivationsApi = {
  list: (filter: string) => get(`/api/m/activations?filter=${filter}`, uncached),
  markSent: (id: number) => send('POST', '/api/m/activations', { action: 'sent', id }),
  issue: (phone: string, purpose: string) =>
    send('POST', '/api/m/activations', { action: 'issue', phone, purpose }),
};

const uncached = { live: true };
const slow = { live: true, timeoutMs: 45_000 };

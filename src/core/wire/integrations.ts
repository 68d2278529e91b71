import { flag, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** The member's connections to other systems. Times are ISO strings. */
export type IntegrationsState = Read<typeof readIntegrations>;
export const readIntegrations = record({
  keys: list(
    record({
      id: readId,
      name: or(text, ''),
      /** "read" or "write". */
      scope: or(text, 'read'),
      expires: or(text, ''),
      revoked: or(flag, false),
    }),
  ),
  /** Webhooks: the server calls them when a price or the stock changes. */
  hooks: list(record({ id: readId, url: text })),
  deliveries: list(
    record({
      id: readId,
      /** "delivered" or "failed". Any other value means that the delivery is pending. */
      status: text,
      attempts: or(number, 0),
      http_status: maybe(number),
    }),
  ),
  /** The secret of a new key, which the server sends only once. */
  secret: maybe(text),
});

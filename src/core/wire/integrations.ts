import { flag, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** The member's connections to other systems. Times are ISO texts. */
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
  /** Webhooks, which are called when a price or a stock changes. */
  hooks: list(record({ id: readId, url: text })),
  deliveries: list(
    record({
      id: readId,
      /** "delivered", "failed", or any other while it is pending. */
      status: text,
      attempts: or(number, 0),
      http_status: maybe(number),
    }),
  ),
  /** The secret of a new key, which the server sends only once. */
  secret: maybe(text),
});

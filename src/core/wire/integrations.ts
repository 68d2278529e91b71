import { flag, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** How outside systems are tied to somebody's stock. Times are ISO texts. */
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
  /** Addresses that hear of changed prices and stock. */
  hooks: list(record({ id: readId, url: text })),
  deliveries: list(
    record({
      id: readId,
      /** "delivered", "failed", or still on its way. */
      status: text,
      attempts: or(number, 0),
      http_status: maybe(number),
    }),
  ),
  /** Of a new key: it is told this once. */
  secret: maybe(text),
});

/*
 * Describes, per seller, the API keys, hooks and past deliveries that exist at the start, as plain
 * data with no logic.
 */
import type { IntegrationsState } from '@/core/wire/integrations';

import type { PersonKey } from './people';

interface SellerIntegrations extends Pick<IntegrationsState, 'hooks' | 'deliveries'> {
  /**
   * `id` and `expires` are left out, so the code that stores a key has to supply them. The
   * lifetime is relative, which keeps a key with 12 days left from going stale in the seed.
   */
  keys: (Omit<IntegrationsState['keys'][number], 'id' | 'expires'> & { expiresInDays: number })[];
}

/** The systems that sellers have connected to their stock. */
export const INTEGRATIONS: { [key in PersonKey]?: SellerIntegrations } = {
  seller: {
    keys: [
      { name: 'برنامج المخازن', scope: 'write', expiresInDays: 61, revoked: false },
      { name: 'لوحة أسعار الفرع', scope: 'read', expiresInDays: 12, revoked: false },
      { name: 'تجربة المبرمج', scope: 'write', expiresInDays: 30, revoked: true },
    ],
    hooks: [{ id: 'erp', url: 'https://erp.fouad.example/tavrio/stock' }],
    deliveries: [
      { id: 'd4', status: 'delivered', attempts: 1, http_status: 200 },
      { id: 'd3', status: 'failed', attempts: 6, http_status: 503 },
      { id: 'd2', status: 'delivered', attempts: 3, http_status: 200 },
      { id: 'd1', status: 'delivered', attempts: 1, http_status: 200 },
    ],
  },
};

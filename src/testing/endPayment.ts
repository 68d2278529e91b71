import type { Payment } from '@/core/wire/payments';

import type { Marketplace } from '../../server/marketplace';

/** Ends a payment as on the provider's page or at an outlet: "paid", "failed" or "expired". */
export async function endPayment(
  marketplace: Marketplace,
  { next: { url, reference } }: Payment,
  ending: string,
): Promise<void> {
  const page = url ?? `http://market/api/checkout/${reference}`;
  await marketplace.fetch(
    new Request(page, {
      method: 'POST',
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      body: `ending=${ending}`,
    }),
  );
}

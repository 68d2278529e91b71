import type { SupplierQuote } from '@/core/wire/studio/hub';

/** Whether a quote can still be accepted. */
export const isValidQuote = (
  { status, expires }: Pick<SupplierQuote, 'status' | 'expires'>,
  now: string,
): boolean => status === 'pending' && expires > now;

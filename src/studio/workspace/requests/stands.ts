import type { SupplierQuote } from '@/core/wire/studio/hub';

/** Whether a quote can still be taken. */
export const stands = (
  { status, expires }: Pick<SupplierQuote, 'status' | 'expires'>,
  now: string,
): boolean => status === 'pending' && expires > now;

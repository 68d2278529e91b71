import type { OfferExtras } from '@/core/wire/studio/commerce';

import { distinct } from './input';

/** The devices that an offer fits, as "brand/model", from the seller's list and the product's specs. */
export function compatList(
  extras: OfferExtras | undefined,
  specs: Readonly<Record<string, string>>,
): string[] {
  const models = (specs.compatibleModels ?? '').toLowerCase().split(',');
  const modelNames = models.map((model) => model.trim()).filter(Boolean);
  return distinct([...(extras?.compat ?? []), ...modelNames]);
}

export const deviceKey = (brand: string, model: string): string =>
  `${brand.trim()}/${model.trim()}`.toLowerCase();

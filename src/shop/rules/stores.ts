import { MANAGER_ROLES, holdsRole, mayActFor, STOCK_ROLES } from '@/core/companies';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { OfferExtras, StoreRules } from '@/core/wire/studio/commerce';
import type { StudioCompany } from '@/core/wire/studio/companies';
import { hasKey } from '@/lib/collections';
import { deny } from '@/lib/deny';

import type { CommerceState, StudioDatabase } from './database';
import type { Body } from './input';

/** The shop of a seller or of a company. */
export interface Store {
  seller: number;
  company?: string;
}

export const sellerKey = (seller: number, company?: string): string => `${seller}:${company ?? ''}`;

export const isSameStore = (store: Store, otherStore: Store): boolean =>
  sellerKey(store.seller, store.company) === sellerKey(otherStore.seller, otherStore.company);

/** The rules of stores and the extras of offers, from the database or as a shopper received them. */
export interface Settings {
  commerce?: Pick<CommerceState, 'rules' | 'meta'>;
}

export function rulesFor(
  settings: Settings,
  seller: number,
  company?: string,
): StoreRules | undefined {
  const key = sellerKey(seller, company);
  return settings.commerce?.rules.find((rules) => rules.key === key);
}

export function metaFor(settings: Settings, offer: string): OfferExtras | undefined {
  const meta = settings.commerce?.meta ?? {};
  return hasKey(meta, offer) ? meta[offer] : undefined;
}

/** Whether the user has one of these roles in the store's company, or owns the shop. */
export const manages = (
  { companies }: StudioDatabase,
  { seller, company }: Store,
  userId: number,
  roles: readonly string[] = MANAGER_ROLES,
): boolean => (company ? holdsRole(companies, company, userId, roles) : seller === userId);

/** The company that the body names, if the user may manage it; undefined for the user's own shop. */
export function companyIn(
  { companies }: StudioDatabase,
  { company: companyId }: Body,
  userId: number,
  roles: readonly string[] = MANAGER_ROLES,
): StudioCompany | undefined {
  if (!companyId) return undefined;
  const company = companies.find(({ id }) => id === String(companyId));
  return company && holdsRole(companies, company.id, userId, roles)
    ? company
    : deny('ليست لديك صلاحية لهذا المتجر.');
}

/** The offer with this id. Throws if the user may not manage it. */
export function ownedOffer(
  { offers, companies }: StudioDatabase,
  id: unknown,
  userId: number,
  roles: readonly string[] = STOCK_ROLES,
): CatalogOffer {
  const offer = offers.find((offer) => offer.id === id) ?? deny('العرض غير موجود.');
  return mayActFor(companies, offer, userId, roles)
    ? offer
    : deny('لا تملك صلاحية إدارة هذا العرض.');
}

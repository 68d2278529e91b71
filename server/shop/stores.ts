import { SALES } from '@/core/companies';
import { manages, type Store } from '@/shop/rules/stores';

import { sellerName } from '../records';
import type { Account, State } from '../state';

export function storeName({ studio, accounts }: State, { seller, company }: Store): string {
  const account = accounts.get(seller);
  const named = company && studio.companies.find(({ id }) => id === company)?.name;
  return named || (account ? sellerName(account) : '');
}

/** Whoever sells, and the company's people who deal with its customers. */
export const mayServe = ({ studio }: State, me: Account, store: Store): boolean =>
  manages(studio, store, me.id, SALES);

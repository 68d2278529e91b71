import { holdsRole, SALES } from '@/core/companies';

import { sellerName } from '../records';
import type { Account, State } from '../state';

/** A seller, as himself or as one of his companies. */
export interface Store {
  seller: number;
  company?: string;
}

export function storeName({ studio, accounts }: State, { seller, company }: Store): string {
  const account = accounts.get(seller);
  const named = company && studio.companies.find(({ id }) => id === company)?.name;
  return named || (account ? sellerName(account) : '');
}

/** Whoever sells, and the company's people who deal with its customers. */
export const mayServe = ({ studio }: State, me: Account, { seller, company }: Store): boolean =>
  company ? holdsRole(studio.companies, company, me.id, SALES) : seller === me.id;

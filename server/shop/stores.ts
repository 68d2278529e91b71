import { SALES_ROLES } from '@/core/companies';
import { manages, type Store } from '@/shop/rules/stores';

import { publicName } from '../records';
import type { Account, State } from '../state';

export function storeName(state: State, { seller, company }: Store): string {
  const companyName = company && state.studio.companies.find(({ id }) => id === company)?.name;
  return companyName || publicName(state, seller);
}

/** Whether the member is the seller, or serves customers for the company. */
export const mayServe = ({ studio }: State, me: Account, store: Store): boolean =>
  manages(studio, store, me.id, SALES_ROLES);

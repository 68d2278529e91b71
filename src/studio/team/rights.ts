import { holdsRole, MANAGER_ROLES, mayActFor, SALES_ROLES } from '@/core/companies';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { TeamThread } from '@/core/wire/studio/team';

type Companies = readonly StudioCompany[];
type Store = Pick<TeamThread, 'seller' | 'company'>;

/** Whether the user may answer a thread in the store's name. */
export const speaksForStore = (companies: Companies, { seller, company }: Store, userId: number) =>
  seller !== undefined && mayActFor(companies, { seller, company }, userId, SALES_ROLES);

/** Whether the user may assign threads to the staff. A seller without a company has no staff. */
export const mayAssignStaff = (
  companies: Companies,
  { seller, company }: Store,
  userId: number,
): boolean =>
  companies.some(({ id }) => id === company) &&
  (seller === userId || holdsRole(companies, company, userId, MANAGER_ROLES));

/** The staff of a company who can be assigned a thread. */
export const salesStaff = (companies: Companies, { company }: Pick<TeamThread, 'company'>) =>
  companies
    .find(({ id }) => id === company)
    ?.members.filter(({ active, role }) => active && SALES_ROLES.includes(role)) ?? [];

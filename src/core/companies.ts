import { hasKey } from '@/lib/collections';

import type { StudioCompany } from './wire/studio/companies';

export const MANAGER_ROLES = ['owner', 'manager'];
export const SALES_ROLES = [...MANAGER_ROLES, 'sales'];
export const FINANCE_ROLES = [...MANAGER_ROLES, 'finance'];
export const STOCK_ROLES = [...MANAGER_ROLES, 'inventory'];
/** Members with these roles can't buy from their own company. */
export const EMPLOYEE_ROLES = [
  ...MANAGER_ROLES,
  'sales',
  'inventory',
  'finance',
  'buyer',
  'recruiter',
];

/** The roles that a company can offer in an invitation. */
export const INVITABLE_ROLES = [
  'manager',
  'sales',
  'inventory',
  'finance',
  'buyer',
  'recruiter',
  'branch',
];

/** Whether the user is an active member of the company with one of these roles. */
export function holdsRole(
  companies: readonly StudioCompany[],
  companyId: string | undefined,
  userId: number | undefined,
  roles: readonly string[],
): boolean {
  const members = companies.find(({ id }) => id === companyId)?.members ?? [];
  return members.some(
    (member) => member.user === userId && member.active && roles.includes(member.role),
  );
}

/** Whether the user may act for a store: as its seller, or with one of these roles in its company. */
export const mayActFor = (
  companies: readonly StudioCompany[],
  { seller, company }: { seller: number; company?: string },
  userId: number | undefined,
  roles: readonly string[],
): boolean => seller === userId || holdsRole(companies, company, userId, roles);

/** Whether the store belongs to the user or their company. They can't buy from it. */
export const isOwnStore = (
  companies: readonly StudioCompany[],
  store: { seller: number; company?: string },
  userId: number | undefined,
): boolean => mayActFor(companies, store, userId, EMPLOYEE_ROLES);

/** The plans, with their limits: active members, offers, and days in the reports. */
export const companyPlans = {
  starter: { name: 'البداية', members: 3, offers: 20, reportDays: 30 },
  team: { name: 'الفريق', members: 10, offers: 200, reportDays: 90 },
  scale: { name: 'التوسع', members: 50, offers: 2000, reportDays: 365 },
} as const;

export type PlanKey = keyof typeof companyPlans;

export const planOf = ({ plan }: Pick<StudioCompany, 'plan'>) =>
  companyPlans[plan as PlanKey] ?? companyPlans.scale;

/** The plan's name, or its key if this version of the app doesn't know it. */
export const planName = (key: string): string =>
  hasKey(companyPlans, key) ? companyPlans[key].name : key;

/** The companies as items of a picker. */
export const companyItems = (companies: readonly Pick<StudioCompany, 'id' | 'name'>[]) =>
  companies.map(({ id, name }) => ({ value: id, label: name || id }));

import { hasKey } from '@/lib/collections';

import type { StudioCompany } from './wire/studio/companies';

/** Who may do what in a company's name. */
export const ADMIN = ['owner', 'manager'];
export const SALES = [...ADMIN, 'sales'];
export const FINANCE = [...ADMIN, 'finance'];
export const STOCK = [...ADMIN, 'inventory'];
/** They don't buy from their own company. */
export const STAFF = [...ADMIN, 'sales', 'inventory', 'finance', 'buyer', 'recruiter'];

/** What a company can make of somebody it invites. */
export const TEAM_ROLES = [
  'manager',
  'sales',
  'inventory',
  'finance',
  'buyer',
  'recruiter',
  'branch',
];

/** Whether somebody is an active member with one of these roles. */
export function holdsRole(
  companies: readonly StudioCompany[],
  company: string | undefined,
  user: number | undefined,
  roles: readonly string[],
): boolean {
  const members = companies.find(({ id }) => id === company)?.members ?? [];
  return members.some((one) => one.user === user && one.active && roles.includes(one.role));
}

/** Whoever sells something has every right on it, without any company too. */
export const standsFor = (
  companies: readonly StudioCompany[],
  { seller, company }: { seller: number; company?: string },
  user: number | undefined,
  roles: readonly string[],
): boolean => seller === user || holdsRole(companies, company, user, roles);

/** Whether somebody would buy from their own store. */
export const sellsFor = (
  companies: readonly StudioCompany[],
  store: { seller: number; company?: string },
  user: number | undefined,
): boolean => standsFor(companies, store, user, STAFF);

/** What a company may have: active members, offers, and days in its reports. */
export const companyPlans = {
  starter: { name: 'البداية', members: 3, offers: 20, reportDays: 30 },
  team: { name: 'الفريق', members: 10, offers: 200, reportDays: 90 },
  scale: { name: 'التوسع', members: 50, offers: 2000, reportDays: 365 },
} as const;

export type PlanKey = keyof typeof companyPlans;

export const planOf = ({ plan }: Pick<StudioCompany, 'plan'>) =>
  companyPlans[plan as PlanKey] ?? companyPlans.scale;

/** What a plan is called; one that only newer apps know keeps its key. */
export const planName = (key: string): string =>
  hasKey(companyPlans, key) ? companyPlans[key].name : key;

/** To choose one of them. */
export const companyItems = (companies: readonly Pick<StudioCompany, 'id' | 'name'>[]) =>
  companies.map(({ id, name }) => ({ value: id, label: name || id }));

import type { State } from '../state';
import type { StoredApplication } from './desk';

/** The job's owner decides about an application, and so does its company if the candidate agreed. */
export function mayReview(
  state: State,
  { owner, company }: Pick<StoredApplication, 'owner' | 'company'>,
  account: number,
): boolean {
  return account === owner || roleIn(state, company, account) !== null;
}

/** What somebody is in a company that hires. */
export function roleIn(state: State, company: string | number, account: number): string | null {
  const found = state.studio.companies.find(({ id }) => id === company);
  return found?.members.find(({ user, active }) => active && user === account)?.role ?? null;
}

import { ADMIN, holdsRole } from '@/core/companies';

import type { State } from '../state';
import type { StoredApplication } from './desk';

const HIRING = [...ADMIN, 'recruiter'];

/** The job's owner decides; where the candidate agreed also the company, and whom it has named. */
export const mayReview = (
  state: State,
  { owner, company, assigned }: Pick<StoredApplication, 'owner' | 'company' | 'assigned'>,
  account: number,
): boolean =>
  account === owner ||
  isMember(state, company, account, HIRING) ||
  (account === assigned && isMember(state, company, account));

/** Whether somebody works for a company that hires, in one of these roles if any are named. */
export const isMember = (
  state: State,
  company: string | number,
  account: number,
  roles?: string[],
): boolean =>
  roles
    ? holdsRole(state.studio.companies, String(company), account, roles)
    : state.studio.companies.some(
        ({ id, members }) =>
          id === company && members.some(({ user, active }) => active && user === account),
      );

/** Whether a CV's file came with an application that somebody decides about. */
export const wasSentTo = (state: State, account: number, uri: string): boolean =>
  state.specialists.applications.some(
    (one) => mayReview(state, one, account) && one.cv.files.some((file) => file.uri === uri),
  );

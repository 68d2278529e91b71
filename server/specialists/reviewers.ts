import { ADMIN_ROLES, holdsRole } from '@/core/companies';

import type { State } from '../state';
import type { StoredApplication } from './data';

const HIRING_ROLES = [...ADMIN_ROLES, 'recruiter'];

/**
 * Whether the account may review the application: as the job's owner, as an admin or recruiter of the
 * company, or as the company's member to whom it is assigned. `company` is blank if the candidate shared the
 * application with the owner only.
 */
export const mayReview = (
  state: State,
  { owner, company, assigned }: Pick<StoredApplication, 'owner' | 'company' | 'assigned'>,
  account: number,
): boolean =>
  account === owner ||
  isMember(state, company, account, HIRING_ROLES) ||
  (account === assigned && isMember(state, company, account));

/** Whether the account is an active member of the company, with one of the `roles` if they are given. */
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

export const mayOpenCvFile = (state: State, account: number, uri: string): boolean =>
  state.specialists.applications.some(
    (application) =>
      mayReview(state, application, account) &&
      application.cv.files.some((file) => file.uri === uri),
  );

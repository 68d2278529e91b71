import { MANAGER_ROLES, holdsRole } from '@/core/companies';

import type { State } from '../state';
import type { StoredApplication } from './data';

const HIRING_ROLES = [...MANAGER_ROLES, 'recruiter'];

/**
 * Whether the account may review the application: as the job's owner, as an admin or recruiter of the
 * company, or as the company's member to whom it is assigned. `company` is blank if the candidate shared the
 * application with the owner only.
 */
export const mayReview = (
  state: State,
  { owner, company, assigned }: Pick<StoredApplication, 'owner' | 'company' | 'assigned'>,
  accountId: number,
): boolean =>
  accountId === owner ||
  isMember(state, company, accountId, HIRING_ROLES) ||
  (accountId === assigned && isMember(state, company, accountId));

/** Whether the account is an active member of the company, with one of the `roles` if they are given. */
export const isMember = (
  state: State,
  companyId: string | number,
  accountId: number,
  roles?: string[],
): boolean =>
  roles
    ? holdsRole(state.studio.companies, String(companyId), accountId, roles)
    : state.studio.companies.some(
        ({ id, members }) =>
          id === companyId && members.some(({ user, active }) => active && user === accountId),
      );

export const mayOpenCvFile = (state: State, accountId: number, uri: string): boolean =>
  state.specialists.applications.some(
    (application) =>
      mayReview(state, application, accountId) &&
      application.cv.files.some((file) => file.uri === uri),
  );

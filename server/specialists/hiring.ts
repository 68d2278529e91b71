/*
 * Builds what one member may see of hiring from the shared state, afresh on each call. Jobs are
 * the same for everyone, while applications are limited to those that the member sent or may
 * review. The right to review is worked out first, because the filter uses it and the reader
 * receives it as canReview.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { CvProfile } from '@/core/wire/specialists/hiring';

import type { State } from '../state';
import type { Family } from './family';
import { mayReview, roleIn } from './reviewers';

type Hiring = Pick<SpecialistsState, 'profile' | 'files' | 'jobs' | 'applications' | 'hiringTeams'>;

/** CVs, jobs, and those who apply. */
export function hiringFamily(state: State): Family<Hiring> {
  const { jobs, applications } = state.specialists;

  return {
    actions: {},

    about: ({ id }) => ({
      profile: state.cvs.get(id) ?? NO_CV,
      files: [],
      jobs: [...jobs.values()],
      applications: applications
        .map((one) => ({ ...one, canReview: mayReview(state, one, id) }))
        .filter(({ candidate, canReview }) => candidate === id || canReview),
      hiringTeams: state.studio.companies
        .filter((company) => roleIn(state, company.id, id) !== null)
        .map((company) => ({
          id: company.id,
          name: company.name,
          members: company.members
            .filter(({ active }) => active)
            .map(({ user, name, role }) => ({ user, name, role })),
        })),
    }),
  };
}

/**
 * Given to members without a stored CV, so that profile is a complete object and not undefined.
 * They all share this one object, so it must not be changed in place.
 */
const NO_CV: CvProfile = {
  headline: '',
  experience: '',
  education: '',
  skills: '',
  portfolio: '',
  contact: '',
  files: [],
};

/*
 * Stores one employer profile per account and shows all of them to every member. The team size
 * isn't part of the stored profile but is counted from the linked company on each read, so it
 * follows changes in the team without a new save.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { EmployerProfile } from '@/core/wire/specialists/employers';
import { httpsUrl } from '@/lib/httpsUrl';

import { iso, refuse, textUpTo } from '../http';
import type { State } from '../state';
import type { SpecialistPart } from './part';
import { isMember } from './reviewers';

export function employerPart(state: State): SpecialistPart<Pick<SpecialistsState, 'employers'>> {
  const { employers } = state.specialists;

  // Counts active members only. The 1 applies when no company is found, as for an employer without
  // a team; a company whose members are all inactive gives 0.
  const teamSize = ({ company }: Pick<EmployerProfile, 'company'>) =>
    state.studio.companies.find(({ id }) => id === company)?.members.filter(({ active }) => active)
      .length ?? 1;

  return {
    actions: {
      'employer.save'({ id: ownerId }, body) {
        const companyId = textUpTo(body.company, 100);
        const website = textUpTo(body.website, 1000);
        // The company is optional, but one that is given must have the caller as an owner, since
        // its team size appears on the profile.
        if (companyId && !isMember(state, companyId, ownerId, ['owner']))
          refuse(403, 'اختر فريقًا تملكه.');
        if (website && !httpsUrl(website))
          refuse(400, 'اكتب رابط الموقع الرسمي كاملًا، ويبدأ بـ https.');
        // Replaces the whole profile. A missing name is refused before anything is stored.
        employers.set(ownerId, {
          owner: ownerId,
          name: textUpTo(body.name, 1000) || refuse(400, 'اكتب اسم جهة التوظيف.'),
          company: companyId,
          industry: textUpTo(body.industry, 1000),
          size: textUpTo(body.size, 1000),
          about: textUpTo(body.about, 3000),
          locations: textUpTo(body.locations, 3000),
          benefits: textUpTo(body.benefits, 3000),
          website,
          updatedAt: iso(state.now()),
        });
      },

      'employer.remove': ({ id: myId }) => void employers.delete(myId),
    },

    dataFor: () => ({
      employers: [...employers.values()].map((employer) => ({
        ...employer,
        teamSize: teamSize(employer),
      })),
    }),
  };
}

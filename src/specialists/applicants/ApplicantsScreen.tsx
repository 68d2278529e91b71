/*
 * Loads the people who applied for the member's jobs and lets the member set a status for each.
 * `Applicants` owns the list and passes the whole resource to the cards, so that a card can reload
 * it after a change. A card keeps no copy of the status; what it shows comes from the last load.
 */
import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business';

import { Api } from '@/core/marketApi';
import { readApplicants, type ApplicantEntry } from '@/core/wire/applicants';
import { Card } from '@/kit/content/Card';
import { Choices } from '@/kit/controls/Choice';
import { LazyRows } from '@/kit/data/lazy';
import { Empty, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource, type ResourceState } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Text } from '@/kit/look/Text';

import { APPLICANT_STATUSES } from './statuses';

/** Lists the applicants for the member's jobs, each with a status to choose. */
export function ApplicantsScreen() {
  return (
    <MemberScreen title="المتقدمون لوظائفي">
      <Applicants />
    </MemberScreen>
  );
}

function Applicants() {
  const applicants = useResource(() => Api.applicants().then(readApplicants));
  return (
    <Loaded
      of={applicants}
      empty={<Empty glyph={BriefcaseBusiness} message="من يتقدم لوظائفك يظهر هنا." />}
    >
      {(entries) => (
        <LazyRows items={entries} rowHeight={400}>
          {(applicant) => (
            <ApplicantCard key={applicant.id} applicant={applicant} applicants={applicants} />
          )}
        </LazyRows>
      )}
    </Loaded>
  );
}

function ApplicantCard({
  applicant: { id, title, name, cv, status },
  applicants,
}: {
  applicant: ApplicantEntry;
  applicants: ResourceState<ApplicantEntry[]>;
}) {
  // Belongs to one card, so a running change disables the choices of that applicant and leaves the
  // others usable.
  const { run, busy } = useAction({ alerts: true });
  // Empty parts of the CV are skipped. A status outside `APPLICANT_STATUSES` has no matching
  // choice, so it is printed as text above them; otherwise the member couldn't see it.
  return (
    <Card>
      <Text userContent weight="bold">{`${title} • ${name}`}</Text>
      {[cv.title, cv.experience, cv.skills, cv.contact].filter(Boolean).map((text, index) => (
        <Text key={index} userContent>
          {text}
        </Text>
      ))}
      {(APPLICANT_STATUSES as readonly string[]).includes(status) ? null : <Text>{status}</Text>}
      <Choices
        value={status}
        items={APPLICANT_STATUSES.map((value) => ({ value, label: value, disabled: busy }))}
        onChange={(next) =>
          void run(async () => {
            // The change must finish before the reload, or the list could come back with the old
            // status. If it throws, the reload is skipped and the card still shows the previous
            // choice.
            await Api.setApplicantStatus(id, next);
            await applicants.reload();
          })
        }
      />
    </Card>
  );
}

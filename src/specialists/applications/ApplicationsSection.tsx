import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business';

import { useBadgesWait } from '@/careers/badges/SkillBadges';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Empty, Loading } from '@/kit/data/states';
import { plainItems } from '@/lib/collections';

import { CardList } from '../CardList';
import { useKept, useSpecialistWorkspace } from '../workspace';
import { ApplicationCard } from './ApplicationCard';

/** The member's own job applications, and those for the jobs they offer. */
export function ApplicationsSection() {
  const { state, show } = useSpecialistWorkspace();
  const [stage, setStage] = useKept('stage', '');
  const waits = useBadgesWait(state.applications.map(({ candidate }) => candidate));
  const stages = [...new Set(state.applications.map(({ status }) => status))];
  // The chosen stage disappears from the filter once no application is in it.
  const shown = stages.includes(stage) ? stage : '';
  if (waits) return <Loading />;
  return (
    <CardList
      items={state.applications.filter(({ status }) => !shown || status === shown)}
      keyOf={({ id }) => id}
      header={
        stages.length > 1 ? (
          <Choices
            oneLine
            toEdges
            label="مرحلة التوظيف"
            value={shown}
            items={[{ value: '', label: 'الكل' }, ...plainItems(stages)]}
            onChange={setStage}
          />
        ) : null
      }
      empty={
        <Empty
          glyph={BriefcaseBusiness}
          title="لا طلبات توظيف في هذه المساحة بعد."
          action={<Button title="تصفح الوظائف" onPress={() => show('jobs')} />}
        />
      }
    >
      {(application) => <ApplicationCard application={application} />}
    </CardList>
  );
}

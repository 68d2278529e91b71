/*
 * Lists the applications in the workspace state, with a filter by stage above them. The filter's
 * choices come from the applications themselves, and it only appears when they are in at least two
 * different stages.
 */
import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business';

import { useBadgesWait } from '@/careers/badges/SkillBadges';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Empty, Loading } from '@/kit/data/states';
import { plainItems } from '@/lib/collections';

import { CardList } from '../CardList';
import { useKeptState, useSpecialistWorkspace } from '../workspace';
import { ApplicationCard } from './ApplicationCard';

/** The member's own job applications, and those for the jobs they offer. */
export function ApplicationsSection() {
  const { state, show } = useSpecialistWorkspace();
  // The empty string stands for all stages. A kept stage that no application is in any more is
  // ignored for display but not overwritten, so it filters again if an application returns to it.
  const [stage, setStage] = useKeptState('stage', '');
  // Covers the candidates of all applications, not just the filtered ones, so changing the stage
  // doesn't change what is waited for.
  const isLoading = useBadgesWait(state.applications.map(({ candidate }) => candidate));
  // A Set keeps the order of first appearance, so the choices follow the order of the
  // applications.
  const stages = [...new Set(state.applications.map(({ status }) => status))];
  // The chosen stage disappears from the filter once no application is in it.
  const shownStage = stages.includes(stage) ? stage : '';
  // Must stay below the hooks, because React needs the same hooks to run on each render.
  if (isLoading) return <Loading />;
  return (
    <CardList
      items={state.applications.filter(({ status }) => !shownStage || status === shownStage)}
      keyOf={({ id }) => id}
      header={
        stages.length > 1 ? (
          <Choices
            oneLine
            toEdges
            label="مرحلة التوظيف"
            value={shownStage}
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

import type { HubState, HubTask } from '@/core/wire/studio/hub';

/** The tasks of a view: "all", "personal", or the id of a company. */
export const tasksIn = (
  { tasks, archivedTasks }: Pick<HubState, 'tasks' | 'archivedTasks'>,
  view: string,
): HubTask[] =>
  [...tasks, ...archivedTasks].filter(
    ({ company }) => view === 'all' || (view === 'personal' ? !company : company === view),
  );

export const isLate = ({ done, archived, due }: HubTask, now: string): boolean =>
  !done && !archived && due < now;

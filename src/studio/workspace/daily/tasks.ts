import type { HubState, HubTask } from '@/core/wire/studio/hub';

/** All of them, those of nobody's company, or those of one. */
export const tasksIn = (
  { tasks, archivedTasks }: Pick<HubState, 'tasks' | 'archivedTasks'>,
  view: string,
): HubTask[] =>
  [...tasks, ...archivedTasks].filter(
    ({ company }) => view === 'all' || (view === 'personal' ? !company : company === view),
  );

export const isLate = ({ done, archived, due }: HubTask, now: string): boolean =>
  !done && !archived && due < now;

import type { HubState, HubTask } from '@/core/wire/studio/hub';

/** The tasks of a view: "all", "personal", or the id of a company. */
export function tasksIn(
  { tasks, archivedTasks }: Pick<HubState, 'tasks' | 'archivedTasks'>,
  view: string,
): HubTask[] {
  const allTasks = [...tasks, ...archivedTasks];
  if (view === 'all') return allTasks;
  if (view === 'personal') return allTasks.filter(({ company }) => !company);
  return allTasks.filter(({ company }) => company === view);
}

export const isLate = ({ done, archived, due }: HubTask, now: string): boolean =>
  !done && !archived && due < now;

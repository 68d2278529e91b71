import { runOrReload } from './runOrReload';
import { useAction, type Action } from './useAction';
import type { ResourceState } from './useResource';

/**
 * `useAction` for actions that need the page to load again. `runAndReload` reports a success at once and then
 * reloads. If the reload fails, the action still counts as done, and `Loaded` shows the error.
 */
export function useActionWithReload({ reload }: Pick<ResourceState<unknown>, 'reload'>): Action & {
  runAndReload: (key: string | number, task: () => unknown, doneText?: string) => Promise<boolean>;
} {
  const action = useAction();
  // Keeps the button busy during the reload, so that the user can't repeat the action by pressing it again.
  const reloadAction = useAction();
  return {
    ...action,
    busy: action.busy || reloadAction.busy,
    busyWith: (key) => action.busyWith(key) || reloadAction.busyWith(key),
    runAndReload: (key, task, doneText) =>
      new Promise((resolve) => {
        const runThenReload = async () => {
          const worked = await action.run(key, () => runOrReload(task, reload), doneText);
          resolve(worked);
          if (worked) await reload();
        };
        // If the reload after the last press is still running, this press is refused: the result is false.
        void reloadAction.run(key, runThenReload).then(resolve);
      }),
  };
}

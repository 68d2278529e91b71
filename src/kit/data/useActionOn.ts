import { orCatchUp } from './orCatchUp';
import { useAction, type Action } from './useAction';
import type { ResourceState } from './useResource';

/**
 * `useAction` for actions whose reply doesn't hold what they changed: `change` loads the page again after
 * each success, which is told at once. When that load fails, the action still counts as done, and `Loaded`
 * tells of the failure.
 */
export function useActionOn({ reload }: Pick<ResourceState<unknown>, 'reload'>): Action & {
  change: (key: string | number, task: () => unknown, done?: string) => Promise<boolean>;
} {
  const action = useAction();
  // Until the page shows what came of it, its button would do it once more.
  const catchUp = useAction();
  return {
    ...action,
    busy: action.busy || catchUp.busy,
    busyWith: (key) => action.busyWith(key) || catchUp.busyWith(key),
    change: (key, task, done) =>
      new Promise((tell) => {
        const change = async () => {
          const worked = await action.run(key, () => orCatchUp(task, reload), done);
          tell(worked);
          if (worked) await reload();
        };
        void catchUp.run(key, change).then(tell);
      }),
  };
}

import { orCatchUp } from './orCatchUp';
import { useAction, type Action } from './useAction';
import type { ResourceState } from './useResource';

/**
 * `useAction` for actions whose reply doesn't hold what they changed: `change` loads the page again after
 * each success. When that load fails, the action still counts as done, and `Loaded` tells of the failure.
 */
export function useActionOn({ reload }: Pick<ResourceState<unknown>, 'reload'>): Action & {
  change: (key: string | number, task: () => unknown, done?: string) => Promise<boolean>;
} {
  const action = useAction();
  return {
    ...action,
    change: (key, task, done) =>
      action.run(
        key,
        async () => {
          await orCatchUp(task, reload);
          await reload();
        },
        done,
      ),
  };
}

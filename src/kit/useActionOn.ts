import { orCatchUp } from './orCatchUp';
import { useAction, type Action } from './useAction';
import type { Resource } from './useResource';

/**
 * Actions whose reply doesn't hold what they changed: after each success the page loads again. Where
 * that fails, `Loaded` says so: what was done stays done, and nobody is invited to do it twice.
 */
export function useActionOn({ reload }: Pick<Resource<unknown>, 'reload'>): Action & {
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

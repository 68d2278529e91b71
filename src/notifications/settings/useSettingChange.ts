import { useAction } from '@/kit/data/useAction';
import type { ResourceState } from '@/kit/data/useResource';

/** Shows a setting's new state at once, and the old one again when the server refuses it. */
export function useSettingChange<T>({ data, setData }: Pick<ResourceState<T>, 'data' | 'setData'>) {
  const { run, busy, busyWith } = useAction({ alerts: true });
  return {
    busy,
    busyWith,
    change: (key: string, save: () => Promise<T>, next?: T) =>
      void run(key, async () => {
        if (next) setData(next);
        try {
          setData(await save());
        } catch (failure) {
          setData(data);
          throw failure;
        }
      }),
  };
}

import type { ResourceState } from '@/kit/data/useResource';
import { useLater } from '@/kit/data/useLater';

const PATIENCE = 1000;

/**
 * Whether a button waits for the reply that stands over it: so it isn't pushed away from under a
 * finger, but needs no reply itself and waits for no slow one.
 */
export function useShortWait({
  data,
  loading,
}: Pick<ResourceState<unknown>, 'data' | 'loading'>): boolean {
  const patient = !useLater(true, PATIENCE);
  return patient && loading && data === null;
}

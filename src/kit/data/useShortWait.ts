import { useAfterDelay } from './useAfterDelay';
import type { ResourceState } from './useResource';

const PATIENCE = 1000;

/**
 * True while a resource is loading, for a second at most. Content below it stays hidden until then, or it
 * would move away under the user's finger.
 */
export function useShortWait({
  data,
  loading,
}: Pick<ResourceState<unknown>, 'data' | 'loading'>): boolean {
  const patient = !useAfterDelay(true, PATIENCE);
  return patient && loading && data === null;
}

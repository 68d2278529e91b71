import { useAfterDelay } from './useAfterDelay';
import type { ResourceState } from './useResource';

const MAX_WAIT_MS = 1000;

/**
 * True while a resource is loading, but for a second at most. Content below the resource stays hidden
 * meanwhile, or it would move just when the user is about to press it.
 */
export function useShortWait({
  data,
  loading,
}: Pick<ResourceState<unknown>, 'data' | 'loading'>): boolean {
  const mayWait = !useAfterDelay(true, MAX_WAIT_MS);
  return mayWait && loading && data === null;
}

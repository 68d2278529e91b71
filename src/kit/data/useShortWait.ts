import { useLater } from './useLater';
import type { ResourceState } from './useResource';

const PATIENCE = 1000;

/**
 * Whether what needs no reply itself still waits for one that would push it away from under a finger:
 * a second at most.
 */
export function useShortWait({
  data,
  loading,
}: Pick<ResourceState<unknown>, 'data' | 'loading'>): boolean {
  const patient = !useLater(true, PATIENCE);
  return patient && loading && data === null;
}

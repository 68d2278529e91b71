import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { useReducedMotion } from '@/kit/motion';

const shown = createStore<boolean>(() => false);

/** The brand has had its moment. */
export const endBrand = () => shown.setState(true, true);

/**
 * Whether the brand stands over the first screen. Who wants no movement gets none that comes and
 * goes, and the first screen sooner.
 */
export function useBrand(): boolean {
  const still = useReducedMotion();
  return !useStore(shown) && !still;
}

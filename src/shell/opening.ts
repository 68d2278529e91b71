import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { useReducedMotion } from '@/kit/look/motion';

const ended = createStore<boolean>(() => false);

/** To be called once the brand has been shown for long enough. */
export const endBrand = () => ended.setState(true, true);

/**
 * Whether the brand covers the first screen. With reduced motion it never does: it would fade in and out,
 * and the first screen comes sooner without it.
 */
export function useBrand(): boolean {
  const still = useReducedMotion();
  return !useStore(ended) && !still;
}

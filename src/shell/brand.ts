import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { useReducedMotion } from '@/kit/look/motion';

const ended = createStore<boolean>(() => false);

export const endBrand = () => ended.setState(true, true);

/** Whether the brand still covers the first screen. With reduced motion it never does, since it fades in. */
export function useBrandShown(): boolean {
  const reducedMotion = useReducedMotion();
  return !useStore(ended) && !reducedMotion;
}

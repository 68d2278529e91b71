import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { useReducedMotion } from '@/kit/look/motion';

const logoEnded = createStore<boolean>(() => false);

export const endStartLogo = () => logoEnded.setState(true, true);

/**
 * True until `StartLogo` has ended. Always false with reduced motion: the logo is an animation, and is skipped.
 */
export function useStartLogoShown(): boolean {
  const reducedMotion = useReducedMotion();
  return !useStore(logoEnded) && !reducedMotion;
}

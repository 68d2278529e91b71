import { create } from 'zustand';

interface Opening {
  /** The brand alone, the first screen being made behind it, and the app itself. */
  stage: 'brand' | 'building' | 'open';
  next(stage: Opening['stage']): void;
}

export const useOpening = create<Opening>((set) => ({
  stage: 'brand',
  next: (stage) => set({ stage }),
}));

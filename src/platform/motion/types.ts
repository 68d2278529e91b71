/**
 * Reads the reduced-motion setting; `onChange` returns a function that unsubscribes.
 */
export interface MotionSetting {
  isReduced(): Promise<boolean>;
  onChange(listener: (reduced: boolean) => void): () => void;
}

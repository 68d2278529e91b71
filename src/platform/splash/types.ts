/** The native picture before the first frame. Both are best effort and never fail. */
export interface Splash {
  keep(): void;
  hide(): void;
}

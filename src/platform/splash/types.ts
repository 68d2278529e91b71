/** The native splash screen. Neither function ever fails. */
export interface Splash {
  keep(): void;
  hide(): void;
}

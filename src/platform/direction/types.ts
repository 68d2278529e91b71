export interface LayoutDirection {
  /** The direction this run of the app is laid out in. */
  isRtl(): boolean;
  /** Asks for a direction. A phone applies it from the next start on. */
  want(rtl: boolean, language: string): void;
}

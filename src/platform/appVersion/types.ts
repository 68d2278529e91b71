export interface AppVersion {
  name: string | null;
  /** The Android version code; null if unknown. */
  code: number | null;
}

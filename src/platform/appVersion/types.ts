export interface AppVersion {
  name: string | null;
  /** The Android version code; null when the build does not tell. */
  code: number | null;
}

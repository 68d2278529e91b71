import { checked, flag, maybe, number, record, text, type Read } from '@/lib/read';

const versionCode = checked(number, (code) => Number.isSafeInteger(code) && code > 0);

/** The newest release of the app: "/api/m/app-version". */
export type Release = Read<typeof readRelease>;
export const readRelease = record({
  versionCode,
  versionName: maybe(text),
  /** Older builds must be updated before they can be used. */
  minVersionCode: maybe(versionCode),
  downloadUrl: maybe(text),
  notes: maybe(text),
  /** Whether the app should ask the user to update. */
  prompt: maybe(flag),
});

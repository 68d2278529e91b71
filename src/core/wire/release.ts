import { flag, maybe, number, record, text, where, type Read } from '@/lib/read';

const versionCode = where(number, (code) => Number.isSafeInteger(code) && code > 0);

/** The newest release of the app: "/api/m/app-version". */
export type Release = Read<typeof readRelease>;
export const readRelease = record({
  versionCode,
  versionName: maybe(text),
  /** Builds below this one can't go on without the update. */
  minVersionCode: maybe(versionCode),
  downloadUrl: maybe(text),
  notes: maybe(text),
  /** The server wants users to be asked. */
  prompt: maybe(flag),
});

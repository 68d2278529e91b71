export type Language = 'ar' | 'en';

let inForce: Language = 'ar';

/** The language stays the same while the app runs: changing it reloads the app. */
export const isEnglish = (): boolean => inForce === 'en';

/** Sets the language when the app starts, and in tests. */
export function settleLanguage(language: Language): void {
  inForce = language;
}

export type Language = 'ar' | 'en';

let currentLanguage: Language = 'ar';

/** The language stays the same while the app runs: changing it reloads the app. */
export const isEnglish = (): boolean => currentLanguage === 'en';

/** Sets the language when the app starts, and in tests. */
export function setLanguage(language: Language): void {
  currentLanguage = language;
}

export type Language = 'ar' | 'en';

/** Settled before anything is drawn, as the appearance is: another language starts the app again. */
export let isEnglish = false;

/** Called by the start-up read of the preferences, and by tests. */
export function settleLanguage(language: Language): void {
  isEnglish = language === 'en';
}

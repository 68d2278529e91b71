export type Language = 'ar' | 'en';

let inForce: Language = 'ar';

/** Settled before anything is drawn, as the appearance is: another language starts the app again. */
export const isEnglish = (): boolean => inForce === 'en';

/** Called by the start-up read of the preferences, and by tests. */
export function settleLanguage(language: Language): void {
  inForce = language;
}

export type Language = 'ar' | 'en';

let inForce: Language = 'ar';

/** Fixed before anything is drawn, as the appearance is: a change of language reloads the app. */
export const isEnglish = (): boolean => inForce === 'en';

/** Called by the start-up read of the preferences, and by tests. */
export function settleLanguage(language: Language): void {
  inForce = language;
}

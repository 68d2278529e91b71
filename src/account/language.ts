import { notifyError } from '@/kit/data/errors';
import { setPreferences, usePreferences, type UserPreferences } from '@/locale/preferences';

type Language = UserPreferences['language'];

export const LANGUAGES: { value: Language; label: string }[] = [
  { value: 'ar', label: 'العربية' },
  { value: 'en', label: 'English' },
];

/** Choosing another language restarts the app, in the direction of that language. */
export function useLanguage() {
  const language = usePreferences((preferences) => preferences.language);
  const choose = (next: Language) => void setPreferences({ language: next }).catch(notifyError);
  return { language, choose };
}

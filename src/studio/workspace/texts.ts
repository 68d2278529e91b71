/** The longest texts that the server accepts. */
export const MAX_TITLE_LENGTH = 200;
export const MAX_TEXT_LENGTH = 3000;

export const CONSENT_ITEMS = [
  { value: false, label: 'لم أوافق بعد' },
  { value: true, label: 'أوافق' },
] as const;

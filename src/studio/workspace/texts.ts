/** The longest texts that the server accepts. */
export const SHORT = 200;
export const LONG = 3000;

export const CONSENT = [
  { value: false, label: 'لم أوافق بعد' },
  { value: true, label: 'أوافق' },
] as const;

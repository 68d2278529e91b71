/** The longest texts that the workspace takes. */
export const SHORT = 200;
export const LONG = 3000;

const DAY = 86_400_000;

/** What forms for a time begin with. */
export const inDays = (days: number): string => new Date(Date.now() + days * DAY).toISOString();

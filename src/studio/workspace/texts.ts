/** The longest texts that the workspace takes. */
export const SHORT = 200;
export const LONG = 3000;

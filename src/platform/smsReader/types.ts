/** The text of the next SMS with a code, or null: none came in time, or nothing can read them. */
export type ReadSms = (timeoutMs: number) => Promise<string | null>;

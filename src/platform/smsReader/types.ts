/** Returns the text of the next SMS with a code; null if none comes in time or the build can't read SMS. */
export type ReadSms = (timeoutMs: number) => Promise<string | null>;

import { either, number, text, type Read } from '@/lib/read';

/** Ids come as numbers or as texts; either way they go back as they came. */
export type Id = Read<typeof readId>;
export const readId = either(number, text);

/** For those who pass it on as a text: the payments service, addresses. */
export const idText = (value: unknown): string => String(readId(value));

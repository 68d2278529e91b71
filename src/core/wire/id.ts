import { either, number, text, type Read } from '@/lib/read';

/** Ids come as numbers or as texts; either way they go back as they came. */
export type Id = Read<typeof readId>;
export const readId = either(number, text);

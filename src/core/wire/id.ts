import { either, number, text, type Read } from '@/lib/read';

/** Servers use numbers or texts as ids. The app sends them back unchanged. */
export type Id = Read<typeof readId>;
export const readId = either(number, text);

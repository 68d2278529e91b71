import { either, number, text, type Read } from '@/lib/read';

/** An id is a number or a text, depending on the server. The app sends it back unchanged. */
export type Id = Read<typeof readId>;
export const readId = either(number, text);

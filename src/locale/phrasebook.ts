import { toEnglish } from './english';

/** Resolves when English texts can be shown. On a phone they are part of the app. */
export async function openPhrasebook(): Promise<void> {}

export const inEnglish = (text: string): string => toEnglish(text);

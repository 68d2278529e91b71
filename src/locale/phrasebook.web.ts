type ToEnglish = typeof import('./english').toEnglish;

let toEnglish: ToEnglish | undefined;

/** Settles when English texts can be shown. A browser fetches them only for those who read English. */
export async function openPhrasebook(): Promise<void> {
  ({ toEnglish } = await import('./english'));
}

export const inEnglish = (text: string): string => toEnglish?.(text) ?? text;

type ToEnglish = typeof import('./english').toEnglish;

let toEnglish: ToEnglish | undefined;

/** Loads the English texts, which a browser downloads only if they are needed. */
export async function openPhrasebook(): Promise<void> {
  ({ toEnglish } = await import('./english'));
}

export const inEnglish = (text: string): string => toEnglish?.(text) ?? text;

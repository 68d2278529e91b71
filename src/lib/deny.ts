/** Refuses an action, with a sentence that the user sees as it is. */
export function deny(sentence: string): never {
  throw new Error(sentence);
}

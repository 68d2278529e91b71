/** Refuses an action: the sentence is shown as it stands. */
export function deny(sentence: string): never {
  throw new Error(sentence);
}

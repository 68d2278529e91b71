/** Throws an error whose message is shown to the user as it is. */
export function deny(sentence: string): never {
  throw new Error(sentence);
}

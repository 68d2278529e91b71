/**
 * Finds the code in a pasted invitation. The last match is taken, because the sender's phone number may come
 * first.
 */
export const invitationCode = (text: string): string | undefined =>
  text.match(/(?<![\p{L}\d])[A-Z\d]{8}(?![\p{L}\d])/gu)?.at(-1);

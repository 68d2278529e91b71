/** Finds the code in a pasted invitation: the last match, since the sender's number may come first. */
export const invitationCode = (text: string): string | undefined =>
  text.match(/(?<![\p{L}\d])[A-Z\d]{8}(?![\p{L}\d])/gu)?.at(-1);

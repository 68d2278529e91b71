/**
 * The code of an invitation that was copied whole, as messengers do it. Its eight signs are written in
 * capitals; the number of whoever sent it may stand before it.
 */
export const invitationCode = (text: string): string | undefined =>
  text.match(/(?<![\p{L}\d])[A-Z\d]{8}(?![\p{L}\d])/gu)?.at(-1);

import { trackProduct } from './events';
import { Api } from './marketApi';
import { readStarted } from './wire/conversation';
import { readBlock } from './wire/user';

/** Opens a conversation about a listing, with a first message when there is one; gives its id. */
export async function startChat(
  listing: number,
  { body, trace }: { body?: string; trace?: string } = {},
): Promise<number> {
  const { id } = readStarted(await Api.startConversation(listing, body));
  trackProduct(`listing:${listing}`, 'contact', undefined, trace);
  return id;
}

/** The server only knows how to turn a block around: asked again where it turned the wrong way. */
export async function setBlocked(user: number, wanted: boolean): Promise<void> {
  const { blocked } = readBlock(await Api.block(user));
  if (blocked !== wanted) await Api.block(user);
}

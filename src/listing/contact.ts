import { trackProduct } from '@/core/events';
import { Api } from '@/core/marketApi';
import { readStarted } from '@/core/wire/conversation';
import { readBlock } from '@/core/wire/user';
import { openPhone } from '@/kit/links';
import { asciiDigits } from '@/lib/digits';
import { countries } from '@/locale/phones';

/** Rings a seller. The marketplace hears of it, and nobody waits for that. */
export async function dial(
  listing: { id: number; phone?: string | null },
  { signedIn, trace }: { signedIn: boolean; trace?: string },
): Promise<void> {
  if (signedIn) {
    trackProduct(`listing:${listing.id}`, 'contact', undefined, trace);
    Api.trackCall(listing.id).catch(() => undefined);
  }
  await openPhone(listing.phone);
}

/** Opens a conversation about a listing, with a first message when there is one; gives its id. */
export async function startChat(
  listing: number,
  { body, trace }: { body?: string; trace?: string } = {},
): Promise<number> {
  const { id } = readStarted(await Api.startConversation(listing, body));
  trackProduct(`listing:${listing}`, 'contact', undefined, trace);
  return id;
}

/** The messenger's chat with a number; one written nationally belongs to the listing's market. */
export function messengerLink(number: string, market = 'EG'): string {
  const digits = asciiDigits(number).replace(/\D/g, '');
  const country = countries.find(({ id }) => id === market);
  const international = digits.startsWith('00')
    ? digits.slice(2)
    : digits.replace(/^0/, country?.dial ?? '20');
  return `https://wa.me/${international}`;
}

/** The server only knows how to turn a block around: asked again where it turned the wrong way. */
export async function setBlocked(user: number, wanted: boolean): Promise<void> {
  const { blocked } = readBlock(await Api.block(user));
  if (blocked !== wanted) await Api.block(user);
}

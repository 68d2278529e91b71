import { askLater } from './connection';
import { trackProduct } from './events';
import { isLost } from './keyedWrites';
import { isBlocked, noteBlock, noteSeller } from './listingNews';
import { Api } from './marketApi';
import { readStarted } from './wire/conversation';
import { readOffersOf } from './wire/listing';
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
  noteBlock(user, wanted);
  if (wanted) void findOffersOf(user);
}

/** The newest of a large shop are enough: lists hold no others. */
const MOST_PAGES = 10;

/** Lists don't tell whose a listing is, and go on showing what somebody blocked has for sale. */
async function findOffersOf(seller: number): Promise<void> {
  let last = 1;
  try {
    for (let page = 1; page <= last; page++) {
      const { items, pages } = readOffersOf(await Api.offersOf(seller, page));
      for (const { id } of items) noteSeller(id, seller);
      last = Math.min(pages, MOST_PAGES);
    }
  } catch (failure) {
    const whileBlocked = {
      get current() {
        return isBlocked(seller);
      },
    };
    if (isLost(failure)) askLater(whileBlocked, () => findOffersOf(seller));
  }
}

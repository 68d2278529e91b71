import { askLater } from './connection';
import { trackProduct } from './events';
import { mayHaveArrived } from './keyedWrites';
import { isBlocked, noteBlock, noteSeller } from './listingNews';
import { Api } from './marketApi';
import { readNewConversation } from './wire/conversation';
import { readListingIds } from './wire/listing';
import { readBlock } from './wire/user';

/** Opens a conversation about a listing, with `body` as the first message, and returns its id. */
export async function startChat(
  listing: number,
  { body, trace }: { body?: string; trace?: string } = {},
): Promise<number> {
  const { id } = readNewConversation(await Api.startConversation(listing, body));
  trackProduct(`listing:${listing}`, 'contact', undefined, trace);
  return id;
}

/** Blocks or unblocks a user. The server can only toggle a block, so a wrong result is toggled back. */
export async function setBlocked(user: number, shouldBlock: boolean): Promise<void> {
  const { blocked } = readBlock(await Api.block(user));
  if (blocked !== shouldBlock) await Api.block(user);
  noteBlock(user, shouldBlock);
  if (shouldBlock) void findListingsOf(user);
}

/** Lists rarely show a large shop's older listings, so the newest ones are enough. */
const MAX_PAGES = 10;

/** Records which listings belong to a blocked seller, so that lists can hide them: lists name no sellers. */
async function findListingsOf(seller: number): Promise<void> {
  let lastPage = 1;
  try {
    for (let page = 1; page <= lastPage; page++) {
      const { items, pages } = readListingIds(await Api.listingIdsOf(seller, page));
      for (const { id } of items) noteSeller(id, seller);
      lastPage = Math.min(pages, MAX_PAGES);
    }
  } catch (failure) {
    // The retry is dropped if the user unblocks the seller before it.
    const whileBlocked = {
      get current() {
        return isBlocked(seller);
      },
    };
    if (mayHaveArrived(failure)) askLater(whileBlocked, () => findListingsOf(seller));
  }
}

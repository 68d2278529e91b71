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
  listingId: number,
  { body, trace }: { body?: string; trace?: string } = {},
): Promise<number> {
  const { id } = readNewConversation(await Api.startConversation(listingId, body));
  trackProduct(`listing:${listingId}`, 'contact', undefined, trace);
  return id;
}

/** Blocks or unblocks a user. The server can only toggle a block, so a wrong result is toggled back. */
export async function setBlocked(userId: number, shouldBlock: boolean): Promise<void> {
  const { blocked } = readBlock(await Api.block(userId));
  if (blocked !== shouldBlock) await Api.block(userId);
  noteBlock(userId, shouldBlock);
  if (shouldBlock) void noteListingsOf(userId);
}

/** Lists rarely show a large shop's older listings, so the newest ones are enough. */
const MAX_PAGES = 10;

/** Records which listings belong to a blocked seller, so that lists can hide them: lists name no sellers. */
async function noteListingsOf(sellerId: number): Promise<void> {
  let lastPage = 1;
  try {
    for (let page = 1; page <= lastPage; page++) {
      const { items, pages } = readListingIds(await Api.listingIdsOf(sellerId, page));
      for (const { id } of items) noteSeller(id, sellerId);
      lastPage = Math.min(pages, MAX_PAGES);
    }
  } catch (failure) {
    // The retry is dropped if the user unblocks the seller before it.
    const whileBlocked = {
      get current() {
        return isBlocked(sellerId);
      },
    };
    if (mayHaveArrived(failure)) askLater(whileBlocked, () => noteListingsOf(sellerId));
  }
}

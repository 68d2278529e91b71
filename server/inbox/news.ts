/*
 * Turns an event into the text, place and target of a notification, without sending it or changing
 * the state. The functions for listings spread listingLink for route, image and subject; whatever
 * follows the spread replaces its values, so the order of properties matters. The subject is also
 * what a member mutes, and whenMerged supplies the fields that change once several events share
 * one notification.
 */
import { decimalText } from '@/lib/digits';
import { currencyLabel, regions } from '@/locale/markets';

import type { StoredSearch } from '../alerts';
import type { Conversation, Message } from '../chat/talk';
import type { News } from '../notices';
import { sellerName } from '../records';
import type { Account, Comment, Listing } from '../state';

// One function for each kind of notification about listings, followers, offers and meetings.

export const commentNews = (listing: Listing, { author, body }: Comment, name: string): News => ({
  title: `تعليق من ${name} على إعلانك`,
  body,
  kind: 'listings',
  tab: 'mine',
  icon: 'comment',
  from: author,
  ...listingLink(listing),
  image: null,
});

export const favouriteNews = (listing: Listing): News => ({
  title: 'أُضيف إعلانك إلى المفضلة',
  // The singular title would be wrong once a second favourite has joined.
  whenMerged: (count) => ({ title: `أُضيف إعلانك إلى المفضلة أكثر من مرة (${count})` }),
  body: listing.title,
  kind: 'listings',
  tab: 'mine',
  priority: 3,
  icon: 'heart',
  ...listingLink(listing),
});

/**
 * Has no subject, so it can't be muted by target, only by type.
 */
export const followerNews = (follower: Account): News => ({
  title: `متابع جديد: ${sellerName(follower)}`,
  whenMerged: (count) => ({ title: `متابعون جدد: ${count}` }),
  body: 'إعلاناتك الجديدة تظهر لمتابعيك أولًا.',
  route: `/seller?id=${follower.id}`,
  kind: 'listings',
  tab: 'mine',
  icon: 'follower',
  from: follower.id,
});

/**
 * The subject after the spread replaces the listing's, so that listings of one seller come
 * together and can be muted as a seller.
 */
export const listingNews = (listing: Listing, seller: Account): News => ({
  title: `إعلان جديد من ${sellerName(seller)}`,
  // One route can't open several listings, so the merged notification leads to the seller's page.
  whenMerged: (count) => ({
    title: `إعلانات جديدة من ${sellerName(seller)} (${count})`,
    route: `/seller?id=${seller.id}`,
  }),
  body: `${priceText(listing)} · ${listing.title}`,
  kind: 'follows',
  tab: 'alerts',
  priority: 3,
  icon: 'store',
  from: seller.id,
  ...listingLink(listing),
  subject: `seller:${seller.id}`,
});

export const priceDropNews = (listing: Listing): News => ({
  title: 'انخفض سعر إعلان حفظته',
  body: `${priceText(listing)} · ${listing.title}`,
  kind: 'alerts',
  tab: 'alerts',
  icon: 'price',
  ...listingLink(listing),
});

/**
 * The title must follow the spread, or the one for saved listings would remain.
 */
export const priceWatchNews = (listing: Listing): News => ({
  ...priceDropNews(listing),
  title: 'انخفض سعر إعلان تنتظره',
});

/**
 * The subject is the search, so matches of different searches stay apart. Whether the phone is
 * notified is decided by the search's own push setting.
 */
export const searchMatchNews = (listing: Listing, { id, title, push }: StoredSearch): News => ({
  title: `إعلان جديد يطابق «${title}»`,
  whenMerged: (count) => ({
    title: `إعلانات جديدة تطابق «${title}» (${count})`,
    route: '/saved-searches',
  }),
  body: `${priceText(listing)} · ${listing.title}`,
  kind: 'alerts',
  tab: 'alerts',
  icon: 'search',
  ...listingLink(listing),
  subject: `search:${id}`,
  push,
});

/**
 * Takes the time of the message, not the time at which the offer was noticed. The route after the
 * spread leads to the chat and not to the listing.
 */
export const offerNews = (
  { id }: Conversation,
  { sender, amount = 0, at }: Message,
  listing: Listing,
): News => ({
  title: `عرض سعر جديد: ${amountText(listing, amount)}`,
  body: listing.title,
  kind: 'messages',
  tab: 'orders',
  priority: 1,
  icon: 'offer',
  from: sender,
  at,
  ...listingLink(listing),
  image: null,
  route: `/chat/${id}`,
});

/**
 * Any status other than accepted gets the text for a declined offer.
 */
export const offerAnswerNews = (
  { id }: Conversation,
  { status, amount = 0 }: Message,
  listing: Listing,
): News => ({
  title:
    status === 'accepted'
      ? `قُبل عرضك: ${amountText(listing, amount)}`
      : `لم يُقبل عرضك: ${amountText(listing, amount)}`,
  body: listing.title,
  kind: 'messages',
  tab: 'orders',
  icon: 'offer',
  ...listingLink(listing),
  route: `/chat/${id}`,
});

/**
 * The accepted type follows the keys of MEETING_NEWS, so a new status needs a title there first.
 */
export const meetingNews = (
  { id }: Conversation,
  status: keyof typeof MEETING_NEWS,
  listing: Listing,
): News => ({
  title: MEETING_NEWS[status],
  body: listing.title,
  kind: 'messages',
  tab: 'orders',
  priority: 1,
  ...listingLink(listing),
  route: `/chat/${id}`,
});

const MEETING_NEWS = {
  accepted: 'قُبل موعد اللقاء',
  declined: 'اعتذر الطرف الآخر عن موعد اللقاء',
  cancelled: 'أُلغي موعد اللقاء',
} as const;

/**
 * The id "renew" is the one that the action route checks for, so both must change together.
 */
export const expiryNews = (listing: Listing): News => ({
  title: 'إعلانك ينتهي خلال أيام',
  body: listing.title,
  kind: 'listings',
  tab: 'mine',
  priority: 1,
  icon: 'clock',
  ...listingLink(listing),
  actions: [{ id: 'renew', label: 'جدّد الإعلان' }],
});

/**
 * The action route reads the number after the colon to find the listing, and muteLabels reads the
 * word before it.
 */
const listingLink = ({ id, images }: Listing) => ({
  route: `/listing/${id}`,
  image: images[0] ?? null,
  subject: `listing:${id}`,
});

/**
 * A price of 0 is shown as free.
 */
const priceText = (listing: Listing) =>
  listing.price > 0 ? amountText(listing, listing.price) : 'مجانًا';

/**
 * The currency is that of the listing's market, whoever reads the notification.
 */
const amountText = ({ market }: Listing, amount: number) =>
  `${decimalText(amount, 3)} ${currencyLabel(regions[market].currency)}`;

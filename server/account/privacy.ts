/*
 * Lets members choose who sees their phone number, applies that choice to a listing, and exports
 * what the state holds about them. The choice is stored on the account as `contactPolicy`, and
 * `visiblePhone` reads it at each call, so a change takes effect at once. The export only reads:
 * it filters the shared maps by the member's id and converts times and amounts on the way out.
 */
import { Hono } from 'hono';

import { readContactPolicy } from '@/core/wire/security';
import { maybe } from '@/lib/read';
import { contactOf } from '@/publish/contact';

import { fields, iso, member, refuse, type HonoEnv } from '../http';
import type { Account, Listing, State } from '../state';
import { userRecord } from './accounts';

/** The setting for who sees a member's phone number, and the export of all their data. */
export function privacy(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>()
    .get('/api/m/contact-privacy', (call) => call.json({ policy: member(call).contactPolicy }))

    .post('/api/m/contact-privacy', async (call) => {
      const account = member(call);
      // An unreadable policy ends in a refusal before the account is touched, so the old setting
      // stays.
      const { policy } =
        maybe(readContactPolicy)(await fields(call)) ?? refuse(400, 'اختر من يرى رقمك.');
      account.contactPolicy = policy;
      return call.json({ policy });
    })

    .get('/api/m/privacy', (call) => call.json(exportOf(state, member(call))));
}

/** The phone number that this viewer sees on the listing; null if its owner hides it. */
export function visiblePhone(
  listing: Listing,
  owner: Account | undefined,
  viewer: Account | null,
): string | null {
  if (!owner) return null;
  // A number given on the listing itself takes precedence over the account's.
  const phone = listing.phone ?? owner.phone;
  // This comes before the checks that hide the number, so owners see their own even on a chat-only
  // listing or with the strictest setting.
  if (viewer?.id === owner.id) return phone;
  // A chat-only listing hides the number from everyone else, even if the account's policy is
  // public.
  if (contactOf(listing.attrs).contactMode === 'chat') return null;
  const { contactPolicy } = owner;
  // A guest has a null viewer and passes only with `public`. Any policy other than these two hides
  // the number.
  const maySee = contactPolicy === 'public' || (contactPolicy === 'members' && viewer !== null);
  return maySee ? phone : null;
}

function exportOf(state: State, account: Account): object {
  const { id } = account;
  // The default covers members who have no entry in the map: they get an empty list. A listing
  // that can't be found keeps its id, with null as its title.
  const withTitles = (listingIds: Iterable<number> = []) =>
    [...listingIds].map((listingId) => ({
      id: listingId,
      title: state.listings.get(listingId)?.title ?? null,
    }));
  const allListings = [...state.listings.values()];
  // Messages say whether they are the member's own instead of naming the sender's id, and sessions
  // give only their times, not the token. Payments are divided by 100, so 12550 is exported as
  // 125.5, and `at` is left out until a payment is settled.
  return {
    exportedAt: iso(state.now()),
    account: {
      ...userRecord(account),
      email: account.email,
      linked: Object.fromEntries(account.social),
      contactPolicy: account.contactPolicy,
    },
    details: state.details.get(id) ?? null,
    attributes: state.attributes.get(id) ?? null,
    listings: allListings
      .filter(({ sellerId }) => sellerId === id)
      .map((listing) => ({
        id: listing.id,
        title: listing.title,
        body: listing.body,
        price: listing.price,
        status: listing.status,
        place: listing.place.name,
        images: listing.images,
        attrs: listing.attrs,
        createdAt: iso(listing.createdAt),
      })),
    comments: allListings.flatMap((listing) =>
      listing.comments
        .filter(({ author }) => author === id)
        .map(({ body, rating }) => ({ listing: listing.id, rating, body })),
    ),
    conversations: [...state.conversations.values()]
      .filter(({ buyer, seller }) => buyer === id || seller === id)
      .map(({ listing, messages }) => ({
        listing,
        messages: messages.map(({ sender, body, at }) => ({
          mine: sender === id,
          body,
          at: iso(at),
        })),
      })),
    orders: ordersOf(state, id),
    payments: [...state.payments.all.values()]
      .filter(({ owner }) => owner === id)
      .map(({ title, amount, returned = 0, status, settled }) => ({
        title,
        amount: amount / 100,
        returned: returned / 100,
        currency: 'EGP',
        status,
        ...(settled && { at: iso(settled) }),
      })),
    favourites: withTitles(state.favourites.get(id)),
    viewed: withTitles(state.viewed.get(id)?.keys()),
    interests: state.interests.get(id) ?? null,
    blocked: [...(state.blocked.get(id) ?? [])],
    notifications: state.inboxes.get(id)?.notices ?? [],
    sessions: [...state.tokens.values()]
      .filter((signIn) => signIn.account === id)
      .map(({ at, expires }) => ({ at: iso(at), expires: iso(expires) })),
  };
}

/** The member's purchases and sales, with totals in whole currency units. Most are stored in hundredths. */
function ordersOf(state: State, myId: number): object[] {
  // The seller isn't stored on the cash order but looked up through the listing. If that listing
  // isn't found, the seller is undefined and the order appears only in the buyer's export.
  const paidInCash = state.cashOrders.map(({ shown, buyer, listing }) => ({
    ...shown,
    buyer,
    seller: state.listings.get(listing)?.sellerId,
    at: shown.created_at,
  }));
  // The two sides see different totals: the buyer what was paid, the seller the price. With a
  // price of 10000 and a payment of 10500, the buyer's export says 105 and the seller's 100.
  const withProtection = [...state.deals.values()].map(
    ({ listing, buyer, price, payment, status }) => ({
      title: listing.title,
      buyer,
      seller: listing.sellerId,
      total: (buyer === myId ? payment.amount : price) / 100,
      currency: 'EGP',
      status,
      at: iso(payment.settled ?? 0),
    }),
  );
  // `total` is taken out of the rest, so that only the converted amount goes on. An order with
  // several lines gets one title, joined with Arabic commas.
  const fromShops = state.studio.orders.map(({ lines, total, ...order }) => ({
    ...order,
    title: lines.map(({ title }) => title).join('، '),
    total: total / 100,
  }));
  // All three kinds have the same fields by now, so one filter and one mapping serve them. The
  // mapping replaces the ids of buyer and seller with `bought`, so the other side's id isn't
  // exported.
  return [...paidInCash, ...withProtection, ...fromShops]
    .filter(({ buyer, seller }) => buyer === myId || seller === myId)
    .map(({ buyer, title, total, currency, status, at }) => ({
      bought: buyer === myId,
      title,
      total,
      currency,
      status,
      at,
    }));
}

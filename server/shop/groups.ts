/*
 * Lets shoppers unlock a lower price by gathering enough members for one offer before a deadline.
 * A group is started or joined through the actions and stored in the studio's `groups`; nothing
 * marks it as full or used, since both are worked out from its members and the orders whenever
 * asked. `offerIdsAtGroupPrice` uses those checks to say where a shopper may still claim the
 * price. Expired groups stay stored but are filtered out by time.
 */
import { isOwnStore } from '@/core/companies';
import type { PersonalFit } from '@/core/wire/shop/product';
import type { ShopperProfile } from '@/core/wire/shopper';
import { HOUR } from '@/lib/durations';
import { stillCounts } from '@/shop/rules/sales';
import { metaFor } from '@/shop/rules/stores';

import { iso, refuse, text } from '../http';
import { notify } from '../notices';
import type { Account, State } from '../state';
import type { ShopDatabase } from '../studio/database';
import type { ShopActions } from './commerce';

/** Shoppers who buy the same offer together, at a lower price. */
export interface BuyingGroup {
  /**
   * Doubles as the code that others enter to join.
   */
  id: string;
  offer: string;
  /** Account ids. The first one started the group. */
  members: number[];
  /**
   * Copied from the offer's terms at the start, so later changes to the terms don't affect a
   * running group.
   */
  needed: number;
  /** ISO times. */
  at: string;
  expires: string;
}

export function buyingGroups(state: State) {
  // Times are compared as strings, which works because ISO times in one format sort in order of
  // time.
  const now = () => iso(state.now());

  /** Notifies the members that their group is complete. The last one sees it in the reply instead. */
  function notifyMembers({ offer: offerId, members }: BuyingGroup, lastMember: Account): void {
    // If the offer no longer exists, nobody is notified, as the text, image and link come from it.
    const offer = state.studio.offers.find(({ id }) => id === offerId);
    for (const memberId of members) {
      if (!offer || memberId === lastMember.id) continue;
      notify(state, memberId, {
        title: 'اكتملت مجموعتك، وسعرها مفتوح لك',
        body: offer.title,
        route: `/shop/${offer.product}`,
        kind: 'orders',
        tab: 'orders',
        image: offer.image,
      });
    }
  }

  const actions = {
    'group.start'(me, { offer: offerId }) {
      const { offers, groups, companies } = state.studio;
      const offer = offers.find(({ id }) => id === offerId) ?? refuse(404, 'العرض غير موجود.');
      const terms = metaFor(state.studio, offer.id)?.group;
      if (!terms) return refuse(409, 'لا يوجد سعر مجموعة لهذا العرض.');
      if (isOwnStore(companies, offer, me.id)) refuse(403, 'لا يمكنك الشراء من متجرك.');
      // Starting again while one's own group runs returns that group, so a repeated request
      // creates no second one. Groups that the shopper merely joined don't count.
      const openGroup = groups.find(
        (group) => group.offer === offer.id && group.members[0] === me.id && group.expires > now(),
      );
      if (openGroup) return { id: openGroup.id };
      const group = {
        id: crypto.randomUUID(),
        offer: offer.id,
        members: [me.id],
        needed: terms.size,
        at: now(),
        expires: iso(state.now() + terms.hours * HOUR),
      };
      groups.push(group);
      return { id: group.id };
    },
    'group.join'(me, { id }) {
      // `randomUUID` gives lowercase letters, so a code typed in capitals still matches.
      const groupId = text(id).toLowerCase();
      const group =
        state.studio.groups.find((group) => group.id === groupId) ??
        refuse(404, 'كود المجموعة غير صحيح.');
      // Existing members skip the checks and get the current numbers, even after the deadline, and
      // are never added twice.
      if (!group.members.includes(me.id)) {
        if (group.expires <= now()) refuse(409, 'انتهى وقت هذه المجموعة.');
        if (isFull(group)) refuse(409, 'اكتمل عدد هذه المجموعة.');
        group.members.push(me.id);
        // True only for the join that fills the group: with 3 needed, the third member triggers
        // the notices, and a fourth is refused above.
        if (isFull(group)) notifyMembers(group, me);
      }
      return { unlocked: isFull(group), joined: group.members.length, needed: group.needed };
    },
  } satisfies ShopActions;

  return {
    actions,
    of: (me: Account): ShopperProfile['groups'] =>
      groupsOf(state.studio, me.id, now()).map((group) => ({
        ...groupFor(state.studio, me.id, group),
        owner: group.members[0] === me.id,
      })),
    // Same groups as in `of`, limited to the offers given and without the `owner` flag.
    onProduct: (me: Account, offers: readonly string[]): PersonalFit['groups'] =>
      groupsOf(state.studio, me.id, now())
        .filter(({ offer }) => offers.includes(offer))
        .map((group) => groupFor(state.studio, me.id, group)),
  };
}

/** The offers that the shopper can buy once at the group price. */
export const offerIdsAtGroupPrice = (db: ShopDatabase, shopperId: number, now: string): string[] =>
  groupsOf(db, shopperId, now)
    .filter((group) => isFull(group) && !isUsed(db, shopperId, group))
    .map(({ offer }) => offer);

/**
 * A group ends at the very moment of `expires`; from then on even a full one no longer gives its
 * price.
 */
const groupsOf = ({ groups }: ShopDatabase, shopperId: number, now: string) =>
  groups.filter(({ members, expires }) => members.includes(shopperId) && expires > now);

const isFull = ({ members, needed }: BuyingGroup) => members.length >= needed;

/**
 * The price is used up by an order that still counts, was placed since the group started and lists
 * the offer among its group prices. Orders from before this group therefore don't spend it, and an
 * order that stops counting makes the price available again.
 */
const isUsed = ({ orders }: ShopDatabase, shopperId: number, { offer, at }: BuyingGroup) =>
  orders.some(
    (order) =>
      order.buyer === shopperId &&
      stillCounts(order) &&
      order.at >= at &&
      order.commerce?.group.includes(offer),
  );

/**
 * `used` concerns this shopper alone, so members of one group can see different values.
 */
const groupFor = (db: ShopDatabase, shopperId: number, group: BuyingGroup) => ({
  id: group.id,
  unlocked: isFull(group),
  used: isUsed(db, shopperId, group),
  expires: group.expires,
  joined: group.members.length,
  needed: group.needed,
});

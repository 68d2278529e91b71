/*
 * Takes requests for samples and moves them through their statuses. A new request is checked
 * against the offer's sample terms, put at the front of state.studio.samples and announced to the
 * seller; later updates follow the transitions in STEPS. The shopper and the store read the same
 * list through two views with different fields. Who acts for the store is worked out from the
 * offer and its company on each call, not saved with the request.
 */
import { mayActFor, SALES_ROLES } from '@/core/companies';
import type { SellerDesk } from '@/core/wire/shop/sellerDesk';
import type { ShopperProfile } from '@/core/wire/shopper';
import { hasKey } from '@/lib/collections';
import { isGov } from '@/shop/rules/governorates';
import { metaFor } from '@/shop/rules/stores';

import { refuse, text, UNKNOWN_ACTION } from '../http';
import { notify } from '../notices';
import type { Account, State } from '../state';
import type { ShopActions } from './commerce';

/** A shopper's request for a sample of a fabric or colour. */
export interface SampleRequest {
  id: string;
  offer: string;
  shopper: number;
  title: string;
  color: string;
  governorate: string;
  address: string;
  /** In minor units, paid on receipt. */
  fee: number;
  status: 'requested' | 'sent' | 'delivered' | 'declined' | 'cancelled';
}

/** The statuses that a request can get: who may set them, and from which status. */
const STEPS = {
  sent: { by: 'store', from: ['requested'] },
  declined: { by: 'store', from: ['requested'] },
  cancelled: { by: 'shopper', from: ['requested'] },
  delivered: { by: 'either', from: ['sent'] },
} as const;

export function sampleRequests(state: State) {
  // An offer that can't be found gives false, so its samples drop out of the store's list and only
  // the shopper can still update them.
  const sells = (me: Account, offerId: string) => {
    const { offers, companies } = state.studio;
    const offer = offers.find(({ id }) => id === offerId);
    return offer !== undefined && mayActFor(companies, offer, me.id, SALES_ROLES);
  };

  const actions = {
    'sample.request'(me, body) {
      const { offers, samples } = state.studio;
      const offer = offers.find(({ id }) => id === body.offer) ?? refuse(404, 'العرض غير موجود.');
      const terms = metaFor(state.studio, offer.id)?.sample;
      const color = text(body.color);
      // Without sample terms the optional chain gives undefined, which takes the same refusal as a
      // colour that isn't on the list.
      if (!terms?.colors.includes(color)) return refuse(409, 'اختر لونًا من العينات المتاحة.');
      if (sells(me, offer.id)) refuse(403, 'لا يمكنك طلب عينة من متجرك.');
      if (!isGov(body.governorate)) return refuse(400, 'اختر محافظة التوصيل.');
      const address = text(body.address);
      if (address.length < 5 || address.length > 400) refuse(400, 'اكتب عنوان الاستلام بالتفصيل.');
      const isSame = (sample: SampleRequest) =>
        sample.shopper === me.id &&
        sample.offer === offer.id &&
        sample.color === color &&
        sample.status === 'requested';
      // A repeat while the first request is still waiting succeeds without a second entry or
      // notification. Once that one has been sent, declined or cancelled, the same colour can be
      // requested again.
      if (samples.some(isSame)) return {};
      // The title and fee are saved with the request, so a later change to the offer's title or
      // terms doesn't alter what the shopper agreed to.
      samples.unshift({
        id: crypto.randomUUID(),
        offer: offer.id,
        shopper: me.id,
        title: offer.title,
        color,
        governorate: body.governorate,
        address,
        fee: terms.fee,
        status: 'requested',
      });
      notify(state, offer.seller, {
        title: 'طلب عينة جديد',
        body: `${offer.title} · ${color}`,
        route: '/seller-tools?section=samples',
        kind: 'business',
        tab: 'business',
        from: me.id,
      });
      return {};
    },
    'sample.update'(me, { id, status }) {
      const sample =
        state.studio.samples.find((sample) => sample.id === id) ?? refuse(404, 'الطلب غير موجود.');
      if (!hasKey(STEPS, status)) return refuse(400, UNKNOWN_ACTION);
      const isShopper = sample.shopper === me.id;
      const isStore = sells(me, sample.offer);
      // Someone who is neither party gets the same reply as for an unknown id, so it doesn't show
      // that the request exists.
      if (!isShopper && !isStore) refuse(404, 'الطلب غير موجود.');
      // Must come before the transition check: repeating 'sent' on a sent sample succeeds here,
      // whereas STEPS would refuse it because 'sent' may only follow 'requested'.
      if (sample.status === status) return {};
      const { by, from } = STEPS[status];
      // `by` picks one of the three flags. A shopper who asks for 'sent' gets isStore, which is
      // false, and so a 409. 'either' can be plainly true because outsiders were turned away
      // above.
      const isAllowed = { store: isStore, shopper: isShopper, either: true }[by];
      if (!isAllowed || !from.some((oldStatus) => oldStatus === sample.status)) {
        refuse(409, 'تغيرت حالة الطلب. حدّث الصفحة.');
      }
      sample.status = status;
      return {};
    },
  } satisfies ShopActions;

  return {
    actions,
    of: (me: Account): ShopperProfile['samples'] =>
      state.studio.samples
        .filter(({ shopper }) => shopper === me.id)
        .map(({ id, title, color, status, fee }) => ({ id, title, color, status, fee })),
    // Unlike the shopper's view, this one includes the delivery address and the buyer's name,
    // which is empty if the account can't be found.
    forStore: (me: Account): SellerDesk['samples'] =>
      state.studio.samples
        .filter(({ offer }) => sells(me, offer))
        .map(({ id, title, color, governorate, address, status, fee, shopper }) => ({
          id,
          title,
          color,
          governorate,
          address,
          status,
          fee,
          buyer: state.accounts.get(shopper)?.name ?? '',
        })),
  };
}

/*
 * Keeps in memory the shipments that each account has announced to the warehouse, and works out
 * the account's stock from them. An announcement is checked against the offers that the member may
 * act for, listed with nothing received, and marked as received two days later by a scheduled
 * callback. The stock isn't stored separately: it's summed from the same list whenever it's asked
 * for.
 */
import { mayActFor, STOCK_ROLES } from '@/core/companies';
import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { numberOf } from '@/lib/digits';
import { DAY } from '@/lib/durations';

import { refuse, text } from '../http';
import { later } from '../later';
import { notify } from '../notices';
import { getOrCreate, type Account, type State } from '../state';

type Fulfilment = PaymentsOverview['fulfilment'];
type Inbound = Fulfilment['inbound'][number];

const MAX_PIECES = 10_000;

/** Sellers' goods that Tavrio stores and ships. */
export function warehouse(state: State) {
  /** The shipments of each account to the warehouse, newest first. */
  const shipments = new Map<number, Inbound[]>();
  const inboundOf = ({ id }: Account) => getOrCreate(shipments, id, () => []);

  const offersOf = (me: Account): PaymentsOverview['offers'] =>
    state.studio.offers
      .filter(
        (offer) =>
          offer.country === 'EG' && mayActFor(state.studio.companies, offer, me.id, STOCK_ROLES),
      )
      .map(({ id, title, variant }) => ({
        id,
        title: [title, variant].filter(Boolean).join(' · '),
      }));

  return {
    offersOf,

    fulfilmentOf(me: Account): Fulfilment {
      const inbound = inboundOf(me);
      const stock = new Map<string, number>();
      for (const { offer, received } of inbound) {
        // A shipment that is still on its way has 0 received and is skipped, so an offer appears
        // in the stock only after its first arrival. Arrivals of 30 and 20 pieces of one offer
        // give 50.
        if (received) stock.set(offer, (stock.get(offer) ?? 0) + received);
      }
      return {
        warehouse: 'مستودع تافريو، المنطقة الصناعية، 6 أكتوبر',
        stock: [...stock].map(([offer, on_hand]) => ({ offer, on_hand })),
        inbound: inbound.map((shipment) => ({ ...shipment })),
      };
    },

    announceShipment(me: Account, body: Record<string, unknown>): void {
      const offer = offersOf(me).find(({ id }) => id === body.offer);
      if (!offer) return refuse(404, 'العرض غير موجود.');
      const quantity = numberOf(body.quantity);
      // `isInteger` also refuses NaN and fractions such as 2.5.
      if (!Number.isInteger(quantity) || quantity < 1 || quantity > MAX_PIECES) {
        refuse(400, `اكتب الكمية من 1 إلى ${MAX_PIECES}.`);
      }
      if (text(body.note).length > 300) refuse(400, 'الملاحظة أطول من 300 حرف.');
      const shipment: Inbound = {
        id: crypto.randomUUID(),
        offer: offer.id,
        quantity,
        status: 'requested',
        received: 0,
      };
      inboundOf(me).unshift(shipment);
      // The callback changes the very object that was put in the list, so the list must keep that
      // object; fulfilmentOf hands out copies.
      later(state, 2 * DAY, () => {
        shipment.status = 'received';
        shipment.received = quantity;
        notify(state, me.id, {
          title: 'استلم المستودع بضاعتك',
          body: offer.title,
          route: '/payments?tab=earnings',
          kind: 'business',
          tab: 'orders',
        });
      });
    },
  };
}

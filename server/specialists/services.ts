/*
 * Runs the service side of a device offer: the seller publishes time slots, and a customer asks
 * for a service, agrees on a price and books a slot. `SERVICE_STEPS` decides which side can move a
 * service to which status, and each move is added to its history and announced to the other side.
 * Booking is separate from these moves: it links a slot to the service and leaves the status
 * alone. Slots and services are shared lists, and whether a slot is free is worked out from the
 * services.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { timeOf } from '@/lib/dates';
import { numberOf } from '@/lib/digits';
import { stepsFor } from '@/lib/steps';
import {
  BOOKABLE_STATUS,
  SERVICE_STEPS,
  SERVICE_TYPES,
  sideOf,
} from '@/specialists/services/steps';

import { iso, refuse, textUpTo } from '../http';
import { notify } from '../notices';
import { hasBlocked, type Account, type State } from '../state';
import type { StoredService } from './data';
import { offerOr404 } from './devices';
import { readChoice, readNumber } from './formFields';
import type { SpecialistPart } from './part';

/** Repairs, installations and trade-ins between the seller of a device and a customer. */
export function servicePart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'slots' | 'services'>> {
  const { slots, services } = state.specialists;
  const { offers } = state.studio;

  // The slot itself carries no mark. It is taken as soon as a service refers to it.
  const isTaken = (slotId: number) => services.some((service) => service.slot === slotId);

  // Someone who is on neither side gets the same 404 as for an unknown id. Ids are compared as
  // text, so 12 and "12" both match.
  function ownService({ id: accountId }: Account, id: unknown) {
    const service = services.find((service) => String(service.id) === String(id));
    const side = service ? sideOf(service, accountId) : null;
    return service && side ? { service, side } : refuse(404, 'طلب الخدمة غير موجود.');
  }

  function notifyOtherSide(
    from: number,
    { customer, provider, offer }: StoredService,
    title: string,
  ) {
    // The recipient is whichever side didn't act. The text falls back to a blank one if the offer
    // is no longer in the list.
    notify(state, (from === customer ? provider : customer) ?? 0, {
      title,
      body: offers.find(({ id }) => id === offer)?.title ?? '',
      route: '/specialists?section=services',
      kind: 'business',
      tab: 'business',
      icon: 'calendar',
      from,
    });
  }

  return {
    actions: {
      'service.slot'(me, body) {
        const { id: offerId, seller } = offerOr404(state, body.offer);
        if (seller !== me.id) refuse(403, 'هذا الجهاز ليس لك.');
        // `??` refuses only a time that can't be read. A past time is refused further down with
        // its own message.
        const time = timeOf(body.at) ?? refuse(400, 'اكتب موعدًا صحيحًا.');
        const duration = readNumber(body.duration, { most: 480 });
        if (time <= state.now()) refuse(400, 'اختر موعدًا قادمًا.');
        // The upper limit of 480 minutes, or 8 hours, is given to `readNumber`; the lower one is
        // checked here. 4 minutes are refused, 5 are accepted.
        if (duration < 5) refuse(400, 'اختر مدة من 5 دقائق إلى 8 ساعات.');
        // Compares the formatted start, so the same moment written in another way is still a
        // duplicate. The duration plays no part.
        if (slots.some((slot) => slot.offer === offerId && slot.at === iso(time))) {
          refuse(409, 'أضفت هذا الموعد من قبل.');
        }
        slots.push({ id: state.nextId(), offer: offerId, at: iso(time), duration });
      },

      'service.request'(me, body) {
        const { id: offerId, seller, currency } = offerOr404(state, body.offer);
        if (seller === me.id) refuse(400, 'لا يمكنك طلب خدمة من نفسك.');
        if (hasBlocked(state, seller, me.id)) {
          refuse(403, 'لا يمكنك طلب خدمة من هذا البائع.');
        }
        // The type and the description can refuse while this object is being built, which is
        // before it is added to the list.
        const service: StoredService = {
          id: state.nextId(),
          offer: offerId,
          type: readChoice(SERVICE_TYPES, body.type),
          description: textUpTo(body.description, 4000) || refuse(400, 'صف الجهاز والمشكلة.'),
          status: 'requested',
          quote: 0,
          currency,
          provider: seller,
          customer: me.id,
          history: [{ at: iso(state.now()), status: 'requested' }],
        };
        // The newest service comes first, and `dataFor` keeps that order.
        services.unshift(service);
        notifyOtherSide(me.id, service, 'طلب خدمة جديد');
      },

      'service.transition'(me, { id, status, quote }) {
        const { service, side } = ownService(me, id);
        // The requested status is only searched for among the steps open to this side, so the body
        // can't set a status of its own choice.
        const step = stepsFor(SERVICE_STEPS, service.status, side, undefined).find(
          ({ to }) => to === status,
        );
        if (!step) return refuse(409, 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.');
        if (step.to === 'quoted') {
          const price = numberOf(quote);
          // A price of 0 is allowed. Fractions and unreadable values are refused before the
          // service changes.
          if (!Number.isSafeInteger(price) || price < 0) refuse(400, 'اكتب قيمة العرض.');
          service.quote = price;
        }
        service.status = step.to;
        service.history.push({ at: iso(state.now()), status: step.to });
        // The `!` relies on `NOTICE_TITLES` having a title for each status that a step leads to. A
        // new step there needs a new title here.
        notifyOtherSide(me.id, service, NOTICE_TITLES[step.to]!);
      },

      'service.book'(me, body) {
        const { service, side } = ownService(me, body.id);
        if (side !== 'customer' || service.status !== BOOKABLE_STATUS) {
          refuse(409, 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.');
        }
        const slot = slots.find(
          ({ id, offer }) => String(id) === String(body.slot) && offer === service.offer,
        );
        // A slot that this service already holds counts as taken too, so booking it again is
        // refused.
        if (!slot || isTaken(slot.id) || (timeOf(slot.at) ?? 0) <= state.now()) {
          return refuse(409, 'لم يعد هذا الموعد متاحًا.');
        }
        // Because the status stays the same, the customer can book another slot later. That
        // replaces the link, and the earlier slot is free again.
        service.slot = slot.id;
        notifyOtherSide(me.id, service, 'حُجز موعد خدمة');
      },
    },

    // Slots that are free and still to come go to every member, but services only to their two
    // sides.
    dataFor: ({ id: myId }) => ({
      slots: slots.filter((slot) => slot.at > iso(state.now()) && !isTaken(slot.id)),
      services: services
        .filter((service) => sideOf(service, myId))
        .map(({ slot, ...service }) => {
          // A service without a booked slot finds nothing here, so its appointment becomes null.
          // The slot's id is replaced by its time and duration.
          const { at, duration } = slots.find((bookedSlot) => bookedSlot.id === slot) ?? {};
          return {
            ...service,
            appointment: at && duration ? { at, duration } : null,
          };
        }),
    }),
  };
}

/**
 * There is no title for `requested`, since `service.request` starts in that status and sends its
 * own title.
 */
const NOTICE_TITLES: Partial<Record<string, string>> = {
  quoted: 'وصلك عرض سعر للخدمة',
  accepted: 'قُبل عرض السعر',
  working: 'بدأ العمل على جهازك',
  ready: 'جهازك جاهز للاستلام',
  completed: 'استُلم الجهاز',
  cancelled: 'أُلغي طلب الخدمة',
};

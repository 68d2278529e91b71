import type { SpecialistsState } from '@/core/wire/specialists/document';
import { timeOf } from '@/lib/dates';
import { numberOf } from '@/lib/digits';
import { stepsFor } from '@/lib/steps';
import { BOOKABLE, SERVICE_STEPS, SERVICE_TYPES, sideOf } from '@/specialists/services/steps';

import { iso, refuse, textUpTo } from '../http';
import { notify } from '../notices';
import { hasBlocked, type Account, type State } from '../state';
import type { StoredService } from './data';
import { offerOr404 } from './devices';
import type { SpecialistPart } from './part';
import { amount, oneOf } from './typed';

/** Repairs, installations and trade-ins between the seller of a device and a customer. */
export function servicePart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'slots' | 'services'>> {
  const { slots, services } = state.specialists;
  const { offers } = state.studio;

  const isTaken = (slot: number) => services.some((one) => one.slot === slot);

  function ownService({ id: me }: Account, id: unknown) {
    const service = services.find((one) => String(one.id) === String(id));
    const side = service ? sideOf(service, me) : null;
    return service && side ? { service, side } : refuse(404, 'طلب الخدمة غير موجود.');
  }

  function tell(from: number, { customer, provider, offer }: StoredService, title: string) {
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
      'service.slot'(me, sent) {
        const { id: offer, seller } = offerOr404(state, sent.offer);
        if (seller !== me.id) refuse(403, 'هذا الجهاز ليس لك.');
        const at = timeOf(sent.at) ?? refuse(400, 'اكتب موعدًا صحيحًا.');
        const duration = amount(sent.duration, { most: 480 });
        if (at <= state.now()) refuse(400, 'اختر موعدًا قادمًا.');
        if (duration < 5) refuse(400, 'اختر مدة من 5 دقائق إلى 8 ساعات.');
        if (slots.some((slot) => slot.offer === offer && slot.at === iso(at))) {
          refuse(409, 'أضفت هذا الموعد من قبل.');
        }
        slots.push({ id: state.nextId(), offer, at: iso(at), duration });
      },

      'service.request'(me, sent) {
        const { id: offer, seller, currency } = offerOr404(state, sent.offer);
        if (seller === me.id) refuse(400, 'لا يمكنك طلب خدمة من نفسك.');
        if (hasBlocked(state, seller, me.id)) {
          refuse(403, 'لا يمكنك طلب خدمة من هذا البائع.');
        }
        const made: StoredService = {
          id: state.nextId(),
          offer,
          type: oneOf(SERVICE_TYPES, sent.type),
          description: textUpTo(sent.description, 4000) || refuse(400, 'صف الجهاز والمشكلة.'),
          status: 'requested',
          quote: 0,
          currency,
          provider: seller,
          customer: me.id,
          history: [{ at: iso(state.now()), status: 'requested' }],
        };
        services.unshift(made);
        tell(me.id, made, 'طلب خدمة جديد');
      },

      'service.transition'(me, { id, status, quote }) {
        const { service, side } = ownService(me, id);
        const step = stepsFor(SERVICE_STEPS, service.status, side, undefined).find(
          ({ to }) => to === status,
        );
        if (!step) return refuse(409, 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.');
        if (step.to === 'quoted') {
          const price = numberOf(quote);
          if (!Number.isSafeInteger(price) || price < 0) refuse(400, 'اكتب قيمة العرض.');
          service.quote = price;
        }
        service.status = step.to;
        service.history.push({ at: iso(state.now()), status: step.to });
        tell(me.id, service, NEWS[step.to]!);
      },

      'service.book'(me, sent) {
        const { service, side } = ownService(me, sent.id);
        if (side !== 'customer' || service.status !== BOOKABLE) {
          refuse(409, 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.');
        }
        const slot = slots.find(({ id }) => String(id) === String(sent.slot));
        const isFree = slot && slot.offer === service.offer && !isTaken(slot.id);
        if (!isFree || (timeOf(slot.at) ?? 0) <= state.now()) {
          return refuse(409, 'لم يعد هذا الموعد متاحًا.');
        }
        service.slot = slot.id;
        tell(me.id, service, 'حُجز موعد خدمة');
      },
    },

    dataFor: ({ id }) => ({
      slots: slots.filter((slot) => slot.at > iso(state.now()) && !isTaken(slot.id)),
      services: services
        .filter((service) => sideOf(service, id))
        .map(({ slot, ...service }) => {
          const { at, duration } = slots.find((one) => one.id === slot) ?? {};
          return {
            ...service,
            appointment: at && duration ? { at, duration } : null,
          };
        }),
    }),
  };
}

const NEWS: Partial<Record<string, string>> = {
  quoted: 'وصلك عرض سعر للخدمة',
  accepted: 'قُبل عرض السعر',
  working: 'بدأ العمل على جهازك',
  ready: 'جهازك جاهز للاستلام',
  completed: 'استُلم الجهاز',
  cancelled: 'أُلغي طلب الخدمة',
};

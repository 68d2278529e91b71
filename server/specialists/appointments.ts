import type { SpecialistsState } from '@/core/wire/specialists/document';
import { timeOf } from '@/lib/dates';
import { stepsFor } from '@/lib/steps';
import { APPOINTMENT_STEPS, sideOf } from '@/specialists/appointments/steps';

import { idOf, iso, refuse, text } from '../http';
import { listingOr404 } from '../listing/listings';
import { notify } from '../notices';
import { hasBlocked, type State } from '../state';
import type { StoredAppointment } from './data';
import type { SpecialistPart } from './part';
import { mayReview } from './reviewers';

/** Viewings, services and interviews that members arrange about a listing. */
export function appointmentPart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'appointments'>> {
  const { appointments, applications } = state.specialists;

  function tell(to: number, from: number, title: string, { listing }: StoredAppointment) {
    notify(state, to, {
      title,
      body: state.listings.get(listing)?.title ?? '',
      route: '/specialists?section=appointments',
      kind: 'business',
      tab: 'business',
      icon: 'calendar',
      from,
    });
  }

  return {
    actions: {
      'appointment.create'(me, sent) {
        const listing = listingOr404(state, sent.listing);
        const at = timeOf(sent.at) ?? refuse(400, 'اكتب موعدًا صحيحًا.');
        const duration = Number(text(sent.duration) || sent.duration);
        if (at <= state.now()) refuse(400, 'اختر موعدًا قادمًا.');
        if (!(duration >= 5 && duration <= 480)) refuse(400, 'اختر مدة من 5 دقائق إلى 8 ساعات.');

        const interview = sent.kind === 'interview';
        const guest = interview ? (idOf(sent.guest) ?? 0) : me.id;
        const host = interview ? me.id : listing.sellerId;
        if (interview) {
          const invited = applications.find(
            (one) => one.listing === listing.id && one.candidate === guest && !one.withdrawn,
          );
          if (!invited || !mayReview(state, invited, me.id)) {
            refuse(403, 'يمكنك دعوة من تقدّم إلى وظيفتك فقط.');
          }
        } else if (host === me.id) {
          refuse(400, 'لا يمكنك طلب موعد من نفسك.');
        } else if (hasBlocked(state, host, me.id)) {
          refuse(403, 'لا يمكنك طلب موعد من هذا المعلن.');
        }

        const isDuplicate = appointments.some(
          (one) =>
            one.listing === listing.id &&
            one.guest === guest &&
            one.at === iso(at) &&
            (one.status === 'proposed' || one.status === 'confirmed'),
        );
        if (isDuplicate) refuse(409, 'سبق طلب هذا الموعد.');

        const clientKind = sent.kind === 'service' ? 'service' : 'viewing';
        const made: StoredAppointment = {
          id: state.nextId(),
          listing: listing.id,
          kind: interview ? 'interview' : clientKind,
          at: iso(at),
          duration,
          place: text(sent.place).slice(0, 1000),
          note: text(sent.note).slice(0, 4000),
          status: 'proposed',
          host,
          guest,
          guestName: state.accounts.get(guest)?.name ?? '',
          asked: state.now(),
        };
        appointments.unshift(made);
        tell(
          interview ? guest : host,
          me.id,
          interview ? 'دعوة إلى مقابلة' : 'طلب معاينة جديد',
          made,
        );
      },

      'appointment.respond'(me, { id, status }) {
        const found = appointments.find((one) => String(one.id) === String(id));
        const side = found ? sideOf(found, me.id) : null;
        if (!found || !side) return refuse(404, 'الموعد غير موجود.');
        const facts = { at: found.at, now: iso(state.now()) };
        const step = stepsFor(APPOINTMENT_STEPS, found.status, side, facts).find(
          ({ to }) => to === status,
        );
        if (!step) return refuse(409, 'تغيّرت حالة الموعد، ولم تعد هذه الخطوة ممكنة.');
        found.status = step.to;
        if (side === 'asked') found.answered ??= state.now();
        const other = me.id === found.host ? found.guest : found.host;
        if (other) tell(other, me.id, NEWS[step.to]!, found);
      },
    },

    dataFor: ({ id }) => ({
      appointments: appointments
        .filter(({ host, guest }) => host === id || guest === id)
        .map(({ asked: _asked, answered: _answered, ...appointment }) => appointment),
    }),
  };
}

const NEWS: Partial<Record<string, string>> = {
  confirmed: 'تأكد موعدك',
  cancelled: 'أُلغي موعدك',
  done: 'اكتمل موعدك',
};

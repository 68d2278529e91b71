/*
 * Creates appointments about listings, moves them from status to status and shows members the ones
 * they take part in. All of this works on the one list in state.specialists, newest first. A new
 * appointment is checked for time, duration, permission and duplicates before it is stored as
 * proposed, and the other side is notified. Later answers go through the steps that
 * APPOINTMENT_STEPS gives the caller's side, and again the other side hears of it.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { timeOf } from '@/lib/dates';
import { numberOf } from '@/lib/digits';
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

  function notifyMember(to: number, from: number, title: string, { listing }: StoredAppointment) {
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

  /** Only those who decide on an application can invite its candidate to an interview. */
  function checkInvitation(myId: number, listingId: number, guestId: number): void {
    // A withdrawn application gives no right to invite. The caller passes 0 for a guest id that
    // can't be read, and it is looked up like any other id.
    const application = applications.find(
      ({ listing, candidate, withdrawn }) =>
        listing === listingId && candidate === guestId && !withdrawn,
    );
    // A missing application and a caller who may not decide on it get the same answer.
    if (!application || !mayReview(state, application, myId)) {
      refuse(403, 'يمكنك دعوة من تقدّم إلى وظيفتك فقط.');
    }
  }

  function checkRequest(myId: number, hostId: number): void {
    if (hostId === myId) refuse(400, 'لا يمكنك طلب موعد من نفسك.');
    if (hasBlocked(state, hostId, myId)) refuse(403, 'لا يمكنك طلب موعد من هذا المعلن.');
  }

  return {
    actions: {
      'appointment.create'(me, body) {
        const listing = listingOr404(state, body.listing);
        const time = timeOf(body.at) ?? refuse(400, 'اكتب موعدًا صحيحًا.');
        const duration = numberOf(body.duration);
        // The comparison includes equality, so a time that is exactly now is refused as well.
        if (time <= state.now()) refuse(400, 'اختر موعدًا قادمًا.');
        // The range is tested positively and then negated so that NaN is refused, too: every
        // comparison with NaN is false. Both limits are allowed: 5 and 480 pass, 4 and 481 don't.
        if (!(duration >= 5 && duration <= 480)) refuse(400, 'اختر مدة من 5 دقائق إلى 8 ساعات.');

        const isInterview = body.kind === 'interview';
        // The roles swap by kind. In an interview the caller is the host and names the guest;
        // otherwise the caller is the guest and the listing's seller is the host, and a guest in
        // the body is ignored.
        const guest = isInterview ? (idOf(body.guest) ?? 0) : me.id;
        const host = isInterview ? me.id : listing.sellerId;
        if (isInterview) checkInvitation(me.id, listing.id, guest);
        else checkRequest(me.id, host);

        // Only open appointments count, so the same time can be requested again after a
        // cancellation. Comparing the normalized time instead of the text in the body lets two
        // spellings of one instant match. Kind and duration play no part.
        const isDuplicate = appointments.some(
          (appointment) =>
            appointment.listing === listing.id &&
            appointment.guest === guest &&
            appointment.at === iso(time) &&
            (appointment.status === 'proposed' || appointment.status === 'confirmed'),
        );
        if (isDuplicate) refuse(409, 'سبق طلب هذا الموعد.');

        // An unknown kind isn't refused but becomes a viewing: 'service' stays 'service', while
        // 'visit' or a missing kind gives 'viewing'.
        const clientKind = body.kind === 'service' ? 'service' : 'viewing';
        const appointment: StoredAppointment = {
          id: state.nextId(),
          listing: listing.id,
          kind: isInterview ? 'interview' : clientKind,
          at: iso(time),
          duration,
          place: text(body.place).slice(0, 1000),
          note: text(body.note).slice(0, 4000),
          status: 'proposed',
          host,
          guest,
          guestName: state.accounts.get(guest)?.name ?? '',
          askedAt: state.now(),
        };
        // Adding at the front keeps the list newest first.
        appointments.unshift(appointment);
        notifyMember(
          isInterview ? guest : host,
          me.id,
          isInterview ? 'دعوة إلى مقابلة' : 'طلب معاينة جديد',
          appointment,
        );
      },

      'appointment.respond'(me, { id, status }) {
        // Ids are compared as strings, so a request may send 12 or "12".
        const appointment = appointments.find(
          (appointment) => String(appointment.id) === String(id),
        );
        const side = appointment ? sideOf(appointment, me.id) : null;
        // Outsiders get the same answer as for an unknown id, so they can't tell whether the
        // appointment exists.
        if (!appointment || !side) return refuse(404, 'الموعد غير موجود.');
        const facts = { at: appointment.at, now: iso(state.now()) };
        // The request names only the status it wants. Whether that is possible is decided from the
        // stored status, the caller's side and the time, so a request made from an outdated screen
        // ends in the 409 below.
        const step = stepsFor(APPOINTMENT_STEPS, appointment.status, side, facts).find(
          ({ to }) => to === status,
        );
        if (!step) return refuse(409, 'تغيّرت حالة الموعد، ولم تعد هذه الخطوة ممكنة.');
        appointment.status = step.to;
        // Only the first answer of the asked side is kept, because the response time is measured
        // from it. If they confirm after 10 minutes and take another step two days later, the
        // answer time stays at 10 minutes.
        if (side === 'asked') appointment.answeredAt ??= state.now();
        const recipient = me.id === appointment.host ? appointment.guest : appointment.host;
        // The `!` hides a missing title from the type checker, so a new target status in
        // APPOINTMENT_STEPS needs an entry in NOTICE_TITLES.
        if (recipient) notifyMember(recipient, me.id, NOTICE_TITLES[step.to]!, appointment);
      },
    },

    // The two times serve the response figures and are taken out of each copy before it is sent;
    // the stored appointments keep them.
    dataFor: ({ id: myId }) => ({
      appointments: appointments
        .filter(({ host, guest }) => host === myId || guest === myId)
        .map(({ askedAt: _askedAt, answeredAt: _answeredAt, ...appointment }) => appointment),
    }),
  };
}

const NOTICE_TITLES: Partial<Record<string, string>> = {
  confirmed: 'تأكد موعدك',
  cancelled: 'أُلغي موعدك',
  done: 'اكتمل موعدك',
};

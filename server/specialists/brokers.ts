/*
 * Builds the brokers' public profiles from saved texts, active property listings, viewings and
 * reviews. The figures are calculated on each read and never stored, so they follow changes to
 * listings and appointments by themselves. A guest can review a viewing once it is done, and the
 * stored review is what takes that viewing off the guest's list. The broker list is the same for
 * every viewer; only the reviewable viewings depend on who asks.
 */
import type { BrokerProfile } from '@/core/wire/specialists/brokers';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { timeOf } from '@/lib/dates';
import { DAY } from '@/lib/durations';
import { average, median } from '@/lib/figures';

import { sectionOf } from '../categories';
import { idOf, refuse, textUpTo } from '../http';
import { notify } from '../notices';
import { sellerName } from '../records';
import type { State } from '../state';
import type { StoredAppointment } from './data';
import { readLink } from './formFields';
import type { SpecialistPart } from './part';

/** The response time is shown only from this number of answers on, since fewer say little. */
const MIN_ANSWERS = 3;

/** People who advertise property: their profiles, figures and reviews. */
export function brokerPart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'brokers' | 'brokerReviewable'>> {
  const { appointments, brokers, brokerReviews, properties } = state.specialists;

  // A listing that no longer exists isn't property, so its viewings drop out of the figures and
  // can't be reviewed.
  const isProperty = (id: number) => {
    const listing = state.listings.get(id);
    return listing !== undefined && sectionOf(listing.sub).cat.slug === 'real-estate';
  };

  const viewings = () =>
    appointments.filter(({ kind, listing }) => kind === 'viewing' && isProperty(listing));

  /** The guest's past viewings that they haven't reviewed yet. */
  const reviewableViewings = (guestId: number) =>
    viewings().filter(
      (viewing) =>
        viewing.guest === guestId &&
        viewing.status === 'done' &&
        !brokerReviews.some(({ appointment }) => appointment === viewing.id),
    );

  function brokerOf(ownerId: number): BrokerProfile {
    // The window is measured by the date of the viewing, not of the request, and has no upper end:
    // a viewing planned for next week already counts as an appointment.
    const since = state.now() - 90 * DAY;
    // A date that can't be read becomes 0 and so falls before the window.
    const recentViewings = viewings().filter(
      ({ host, at }) => host === ownerId && (timeOf(at) ?? 0) >= since,
    );
    // Unlike the viewings, reviews count whatever their age.
    const reviews = brokerReviews.filter((review) => review.owner === ownerId);
    const listings = [...state.listings.values()].filter(
      ({ id, sellerId, status }) => sellerId === ownerId && status === 'active' && isProperty(id),
    );
    // Without reviews the rating is null, so that no average is taken of an empty list. Otherwise
    // it is rounded to one decimal: 5, 4 and 4 average 4.33, which becomes 43 after multiplying
    // and rounding, then 4.3. The published reviews leave out the ids of the owner and the
    // appointment.
    return {
      owner: ownerId,
      profile: brokers.get(ownerId) ?? null,
      listings: listings.length,
      confirmedAvailable: listings.filter(({ id }) => {
        const { available, availableAt } = properties.get(id) ?? {};
        // Only an explicit false rules a listing out, but the confirmation must also be at most 30
        // days old. An old one therefore stops counting without any change to the record.
        return available !== false && (timeOf(availableAt) ?? 0) >= state.now() - 30 * DAY;
      }).length,
      appointments: recentViewings.length,
      completed: recentViewings.filter(({ status }) => status === 'done').length,
      cancelled: recentViewings.filter(({ status }) => status === 'cancelled').length,
      ...responseTimeOf(recentViewings),
      rating: reviews.length
        ? Math.round(average(reviews.map(({ rating }) => rating)) * 10) / 10
        : null,
      reviews: reviews.map(({ owner: _owner, appointment: _appointment, ...review }) => review),
    };
  }

  return {
    actions: {
      'broker.save'({ id: myId }, body) {
        // Replaces the whole profile. A missing name is refused while the new object is being
        // built, before the old profile is touched.
        brokers.set(myId, {
          name: textUpTo(body.name, 500) || refuse(400, 'اكتب اسم المكتب أو المعلن.'),
          about: textUpTo(body.about, 2000),
          areas: textUpTo(body.areas, 500),
          languages: textUpTo(body.languages, 500),
          license: textUpTo(body.license, 500),
          website: readLink(textUpTo(body.website, 500)),
        });
      },

      'broker.remove': ({ id: myId }) => void brokers.delete(myId),

      'broker.review'(me, body) {
        // Searching only the reviewable viewings covers several rules at once: the viewing is the
        // caller's own, about property, done and not reviewed yet. Breaking any of them leads to
        // the same 409.
        const viewing = reviewableViewings(me.id).find(
          ({ id }) => String(id) === String(body.appointment),
        );
        // An appointment can lack a host, and then the review would have no owner.
        if (!viewing?.host) return refuse(409, 'لا يمكن تقييم هذا الموعد.');
        // A rating that can't be read becomes 0 and fails the range check.
        const rating = idOf(body.rating) ?? 0;
        if (rating < 1 || rating > 5) refuse(400, 'اختر تقييمًا من 1 إلى 5.');
        // The appointment id links the review to its viewing; reviewableViewings relies on it to
        // prevent a second review.
        brokerReviews.unshift({
          id: state.nextId(),
          appointment: viewing.id,
          owner: viewing.host,
          authorName: sellerName(me),
          rating,
          body: textUpTo(body.body, 1000),
          reply: '',
        });
        notify(state, viewing.host, {
          title: 'تقييم جديد لموعد معاينة',
          body: state.listings.get(viewing.listing)?.title ?? '',
          route: '/broker',
          kind: 'business',
          tab: 'business',
          icon: 'star',
          from: me.id,
        });
      },

      'broker.reply'(me, body) {
        const review = brokerReviews.find(({ id }) => String(id) === String(body.id));
        // For an unknown id the owner is undefined, which never equals the caller's id, so one
        // check covers both a missing review and someone else's.
        if (review?.owner !== me.id) return refuse(404, 'هذا التقييم غير موجود.');
        // Each review has one reply, and a later one replaces it.
        review.reply = textUpTo(body.reply, 1000);
      },
    },

    dataFor({ id: myId }) {
      const propertySellers = [...state.listings.values()]
        .filter((listing) => listing.status === 'active' && isProperty(listing.id))
        .map(({ sellerId }) => sellerId);
      // The set lists a member once, even with a saved profile and several listings. Saved
      // profiles come first, and members without one still appear while they have an active
      // property listing.
      return {
        brokers: [...new Set([...brokers.keys(), ...propertySellers])].map(brokerOf),
        brokerReviewable: reviewableViewings(myId).map(
          ({ id: appointment, host = 0, listing, at }) => ({
            id: appointment,
            host,
            listing,
            at,
          }),
        ),
      };
    },
  };
}

function responseTimeOf(appointments: readonly StoredAppointment[]) {
  // Unanswered requests yield an empty array, which flatMap drops. Answers after 4, 10 and 60
  // minutes plus one open request give a sample of 3 and a median of 10; with only two answers the
  // median is null, but the sample still says 2.
  const minutes = appointments.flatMap(({ askedAt, answeredAt }) =>
    answeredAt === undefined ? [] : Math.round((answeredAt - askedAt) / 60_000),
  );
  return {
    responseMinutes: minutes.length >= MIN_ANSWERS ? median(minutes) : null,
    responseSample: minutes.length,
  };
}

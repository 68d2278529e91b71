/*
 * Runs the booking calendars: owners save settings and block days, guests request nights, and both
 * move a booking through its steps. All calendars sit in one map in memory, and a listing has an
 * entry there only after seeding or a first save. Requests and blocks are checked against the
 * taken days, and accepting a request checks them again, because pending requests may overlap.
 * Most changes answer with a fresh calendar made for the caller, which hides other people's
 * bookings.
 */
import { STAY_SUBS } from '@/classifieds/verticals';
import type { OwnerBooking, StayAnswer, StayCalendar, StayRange } from '@/core/wire/stay';
import { isDay } from '@/lib/dates';
import { counted } from '@/locale/counted';
import { addDays, nightsOf, overlap } from '@/tools/stay/days';
import { rangeText } from '@/tools/stay/rangeText';
import { stayStepsFor, type StayRole, type StayStatus } from '@/tools/stay/steps';

import { cairoDay, member, refuse, text, type Call } from '../http';
import { listingOr404, ownListing } from '../listing/listings';
import { notify } from '../notices';
import { listingByTitle } from '../seed/listingByTitle';
import { idOfPerson } from '../seed/people';
import { SEEDED_STAYS } from '../seed/stays';
import { hasBlocked, type Account, type Listing, type State } from '../state';

/**
 * Differs from the wire type in that the guest is an id; calendarFor swaps it for the current name
 * when the owner looks.
 */
interface Booking extends Omit<OwnerBooking, 'guest' | 'status'> {
  /** The guest's account id. */
  guest: number;
  status: StayStatus;
}

type Settings = Pick<
  StayCalendar,
  'enabled' | 'nightlyPrice' | 'minNights' | 'maxGuests' | 'rules'
>;

interface Stay extends Settings {
  blocks: StayCalendar['blocks'];
  /** The newest first. */
  bookings: Booking[];
}

type Body = Record<string, unknown>;

/**
 * Limits the day of departure, so the whole stay must lie within it.
 */
const MAX_DAYS_AHEAD = 400;
const NOT_FREE = 'هذه التواريخ محجوزة أو مغلقة. اختر تواريخ أخرى.';

/** Booking calendars of homes that are let by the night. */
export function stays(state: State) {
  // A function rather than a value, so that the day moves on while the server runs.
  const today = () => cairoDay(state.now());
  /** By listing id. */
  const staysByListing = new Map<number, Stay>(
    SEEDED_STAYS.map((seed) => [listingByTitle(state, seed.titleStart).id, seededStay(seed)]),
  );

  // Runs while the map above is being filled, so today must be declared before that map. The
  // seed's day offsets become fixed dates at that moment.
  function seededStay(seed: (typeof SEEDED_STAYS)[number]): Stay {
    const { nightlyPrice, minNights, maxGuests, rules, blocks, bookings } = seed;
    const range = (from: number, to: number) => ({
      start: addDays(today(), from),
      end: addDays(today(), to),
    });
    return {
      enabled: true,
      nightlyPrice,
      minNights,
      maxGuests,
      rules,
      blocks: blocks.map(([from, to, note]) => ({ id: state.nextId(), ...range(from, to), note })),
      bookings: bookings.map(({ guest, days, note = '', reason = '', ...booking }) => ({
        id: state.nextId(),
        ...range(...days),
        ...booking,
        guest: idOfPerson(guest),
        note,
        reason,
      })),
    };
  }

  // Builds what one viewer may see. Everyone gets the taken ranges without ids or notes, the owner
  // gets all blocks and bookings, and guests get their own bookings. With no viewer, the guest
  // comparison is against undefined and matches nothing.
  function calendarFor(listing: Listing, viewer: Account | null): StayCalendar {
    const stay = staysByListing.get(listing.id);
    // A listing without a calendar shows the default settings; configured tells the two cases
    // apart.
    const { blocks, bookings, ...settings } = stay ?? NEW_STAY;
    const isOwner = viewer?.id === listing.sellerId;
    return {
      title: listing.title,
      mine: isOwner,
      configured: stay !== undefined,
      ...settings,
      today: today(),
      busy: takenRanges(stay ?? NEW_STAY).map(({ start, end }) => ({ start, end })),
      blocks: isOwner ? blocks : [],
      bookings: isOwner
        ? bookings.map((booking) => ({
            ...booking,
            guest: state.accounts.get(booking.guest)?.name ?? '',
          }))
        : [],
      myBookings: bookings
        .filter(({ guest }) => guest === viewer?.id)
        .map(({ id, start, end, status, reason }) => ({ id, start, end, status, reason })),
    };
  }

  /** The caller's own listing, if its subcategory has a booking calendar. */
  function ownHome(call: Call, id: unknown): Listing {
    const listing = ownListing(state, call, id);
    return STAY_SUBS.includes(listing.sub)
      ? listing
      : refuse(400, 'تقويم الحجز للإقامات القصيرة فقط.');
  }

  const savedStay = ({ id }: Listing): Stay =>
    staysByListing.get(id) ?? refuse(409, 'احفظ إعدادات الحجز أولًا.');

  function readRange({ start, end }: Body): StayRange {
    // Days are texts compared as texts, which needs the year first and padded numbers. Equal days
    // are refused because such a stay has no night.
    if (!isDay(start) || !isDay(end) || start >= end) {
      return refuse(400, 'اختر يوم الوصول ثم يوم المغادرة.');
    }
    // Arriving today is allowed.
    if (start < today()) refuse(400, 'اختر تواريخ قادمة.');
    if (end > addDays(today(), MAX_DAYS_AHEAD)) refuse(400, 'اختر تواريخ خلال سنة من الآن.');
    return { start, end };
  }

  function saveSettings(listing: Listing, body: Body): void {
    // Saving replaces only the settings; blocks and bookings carry over.
    const { blocks, bookings } = staysByListing.get(listing.id) ?? NEW_STAY;
    // The object is complete before it enters the map, so a refused number leaves the old settings
    // untouched. The lists are copied because NEW_STAY's are shared: requestStay adds to bookings
    // in place, and without the copy one home's request would show up in every new calendar.
    staysByListing.set(listing.id, {
      enabled: body.enabled === true,
      nightlyPrice: wholeOrRefuse(body.nightlyPrice),
      minNights: Math.max(1, wholeOrRefuse(body.minNights)),
      maxGuests: wholeOrRefuse(body.maxGuests),
      rules: text(body.rules).slice(0, 1000),
      blocks: [...blocks],
      bookings: [...bookings],
    });
  }

  function blockDays(stay: Stay, body: Body): void {
    const range = readRange(body);
    // Pending requests don't stand in the way of a block; the owner just can't accept them
    // afterwards.
    if (takenRanges(stay).some((takenRange) => overlap(takenRange, range))) refuse(409, NOT_FREE);
    const block = { id: state.nextId(), ...range, note: text(body.note).slice(0, 120) };
    // The new block overlaps no other, so its start equals none of theirs and the comparison needs
    // no case for a tie.
    stay.blocks = [...stay.blocks, block].sort((a, b) => (a.start < b.start ? -1 : 1));
  }

  function requestStay(call: Call, body: Body): StayAnswer {
    const guest = member(call);
    const listing = listingOr404(state, body.listing);
    const stay = staysByListing.get(listing.id);
    if (listing.sellerId === guest.id) refuse(400, 'لا يمكنك الحجز في إعلانك.');
    // Both cases give the same answer, so a guest can't tell from it that the seller has blocked
    // them.
    if (hasBlocked(state, listing.sellerId, guest.id) || listing.status !== 'active') {
      refuse(403, 'لا يمكنك الحجز في هذا الإعلان.');
    }
    // Covers a missing calendar as well as one that is switched off.
    if (!stay?.enabled) return refuse(409, 'لا يستقبل هذا الإعلان حجوزات الآن.');
    const range = readRange(body);
    // Zero guests count as one.
    const guests = Math.max(1, wholeOrRefuse(body.guests));
    // From day 1 to day 3 is two nights, which is enough for a minimum of two.
    if (nightsOf(range) < stay.minNights) {
      refuse(400, `أقل مدة للحجز ${counted(stay.minNights, 'ليلة')}.`);
    }
    // A maximum of 0 means no limit.
    if (stay.maxGuests && guests > stay.maxGuests) {
      refuse(400, `أقصى عدد للضيوف ${stay.maxGuests}.`);
    }
    if (takenRanges(stay).some((takenRange) => overlap(takenRange, range))) refuse(409, NOT_FREE);
    // Looks only at this guest's requests. Other guests may ask for the same nights, and the owner
    // picks one.
    const hasPendingRequest = stay.bookings.some(
      (booking) =>
        booking.guest === guest.id && booking.status === 'pending' && overlap(booking, range),
    );
    if (hasPendingRequest) refuse(409, 'لديك طلب على هذه التواريخ ينتظر رد المالك.');
    // Added at the front to keep the newest first.
    stay.bookings.unshift({
      id: state.nextId(),
      ...range,
      guest: guest.id,
      guests,
      status: 'pending',
      note: text(body.note).slice(0, 500),
      reason: '',
    });
    notifyMember(listing, listing.sellerId, guest.id, 'طلب حجز جديد', range);
    return {
      calendar: calendarFor(listing, guest),
      message: 'وصل طلبك إلى المالك، وسنخبرك حين يرد.',
    };
  }

  function takeStep(call: Call, action: string, body: Body): StayAnswer {
    const viewer = member(call);
    const listing = listingOr404(state, body.listing);
    const stay = staysByListing.get(listing.id);
    const booking = stay?.bookings.find(({ id }) => id === body.id);
    // Whoever isn't the seller counts as a guest here; the next check then demands that the
    // booking is theirs.
    const role: StayRole = listing.sellerId === viewer.id ? 'owner' : 'guest';
    // Someone else's booking gets the same 404 as an unknown id, so ids can't be probed.
    if (!stay || !booking || (role === 'guest' && booking.guest !== viewer.id)) {
      return refuse(404, 'طلب الحجز غير موجود.');
    }
    // The role and current status decide which steps exist. The decision must match too: a cancel
    // sent without one fits only a step that has none.
    const nextStep = stayStepsFor(role, booking.status).find(
      (possibleStep) => possibleStep.action === action && possibleStep.decision === body.decision,
    );
    if (!nextStep) return refuse(409, 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.');
    if (nextStep.to === 'accepted') {
      if (booking.start < today()) refuse(409, 'فات موعد هذا الطلب.');
      // The days may have been taken since the request. If two guests ask for days 12 to 14 and 13
      // to 15, accepting the first makes the second fail here. The booking can't collide with
      // itself, as it isn't accepted yet.
      if (takenRanges(stay).some((takenRange) => overlap(takenRange, booking)))
        refuse(409, NOT_FREE);
    }
    // Nothing is changed until all checks have passed, so a refusal leaves the booking as it was.
    booking.status = nextStep.to;
    if (nextStep.to === 'declined') booking.reason = text(body.reason).slice(0, 300);
    // The notice goes to the other side: the guest when the owner acts, the seller when the guest
    // does.
    const recipient = role === 'owner' ? booking.guest : listing.sellerId;
    notifyMember(listing, recipient, viewer.id, NOTICE_TITLES[nextStep.to], booking);
    return {
      calendar: calendarFor(listing, viewer),
      ...(nextStep.to === 'cancelled' && { message: 'أُلغي الحجز وأُبلغ الطرف الآخر.' }),
    };
  }

  function notifyMember(
    listing: Listing,
    to: number,
    from: number,
    title: string,
    range: StayRange,
  ) {
    notify(state, to, {
      title,
      body: `${rangeText(range)}\n${listing.title}`,
      route: `/stay?listing=${listing.id}`,
      kind: 'orders',
      tab: 'orders',
      priority: 1,
      image: listing.images[0] ?? null,
      from,
    });
  }

  /** An action of the owner on the calendar, which returns the changed calendar. */
  const ownerAction =
    (change: (listing: Listing, body: Body) => void) =>
    (call: Call, body: Body): StayAnswer => {
      // Ownership and subcategory are checked before the change runs, so the change functions
      // don't repeat it.
      const listing = ownHome(call, body.listing);
      change(listing, body);
      // Read after the change, so that the answer shows its effect.
      return { calendar: calendarFor(listing, member(call)) };
    };

  return {
    /** The calendar's state for the listing's page; null without a calendar. */
    stateOf({ id }: Listing) {
      const stay = staysByListing.get(id);
      return stay ? { enabled: stay.enabled } : null;
    },
    views: {
      stay: (call: Call) =>
        calendarFor(listingOr404(state, call.req.query('listing')), call.get('viewer')),
    },
    actions: {
      'stay.save': ownerAction(saveSettings),
      'stay.block': ownerAction((listing, body) => blockDays(savedStay(listing), body)),
      'stay.unblock': ownerAction((listing, { id }) => {
        const stay = savedStay(listing);
        // An unknown id removes nothing and still answers with the calendar.
        stay.blocks = stay.blocks.filter((block) => block.id !== id);
      }),
      'stay.request': requestStay,
      'stay.respond': (call: Call, body: Body) => takeStep(call, 'stay.respond', body),
      'stay.cancel': (call: Call, body: Body) => takeStep(call, 'stay.cancel', body),
    },
  };
}

/**
 * Stands in for a calendar that was never saved. It is one shared object, so code that changes a
 * stay must work on a copy.
 */
const NEW_STAY: Stay = {
  enabled: false,
  nightlyPrice: 0,
  minNights: 1,
  maxGuests: 0,
  rules: '',
  blocks: [],
  bookings: [],
};

const NOTICE_TITLES: Record<StayStatus, string> = {
  pending: 'طلب حجز جديد',
  accepted: 'قبل المالك طلب حجزك',
  declined: 'اعتذر المالك عن طلب حجزك',
  cancelled: 'أُلغي حجز',
};

/** Days that can't be booked. Requests block none until they are accepted. */
const takenRanges = ({ blocks, bookings }: Stay): StayRange[] => [
  ...blocks,
  ...bookings.filter(({ status }) => status === 'accepted'),
];

/**
 * Accepts only real numbers: "3", 1.5, -1 and NaN are refused, and 0 passes. Callers that need at
 * least 1 raise it themselves.
 */
function wholeOrRefuse(value: unknown): number {
  const isWhole = typeof value === 'number' && Number.isSafeInteger(value) && value >= 0;
  return isWhole ? value : refuse(400, 'راجع الأرقام.');
}

import { STAY_SUBS } from '@/classifieds/verticals';
import type { StayAnswer, StayBooking, StayCalendar, StayRange } from '@/core/wire/stay';
import { isDay } from '@/lib/dates';
import { counted } from '@/locale/counted';
import { addDays, nightsOf, overlap } from '@/tools/stay/days';
import { rangeText } from '@/tools/stay/rangeText';
import { stayStepsFor, type StayRole, type StayStatus } from '@/tools/stay/steps';

import { cairoDay, member, refuse, text, type Call } from '../http';
import { listingOr404, ownListing } from '../listing/listings';
import { notify } from '../notices';
import { idOfPerson } from '../seed/people';
import { SEEDED_STAYS } from '../seed/stays';
import { listingByTitle } from '../seed/listingByTitle';
import { hasBlocked, type Account, type Listing, type State } from '../state';

interface Booking extends Omit<StayBooking, 'guest' | 'status'> {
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

const MAX_DAYS_AHEAD = 400;
const TAKEN = 'هذه التواريخ محجوزة أو مغلقة. اختر تواريخ أخرى.';

/** Booking calendars of homes that are let by the night. */
export function stays(state: State) {
  const today = () => cairoDay(state.now());
  /** By listing id. */
  const all = new Map<number, Stay>(
    SEEDED_STAYS.map((seed) => [listingByTitle(state, seed.titleStart).id, of(seed)]),
  );

  function of(seed: (typeof SEEDED_STAYS)[number]): Stay {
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

  function calendar(listing: Listing, viewer: Account | null): StayCalendar {
    const stay = all.get(listing.id);
    const { blocks, bookings, ...settings } = stay ?? NEW;
    const mine = viewer?.id === listing.sellerId;
    return {
      title: listing.title,
      mine,
      configured: stay !== undefined,
      ...settings,
      today: today(),
      busy: taken(stay ?? NEW).map(({ start, end }) => ({ start, end })),
      blocks: mine ? blocks : [],
      bookings: mine
        ? bookings.map((one) => ({ ...one, guest: state.accounts.get(one.guest)?.name ?? '' }))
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

  const ofOwn = ({ id }: Listing): Stay => all.get(id) ?? refuse(409, 'احفظ إعدادات الحجز أولًا.');

  function rangeOf({ start, end }: Body): StayRange {
    if (!isDay(start) || !isDay(end) || start >= end) {
      return refuse(400, 'اختر يوم الوصول ثم يوم المغادرة.');
    }
    if (start < today()) refuse(400, 'اختر تواريخ قادمة.');
    if (end > addDays(today(), MAX_DAYS_AHEAD)) refuse(400, 'اختر تواريخ خلال سنة من الآن.');
    return { start, end };
  }

  function save(listing: Listing, sent: Body): void {
    const { blocks, bookings } = all.get(listing.id) ?? NEW;
    all.set(listing.id, {
      enabled: sent.enabled === true,
      nightlyPrice: whole(sent.nightlyPrice),
      minNights: Math.max(1, whole(sent.minNights)),
      maxGuests: whole(sent.maxGuests),
      rules: text(sent.rules).slice(0, 1000),
      blocks: [...blocks],
      bookings: [...bookings],
    });
  }

  function close(stay: Stay, sent: Body): void {
    const range = rangeOf(sent);
    if (taken(stay).some((one) => overlap(one, range))) refuse(409, TAKEN);
    const block = { id: state.nextId(), ...range, note: text(sent.note).slice(0, 120) };
    stay.blocks = [...stay.blocks, block].sort((a, b) => (a.start < b.start ? -1 : 1));
  }

  function request(call: Call, sent: Body): StayAnswer {
    const guest = member(call);
    const listing = listingOr404(state, sent.listing);
    const stay = all.get(listing.id);
    if (listing.sellerId === guest.id) refuse(400, 'لا يمكنك الحجز في إعلانك.');
    if (hasBlocked(state, listing.sellerId, guest.id) || listing.status !== 'active') {
      refuse(403, 'لا يمكنك الحجز في هذا الإعلان.');
    }
    if (!stay?.enabled) return refuse(409, 'لا يستقبل هذا الإعلان حجوزات الآن.');
    const range = rangeOf(sent);
    const guests = Math.max(1, whole(sent.guests));
    if (nightsOf(range) < stay.minNights) {
      refuse(400, `أقل مدة للحجز ${counted(stay.minNights, 'ليلة')}.`);
    }
    if (stay.maxGuests && guests > stay.maxGuests) {
      refuse(400, `أقصى عدد للضيوف ${stay.maxGuests}.`);
    }
    if (taken(stay).some((one) => overlap(one, range))) refuse(409, TAKEN);
    const again = stay.bookings.some(
      (one) => one.guest === guest.id && one.status === 'pending' && overlap(one, range),
    );
    if (again) refuse(409, 'لديك طلب على هذه التواريخ ينتظر رد المالك.');
    stay.bookings.unshift({
      id: state.nextId(),
      ...range,
      guest: guest.id,
      guests,
      status: 'pending',
      note: text(sent.note).slice(0, 500),
      reason: '',
    });
    tell(listing, listing.sellerId, guest.id, 'طلب حجز جديد', range);
    return {
      calendar: calendar(listing, guest),
      message: 'وصل طلبك إلى المالك، وسنخبرك حين يرد.',
    };
  }

  function step(call: Call, action: string, sent: Body): StayAnswer {
    const viewer = member(call);
    const listing = listingOr404(state, sent.listing);
    const stay = all.get(listing.id);
    const booking = stay?.bookings.find(({ id }) => id === sent.id);
    const role: StayRole = listing.sellerId === viewer.id ? 'owner' : 'guest';
    if (!stay || !booking || (role === 'guest' && booking.guest !== viewer.id)) {
      return refuse(404, 'طلب الحجز غير موجود.');
    }
    const wanted = stayStepsFor(role, booking.status).find(
      (one) => one.action === action && one.decision === sent.decision,
    );
    if (!wanted) return refuse(409, 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.');
    if (wanted.to === 'accepted') {
      if (booking.start < today()) refuse(409, 'فات موعد هذا الطلب.');
      if (taken(stay).some((one) => overlap(one, booking))) refuse(409, TAKEN);
    }
    booking.status = wanted.to;
    if (wanted.to === 'declined') booking.reason = text(sent.reason).slice(0, 300);
    const other = role === 'owner' ? booking.guest : listing.sellerId;
    tell(listing, other, viewer.id, NEWS[wanted.to], booking);
    return {
      calendar: calendar(listing, viewer),
      ...(wanted.to === 'cancelled' && { message: 'أُلغي الحجز وأُبلغ الطرف الآخر.' }),
    };
  }

  function tell(listing: Listing, to: number, from: number, title: string, range: StayRange) {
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
    (change: (listing: Listing, sent: Body) => void) =>
    (call: Call, sent: Body): StayAnswer => {
      const listing = ownHome(call, sent.listing);
      change(listing, sent);
      return { calendar: calendar(listing, member(call)) };
    };

  return {
    /** The calendar's state for the listing's page; null without a calendar. */
    stateOf({ id }: Listing) {
      const stay = all.get(id);
      return stay ? { enabled: stay.enabled } : null;
    },
    views: {
      stay: (call: Call) =>
        calendar(listingOr404(state, call.req.query('listing')), call.get('viewer')),
    },
    actions: {
      'stay.save': ownerAction(save),
      'stay.block': ownerAction((listing, sent) => close(ofOwn(listing), sent)),
      'stay.unblock': ownerAction((listing, { id }) => {
        const stay = ofOwn(listing);
        stay.blocks = stay.blocks.filter((block) => block.id !== id);
      }),
      'stay.request': request,
      'stay.respond': (call: Call, sent: Body) => step(call, 'stay.respond', sent),
      'stay.cancel': (call: Call, sent: Body) => step(call, 'stay.cancel', sent),
    },
  };
}

const NEW: Stay = {
  enabled: false,
  nightlyPrice: 0,
  minNights: 1,
  maxGuests: 0,
  rules: '',
  blocks: [],
  bookings: [],
};

const NEWS: Record<StayStatus, string> = {
  pending: 'طلب حجز جديد',
  accepted: 'قبل المالك طلب حجزك',
  declined: 'اعتذر المالك عن طلب حجزك',
  cancelled: 'أُلغي حجز',
};

/** Days that can't be booked. Requests block none until they are accepted. */
const taken = ({ blocks, bookings }: Stay): StayRange[] => [
  ...blocks,
  ...bookings.filter(({ status }) => status === 'accepted'),
];

function whole(value: unknown): number {
  const fits = typeof value === 'number' && Number.isSafeInteger(value) && value >= 0;
  return fits ? value : refuse(400, 'راجع الأرقام.');
}

/*
 * Keeps what owners declare about their property, and their private notes on people who asked for
 * a viewing. Both are stored in one unit per listing, so each action must carry over the half that
 * it doesn't change. Each action first confirms that the member owns the listing and that it is in
 * the real-estate category. On reading, owners get the full unit, while others get a copy without
 * the unit number and the notes.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { PropertyUnit } from '@/core/wire/specialists/properties';
import { LEAD_STAGES } from '@/specialists/properties/leadStages';

import { idOf, iso, refuse, textUpTo } from '../http';
import type { State } from '../state';
import { readChoice, readLink, readNumber } from './formFields';
import { ownListingIn } from './listings';
import type { SpecialistPart } from './part';

/** Owners' details about their property, and their notes on people who viewed it. */
export function propertyPart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'properties' | 'discovery'>> {
  const { properties, appointments } = state.specialists;

  return {
    actions: {
      'property.save'(me, body) {
        const { id: listingId } = ownListingIn(state, 'real-estate', me, body.listing);
        // The old unit is needed because saving replaces the whole object. Only the availability,
        // its confirmation time and the notes are carried over; other fields left out of the body
        // are not kept.
        const oldUnit = properties.get(listingId);
        const unit: PropertyUnit = {
          listing: listingId,
          project: textUpTo(body.project, 1000),
          building: textUpTo(body.building, 1000),
          unit: textUpTo(body.unit, 1000),
          totalPrice: readNumber(body.totalPrice) || refuse(400, 'اكتب السعر الإجمالي.'),
          deposit: readNumber(body.deposit),
          fees: readNumber(body.fees),
          commission: readNumber(body.commission),
          refundableSecurity: readNumber(body.refundableSecurity),
          recurringFees: readNumber(body.recurringFees),
          paymentMonths: readNumber(body.paymentMonths, { most: 600 }),
          floorPlan: readLink(body.floorPlan),
          tour: readLink(body.tour),
          features: textUpTo(body.features, 4000),
          available: typeof body.available === 'boolean' ? body.available : oldUnit?.available,
          availableAt:
            body.confirmAvailability === true
              ? iso(state.now())
              : (oldUnit?.availableAt ?? undefined),
          leadNotes: oldUnit?.leadNotes ?? [],
        };
        // A deposit equal to the price is allowed. With a price of 21,000, a deposit of 30,000 is
        // refused, and the stored unit stays as it was.
        if (unit.deposit > unit.totalPrice)
          refuse(400, 'لا يمكن أن يزيد المقدم على السعر الإجمالي.');
        properties.set(listingId, unit);
      },

      'property.lead'(me, body) {
        const { id: listingId } = ownListingIn(state, 'real-estate', me, body.listing);
        // An id that can't be read becomes 0 and goes through the same lookup as any other.
        const guestId = idOf(body.guest) ?? 0;
        // The viewing must be for this very listing. One at another property of the same owner
        // isn't enough.
        const hasViewing = appointments.some(
          (appointment) =>
            appointment.listing === listingId &&
            appointment.kind === 'viewing' &&
            appointment.guest === guestId,
        );
        if (!hasViewing) refuse(404, 'لم يطلب هذا العميل معاينة.');
        const note = {
          user: guestId,
          stage: readChoice(LEAD_STAGES, body.stage),
          note: textUpTo(body.note, 4000),
        };
        // Owners can write notes before they describe the property. The spread makes a new object,
        // so the shared `UNDECLARED` is not changed.
        const unit = properties.get(listingId) ?? { ...UNDECLARED, listing: listingId };
        // There is one note per visitor: the new one replaces the old and goes to the end.
        // `filter` returns a new array, which also keeps the shared empty list in `UNDECLARED`
        // empty.
        const otherNotes = unit.leadNotes.filter((lead) => lead.user !== guestId);
        properties.set(listingId, { ...unit, leadNotes: [...otherNotes, note] });
      },
    },

    dataFor: ({ id: myId }) => ({
      properties: [...properties.values()].flatMap((unit) => {
        // Ownership is looked up in the current listing, not stored in the unit. If the listing is
        // gone, nobody counts as its owner.
        if (state.listings.get(unit.listing)?.sellerId === myId) return unit;
        // A price of 0 means that the owner has only written notes so far, because `property.save`
        // refuses 0. Such a unit is left out for others, as `flatMap` drops the empty array.
        return unit.totalPrice ? { ...unit, unit: '', leadNotes: [] } : [];
      }),
      discovery: { personal: state.interests.get(myId)?.personal ?? false },
    }),
  };
}

/** A property that its owner hasn't described yet. They can already keep notes on its visitors. */
export const UNDECLARED: Omit<PropertyUnit, 'listing'> = {
  project: '',
  building: '',
  unit: '',
  totalPrice: 0,
  deposit: 0,
  fees: 0,
  commission: 0,
  refundableSecurity: 0,
  recurringFees: 0,
  paymentMonths: 0,
  floorPlan: '',
  tour: '',
  features: '',
  leadNotes: [],
};

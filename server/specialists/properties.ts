import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { PropertyUnit } from '@/core/wire/specialists/properties';
import { LEAD_STAGES } from '@/specialists/properties/leadStages';

import { idOf, iso, refuse, textUpTo } from '../http';
import type { State } from '../state';
import type { SpecialistPart } from './part';
import { ownListingIn } from './listings';
import { readAmount, readLink, oneOf } from './typed';

/** Owners' details about their property, and their notes on people who viewed it. */
export function propertyPart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'properties' | 'discovery'>> {
  const { properties, appointments } = state.specialists;

  return {
    actions: {
      'property.save'(me, body) {
        const { id: listing } = ownListingIn(state, 'real-estate', me, body.listing);
        const before = properties.get(listing);
        const unit: PropertyUnit = {
          listing,
          project: textUpTo(body.project, 1000),
          building: textUpTo(body.building, 1000),
          unit: textUpTo(body.unit, 1000),
          totalPrice: readAmount(body.totalPrice) || refuse(400, 'اكتب السعر الإجمالي.'),
          deposit: readAmount(body.deposit),
          fees: readAmount(body.fees),
          commission: readAmount(body.commission),
          refundableSecurity: readAmount(body.refundableSecurity),
          recurringFees: readAmount(body.recurringFees),
          paymentMonths: readAmount(body.paymentMonths, { most: 600 }),
          floorPlan: readLink(body.floorPlan),
          tour: readLink(body.tour),
          features: textUpTo(body.features, 4000),
          available: typeof body.available === 'boolean' ? body.available : before?.available,
          availableAt:
            body.confirmAvailability === true
              ? iso(state.now())
              : (before?.availableAt ?? undefined),
          leadNotes: before?.leadNotes ?? [],
        };
        if (unit.deposit > unit.totalPrice)
          refuse(400, 'لا يمكن أن يزيد المقدم على السعر الإجمالي.');
        properties.set(listing, unit);
      },

      'property.lead'(me, body) {
        const { id: listing } = ownListingIn(state, 'real-estate', me, body.listing);
        const user = idOf(body.guest) ?? 0;
        const hasViewing = appointments.some(
          (appointment) =>
            appointment.listing === listing &&
            appointment.kind === 'viewing' &&
            appointment.guest === user,
        );
        if (!hasViewing) refuse(404, 'لم يطلب هذا العميل معاينة.');
        const note = {
          user,
          stage: oneOf(LEAD_STAGES, body.stage),
          note: textUpTo(body.note, 4000),
        };
        const unit = properties.get(listing) ?? { ...UNDECLARED, listing };
        const otherNotes = unit.leadNotes.filter((lead) => lead.user !== user);
        properties.set(listing, { ...unit, leadNotes: [...otherNotes, note] });
      },
    },

    dataFor: ({ id }) => ({
      properties: [...properties.values()].flatMap((unit) => {
        if (state.listings.get(unit.listing)?.sellerId === id) return unit;
        return unit.totalPrice ? { ...unit, unit: '', leadNotes: [] } : [];
      }),
      discovery: { personal: state.interests.get(id)?.personal ?? false },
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

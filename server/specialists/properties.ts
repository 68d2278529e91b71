import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { PropertyUnit } from '@/core/wire/specialists/properties';
import { LEAD_STAGES } from '@/specialists/properties/leadStages';

import { idOf, iso, refuse, textUpTo } from '../http';
import type { State } from '../state';
import type { SpecialistPart } from './part';
import { ownIn } from './listings';
import { amount, link, oneOf } from './typed';

/** Owners' details about their property, and their notes on people who viewed it. */
export function propertyPart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'properties' | 'discovery'>> {
  const { properties, appointments } = state.specialists;

  return {
    actions: {
      'property.save'(me, sent) {
        const { id: listing } = ownIn(state, 'real-estate', me, sent.listing);
        const before = properties.get(listing);
        const unit: PropertyUnit = {
          listing,
          project: textUpTo(sent.project, 1000),
          building: textUpTo(sent.building, 1000),
          unit: textUpTo(sent.unit, 1000),
          totalPrice: amount(sent.totalPrice) || refuse(400, 'اكتب السعر الإجمالي.'),
          deposit: amount(sent.deposit),
          fees: amount(sent.fees),
          commission: amount(sent.commission),
          refundableSecurity: amount(sent.refundableSecurity),
          recurringFees: amount(sent.recurringFees),
          paymentMonths: amount(sent.paymentMonths, { most: 600 }),
          floorPlan: link(sent.floorPlan),
          tour: link(sent.tour),
          features: textUpTo(sent.features, 4000),
          available: typeof sent.available === 'boolean' ? sent.available : before?.available,
          availableAt:
            sent.confirmAvailability === true
              ? iso(state.now())
              : (before?.availableAt ?? undefined),
          leadNotes: before?.leadNotes ?? [],
        };
        if (unit.deposit > unit.totalPrice)
          refuse(400, 'لا يمكن أن يزيد المقدم على السعر الإجمالي.');
        properties.set(listing, unit);
      },

      'property.lead'(me, sent) {
        const { id: listing } = ownIn(state, 'real-estate', me, sent.listing);
        const user = idOf(sent.guest) ?? 0;
        const visits = appointments.some(
          (one) => one.listing === listing && one.kind === 'viewing' && one.guest === user,
        );
        if (!visits) refuse(404, 'لم يطلب هذا العميل معاينة.');
        const note = {
          user,
          stage: oneOf(LEAD_STAGES, sent.stage),
          note: textUpTo(sent.note, 4000),
        };
        const unit = properties.get(listing) ?? { ...UNDECLARED, listing };
        const others = unit.leadNotes.filter((lead) => lead.user !== user);
        properties.set(listing, { ...unit, leadNotes: [...others, note] });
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

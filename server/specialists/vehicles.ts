import type { SpecialistsState } from '@/core/wire/specialists/document';
import { VEHICLE_CHECKS } from '@/specialists/checks';

import { refuse, textUpTo } from '../http';
import { listingOr404 } from '../listing/listings';
import type { State } from '../state';
import type { SpecialistPart } from './part';
import { inspect, stillWaiting } from './inspection';
import { ownIn } from './listings';
import { amount, checks, day } from './typed';

export function vehiclePart(state: State): SpecialistPart<Pick<SpecialistsState, 'vehicles'>> {
  const { vehicles } = state.specialists;

  return {
    actions: {
      'vehicle.save'(me, sent) {
        const { id: listing } = ownIn(state, 'cars', me, sent.listing);
        const before = vehicles.get(listing);
        vehicles.set(listing, {
          listing,
          odometer: amount(sent.odometer, { most: 5_000_000 }),
          inspectedAt: day(sent.inspectedAt),
          lastService: day(sent.lastService),
          defects: textUpTo(sent.defects, 4000),
          privateVin: textUpTo(sent.privateVin, 100),
          checks: checks(VEHICLE_CHECKS, sent.checks),
          ...stillWaiting(before),
        });
      },

      'vehicle.request'({ id: asker }, sent) {
        const { id: key, title, sellerId: seller } = listingOr404(state, sent.listing);
        if (!vehicles.has(key)) refuse(409, 'لم يضف البائع تقرير حالة السيارة بعد.');
        inspect(state, vehicles, { key, title, route: '/vehicles', seller, asker });
      },
    },

    dataFor: ({ id }) => ({
      vehicles: [...vehicles.values()].map((report) => ({
        ...report,
        privateVin: state.listings.get(report.listing)?.sellerId === id ? report.privateVin : '',
      })),
    }),
  };
}

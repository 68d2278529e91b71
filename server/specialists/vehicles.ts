/*
 * Keeps a condition report for cars, stored by listing id in `state.specialists.vehicles`. Sellers
 * write a report with `vehicle.save`, and `vehicle.request` starts an inspection on a listing that
 * already has one. `dataFor` sends out the stored reports, with the private VIN blanked for other
 * members.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { VEHICLE_CHECKS } from '@/specialists/checks';

import { refuse, textUpTo } from '../http';
import { listingOr404 } from '../listing/listings';
import type { State } from '../state';
import { readChecks, readDay, readNumber } from './formFields';
import { pendingInspection, simulateInspection } from './inspection';
import { ownListingIn } from './listings';
import type { SpecialistPart } from './part';

export function vehiclePart(state: State): SpecialistPart<Pick<SpecialistsState, 'vehicles'>> {
  const { vehicles } = state.specialists;

  return {
    actions: {
      'vehicle.save'(me, body) {
        const { id: listingId } = ownListingIn(state, 'cars', me, body.listing);
        const oldReport = vehicles.get(listingId);
        // The whole report is replaced, not merged. The fields are read before `set` runs, so if a
        // reader throws, the old report stays. The inspection fields come last and are worked out
        // from the old report, which is undefined on a first save.
        vehicles.set(listingId, {
          listing: listingId,
          odometer: readNumber(body.odometer, { most: 5_000_000 }),
          inspectedAt: readDay(body.inspectedAt),
          lastService: readDay(body.lastService),
          defects: textUpTo(body.defects, 4000),
          privateVin: textUpTo(body.privateVin, 100),
          checks: readChecks(VEHICLE_CHECKS, body.checks),
          ...pendingInspection(oldReport),
        });
      },

      'vehicle.request'({ id: asker }, body) {
        const { id: key, title, sellerId: seller } = listingOr404(state, body.listing);
        if (!vehicles.has(key)) refuse(409, 'لم يضف البائع تقرير حالة السيارة بعد.');
        simulateInspection(state, vehicles, { key, title, route: '/vehicles', seller, asker });
      },
    },

    // If the listing is gone, its seller is undefined and matches no member, so the VIN stays
    // blank.
    dataFor: ({ id: myId }) => ({
      vehicles: [...vehicles.values()].map((report) => ({
        ...report,
        privateVin: state.listings.get(report.listing)?.sellerId === myId ? report.privateVin : '',
      })),
    }),
  };
}

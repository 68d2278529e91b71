/*
 * Puts car prices, garages and part search together as one topic, and keeps the cars that each
 * part fits. The `fitments` map starts from seed data, `saveFitments` replaces a listing's entry,
 * and the part search reads it through `fitmentsOf`. Because the search gets that function and not
 * a copy of the lists, a saved list counts from the next search on.
 */
import type { Hono } from 'hono';

import { makeNames, modelNames, validYear } from '@/classifieds/carMakes';
import { PARTS_SUBS } from '@/classifieds/verticals';
import type { PartFitment } from '@/core/wire/autos';
import { isRecord, uniqueBy } from '@/lib/collections';

import { orRefuse, refuse, text, type Call, type HonoEnv } from '../http';
import { listingOr404, ownListing } from '../listing/listings';
import { listingByTitle } from '../seed/listingByTitle';
import { FITMENTS } from '../seed/topics';
import type { State } from '../state';
import { carPrices } from './carPrices';
import { garages } from './garages';
import { partSearch } from './partSearch';
import { topicRoutes } from './topic';

const MAX_FITMENTS = 60;

/** Routes for car prices, the cars that a part fits, and the cars that members saved. */
export function autos(state: State): Hono<HonoEnv> {
  // The keys come from listings found by title, so the seed listings must be in `state` before
  // this runs.
  const fitments = new Map<number, PartFitment[]>(
    FITMENTS.map(({ titleStart, fits }) => [listingByTitle(state, titleStart).id, fits]),
  );
  const fitmentsOf = (listingId: number) => fitments.get(listingId) ?? [];
  const garage = garages(state);
  const search = partSearch(state, fitmentsOf);

  // Replaces the listing's whole list. Saving an empty one makes the part search fall back on the
  // listing's text.
  function saveFitments(call: Call, { listing: id, items }: Record<string, unknown>) {
    const listing = ownListing(state, call, id);
    if (!PARTS_SUBS.includes(listing.sub)) refuse(400, 'هذه الأداة لقطع الغيار فقط.');
    if (!Array.isArray(items) || items.length > MAX_FITMENTS) {
      return refuse(400, 'قائمة التوافق غير صالحة.');
    }
    // Comparing as JSON works because `readFitment` builds its keys in a fixed order. The limit
    // above counts entries before duplicates are dropped.
    const checkedFitments = uniqueBy(items.map(readFitment), (fitment) => JSON.stringify(fitment));
    fitments.set(listing.id, checkedFitments);
    return { items: checkedFitments };
  }

  return topicRoutes(
    'autos',
    {
      ...carPrices(state),
      fitments: (call) => ({
        items: fitmentsOf(listingOr404(state, call.req.query('listing')).id),
      }),
      garage: garage.list,
      parts(call) {
        const { vehicle, q = '', part = '' } = call.req.query();
        const viewer = call.get('viewer');
        // A car takes precedence over a part number, and `q` only narrows the search by car.
        return vehicle
          ? search.forCar(viewer, garage.car(call, vehicle), q)
          : search.byNumber(viewer, part);
      },
    },
    {
      'fitments.save': saveFitments,
      'garage.add': garage.add,
      'garage.remove': garage.remove,
    },
  );
}

function readFitment(value: unknown): PartFitment {
  const fitment = isRecord(value) ? value : {};
  const make = text(fitment.make);
  const model = text(fitment.model);
  // The model may be left empty, but one that is given must belong to the make.
  if (!makeNames().includes(make) || (model && !modelNames(make).includes(model))) {
    refuse(400, 'اختر الماركة والموديل من القائمة.');
  }
  // A year left out becomes 0, which the order check skips: 2015 to 0 passes, while 2018 to 2015
  // is refused.
  const readYear = (year: unknown) => (year ? orRefuse(() => validYear(year)) : 0);
  const yearFrom = readYear(fitment.yearFrom);
  const yearTo = readYear(fitment.yearTo);
  if (yearFrom && yearTo && yearFrom > yearTo) {
    refuse(400, 'لا يمكن أن تسبق سنة النهاية سنة البداية.');
  }
  return { make, model, yearFrom, yearTo };
}

import type { Hono } from 'hono';

import { makeNames, modelNames, validYear } from '@/catalog/carMakes';
import { PARTS_SUBS } from '@/catalog/verticals';
import type { CarPriceGuide, GarageCar, PartFitment } from '@/core/wire/autos';
import { isRecord, uniqueBy } from '@/lib/collections';

import { judged, member, refuse, text, type Call, type Caller } from '../http';
import { listingOr404, ownListing } from '../listings';
import { PEOPLE } from '../seed/people';
import { FITMENTS, GARAGES } from '../seed/topics';
import { titled } from '../seed/titled';
import type { Listing, State } from '../state';
import { topic } from './topic';
import { comparable, roundly, usual, type Usual } from './usualPrices';

const MOST_FITMENTS = 60;

/** What used cars cost, which cars a part fits, and the cars that members keep. */
export function autos(state: State): Hono<Caller> {
  const fitments = new Map<number, PartFitment[]>(
    FITMENTS.map(({ about, fits }) => [titled(state, about).id, fits]),
  );
  const people = Object.keys(PEOPLE);
  const garages = new Map<number, GarageCar[]>(
    GARAGES.map(({ owner, cars }) => [
      people.indexOf(owner) + 1,
      cars.map((car) => ({ id: state.nextId(), ...car })),
    ]),
  );

  function saveFitments(call: Call, { listing: id, items }: Record<string, unknown>) {
    const listing = ownListing(state, call, id);
    if (!PARTS_SUBS.includes(listing.sub)) refuse(400, 'هذه الأداة لقطع الغيار فقط.');
    if (!Array.isArray(items) || items.length > MOST_FITMENTS) {
      return refuse(400, 'قائمة التوافق غير صالحة.');
    }
    const checked = uniqueBy(items.map(fitmentOf), (fitment) => JSON.stringify(fitment));
    fitments.set(listing.id, checked);
    return { items: checked };
  }

  return topic(
    'autos',
    {
      guide: (call) => guide(state, listingOr404(state, call.req.query('listing'))),
      fitments: (call) => ({
        items: fitments.get(listingOr404(state, call.req.query('listing')).id) ?? [],
      }),
      garage: (call) => ({ items: garages.get(member(call).id) ?? [] }),
    },
    { 'fitments.save': saveFitments },
  );
}

function fitmentOf(sent: unknown): PartFitment {
  const { make: typedMake, model: typedModel, yearFrom, yearTo } = isRecord(sent) ? sent : {};
  const [make, model] = [text(typedMake), text(typedModel)];
  if (!makeNames().includes(make) || (model && !modelNames(make).includes(model))) {
    refuse(400, 'اختر الماركة والموديل من القائمة.');
  }
  const year = (value: unknown) => (value ? judged(() => validYear(value)) : 0);
  const [from, to] = [year(yearFrom), year(yearTo)];
  if (from && to && from > to) refuse(400, 'سنة البداية بعد سنة النهاية.');
  return { make, model, yearFrom: from, yearTo: to };
}

/** From cars of the same model: those of about the same year, else a few years around. */
function guide(state: State, listing: Listing): CarPriceGuide {
  const { brand, model, year } = listing.attrs;
  const like = comparable(state, listing).filter(
    ({ attrs }) => model && attrs.brand === brand && attrs.model === model,
  );
  const within = (years: number) =>
    like
      .filter(({ attrs }) => Math.abs(Number(attrs.year) - Number(year)) <= years)
      .map(({ price }) => price);
  const found = usual([
    ['نفس الموديل وسنة قريبة', within(1)],
    ['نفس الموديل بفارق سنوات', within(4)],
  ]);
  if (!found) return { ok: false, message: 'لا توجد سيارات مماثلة كافية لعرض السعر المعتاد.' };
  const { p25, p75, median, n, level } = found;
  return {
    ok: true,
    stats: { p25: roundly(p25), p75: roundly(p75), median: roundly(median) },
    rating: listing.price > 0 ? rate(listing.price, found) : null,
    n,
    level,
  };
}

function rate(price: number, { p25, median, p75 }: Usual) {
  const percent = Math.round((price / median - 1) * 100);
  return {
    label: price < p25 ? 'سعر أقل من المعتاد' : price > p75 ? 'سعر أعلى من المعتاد' : 'سعر عادل',
    detail:
      percent === 0
        ? 'قريب جدًا من الوسيط'
        : percent < 0
          ? `أقل من الوسيط بـ\u00A0${-percent}٪`
          : `أعلى من الوسيط بـ\u00A0${percent}٪`,
  };
}

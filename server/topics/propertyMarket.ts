/*
 * Answers three questions about property prices: what a home may be worth, how asking prices moved
 * by month, and what homes were finally sold for. Each request filters the list of homes, turns
 * the rest into prices per square metre and lets pickQuartiles summarise them. When that returns
 * nothing, the answer still carries the sample size and the required minimum, so that the page can
 * explain the gap. Nothing is stored here.
 */
import type { DealReferences, PriceTrend } from '@/core/wire/propertyMarket';
import type { ValueEstimate } from '@/core/wire/propertyTools';
import { isForRent } from '@/tools/property/model';

import { idOf, refuse, type Call } from '../http';
import { listingOr404 } from '../listing/listings';
import type { State } from '../state';
import { homeOf, homes, type Home } from './homes';
import { largestSampleSize, MIN_SAMPLE, pickQuartiles, roundPrice } from './usualPrices';

/** Estimates, price trends and sale prices of property. */
export function propertyMarket(state: State) {
  const listHomes = homes(state);

  /** Estimates a value from the prices per square metre of similar homes nearby. */
  function estimate(call: Call): ValueEstimate {
    // A listing in the query wins over described details, which are then ignored.
    const targetHome = call.req.query('listing') ? listedHome(call) : describedHome(call);
    // Past homes have no id, like a home that the visitor describes.
    const isTarget = ({ id }: Home) => id !== null && id === targetHome.id;
    // The area may differ by up to 30 percent. For a target of 100 m², a home of 120 gives 0.2 and
    // stays, while one of 140 gives 0.4 and drops out. A home with area 0 gives 1 and drops out
    // too, so the division by area below can't meet a zero. If the target's own area is 0, no home
    // passes.
    const similarHomes = listHomes().filter(
      (home) =>
        !isTarget(home) &&
        home.sub === targetHome.sub &&
        home.forRent === targetHome.forRent &&
        (!targetHome.rooms || home.rooms === targetHome.rooms) &&
        Math.abs(home.area / targetHome.area - 1) <= 0.3,
    );
    const groups = valuesByPlace(similarHomes, targetHome, ({ price, area }) => price / area);
    const metrePrices = pickQuartiles(groups);
    // Reports the largest group's size, to show how close the sample came to the minimum.
    if (!metrePrices) {
      return {
        ok: false,
        message: 'لا توجد إعلانات مماثلة كافية قريبة لتقدير القيمة.',
        n: largestSampleSize(groups),
        minSample: MIN_SAMPLE,
      };
    }
    // Prices per metre are scaled back to the whole home: a median of 20,000 for 100 m² gives
    // 2,000,000 before rounding.
    return {
      ok: true,
      low: roundPrice(metrePrices.p25 * targetHome.area),
      high: roundPrice(metrePrices.p75 * targetHome.area),
      estimate: roundPrice(metrePrices.median * targetHome.area),
      perM2: { median: Math.round(metrePrices.median) },
      n: metrePrices.n,
      level: metrePrices.level,
      note: 'تقدير من أسعار الطلب المعلنة، وليس تثمينًا معتمدًا.',
    };
  }

  type TargetHome = Pick<Home, 'id' | 'sub' | 'forRent' | 'gov' | 'city' | 'area' | 'rooms'>;

  /** The listing's home. The number of rooms is left out, so that more homes are similar. */
  const listedHome = (call: Call): TargetHome => ({
    ...homeOf(listingOr404(state, call.req.query('listing'))),
    rooms: '',
  });

  function describedHome(call: Call): TargetHome {
    const { sub = '', area, rooms = '' } = call.req.query();
    const metres = Number(area);
    // Written as a negated range so that NaN, from missing or non-numeric input, is refused as
    // well; area < 5 would let it pass.
    if (!(metres >= 5 && metres <= 100_000)) refuse(400, 'اكتب مساحة صحيحة بالمتر المربع.');
    const place = placeOf(call);
    if (!place.gov) refuse(400, 'اختر المحافظة.');
    return { id: null, sub, forRent: isForRent(sub), ...place, area: metres, rooms };
  }

  /** The homes of the requested subcategory and place; all if none is given. */
  function requestedHomes(call: Call): Home[] {
    const { sub } = call.req.query();
    const { gov, city } = placeOf(call);
    // Homes without an area are dropped because both callers divide by it.
    return listHomes().filter(
      (home) =>
        home.area > 0 &&
        (!sub || home.sub === sub) &&
        (!gov || home.gov === gov) &&
        (!city || home.city === city),
    );
  }

  function trends(call: Call): PriceTrend {
    const forRent = call.req.query('kind') === 'rent';
    const matchingHomes = requestedHomes(call).filter((home) => home.forRent === forRent);
    // At most 24 months are returned, and 12 when idOf yields no number.
    const monthCount = Math.min(24, idOf(call.req.query('months')) ?? 12);
    const series = lastMonths(state.now(), monthCount).map((month) => {
      const values = matchingHomes
        .filter(({ listedAt }) => monthOf(listedAt) === month)
        .map(({ price, area }) => price / area);
      // There is a single group, so its level name is unused. A month with too few values keeps
      // its place in the series with null stats and its count.
      const quartiles = pickQuartiles([['', values]]);
      return {
        month,
        stats: quartiles && { median: Math.round(quartiles.median), n: quartiles.n },
        n: values.length,
      };
    });
    // The change runs between the first and last months that have stats, which may lie inside the
    // requested period.
    const pricedMonths = series.filter(({ stats }) => stats);
    const [first, last] = [pricedMonths[0], pricedMonths.at(-1)];
    // With one priced month, first and last are the same object, and the change is null rather
    // than 0. Medians of 20,000 and 21,500 give 7.5.
    const change =
      first?.stats && last?.stats && first !== last
        ? percentChange(first.stats.median, last.stats.median)
        : null;
    return {
      unit: forRent ? 'ج.م في الشهر' : 'ج.م',
      change,
      from: first?.month ?? '',
      to: last?.month ?? '',
      series,
      note: 'من أسعار الطلب المعلنة حسب شهر النشر.',
      minSample: MIN_SAMPLE,
    };
  }

  function references(call: Call): DealReferences {
    const place = placeOf(call);
    const soldHomes = requestedHomes(call).filter(({ finalPrice }) => finalPrice);
    // The filter above guarantees a final price, and requestedHomes guarantees an area above 0.
    const values = soldHomes.map(({ finalPrice, area }) => Math.round(finalPrice! / area));
    // The level names the narrowest place that was asked for. The homes are already filtered to
    // it, so a small sample isn't widened to the governorate.
    let level = 'كل مصر';
    if (place.gov) level = 'المحافظة';
    if (place.city) level = 'المدينة';
    const quartiles = pickQuartiles([[level, values]]);
    return {
      stats: quartiles && {
        median: Math.round(quartiles.median),
        p25: Math.round(quartiles.p25),
        p75: Math.round(quartiles.p75),
        n: quartiles.n,
      },
      level,
      unit: 'ج.م للمتر',
      n: values.length,
      minSample: MIN_SAMPLE,
    };
  }

  return { estimate, trends, references };
}

const placeOf = (call: Call) => ({
  gov: idOf(call.req.query('gov')),
  city: idOf(call.req.query('city')),
});

/** The change between two prices in percent, with one decimal. */
const percentChange = (from: number, to: number) => Math.round((to / from - 1) * 1000) / 10;

/** The values of the homes in the same city, then those of all in the governorate. */
function valuesByPlace(
  similarHomes: readonly Home[],
  { gov, city }: Pick<Home, 'gov' | 'city'>,
  valueOf: (home: Home) => number,
): [level: string, values: number[]][] {
  // The city's homes aren't taken out here, so the two groups can overlap.
  const govValues = similarHomes.filter((home) => home.gov === gov).map(valueOf);
  // Without a city there is only the wider group to offer.
  if (!city) return [['في المحافظة نفسها', govValues]];
  const cityValues = similarHomes.filter((home) => home.city === city).map(valueOf);
  return [
    ['في المدينة نفسها', cityValues],
    ['في المحافظة نفسها', govValues],
  ];
}

/**
 * Takes "2026-05" from "2026-05-14T09:00:00.000Z". The month is in UTC, as in lastMonths; the two
 * must agree, because trends compares their texts.
 */
const monthOf = (time: number) => new Date(time).toISOString().slice(0, 7);

/** Months such as "2026-05", the oldest first. */
function lastMonths(now: number, count: number): string[] {
  const today = new Date(now);
  // Date.UTC carries negative months into the year before. In January 2026 with a count of 3, the
  // month numbers are -2, -1 and 0, which give "2025-11", "2025-12" and "2026-01". Using day 1
  // avoids skipping a short month when today is the 31st.
  return Array.from({ length: count }, (_, index) =>
    monthOf(Date.UTC(today.getUTCFullYear(), today.getUTCMonth() - (count - 1 - index), 1)),
  );
}

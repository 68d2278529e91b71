/**
 * From each row, the server invents last year's listings: `listingsPerMonth` for every month. The price is
 * per square metre; rents are for a month.
 */
export const PAST_PRICES: readonly [
  city: string,
  sub: string,
  perMetre: number,
  listingsPerMonth: number,
][] = [
  ['مدينة نصر', 'apartments-sale', 30_000, 4],
  ['المعادي', 'apartments-sale', 38_000, 3],
  ['مصر الجديدة', 'apartments-sale', 36_000, 3],
  ['التجمع الخامس', 'apartments-sale', 46_000, 4],
  ['الشروق', 'apartments-sale', 27_500, 3],
  ['الشيخ زايد', 'apartments-sale', 43_000, 3],
  ['6 أكتوبر', 'apartments-sale', 24_000, 3],
  ['حدائق الأهرام', 'apartments-sale', 16_500, 3],
  ['سموحة', 'apartments-sale', 38_000, 3],
  ['ميامي', 'apartments-sale', 21_000, 2],
  ['طنطا', 'apartments-sale', 15_000, 2],
  ['المنصورة', 'apartments-sale', 18_500, 2],
  ['مدينة نصر', 'apartments-rent', 112, 3],
  ['المعادي', 'apartments-rent', 175, 3],
  ['التجمع الخامس', 'apartments-rent', 205, 2],
  ['الدقي', 'apartments-rent', 150, 2],
  ['سموحة', 'apartments-rent', 135, 2],
  ['المنصورة', 'apartments-rent', 74, 1],
  ['الشيخ زايد', 'villas', 51_000, 1],
  ['التجمع الخامس', 'villas', 58_000, 2],
  ['مدينتي', 'townhouses', 49_000, 1],
  ['العين السخنة', 'chalets', 34_000, 2],
  ['التجمع الخامس', 'offices', 94_000, 1],
  ['وسط البلد', 'shops', 110_000, 1],
];

/** The share by which prices rose each month. */
export const MONTHLY_RISE = 0.014;

export const PAST_SIZES = [68, 85, 95, 110, 120, 135, 145, 160, 185];

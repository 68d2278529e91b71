import { PARTS_SUBS } from '@/classifieds/verticals';
import type { GarageCar, PartFitment } from '@/core/wire/autos';
import type { ListingDetail } from '@/core/wire/listing';
import type { ListingToolsInfo } from '@/core/wire/propertyTools';
import { asWritten } from '@/lib/ltr';
import { translate } from '@/locale/translate';

/** The panels that a listing has, by the category in the server's reply. */
export function panelsFor(
  { cat, sub }: Pick<ListingToolsInfo, 'cat' | 'sub'>,
  listing: Pick<ListingDetail, 'status' | 'currency'>,
  isMine: boolean,
) {
  const property = cat === 'real-estate';
  const cars = cat === 'cars';
  return {
    property,
    carSale: cars && sub === 'cars-sale',
    fitments: cars && PARTS_SUBS.includes(sub),
    deal: (property || cars) && isMine && listing.status === 'sold' && inPounds(listing),
    job: cat === 'jobs',
  };
}

/** True if the price is in Egyptian pounds, like all estimates, loans and final prices. */
export const inPounds = ({ currency = 'EGP' }: Pick<ListingDetail, 'currency'>) =>
  currency === 'EGP';

export const isCompatible = ({ make, model, year }: GarageCar, fitments: readonly PartFitment[]) =>
  fitments.some(
    (fitment) =>
      fitment.make === make &&
      (!fitment.model || fitment.model === model) &&
      (!fitment.yearFrom || year >= fitment.yearFrom) &&
      (!fitment.yearTo || year <= fitment.yearTo),
  );

/** "هيونداي إلنترا 2016–2020". `missingYear` replaces a missing first or last year. */
export function fitmentText(fitment: PartFitment, missingYear = '…'): string {
  const { make, model, yearFrom, yearTo } = fitment;
  const years = yearFrom || yearTo ? `${yearFrom || missingYear}–${yearTo || missingYear}` : '';
  return [translate(make), translate(model || '(كل الموديلات)'), years].filter(Boolean).join(' ');
}

export const carText = ({ nickname, make, model, year }: GarageCar): string =>
  `${nickname ? asWritten(nickname) : `${translate(make)} ${translate(model)}`} ${year}`;

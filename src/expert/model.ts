import type { ExpertCandidate, ExpertRecord } from '@/core/wire/specialists/expert';
import { hasKey } from '@/lib/collections';
import { matcher } from '@/locale/matcher';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { amountText, totalCandidate } from './calculators';
import { EXPERT_SECTORS, sectorFor } from './sectors';
import type { ExpertField, ExpertSector } from './sectors/notation';

/** The filter of the list of sectors. An empty string matches everything. */
export interface SectorFilter {
  cat: string;
  sector: string;
  search: string;
}

export function sectorsFor(filter: SectorFilter): ExpertSector[] {
  const matchesSearch = matcher(filter.search);
  return EXPERT_SECTORS.filter(
    (sector) =>
      isInCategory(sector, filter.cat) &&
      (!filter.sector || sector.id === filter.sector) &&
      (matchesSearch(sector.name) || matchesSearch(sector.intro)),
  );
}

const isInCategory = (sector: ExpertSector, cat: string) =>
  !cat || !sector.cat || sector.cat === cat;

/** The files of a category with their sectors. Files of a sector that the app doesn't know are left out. */
export const filesFor = (files: readonly ExpertRecord[], cat: string) =>
  files.flatMap((file) => {
    const sector = sectorFor(file.sector);
    return sector && isInCategory(sector, cat) ? [{ file, sector }] : [];
  });

/** The fields in which the candidates differ. */
export const differingFields = (
  fields: readonly ExpertField[],
  candidates: readonly ExpertCandidate[],
): ExpertField[] =>
  fields.filter(({ key }) => new Set(candidates.map(({ values }) => values[key] ?? '')).size > 1);

/** Whether a candidate is within the budget; undefined if its price or the budget is unknown. */
export function isAffordable(
  { budget }: Pick<ExpertRecord, 'budget'>,
  candidate: ExpertCandidate,
): boolean | undefined {
  const total = totalCandidate(candidate);
  return budget === undefined || total === undefined ? undefined : total <= budget;
}

/** An amount in a file's currency: "1,234.5 EGP". */
export const priceIn = (currency: string, amount: number | undefined): string =>
  amount === undefined ? 'غير معلوم' : `${amountText(amount)} ${currency}`;

export const countTicked = ({ checks }: Pick<ExpertRecord, 'checks'>): number =>
  Object.values(checks).filter(Boolean).length;

/** The name of a stage, in the user's language. */
export function stageName({ stages }: ExpertSector, stage: number): string {
  const name = stages[stage] ?? '';
  return say(name, hasKey(OWN_ENGLISH, name) ? OWN_ENGLISH[name] : translate(name));
}

/** The English for words that mean something else on other pages. */
const OWN_ENGLISH = {
  مغلقة: 'Closed',
  'طلب تفاصيل': 'Request details',
};

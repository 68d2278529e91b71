import type { ExpertSector } from './sectors/notation';
import { SHOPPING } from './sectors/shopping';
import { TRADE_AND_LIFE } from './sectors/tradeAndLife';
import { WORK_AND_HOME } from './sectors/workAndHome';

/** Every kind of decision file, in the order in which they are listed. */
export const EXPERT_SECTORS: readonly ExpertSector[] = [
  ...WORK_AND_HOME,
  ...SHOPPING,
  ...TRADE_AND_LIFE,
];

export const sectorFor = (id: string): ExpertSector | undefined =>
  EXPERT_SECTORS.find((sector) => sector.id === id);

/** One kind of decision: what has to be known, what to verify, and how far one has come. */
export interface ExpertSector {
  id: string;
  /** A category's slug; the empty text where every category will do. */
  cat: string;
  name: string;
  intro: string;
  fields: readonly ExpertField[];
  /** Known by their position. */
  checks: readonly string[];
  stages: readonly string[];
  /** Other pages that help. */
  links: readonly { label: string; route: string }[];
  calculator?: CalculatorName;
}

export interface ExpertField {
  key: string;
  label: string;
  /** Free text when absent. */
  kind?: 'number' | 'date';
  unit?: string;
  options?: readonly string[];
}

export type CalculatorName = 'energy' | 'fit' | 'parts' | 'unit' | 'landed';

/** A sector as it is written down. */
interface SectorText extends Omit<ExpertSector, 'fields' | 'stages' | 'links'> {
  /**
   * One a line, as "key|label|kind|unit". The kind "n" is a number, "d" a date, a list with commas
   * holds the only values, nothing is a text.
   */
  fields: string;
  stages?: readonly string[];
  /** Route to label. */
  links: Readonly<Record<string, string>>;
}

export const readSectors = (sectors: readonly SectorText[]): ExpertSector[] =>
  sectors.map(({ fields, stages = USUAL_STAGES, links, ...sector }) => ({
    ...sector,
    fields: fields.trim().split('\n').map(readField),
    stages,
    links: Object.entries(links).map(([route, label]) => ({ label, route })),
  }));

const USUAL_STAGES = ['بحث', 'قائمة قصيرة', 'طلب تفاصيل', 'فحص ومقارنة', 'قرار', 'مكتمل'];

function readField(line: string): ExpertField {
  const [key = '', label = '', kind = '', unit] = line.split('|');
  return {
    key,
    label,
    ...(kind === 'n' && { kind: 'number' }),
    ...(kind === 'd' && { kind: 'date' }),
    ...(kind.includes(',') && { options: kind.split(',') }),
    ...(unit && { unit }),
  };
}

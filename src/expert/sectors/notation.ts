/** A kind of decision that users keep a file on, such as buying a car. */
export interface ExpertSector {
  id: string;
  /** The slug of a category; empty for all categories. */
  cat: string;
  name: string;
  intro: string;
  fields: readonly ExpertField[];
  /** A user's file stores a check by its index here: add new ones at the end. */
  checks: readonly string[];
  stages: readonly string[];
  /** Links to other pages that help with the decision. */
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

/** The short form in which the sectors are written down. */
interface SectorText extends Omit<ExpertSector, 'fields' | 'stages' | 'links'> {
  /**
   * One field per line, as "key|label|kind|unit". The kind is "n" for a number, "d" for a date, a list with
   * commas for fixed options, and empty for a text.
   */
  fields: string;
  stages?: readonly string[];
  /** The labels of the links, by route. */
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

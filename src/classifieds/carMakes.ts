import { asciiDigits } from '@/lib/digits';
import { searchText } from '@/locale/searchText';

import { CAR_MAKE_TABLE } from './carMakeTable';

export interface CarMake {
  /** In Arabic, as listings store it. */
  name: string;
  aliases: string[];
  /** The names of each model: first the one that the app shows, then other spellings. */
  models: string[][];
}

export const CAR_MAKES: readonly CarMake[] = CAR_MAKE_TABLE.map(([name, aliases, models]) => ({
  name,
  aliases: aliases.split('|'),
  models: models.split(';').map((names) => names.split('|')),
}));

export const COMMON_TRIMS = [
  'ستاندرد',
  'بيز لاين',
  'هاي لاين',
  'فل أوبشن',
  'توب لاين',
  'سبورت',
  'هايبرد',
  'كهرباء',
];

/** The choice "other", which opens a text field for a car that the list lacks. */
export const OTHER = 'أخرى';

export const makeNames = (): string[] => CAR_MAKES.map((make) => make.name);

/** The make whose name is exactly this text, in any of its spellings. */
export function findMake(text: unknown): CarMake | undefined {
  const name = normVehicle(text);
  return name ? CAR_MAKES.find((make) => spellings(make).includes(name)) : undefined;
}

export function modelNames(make: unknown): string[] {
  return findMake(make)?.models.map(([name = '']) => name) ?? [];
}

/** The options for a car's make, model or trim; undefined if the value has to be typed. */
export function vehicleOptions(
  subcategory: string,
  key: string,
  values: Readonly<Record<string, unknown>> = {},
): string[] | undefined {
  if (subcategory !== 'cars-sale' && subcategory !== 'cars-rent') return undefined;
  if (key === 'brand') return makeNames();
  if (key === 'trim') return COMMON_TRIMS;
  const models = key === 'model' ? modelNames(values.brand) : [];
  return models.length ? models : undefined;
}

interface VehicleHints {
  brand?: string;
  make?: string;
  model?: string;
  modelNumber?: string;
}

/** Finds the make and model in a free text and the hints; unknown ones stay as typed. */
export function parseVehicle(
  text: string,
  hints: VehicleHints = {},
): { make: string; model: string } {
  const { brand, make: otherBrand, model, modelNumber } = hints;
  const asTyped = (hint: string | undefined) => (hint ?? '').trim().slice(0, 60);

  const make =
    findMake(brand) ??
    findMake(otherBrand) ??
    firstMatch([brand, otherBrand, model, modelNumber, text], findMakeIn);
  if (!make) return { make: asTyped(brand), model: asTyped(model) };

  const knownModel = firstMatch([model, modelNumber, text], (source) => findModelIn(make, source));
  return { make: make.name, model: knownModel ?? asTyped(model) };
}

function firstMatch<Found>(
  sources: (string | undefined)[],
  find: (source: string) => Found | undefined,
): Found | undefined {
  for (const source of sources) {
    const match = find(paddedText(source));
    if (match !== undefined) return match;
  }
  return undefined;
}

const findMakeIn = (text: string) =>
  CAR_MAKES.find((make) => spellings(make).some((name) => text.includes(` ${name} `)));

/** The first model in the text; of two at the same place the longer: "Corolla Cross", not "Corolla". */
function findModelIn(make: CarMake, text: string): string | undefined {
  let best = { position: Infinity, length: 0, name: undefined as string | undefined };
  for (const names of make.models) {
    for (const name of names.map(normVehicle)) {
      const position = name ? text.indexOf(` ${name} `) : -1;
      if (position < 0) continue;
      const isEarlier = position < best.position;
      const isLonger = position === best.position && name.length > best.length;
      if (isEarlier || isLonger) best = { position, length: name.length, name: names[0] };
    }
  }
  return best.name;
}

/** Normalises a vehicle name for comparisons: like `searchText`, but with one form each of "ه" and "ء". */
export function normVehicle(text: unknown): string {
  return searchText(text).replace(/ة/g, 'ه').replace(/[ؤئ]/g, 'ء');
}

const paddedText = (text: unknown) => ` ${normVehicle(text)} `;

const cachedSpellings = new Map<CarMake, string[]>();

function spellings(make: CarMake): string[] {
  const cached = cachedSpellings.get(make);
  if (cached) return cached;
  const names = [make.name, ...make.aliases].map(normVehicle);
  cachedSpellings.set(make, names);
  return names;
}

/** "a-12 ٣" → "A123". */
export function normalizePartNumber(text: unknown): string {
  return asciiDigits(String(text ?? ''))
    .toUpperCase()
    .replace(/[^A-Z0-9]/g, '')
    .slice(0, 40);
}

export const currentYear = () => new Date().getFullYear();

/** Reads a car's year, also in Arabic digits. Throws a message for the user if it is invalid. */
export function validYear(value: unknown, label = 'سنة الصنع'): number {
  const year = Number(asciiDigits(String(value ?? '')));
  if (Number.isInteger(year) && year >= 1950 && year <= currentYear() + 1) return year;
  throw new Error(`${label} غير صالحة.`);
}

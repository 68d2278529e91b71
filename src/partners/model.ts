/*
 * Pure helpers that turn the data of partner services into what the screens show. They select the
 * services of a category, build form fields and their initial values from the server's questions,
 * and put check results and VIN facts into words. Server labels pass through `translate` here in
 * most helpers, so callers get text that is ready to show.
 */
import type {
  PartnerServiceKind,
  PartnerServices,
  ServiceField,
  ServiceResult,
} from '@/core/wire/partnerServices';
import type { FormField } from '@/kit/forms/formModel';
import type { Tone } from '@/kit/look/tones';
import { labelOf } from '@/lib/collections';
import { inDays } from '@/lib/dates';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { CHECK_STATES } from './steps';

type Kinds = PartnerServices['kinds'];

/** The kinds of service for a category, or all if it is empty, each with its key. */
export const servicesFor = (kinds: Kinds, vertical: string): [string, PartnerServiceKind][] =>
  Object.entries(kinds).filter(([, kind]) => !vertical || kind.vertical.includes(vertical));

/**
 * Completed is green, rejected and cancelled are red. Open and unknown statuses are both grey.
 */
export function statusTone(status: string): Tone {
  if (status === 'completed') return 'green';
  return status === 'rejected' || status === 'cancelled' ? 'red' : 'grey';
}

/**
 * The kinds whose form starts with a date filled in. The value goes to the key `preferredDate`,
 * which must match the key of the server's question.
 */
const KINDS_WITH_DATE = ['car_inspection', 'functional_test', 'refurb_grade'];

/**
 * The first ten characters are the date without the time, in the YYYY-MM-DD form that date fields
 * ask for.
 */
export const inTwoDays = () => inDays(2).slice(0, 10);

export const initialDetails = (kind: string): Record<string, string> =>
  KINDS_WITH_DATE.includes(kind) ? { preferredDate: inTwoDays() } : {};

/** Turns a question from the server into a form field. The answers are checked on the server. */
export function fieldOf({ key, label, type, required, options, max }: ServiceField): FormField {
  // The star only marks a required question; nothing here enforces it.
  const name = `${translate(label)}${required ? ' *' : ''}`;
  if (type === 'choice') {
    const items = options.map(([value, text]) => ({ value, label: text }));
    return { key, label: name, kind: 'choice', items };
  }
  if (type === 'long') return { key, label: name, kind: 'lines', maxLength: max ?? 200 };
  if (type === 'date') {
    return {
      key,
      label: say(`${name} (YYYY-MM-DD)`, name),
      kind: 'date',
      placeholder: inTwoDays(),
      maxLength: max ?? 10,
    };
  }
  // Reached by the types without a branch above. An IMEI is recognized by its key, because its
  // type alone doesn't set it apart.
  return {
    key,
    label: name,
    ...(key === 'imei' && { kind: 'digits' }),
    maxLength: max ?? 200,
    keyboard: keyboardFor(key, type),
  };
}

/**
 * The key 'phone' is tested before the type, so a phone question gets the phone keypad even if its
 * type is 'number'.
 */
function keyboardFor(key: string, type: ServiceField['type']): FormField['keyboard'] {
  if (key === 'phone') return { keyboardType: 'phone-pad' };
  if (type === 'number') return { keyboardType: 'numeric' };
  if (key === 'vin') return { autoCapitalize: 'characters' };
  return undefined;
}

export const checksText = ({ checks }: ServiceResult): string =>
  Object.entries(checks)
    .map(([name, state]) => `${translate(name)}: ${translate(labelOf(CHECK_STATES, state))}`)
    .join(' · ');

interface VinFacts {
  make: string;
  country: string;
  /**
   * Can hold several years, because the year code in a VIN repeats every 30 years: the same code
   * stands for 1989 and 2019.
   */
  modelYears: number[];
  checkDigit: string;
  online?: Record<string, string | number>;
}

/**
 * An unknown maker or year is named as unknown, but a check digit other than 'ok' is passed over
 * in silence, since many makers don't use one. Of `online`, only the values are shown, so { a: 'B'
 * } adds "B".
 */
export function vinText({ make, country, modelYears, checkDigit, online }: VinFacts): string {
  const pieces = [
    `الصانع: ${make || 'غير معروف'}`,
    `بلد الصنع: ${country}`,
    `سنة الموديل: ${modelYears.map(String).join(translate(' أو ')) || 'غير محددة'}`,
    ...(checkDigit === 'ok' ? ['خانة التحقق سليمة'] : []),
    ...(online ? [Object.values(online).join(' / ')] : []),
  ];
  return pieces.map(translate).join(' · ');
}

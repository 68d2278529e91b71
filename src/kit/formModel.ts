import { asciiDigits, readDecimal, readWhole } from '@/lib/digits';
import { timeOf } from '@/lib/dates';

/** What each kind of field gives once it is filled in. */
interface Results {
  text: string;
  /** Several lines. */
  lines: string;
  phone: string;
  whole: number;
  decimal: number;
  /** Typed in pounds, sent in piastres: always a whole number. */
  money: number;
  /** "2026-05-31" */
  date: string;
  /** Typed in the phone's own time, sent as a full time in UTC. */
  moment: string;
  /** The value of the chosen item. */
  choice: unknown;
  toggle: boolean;
}

export type FieldKind = keyof Results;

export interface FormField {
  key: string;
  label: string;
  /** "text" when absent. */
  kind?: FieldKind;
  placeholder?: string;
  required?: boolean;
  /** The longest text. */
  maxLength?: number;
  /** The bounds of a number, as it is typed. */
  min?: number;
  max?: number;
  /** For "choice": a few stand in a row, many open a list. */
  items?: readonly { value: unknown; label: string }[];
}

type KindOf<F extends FormField> = F['kind'] extends FieldKind ? F['kind'] : 'text';
type NeverBlank = 'text' | 'lines' | 'phone' | 'toggle' | 'choice';
type ResultOf<F extends FormField> =
  | Results[KindOf<F>]
  | (F['required'] extends true ? never : KindOf<F> extends NeverBlank ? never : null);

/** The record a form makes: blank texts are "", other blank fields null. */
export type FormRecord<Fields extends readonly FormField[]> = {
  [F in Fields[number] as F['key']]: ResultOf<F>;
};

/** What stands in the fields: texts as typed, and the values of choices and toggles. */
export type Entries = Readonly<Record<string, unknown>>;

/** A sentence for each field that can't be sent. */
export type Faults = Readonly<Record<string, string>>;

/** Turns what was typed into a record, or says what is wrong with it. */
export function readForm(
  fields: readonly FormField[],
  entries: Entries,
): { record: Record<string, unknown>; faults: Faults } {
  const record: Record<string, unknown> = {};
  const faults: Record<string, string> = {};
  for (const field of fields) {
    const value = read(field, entries[field.key]);
    const fault = faultOf(field, value);
    if (fault) faults[field.key] = fault;
    else record[field.key] = value;
  }
  return { record, faults };
}

/** What to put in the fields to edit a record that exists. */
export function entriesOf(fields: readonly FormField[], record: Entries): Entries {
  return Object.fromEntries(fields.map((field) => [field.key, written(field, record[field.key])]));
}

/** Undefined stands for something typed that can't be read. */
function read({ kind = 'text' }: FormField, entry: unknown): unknown {
  if (kind === 'choice') return entry ?? null;
  if (kind === 'toggle') return entry === true;
  const text = String(entry ?? '').trim();
  if (kind === 'text' || kind === 'lines') return text;
  if (kind === 'phone') return asciiDigits(text);
  if (text === '') return null;
  if (kind === 'date') return dayOf(text);
  if (kind === 'moment') return momentOf(text);
  const value = kind === 'whole' ? readWhole(text) : readDecimal(text);
  if (value === null || Number.isNaN(value)) return undefined;
  return kind === 'money' ? piastres(value) : value;
}

function faultOf({ kind = 'text', required, min, max }: FormField, value: unknown): string {
  if (value === undefined) return UNREADABLE[kind] ?? '';
  if (value === null || value === '') return required ? 'هذه الخانة مطلوبة.' : '';
  if (typeof value !== 'number' || kind === 'choice') return '';
  const typed = kind === 'money' ? value / 100 : value;
  return typed < (min ?? -Infinity) || typed > (max ?? Infinity)
    ? 'القيمة خارج النطاق المسموح.'
    : '';
}

const UNREADABLE: Partial<Record<FieldKind, string>> = {
  whole: 'اكتب رقمًا صحيحًا دون كسور.',
  decimal: 'اكتب رقمًا.',
  money: 'اكتب المبلغ بالأرقام.',
  date: 'اكتب التاريخ بصيغة YYYY-MM-DD.',
  moment: 'اكتب الموعد بصيغة YYYY-MM-DDTHH:mm.',
};

function written({ kind = 'text' }: FormField, value: unknown): unknown {
  if (kind === 'choice') return value ?? null;
  if (kind === 'toggle') return value === true;
  if (value === null || value === undefined) return '';
  if (kind === 'money') return String(Number(value) / 100);
  if (kind === 'date') return String(value).slice(0, 10);
  if (kind === 'moment') return localMoment(timeOf(value));
  return String(value);
}

/** Rounded on the decimal digits: 1.005 is 101 piastres, though its binary form lies below. */
const piastres = (pounds: number) => Math.round(Number(`${pounds}e2`));

function dayOf(text: string): string | undefined {
  const day = asciiDigits(text);
  const time = /^\d{4}-\d\d-\d\d$/.test(day) ? timeOf(`${day}T00:00:00Z`) : null;
  // The platform may read 31 April as 1 May.
  return time !== null && new Date(time).toISOString().startsWith(day) ? day : undefined;
}

function momentOf(text: string): string | undefined {
  const [, day = '', clock = ''] = /^(\S+?)[T ](\d\d:\d\d)$/.exec(asciiDigits(text)) ?? [];
  const time = dayOf(day) ? timeOf(`${day}T${clock}:00`) : null;
  return time === null ? undefined : new Date(time).toISOString();
}

function localMoment(time: number | null): string {
  if (time === null) return '';
  const shift = new Date(time).getTimezoneOffset() * 60_000;
  return new Date(time - shift).toISOString().slice(0, 16);
}

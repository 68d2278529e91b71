import type { TextInputProps } from 'react-native';

import { minor } from '@/core/amounts';
import type { LocalFile } from '@/core/requests';
import { isDay, localMoment, typedMoment } from '@/lib/dates';
import { asciiDigits, isUnclear, readAmount, readDecimal, readWhole } from '@/lib/digits';
import { ltr } from '@/lib/ltr';

/** What each kind of field gives once it is filled in. */
interface Results {
  text: string;
  /** Several lines. */
  lines: string;
  phone: string;
  email: string;
  /** A page of the web. */
  link: string;
  /** Sent exactly as typed. */
  password: string;
  /** A number that is a name, as on a document: its digits, zeros at the start too. */
  digits: string;
  /** The digits of a code that was sent; six unless `maxLength` says otherwise. */
  code: string;
  /** Of an authenticator app, or a spare one: that may hold letters. */
  factor: string;
  whole: number;
  /** A measure, as a latitude. */
  decimal: number;
  /** Money that is sent as it is typed, kilometres, and counts that may have a fraction. */
  amount: number;
  /** Typed in pounds, sent in piastres: always a whole number. */
  money: number;
  /** "2026-05-31" */
  date: string;
  /** Typed in the phone's own time, sent as a full time in UTC. */
  moment: string;
  /** Several short texts, with commas between them. */
  list: string[];
  /** Several texts, each in a line of its own. */
  rows: string[];
  /** The value of the chosen item. */
  choice: unknown;
  /** The values of all chosen items, at most `max`. */
  choices: unknown[];
  /** A choice of yes or no, as something to agree to. */
  toggle: boolean;
  /** The same for a setting. */
  switch: boolean;
  /** Consent to the terms, with the way to read them. */
  terms: boolean;
  photo: LocalFile;
}

export type FieldKind = keyof Results;

export interface FormField {
  key: string;
  label: string | ((entries: Entries) => string);
  /** "text" when absent. */
  kind?: FieldKind;
  placeholder?: string;
  /** Says more under the field, also about what stands in it. */
  hint?: string | ((entry: unknown, entries: Entries) => string | undefined);
  /** A sentence stands in place of the usual one when the field is left blank. */
  required?: boolean | string | ((entries: Entries) => boolean);
  /** The same for what can't be read. */
  unreadable?: string;
  /** A rule of its own: the sentence that refuses a value, or nothing. Blanks aren't asked about. */
  check?(value: unknown, entries: Entries): string | undefined;
  /** The field stands in the form only while this holds; else its value is sent as a blank. */
  when?: (entries: Entries) => boolean;
  /** What the field holds is sent also while `when` hides it. */
  held?: boolean;
  /** The longest text. */
  maxLength?: number;
  /** The bounds of a number, as it is typed. */
  min?: number;
  max?: number;
  /** For "choice" and "choices": a few stand in a row, many open a list; with notes they are cards. */
  items?: Items | ((entries: Entries) => Items);
  /** The number that it begins with is somebody else's, as a buyer's budget. */
  suggested?: boolean;
  /** What the input and its keyboard should know. */
  keyboard?: Pick<
    TextInputProps,
    'autoCapitalize' | 'autoComplete' | 'autoFocus' | 'editable' | 'keyboardType'
  >;
}

type Items<T = unknown> = readonly { value: T; label: string; note?: string }[];

/** A field with what hangs on the others made out. */
export interface DrawnField extends FormField {
  label: string;
  items?: Items;
  hint?: string | ((entry: unknown) => string | undefined);
}

type KindOf<F extends FormField> = F['kind'] extends FieldKind ? F['kind'] : 'text';
type ItemOf<F extends FormField> = F['items'] extends
  readonly { value: infer V }[] | ((entries: Entries) => Items<infer V>)
  ? V
  : unknown;
type Filled<F extends FormField> =
  KindOf<F> extends 'choice'
    ? ItemOf<F>
    : KindOf<F> extends 'choices'
      ? ItemOf<F>[]
      : Results[KindOf<F>];
type NeverNull = Exclude<
  FieldKind,
  'whole' | 'decimal' | 'amount' | 'money' | 'date' | 'moment' | 'choice' | 'photo'
>;
type Blank<F extends FormField> =
  KindOf<F> extends NeverNull
    ? never
    : F extends { when: unknown }
      ? null
      : F['required'] extends true | string
        ? never
        : null;

/** The record a form makes: blank texts are "", blank lists are empty, other blanks are null. */
export type FormRecord<Fields extends readonly FormField[]> = {
  [F in Fields[number] as F['key']]: Filled<F> | Blank<F>;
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
    const shown = isShown(field, entries);
    const value = read(field, shown || field.held ? entries[field.key] : undefined);
    const fault = shown && faultOf(field, value, entries);
    if (fault) faults[field.key] = fault;
    else record[field.key] = value;
  }
  return { record, faults };
}

export const isShown = ({ when }: FormField, entries: Entries) => !when || when(entries);

/** The same object each time where nothing hangs on the others: it isn't drawn again for them. */
export function drawnField(field: FormField, entries: Entries): DrawnField {
  const { label, items, hint } = field;
  if (![label, items, hint].some((one) => typeof one === 'function')) return field as DrawnField;
  return {
    ...field,
    label: typeof label === 'function' ? label(entries) : label,
    items: typeof items === 'function' ? items(entries) : items,
    hint: typeof hint === 'function' ? (entry) => hint(entry, entries) : hint,
  };
}

/**
 * What isn't blank, just as it was typed: for forms that the server alone judges. Only a number that
 * could mean two is refused here: nobody can judge that.
 */
export function typedIn({ fields, entries }: { fields: readonly FormField[]; entries: Entries }) {
  const isNumber = ({ keyboard }: FormField) => keyboard?.keyboardType === 'numeric';
  if (fields.some((field) => isNumber(field) && isUnclear(String(entries[field.key])))) {
    throw new Error(AMOUNT_HELP);
  }
  return Object.fromEntries(Object.entries(entries).filter(([, entry]) => !isBlank(entry)));
}

/** What to put in the fields to edit a record that exists. */
export function entriesOf(fields: readonly FormField[], record: Entries): Entries {
  return Object.fromEntries(fields.map((field) => [field.key, written(field, record[field.key])]));
}

/** Undefined stands for something typed that can't be read. */
function read({ kind = 'text' }: FormField, entry: unknown): unknown {
  if (kind === 'choice' || kind === 'photo') return entry ?? null;
  if (kind === 'choices') return entry ?? [];
  if (isConsent(kind)) return entry === true;
  if (kind === 'password') return entry ?? '';
  const text = String(entry ?? '').trim();
  if (kind === 'list') return piecesOf(text, /[,،]/);
  if (kind === 'rows') return piecesOf(text, '\n');
  if (NUMBERS.has(kind)) return asciiDigits(text);
  if (kind === 'text' || kind === 'lines' || kind === 'email' || kind === 'link') return text;
  if (text === '') return null;
  if (kind === 'date') return dayOf(text);
  if (kind === 'moment') return momentOf(text);
  const value = (NUMBER_READERS[kind] ?? readAmount)(text);
  if (value === null || Number.isNaN(value)) return undefined;
  return kind === 'money' ? minor(value) : value;
}

function faultOf(field: FormField, value: unknown, entries: Entries): string | undefined {
  const { kind = 'text', unreadable, min = -Infinity, max = Infinity } = field;
  if (value === undefined) return unreadable ?? UNREADABLE[kind];
  if (isBlank(value) || (value === false && kind !== 'choice')) {
    const required =
      typeof field.required === 'function' ? field.required(entries) : field.required;
    return (required && (required === true ? 'هذه الخانة مطلوبة.' : required)) || undefined;
  }
  if (typeof value === 'number' && kind !== 'choice') {
    const typed = kind === 'money' ? value / 100 : value;
    if (typed < min || typed > max) return outOfRange(min, max);
  }
  return field.check?.(value, entries);
}

function outOfRange(min: number, max: number): string {
  const [least, most] = [ltr(String(min)), ltr(String(max))];
  if (max === Infinity) return `اكتب رقمًا لا يقل عن ${least}.`;
  if (min === -Infinity) return `اكتب رقمًا لا يزيد على ${most}.`;
  return `اكتب رقمًا من ${least} إلى ${most}.`;
}

const NUMBER_READERS: Partial<Record<FieldKind, typeof readAmount>> = {
  whole: readWhole,
  decimal: readDecimal,
};

/** Texts whose digits may be typed as the keyboard has them. */
const NUMBERS = new Set<FieldKind>(['phone', 'digits', 'code', 'factor']);

const isConsent = (kind: FieldKind) => kind === 'toggle' || kind === 'switch' || kind === 'terms';

export const isBlank = (value: unknown) =>
  value === null || value === undefined || value === '' || (Array.isArray(value) && !value.length);

/** Under a number that can't be read, or could mean two. */
export const AMOUNT_HELP = 'اكتب الرقم مثل 1500 أو 12.50.';

/** The same where fractions aren't taken. */
export const WHOLE_HELP = 'اكتب رقمًا صحيحًا دون كسور، مثل 1500.';

const UNREADABLE: Partial<Record<FieldKind, string>> = {
  whole: WHOLE_HELP,
  decimal: AMOUNT_HELP,
  amount: AMOUNT_HELP,
  money: AMOUNT_HELP,
  date: 'اكتب التاريخ بصيغة YYYY-MM-DD.',
  moment: 'اكتب التاريخ والوقت بصيغة YYYY-MM-DDTHH:mm.',
};

function written({ kind = 'text' }: FormField, value: unknown): unknown {
  if (kind === 'choice' || kind === 'photo') return value ?? null;
  if (kind === 'choices') return value ?? [];
  if (isConsent(kind)) return value === true;
  if (Array.isArray(value)) return value.join(kind === 'rows' ? '\n' : '، ');
  if (value === null || value === undefined) return '';
  if (kind === 'money') return String(Number(value) / 100);
  if (kind === 'date') return String(value).slice(0, 10);
  if (kind === 'moment') return localMoment(value);
  return String(value);
}

const piecesOf = (text: string, separator: string | RegExp) =>
  text
    .split(separator)
    .map((piece) => piece.trim())
    .filter(Boolean);

function dayOf(text: string): string | undefined {
  const day = asciiDigits(text);
  return isDay(day) ? day : undefined;
}

function momentOf(text: string): string | undefined {
  const [, day = '', clock = ''] = /^(\S+?)[T ](\d\d:\d\d)$/.exec(asciiDigits(text)) ?? [];
  return typedMoment(day, clock) ?? undefined;
}

import type { TextInputProps } from 'react-native';

import { minor } from '@/core/amounts';
import type { LocalFile } from '@/core/requests';
import { isDay, localMoment, typedMoment } from '@/lib/dates';
import { asciiDigits, isUnclearAmount, readAmount, readDecimal, readWhole } from '@/lib/digits';
import { ltr } from '@/lib/ltr';

/** The value that each kind of field returns when it is filled in. */
interface FieldValues {
  text: string;
  /** A text with several lines. */
  lines: string;
  phone: string;
  email: string;
  /** A web address. */
  link: string;
  /** Sent exactly as typed. */
  password: string;
  /** The digits of an identifier, such as a passport number. Zeros at the start are kept. */
  digits: string;
  /** The digits of a code from an SMS or mail; six unless `maxLength` is set. */
  code: string;
  /** A code from an authenticator app, or a backup code, which may have letters. */
  factor: string;
  whole: number;
  /** A measure, such as a latitude. */
  decimal: number;
  /** An amount that is sent in the unit in which it is typed, such as kilometres or pounds. */
  amount: number;
  /** An amount of money, typed in pounds and sent in piastres, always a whole number. */
  money: number;
  /** "2026-05-31" */
  date: string;
  /** A date and time, typed in the phone's time zone and sent in UTC. */
  moment: string;
  /** Several short texts, with commas between them. */
  list: string[];
  /** Several texts, one per line. */
  rows: string[];
  /** The value of the chosen item. */
  choice: unknown;
  /** The values of all chosen items, at most `max`. */
  choices: unknown[];
  /** A checkbox. */
  toggle: boolean;
  switch: boolean;
  /** Consent to the terms, with links to them. */
  terms: boolean;
  photo: LocalFile;
}

export type FieldKind = keyof FieldValues;

export interface FormField {
  key: string;
  label: string | ((entries: Entries) => string);
  /** By default "text". */
  kind?: FieldKind;
  placeholder?: string;
  /** A text below the field. It may depend on the entry. */
  hint?: string | ((entry: unknown, entries: Entries) => string | undefined);
  /** If it is a string, it is also the error message for a blank field. */
  required?: boolean | string | ((entries: Entries) => boolean);
  /** The error message for an entry that can't be read. */
  unreadable?: string;
  /** Returns an error message if the value isn't allowed. Not called for blank fields. */
  check?(value: unknown, entries: Entries): string | undefined;
  /** The field is hidden while this returns false. Its value is then blank. */
  when?: (entries: Entries) => boolean;
  /** The form returns the entry even while `when` hides the field. */
  sentWhenHidden?: boolean;
  maxLength?: number;
  /** The limits of a number, in the unit that the user types, such as pounds. `max` also limits "choices". */
  min?: number;
  max?: number;
  /**
   * The options of a "choice" or "choices" field. A "choice" shows a few items as buttons, many in a list,
   * and items with notes as cards.
   */
  items?: Items | ((entries: Entries) => Items);
  /** The initial number is only a suggestion, such as a buyer's budget. Typing replaces it. */
  suggested?: boolean;
  /** Props of the text input. */
  keyboard?: Pick<
    TextInputProps,
    'autoCapitalize' | 'autoComplete' | 'autoFocus' | 'editable' | 'keyboardType'
  >;
}

type Items<T = unknown> = readonly { value: T; label: string; note?: string }[];

/** A field whose label, items and hint have been worked out from the other entries. */
export interface ResolvedField extends FormField {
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
      : FieldValues[KindOf<F>];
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

/** The values that a form returns: a blank text is "", a blank list is [], other blank values are null. */
export type FormRecord<Fields extends readonly FormField[]> = {
  [F in Fields[number] as F['key']]: Filled<F> | Blank<F>;
};

/** The content of the fields: texts as typed, and the values of choices and toggles. */
export type Entries = Readonly<Record<string, unknown>>;

/** The error messages of invalid fields, by the field's key. */
export type Faults = Readonly<Record<string, string>>;

/** Converts entries into a record, and returns an error message for each invalid field. */
export function readForm(
  fields: readonly FormField[],
  entries: Entries,
): { record: Record<string, unknown>; faults: Faults } {
  const record: Record<string, unknown> = {};
  const faults: Record<string, string> = {};
  for (const field of fields) {
    const visible = isShown(field, entries);
    const isSent = visible || field.sentWhenHidden;
    const value = readEntry(field, isSent ? entries[field.key] : undefined);
    const fault = visible && faultOf(field, value, entries);
    if (fault) faults[field.key] = fault;
    else record[field.key] = value;
  }
  return { record, faults };
}

export const isShown = ({ when }: FormField, entries: Entries) => !when || when(entries);

/** Computes label, items and hint. Returns the same object if they are constant, to avoid a render. */
export function resolvedField(field: FormField, entries: Entries): ResolvedField {
  const { label, items, hint } = field;
  const isConstant = ![label, items, hint].some((setting) => typeof setting === 'function');
  if (isConstant) return field as ResolvedField;
  return {
    ...field,
    label: typeof label === 'function' ? label(entries) : label,
    items: typeof items === 'function' ? items(entries) : items,
    hint: typeof hint === 'function' ? (entry) => hint(entry, entries) : hint,
  };
}

/**
 * Returns the entries that aren't blank, exactly as typed, for forms that only the server checks. Throws an
 * error for an ambiguous number such as "8.500", which the server couldn't interpret either.
 */
export function typedIn({ fields, entries }: { fields: readonly FormField[]; entries: Entries }) {
  const isNumber = ({ keyboard }: FormField) => keyboard?.keyboardType === 'numeric';
  if (fields.some((field) => isNumber(field) && isUnclearAmount(String(entries[field.key])))) {
    throw new Error(AMOUNT_HELP);
  }
  return Object.fromEntries(Object.entries(entries).filter(([, entry]) => !isBlank(entry)));
}

/** Converts a record into the entries of a form, so that the user can edit it. */
export function entriesOf(fields: readonly FormField[], record: Entries): Entries {
  return Object.fromEntries(fields.map((field) => [field.key, entryOf(field, record[field.key])]));
}

/** Returns the value of an entry, or undefined if it can't be read. */
function readEntry({ kind = 'text' }: FormField, entry: unknown): unknown {
  if (kind === 'choice' || kind === 'photo') return entry ?? null;
  if (kind === 'choices') return entry ?? [];
  if (isYesNo(kind)) return entry === true;
  if (kind === 'password') return entry ?? '';
  const text = String(entry ?? '').trim();
  if (kind === 'list') return piecesOf(text, /[,،]/);
  if (kind === 'rows') return piecesOf(text, '\n');
  if (DIGIT_KINDS.has(kind)) return asciiDigits(text);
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
  const isOff = value === false && kind !== 'choice';
  if (isBlank(value) || isOff) {
    const required =
      typeof field.required === 'function' ? field.required(entries) : field.required;
    if (!required) return undefined;
    return required === true ? 'هذه الخانة مطلوبة.' : required;
  }
  if (typeof value === 'number' && kind !== 'choice') {
    const typedNumber = kind === 'money' ? value / 100 : value;
    if (typedNumber < min || typedNumber > max) return outOfRange(min, max);
  }
  return field.check?.(value, entries);
}

function outOfRange(min: number, max: number): string {
  const [minText, maxText] = [ltr(String(min)), ltr(String(max))];
  if (max === Infinity) return `اكتب رقمًا لا يقل عن ${minText}.`;
  if (min === -Infinity) return `اكتب رقمًا لا يزيد على ${maxText}.`;
  return `اكتب رقمًا من ${minText} إلى ${maxText}.`;
}

const NUMBER_READERS: Partial<Record<FieldKind, typeof readAmount>> = {
  whole: readWhole,
  decimal: readDecimal,
};

/** Kinds of text whose Arabic digits are sent as ASCII digits. */
const DIGIT_KINDS = new Set<FieldKind>(['phone', 'digits', 'code', 'factor']);

const isYesNo = (kind: FieldKind) => kind === 'toggle' || kind === 'switch' || kind === 'terms';

export const isBlank = (value: unknown) =>
  value === null || value === undefined || value === '' || (Array.isArray(value) && !value.length);

/** The error message for a number that can't be read or is ambiguous. */
export const AMOUNT_HELP = 'اكتب الرقم مثل 1500 أو 12.50.';

/** The error message for a whole number that can't be read. */
export const WHOLE_HELP = 'اكتب رقمًا صحيحًا دون كسور، مثل 1500.';

const UNREADABLE: Partial<Record<FieldKind, string>> = {
  whole: WHOLE_HELP,
  decimal: AMOUNT_HELP,
  amount: AMOUNT_HELP,
  money: AMOUNT_HELP,
  date: 'اكتب التاريخ بصيغة YYYY-MM-DD.',
  moment: 'اكتب التاريخ والوقت بصيغة YYYY-MM-DDTHH:mm.',
};

function entryOf({ kind = 'text' }: FormField, value: unknown): unknown {
  if (kind === 'choice' || kind === 'photo') return value ?? null;
  if (kind === 'choices') return value ?? [];
  if (isYesNo(kind)) return value === true;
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
  const [, day = '', time = ''] = /^(\S+?)[T ](\d\d:\d\d)$/.exec(asciiDigits(text)) ?? [];
  return typedMoment(day, time) ?? undefined;
}

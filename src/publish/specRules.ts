import {
  CONDITION_OPTIONS,
  MAINTAINED_BEFORE,
  normalizeCondition,
  servicedApplies,
} from '@/classifieds/condition';
import { MAX_SPEC_LENGTH, type SpecValues } from '@/classifieds/specFields';
import type { SpecField } from '@/core/wire/meta';
import { isRecord } from '@/lib/collections';
import { isDay } from '@/lib/dates';
import { asciiDigits, readAmount, readDecimal } from '@/lib/digits';

import { Fault } from './fault';

/** Whether the form shows a field. Only used items are asked about past maintenance. */
export function specFieldVisible(
  field: SpecField,
  values: SpecValues,
  fields: readonly SpecField[],
): boolean {
  const asksMaintenance = !hasField(fields, 'condition') || servicedApplies(values.condition);
  if (field.key === 'serviced') return asksMaintenance;
  if (field.key === 'repairHistory' && hasField(fields, 'serviced')) {
    return asksMaintenance && values.serviced === MAINTAINED_BEFORE;
  }
  return true;
}

/** Returns a copy whose answers about condition, maintenance and repairs don't contradict each other. */
export function normalizeSpecValues<Values extends SpecValues>(
  values: Values,
  fields?: readonly SpecField[],
): Values {
  const next: Record<string, unknown> = { ...values };
  if (isFilledText(next.condition)) next.condition = normalizeCondition(next.condition);
  const asksMaintenance = servicedApplies(next.condition);
  if (!asksMaintenance && (!fields || hasField(fields, 'condition'))) delete next.serviced;
  if (isFilledText(next.repairHistory) && !next.serviced && asksMaintenance) {
    next.serviced = MAINTAINED_BEFORE;
  }
  return next as Values;
}

/**
 * Checks the values and returns them as texts, or throws the first error. Choices and numbers that equal
 * those in `previous`, the listing being edited, are accepted as they are.
 */
export function validateListingSpecs(
  values: unknown,
  fields: readonly SpecField[],
  previous?: SpecValues | null,
): Record<string, string> {
  if (!isRecord(values) || Object.keys(values).length > 80) throw new Error(INVALID);
  const checkedValues: Record<string, string> = {};
  for (const [key, value] of Object.entries(values)) {
    const isValue = typeof value === 'string' || typeof value === 'number';
    if (!isValue || key.length > 80 || String(value).length > MAX_SPEC_LENGTH)
      throw new Error(INVALID);
    const field = fields.find((field) => field.key === key);
    checkedValues[key] = checkedValue(key, String(value).trim(), field, previous);
  }
  return makeConsistent(checkedValues, fields);
}

const INVALID = 'خصائص الإعلان غير صالحة.';
const INVALID_YEAR = 'سنة الصنع غير صالحة.';

function checkedValue(
  key: string,
  text: string,
  field: SpecField | undefined,
  previous: SpecValues | null | undefined,
): string {
  if (!text) return '';
  if (field?.type === 'select') return checkedChoice(field, text, previous);
  if (field?.type === 'number') {
    return hadSpecValue(previous, key, text) ? text : checkedNumber(field, text);
  }
  // Without a field in this form nobody could correct the date.
  if (field && key === 'expiryDate' && !isDay(text)) {
    throw new Fault(key, 'تاريخ انتهاء المنتج غير صالح.');
  }
  return text;
}

function checkedChoice(
  field: SpecField,
  text: string,
  previous: SpecValues | null | undefined,
): string {
  const isCondition = field.key === 'condition';
  const choice = isCondition ? normalizeCondition(text) : text;
  const options: readonly string[] = isCondition
    ? [...(field.options ?? []), ...CONDITION_OPTIONS]
    : (field.options ?? []);
  if (options.includes(choice) || hadSpecValue(previous, field.key, choice)) return choice;
  throw new Fault(field.key, `اختر قيمة صحيحة لحقل ${field.label}.`);
}

function checkedNumber({ key, label }: SpecField, text: string): string {
  const plain = asciiDigits(text).replace('\u066B', '.');
  // Weights can have three decimals: 1.375 kg isn't 1375.
  const read = WEIGHTS.has(key) ? readDecimal : readAmount;
  const value = read(plain) ?? NaN;
  if (!/^\d+(\.\d+)?$/.test(plain) || !(value <= 1_000_000_000)) {
    throw new Fault(key, `أدخل رقمًا صالحًا لحقل ${label}، مثل 1500 أو 12.50.`);
  }
  if ((key === 'battery' || key === 'batteryHealth') && value > 100) {
    throw new Fault(key, 'صحة البطارية من 0 إلى 100.');
  }
  const lastYear = new Date().getFullYear() + 2;
  if (key === 'year' && !(Number.isInteger(value) && value >= 1800 && value <= lastYear)) {
    throw new Fault(key, INVALID_YEAR);
  }
  return plain;
}

const WEIGHTS = new Set(['weightKg', 'netQuantity']);

/** Removes answers to questions that don't apply to the item's condition. */
function makeConsistent(
  values: Record<string, string>,
  fields: readonly SpecField[],
): Record<string, string> {
  const asksMaintenance = servicedApplies(values.condition);
  if (hasField(fields, 'condition') && !asksMaintenance) delete values.serviced;
  if (values.repairHistory && hasField(fields, 'serviced')) {
    if (!values.serviced && asksMaintenance) values.serviced = MAINTAINED_BEFORE;
    else if (values.serviced !== MAINTAINED_BEFORE) delete values.repairHistory;
  }
  return values;
}

/** The first empty required field, except hidden ones and those that were empty before the edit. */
export function missingRequiredSpec(
  fields: readonly SpecField[],
  values: SpecValues,
  previous?: SpecValues | null,
): SpecField | undefined {
  return fields.find((field) => {
    const isMissing = field.required && isBlank(values[field.key]);
    const wasMissing = previous && isBlank(previous[field.key]);
    return isMissing && !wasMissing && specFieldVisible(field, values, fields);
  });
}

/** Whether the listing being edited already has this value. */
export function hadSpecValue(
  previous: SpecValues | null | undefined,
  key: string,
  value: string,
): boolean {
  return !!previous && value !== '' && String(previous[key] ?? '').trim() === value;
}

const hasField = (fields: readonly SpecField[], key: string) =>
  fields.some((field) => field.key === key);

const isBlank = (value: unknown) => String(value ?? '').trim() === '';

const isFilledText = (value: unknown) => typeof value === 'string' && !isBlank(value);

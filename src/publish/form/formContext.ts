import { vehicleOptions } from '@/classifieds/carMakes';
import { fieldsForSub, type SpecValues } from '@/classifieds/specFields';
import type { CatalogMeta, SpecField } from '@/core/wire/meta';
import type { Action } from '@/kit/data/useAction';
import type { MarketCode } from '@/locale/markets';

import { normalizeSpecValues, specFieldVisible } from '../specRules';
import type { ListingForm, SpecTexts } from './form';

/** Data about the seller and the listing that typing doesn't change. */
export interface FormContext {
  /** The seller's market, or the one from which the edited listing was posted. */
  home: MarketCode;
  /** True for a verified business account. */
  isBusiness: boolean;
  meta: CatalogMeta;
  /** Name under which the phone saves a new listing and its photos; undefined if it doesn't. */
  draftScope?: string;
  /** The listing being edited, with its original values. */
  editedListing?: { id: number; sub: string; attrs: SpecValues };
}

/** New values of form fields, or a function that computes them from the current form. */
export type Change = Partial<ListingForm> | ((form: ListingForm) => Partial<ListingForm>);

/** Props of each step. `set` changes fields of the form, and those that depend on them. */
export interface StepProps {
  form: ListingForm;
  context: FormContext;
  set: (change: Change) => void;
  /** Runs anything that takes time or may fail. The form shows the error above its button. */
  action: Action;
}

export const fieldsOf = (cat: string, sub: string, { meta }: FormContext): SpecField[] =>
  fieldsForSub(meta.attrs[cat] ?? [], sub);

/** The spec fields to show. Answers to some fields hide others. */
export function visibleFields(form: ListingForm, context: FormContext): SpecField[] {
  const fields = fieldsOf(form.cat, form.sub, context);
  return fields.filter((field) => specFieldVisible(field, form.attrs, fields));
}

/** The original values of the edited listing, which stay valid; null if its subcategory was changed. */
export const savedSpecs = (
  { sub }: ListingForm,
  { editedListing }: FormContext,
): SpecValues | null => (editedListing?.sub === sub ? editedListing.attrs : null);

/** Adds an answer, and removes other answers that it makes invalid. */
export function withAnswer(
  { sub, attrs }: Pick<ListingForm, 'sub' | 'attrs'>,
  { key, type }: SpecField,
  value: string,
  fields: readonly SpecField[],
): SpecTexts {
  const next = { ...attrs, [key]: value };
  if (key === 'brand' && vehicleOptions(sub, key, attrs)) delete next.model;
  return type === 'select' ? normalizeSpecValues(next, fields) : next;
}

import { vehicleOptions } from '@/classifieds/carMakes';
import { fieldsForSub, type SpecValues } from '@/classifieds/specFields';
import type { CatalogMeta, SpecField } from '@/core/wire/meta';
import type { Action } from '@/kit/data/useAction';
import type { MarketCode } from '@/locale/markets';

import { normalizeSpecValues, specFieldVisible } from '../specRules';
import type { ListingForm, SpecTexts } from './form';

/** What a form is written in: it doesn't change with what is typed. */
export interface FormSetting {
  /** The seller's market; of an edited listing, the one it was posted from. */
  home: MarketCode;
  /** A verified business account. */
  business: boolean;
  meta: CatalogMeta;
  /** Where a new listing and its photos are kept while it is written. */
  draftScope?: string;
  /** The listing being edited, with what it held when it was opened. */
  edited?: { id: number; sub: string; attrs: SpecValues };
}

/** Fields of the form that change, or how they follow from the form as it then stands. */
export type Change = Partial<ListingForm> | ((now: ListingForm) => Partial<ListingForm>);

/** What a step draws itself from. `set` changes fields of the form, and what follows from them. */
export interface StepProps {
  form: ListingForm;
  setting: FormSetting;
  set: (change: Change) => void;
  /** For what takes a while or may fail: the form has one line for all of it. */
  action: Action;
}

export const fieldsOf = (cat: string, sub: string, { meta }: FormSetting): SpecField[] =>
  fieldsForSub(meta.attrs[cat] ?? [], sub);

/** Those that the answers so far leave open. */
export function visibleFields(form: ListingForm, setting: FormSetting): SpecField[] {
  const fields = fieldsOf(form.cat, form.sub, setting);
  return fields.filter((field) => specFieldVisible(field, form.attrs, fields));
}

/** What the edited listing held already may stay as it is, unless it is now another kind of thing. */
export const savedSpecs = ({ sub }: ListingForm, { edited }: FormSetting): SpecValues | null =>
  edited?.sub === sub ? edited.attrs : null;

/** The values with one more answer, and without those that it makes void. */
export function answered(
  { sub, attrs }: Pick<ListingForm, 'sub' | 'attrs'>,
  { key, type }: SpecField,
  value: string,
  fields: readonly SpecField[],
): SpecTexts {
  const next = { ...attrs, [key]: value };
  if (key === 'brand' && vehicleOptions(sub, key, attrs)) delete next.model;
  return type === 'select' ? normalizeSpecValues(next, fields) : next;
}

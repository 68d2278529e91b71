import { createContext, use, useState } from 'react';
import { useStore } from 'zustand';
import { createStore, type StoreApi } from 'zustand/vanilla';

import {
  formModel,
  valueOf,
  withValue,
  type FieldValue,
  type FormModel,
  type FormValues,
  type PressedButton,
} from './forms';
import type { LoadedPage } from './useAdminPage';

/** The forms of one document, and what has been typed into them. */
interface PageForms {
  page: LoadedPage | null;
  model: FormModel;
  /** A store, not state: typing renders only its own field, not the whole page. */
  typedValues: StoreApi<FormValues>;
}

/**
 * The forms of a page. Typed values are kept if the same page is loaded again with exactly the same forms.
 */
function formsFor(page: LoadedPage | null, formsBefore?: PageForms): PageForms {
  const model = formModel(page?.document ?? {});
  const same =
    formsBefore &&
    formsBefore.page?.path === page?.path &&
    JSON.stringify(formsBefore.model.controls) === JSON.stringify(model.controls);
  return { page, model, typedValues: same ? formsBefore.typedValues : createStore(() => NOTHING) };
}

/** The forms of the page on screen. They are created again each time that the page has loaded. */
export function usePageForms(page: LoadedPage | null): PageForms {
  const [pageForms, setPageForms] = useState(() => formsFor(null));
  if (pageForms.page !== page) setPageForms(formsFor(page, pageForms));
  return pageForms;
}

export const clearTyped = ({ typedValues }: PageForms): void => typedValues.setState(NOTHING, true);

const NOTHING: FormValues = new Map();

/** The functions and forms of a page, for all its elements. */
interface AdminContextValue {
  /** Follows a link; with `replace` the target opens in the same screen. */
  openLink: (href: string, replace?: boolean) => void;
  submit: (formId: string, button?: PressedButton) => void;
  reload: () => Promise<void>;
  pageForms: PageForms;
}

export const AdminContext = createContext<AdminContextValue>({
  openLink: () => undefined,
  submit: () => undefined,
  reload: async () => undefined,
  pageForms: formsFor(null),
});

/** Tells whether a form is being sent. */
export const BusyForms = createContext<(formId: string) => boolean>(() => false);

export function useFieldValue(
  formId: string,
  name = '',
): [value: FieldValue | undefined, set: (value: FieldValue) => void] {
  const { model, typedValues } = use(AdminContext).pageForms;
  const value = useStore(typedValues, (values) => valueOf(model, values, formId, name));
  return [
    value,
    (next) => typedValues.setState(withValue(typedValues.getState(), formId, name, next), true),
  ];
}

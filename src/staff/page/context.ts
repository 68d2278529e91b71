import { createContext, use, useState } from 'react';
import { useStore } from 'zustand';
import { createStore, type StoreApi } from 'zustand/vanilla';

import {
  formModel,
  valueOf,
  withValue,
  type FormModel,
  type Pressed,
  type Value,
  type Values,
} from './forms';
import type { LoadedPage } from './usePage';

/** The forms of one document, and what has been typed into them. */
interface PageForms {
  shown: LoadedPage | null;
  model: FormModel;
  /** A store, not state: typing renders only its own field, not the whole page. */
  typed: StoreApi<Values>;
}

/**
 * The forms of a page. Typed values are kept if the same page is loaded again with exactly the same forms.
 */
function formsFor(page: LoadedPage | null, before?: PageForms): PageForms {
  const model = formModel(page?.document ?? {});
  const same =
    before &&
    before.shown?.path === page?.path &&
    JSON.stringify(before.model.controls) === JSON.stringify(model.controls);
  return { shown: page, model, typed: same ? before.typed : createStore(() => NOTHING) };
}

/** The forms of the page on screen. They are created again each time that the page has loaded. */
export function usePageForms(page: LoadedPage | null): PageForms {
  const [pageForms, setPageForms] = useState(() => formsFor(null));
  if (pageForms.shown !== page) setPageForms(formsFor(page, pageForms));
  return pageForms;
}

export const clearTyped = ({ typed }: PageForms): void => typed.setState(NOTHING, true);

const NOTHING: Values = new Map();

/** The functions and forms of a page, for all its elements. */
interface AdminContextValue {
  /** Follows a link; with `replace` the target opens in the same screen. */
  openLink: (href: string, replace?: boolean) => void;
  submit: (form: string, button?: Pressed) => void;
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
export const BusyForms = createContext<(form: string) => boolean>(() => false);

export function useFieldValue(
  form: string,
  name = '',
): [value: Value | undefined, set: (value: Value) => void] {
  const { model, typed } = use(AdminContext).pageForms;
  const value = useStore(typed, (values) => valueOf(model, values, form, name));
  return [value, (next) => typed.setState(withValue(typed.getState(), form, name, next), true)];
}

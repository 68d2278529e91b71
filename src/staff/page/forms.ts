import type {
  AdminButton,
  AdminCheck,
  AdminDocument,
  AdminElement,
  AdminForm,
  AdminInput,
  AdminSelect,
} from '@/core/wire/staffPage';

export type FieldValue = string | readonly string[];

/** Values by form and name. Maps are safe for any name that the server sends, such as "constructor". */
export type FormValues = ReadonlyMap<string, ReadonlyMap<string, FieldValue>>;

export type PressedButton = Pick<AdminButton, 'name' | 'value' | 'tone' | 'x'>;

/** The forms of a page, with the initial values of their fields. */
export interface FormModel {
  forms: ReadonlyMap<string, AdminForm>;
  /** The forms, fields and buttons, which decide what can be sent. */
  controls: readonly AdminElement[];
  initial: FormValues;
  required: ReadonlyMap<string, readonly { name: string; label: string }[]>;
}

export function formModel({ actions = [], nodes = [] }: AdminDocument): FormModel {
  const forms = new Map<string, AdminForm>();
  const controls: AdminElement[] = [];
  const initial = new Map<string, Map<string, FieldValue>>();
  const required = new Map<string, { name: string; label: string }[]>();
  const valuesOf = (formId: string) =>
    getOrCreate(initial, formId, () => new Map<string, FieldValue>());

  function walk(elements: readonly AdminElement[], formId: string): void {
    for (const element of elements) {
      switch (element.t) {
        case 'form':
          controls.push(element);
          forms.set(element.id, element);
          valuesOf(element.id);
          walk(element.c, element.id);
          break;
        case 'box':
        case 'details':
          walk(element.c, formId);
          break;
        case 'table':
          for (const { nodes = [] } of element.rows) {
            for (const cell of nodes) if (cell) walk(cell, formId);
          }
          break;
        case 'in':
        case 'sel':
        case 'check':
          controls.push(element);
          takeField(element, element.form || formId);
          break;
        case 'btn':
          controls.push(element);
      }
    }
  }

  function takeField(field: AdminInput | AdminSelect | AdminCheck, formId: string): void {
    const { name } = field;
    if (!formId || !name) return;
    const values = valuesOf(formId);
    if (field.t === 'check') {
      const value = withCheck(values.get(name), field);
      if (value !== undefined) values.set(name, value);
      return;
    }
    values.set(name, field.t === 'in' ? (field.v ?? '') : selectedIn(field));
    if (field.req) {
      const label = field.label || (field.t === 'in' && field.ph) || name;
      getOrCreate(required, formId, () => []).push({ name, label });
    }
  }

  walk(actions, '');
  walk(nodes, '');
  return { forms, controls, initial, required };
}

/** The value of a group of radio buttons or checkboxes, after one more of them. */
function withCheck(
  value: FieldValue | undefined,
  { type, on, v }: AdminCheck,
): FieldValue | undefined {
  if (type === 'radio') return on ? v : value;
  return on ? [...listOf(value), v] : listOf(value);
}

/** The options that are selected at first. Without `multi` it is always one, if there is any. */
function selectedIn({ opts, multi }: AdminSelect): FieldValue {
  const selected = opts.filter(({ on }) => on).map(({ v }) => v);
  return multi ? selected : (selected[0] ?? opts[0]?.v ?? '');
}

export const valueOf = (
  { initial }: FormModel,
  typedValues: FormValues,
  formId: string,
  name: string,
): FieldValue | undefined => typedValues.get(formId)?.get(name) ?? initial.get(formId)?.get(name);

export function withValue(
  typedValues: FormValues,
  formId: string,
  name: string,
  value: FieldValue,
): FormValues {
  return new Map(typedValues).set(formId, new Map(typedValues.get(formId)).set(name, value));
}

/** The label of the first required field that is empty. */
export function missingFieldLabel(
  model: FormModel,
  typedValues: FormValues,
  formId: string,
): string | undefined {
  return model.required.get(formId)?.find(({ name }) => {
    const value = valueOf(model, typedValues, formId, name) ?? '';
    return typeof value === 'string' ? !value.trim() : !value.length;
  })?.label;
}

/** The values that a form sends: hidden entries, then its fields, then the pressed button. */
export function valuesToSend(
  { forms, initial }: FormModel,
  typedValues: FormValues,
  formId: string,
  button?: PressedButton,
): ReadonlyMap<string, FieldValue> {
  const fields = new Map<string, FieldValue>(Object.entries(forms.get(formId)?.hidden ?? {}));
  // A typed value replaces the initial one.
  const values = new Map([...(initial.get(formId) ?? []), ...(typedValues.get(formId) ?? [])]);
  for (const [name, value] of values) {
    if (typeof value === 'string' || value.length) fields.set(name, value);
  }
  if (button?.name) fields.set(button.name, button.value ?? '');
  return fields;
}

/** The page that a "get" form leads to. */
export function searchPath(
  { action = '' }: AdminForm,
  fields: ReadonlyMap<string, FieldValue>,
  currentPath: string,
): string {
  const query = [...fields]
    .flatMap(([name, value]) => listOf(value).map((item) => [name, item] as const))
    .filter(([, value]) => value !== '')
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');
  const pagePath = withoutQuery(action.startsWith('/admin') ? action : currentPath);
  return query ? `${pagePath}?${query}` : pagePath;
}

export const withoutQuery = (path: string): string => path.replace(/\?.*/s, '');

export function listOf(value: FieldValue | undefined): readonly string[] {
  if (value === undefined) return [];
  return typeof value === 'string' ? [value] : value;
}

function getOrCreate<K, V>(table: Map<K, V>, key: K, make: () => V): V {
  const value = table.get(key) ?? make();
  table.set(key, value);
  return value;
}

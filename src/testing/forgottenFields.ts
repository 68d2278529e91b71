import type { FormField } from '@/kit/forms/formModel';

type FormModel = typeof import('@/kit/forms/formModel');
const real = jest.requireActual<FormModel>('@/kit/forms/formModel');

/** The fields that forms were submitted with, each with the last test that did so. */
const sentFields = new Map<string, string | undefined>();
/** The fields that a form's `save` has read. */
const usedFields = new Set<string>();

const nameOf = (key: string, fields: readonly FormField[]) =>
  `"${key}" of the form ${fields.map((field) => field.key).join(', ')}`;

const watch = <T extends object>(record: T, fields: readonly FormField[]) =>
  new Proxy(record, {
    get(target, key) {
      usedFields.add(nameOf(String(key), fields));
      return Reflect.get(target, key);
    },
  });

/** Replaces the real form model, and records which fields are sent and read. */
export const formModel: FormModel = {
  ...real,
  typedIn: (form) => watch(real.typedIn(form), form.fields),
  readForm(fields, entries) {
    const { record, faults } = real.readForm(fields, entries);
    // `save` needn't read a consent: the form can't be sent without it.
    const isConsent = ({ key, kind }: FormField) =>
      (kind === 'toggle' || kind === 'terms') && record[key] === true;
    const isAnswer = (field: FormField) => real.isShown(field, entries) && !isConsent(field);
    const answers = Object.keys(faults).length ? [] : fields.filter(isAnswer);
    const { currentTestName } = expect.getState();
    for (const { key } of answers) sentFields.set(nameOf(key, fields), currentTestName);
    return { record: watch(record, fields), faults };
  },
};

/** Throws if no `save` has read a submitted field. Call it after all tests: some read it only in one. */
export function expectNothingForgotten(): void {
  const forgotten = [...sentFields].filter(([name]) => !usedFields.has(name));
  const lines = forgotten.map(([name, test]) => `No save looks at ${name}, sent in "${test}".`);
  if (lines.length)
    throw new Error(
      `${lines.join('\n')}\nRun the whole file: a single test may raise this for nothing.`,
    );
}

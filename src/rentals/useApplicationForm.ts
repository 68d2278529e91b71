/*
 * Keeps the entries of one application: the fields in `useForm`, the references in a state of
 * their own. The form component edits both through the returned object, and `body` merges them
 * into what is sent.
 */
import { useState } from 'react';

import { typedIn, type FormField } from '@/kit/forms/formModel';
import { useForm } from '@/kit/forms/useForm';
import { choicesOf } from '@/lib/collections';
import { inDays } from '@/lib/dates';

import { EMPLOYMENT } from './steps';

export type ApplicationDraft = ReturnType<typeof useApplicationForm>;

interface Reference {
  name: string;
  phone: string;
  relation: string;
}

const BLANK_REFERENCE: Reference = { name: '', phone: '', relation: '' };
/**
 * This very array marks untouched references, since `changed` compares by identity. It must stay a
 * constant outside the hook. Any edit makes a new array, so a name typed and then cleared still
 * counts as a change.
 */
const BLANK_REFERENCES = [BLANK_REFERENCE];

/** The form of an application. It keeps its entries, so that a withdrawn application can be sent again. */
export function useApplicationForm() {
  // React calls `createFields` for the first render and keeps the result, so `useForm` gets the
  // same array each time.
  const [fields] = useState(createFields);
  const form = useForm(fields, { occupants: '1', employment: 'employee' });
  const [references, setReferences] = useState(BLANK_REFERENCES);
  return {
    form,
    references,
    changed: form.changed || references !== BLANK_REFERENCES,
    // The same blank object can be added repeatedly because `changeReference` copies a reference
    // before changing it.
    addReference: () => setReferences((references) => [...references, BLANK_REFERENCE]),
    changeReference: (position: number, change: Partial<Reference>) =>
      setReferences((references) =>
        references.map((reference, index) =>
          index === position ? { ...reference, ...change } : reference,
        ),
      ),
    /** The entries as they were typed. The marketplace checks them. */
    body() {
      // A toggle that was never touched may have no entry, so both get false here.
      const { pets = false, consentScreening = false, ...typed } = typedIn(form);
      return { ...typed, pets, references, consentScreening };
    },
  };
}

/**
 * A function, so that the example date is worked out when the form is created: 14 days ahead, cut
 * to the ten characters of YYYY-MM-DD. The keys become the names in the request, and the form
 * component refers to two of them by name.
 */
const createFields = (): FormField[] => [
  {
    key: 'moveIn',
    label: 'تاريخ الانتقال المتوقع (YYYY-MM-DD) *',
    kind: 'date',
    maxLength: 10,
    placeholder: inDays(14).slice(0, 10),
  },
  { key: 'occupants', label: 'عدد المقيمين *', keyboard: { keyboardType: 'numeric' } },
  {
    key: 'employment',
    label: 'حالة العمل *',
    kind: 'choice',
    required: true,
    items: choicesOf(EMPLOYMENT),
  },
  { key: 'employer', label: 'جهة العمل', maxLength: 120 },
  { key: 'jobTitle', label: 'المسمى الوظيفي', maxLength: 120 },
  {
    key: 'monthlyIncome',
    label: 'الدخل الشهري التقريبي بالجنيه *',
    keyboard: { keyboardType: 'numeric' },
  },
  {
    key: 'duration',
    label: 'مدة الإيجار المطلوبة',
    maxLength: 40,
    placeholder: 'سنة قابلة للتجديد',
  },
  { key: 'pets', label: 'لدي حيوانات أليفة', kind: 'toggle' },
  { key: 'message', label: 'رسالة لصاحب العقار', kind: 'lines', maxLength: 1500 },
  {
    key: 'consentScreening',
    label: 'أوافق على فحص خلفيتي (الهوية والعمل والمراجع) عبر شريك تافريو إن طلبه المالك',
    kind: 'toggle',
  },
];

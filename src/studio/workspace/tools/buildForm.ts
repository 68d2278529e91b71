/*
 * Makes a form with a name and one picker for each computer part. Each picker offers the whole
 * catalogue, whatever the part, and starts at the empty item, which means that no model is chosen.
 */
import type { CatalogProduct } from '@/core/wire/studio/catalogue';
import type { FormField } from '@/kit/forms/formModel';
import { anyForm, type PageForm } from '@/kit/forms/FormOver';

import { MAX_TITLE_LENGTH } from '../texts';

/** The form that puts a computer together from the catalogue's models. */
export const buildForm = (
  products: readonly CatalogProduct[],
  save: (build: object) => Promise<void>,
): PageForm => {
  const items = [
    { value: '', label: 'غير محدد' },
    ...products.map(({ id, title }) => ({ value: id, label: title })),
  ];
  const fields: FormField[] = [
    { key: 'name', label: 'اسم التجميعة', required: true, maxLength: MAX_TITLE_LENGTH },
    ...PARTS.map(([key, label]) => ({ key, label, kind: 'choice' as const, items })),
  ];
  return anyForm({
    title: 'تجميعة كمبيوتر',
    fields,
    initial: Object.fromEntries(PARTS.map(([key]) => [key, ''])),
    // The name is passed on its own as well as among `components`, which holds all values of the
    // form, with product ids under the keys of `PARTS`.
    save: (components) => save({ name: components.name, components }),
  });
};

const PARTS = [
  ['cpu', 'المعالج'],
  ['motherboard', 'اللوحة الأم'],
  ['memory', 'الذاكرة'],
  ['gpu', 'البطاقة الرسومية'],
  ['psu', 'مزود الطاقة'],
  ['case', 'الصندوق'],
  ['cooler', 'مبرد المعالج'],
  ['storage', 'وحدة التخزين'],
] as const;

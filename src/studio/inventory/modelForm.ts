/*
 * Describes the form that adds a model to the catalogue and turns its values into a
 * `product.create` action. The component fields are generated from `componentFields`, so they are
 * gathered on saving by what remains after the fixed fields are taken out.
 */
import { isBlank, type FormField } from '@/kit/forms/formModel';
import type { PageForm } from '@/kit/forms/FormOver';

import type { Studio } from '../studio';
import { componentFields, isNumericSpec, specsFrom } from './specs';

/** The form that adds a model to the catalogue. */
export const modelForm = (send: Studio['send']): PageForm => ({
  title: 'موديل جديد',
  fields: FIELDS,
  initial: { category: 'mobiles' },
  save(values: Readonly<Record<string, unknown>>) {
    // Whatever isn't named here counts as a component. A new ordinary field must therefore be
    // added to this list too, or it would be sent as text among the components.
    const { title, brand, model, gtin, category, specs, ...parts } = values;
    // Blank values are dropped and the others become text, so a decimal 6.5 is sent as '6.5'.
    const components = Object.fromEntries(
      Object.entries(parts).flatMap(([key, value]) =>
        isBlank(value) ? [] : [[key, String(value)]],
      ),
    );
    // Components are sent twice: within `specs`, together with the free rows, and as fields of
    // their own. They are spread last, so a component with the key of a fixed field would replace
    // it.
    return send('product.create', {
      title,
      brand,
      model,
      category,
      specs: specsFrom(components, specs as string[]),
      ...(gtin ? { gtin } : undefined),
      ...components,
    });
  },
  done: ['أُضيف الموديل إلى الكتالوج', 'أضف عليه الآن عرضًا بسعرك وكميتك.'],
});

const FIELDS: FormField[] = [
  { key: 'title', label: 'اسم المنتج', required: true, maxLength: 120 },
  { key: 'brand', label: 'الماركة', required: true, maxLength: 50 },
  { key: 'model', label: 'رقم الموديل الدقيق', required: true, maxLength: 70 },
  { key: 'gtin', label: 'باركود الموديل (اختياري)', kind: 'digits', maxLength: 14 },
  {
    key: 'category',
    label: 'القسم',
    kind: 'choice',
    required: true,
    items: [
      { value: 'mobiles', label: 'موبايلات' },
      { value: 'electronics', label: 'إلكترونيات' },
      { value: 'furniture', label: 'أثاث' },
      { value: 'other', label: 'سلع أخرى' },
    ],
  },
  ...Object.entries(componentFields).map(([key, label]) => ({
    key,
    label,
    ...(isNumericSpec(key) && { kind: 'decimal' as const }),
  })),
  { key: 'specs', label: 'مواصفات أخرى: كل سطر اسم: قيمة', kind: 'rows', maxLength: 4000 },
];

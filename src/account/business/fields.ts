/*
 * Describes the form fields for gender and business as data, each with the condition under which
 * it shows. The conditions read the current entries, so choosing another type, subtype or country
 * changes the fields at once. They follow the same businessExtras and country rules as
 * validateAttributes, so a field is hidden where the check would empty it. A new field needs its
 * rule in both places.
 */
import { BUSINESS_TYPES, businessExtras, businessType } from '@/classifieds/businessKinds';
import type { MetaCategory } from '@/core/wire/meta';
import type { Entries, FormField } from '@/kit/forms/formModel';
import { say } from '@/locale/say';

import {
  BUSINESS_COUNTRIES,
  GENDERS,
  hasTradeLicense,
  MAX_SELL_CATEGORIES,
} from './attributeRules';

/**
 * Guards the business fields, directly or through forBusiness. Its negation shows the gender
 * field, so the two groups never appear together.
 */
const isBusiness = ({ accountType }: Entries) => accountType === 'business';

/** Shows a field only to businesses that meet the condition. */
const forBusiness = (condition: (entries: Entries) => unknown) => (entries: Entries) =>
  isBusiness(entries) && Boolean(condition(entries));

/**
 * Undefined until a known type is chosen. That hides the subtype field and leaves it without
 * choices.
 */
const typeOf = ({ type }: Entries) => businessType(String(type));
/**
 * Looks at type and subtype together, since the subtype can decide which extra fields a business
 * has.
 */
const extrasOf = ({ type, subtype }: Entries) => businessExtras(String(type), String(subtype));
/**
 * Keeps the key as the stored value and shows the name through say, which gets both the Arabic and
 * the English wording.
 */
const toItem = ({ key, ar, en }: { key: string; ar: string; en: string }) => ({
  value: key,
  label: say(ar, en),
});

/** Fields for gender and business. The form also needs the field `accountType`. */
export const attributeFields = (categories: readonly MetaCategory[]) =>
  [
    {
      key: 'gender',
      label: 'الجنس (اختياري)',
      kind: 'choice',
      items: GENDERS,
      // Also shows the field while no account type is chosen, as AccountAttributesForm does.
      when: (entries) => !isBusiness(entries),
    },
    {
      key: 'type',
      label: 'نوع النشاط',
      kind: 'choice',
      items: BUSINESS_TYPES.map(toItem),
      when: isBusiness,
    },
    {
      key: 'subtype',
      label: 'النوع الفرعي',
      kind: 'choice',
      // A function, because the choices depend on the type chosen in the same form. For another
      // type they are other subtypes, and with no known type the list is empty.
      items: (entries) => (typeOf(entries)?.subtypes ?? []).map(toItem),
      required: 'اختر النوع الفرعي للنشاط.',
      when: forBusiness(typeOf),
    },
    {
      key: 'sellCategories',
      label: 'فئات البيع في تافريو (حتى 5)',
      kind: 'choices',
      items: categories.map(({ slug, name }) => ({ value: slug, label: name })),
      max: MAX_SELL_CATEGORIES,
      when: isBusiness,
    },
    {
      key: 'hours',
      label: 'ساعات العمل',
      kind: 'lines',
      maxLength: 300,
      placeholder: 'مثال: السبت–الخميس 10 ص – 10 م، الجمعة مغلق',
      when: isBusiness,
    },
    {
      key: 'branches',
      label: 'الفروع — كل فرع في سطر (الاسم، العنوان، الهاتف)',
      kind: 'rows',
      when: isBusiness,
    },
    {
      key: 'brands',
      label: 'العلامات التي تمثلها — افصل بفاصلة',
      kind: 'list',
      when: forBusiness((entries) => extrasOf(entries).brands),
    },
    {
      key: 'projects',
      label: 'المشروعات — كل مشروع في سطر (الاسم، الموقع، الحالة)',
      kind: 'rows',
      when: forBusiness((entries) => extrasOf(entries).projects),
    },
    {
      key: 'moq',
      label: 'الحد الأدنى للطلب',
      maxLength: 120,
      placeholder: 'مثال: 50 قطعة',
      when: forBusiness((entries) => extrasOf(entries).moq),
    },
    {
      key: 'licenseNumber',
      // Each kind of business can name its licence differently, so the label comes from the
      // extras. The empty label covers kinds without a licence, for which `when` hides the field.
      label(entries) {
        const { license } = extrasOf(entries);
        return license ? say(license.ar, license.en) : '';
      },
      maxLength: 40,
      keyboard: { autoCapitalize: 'characters' },
      when: forBusiness((entries) => extrasOf(entries).license),
    },
    {
      key: 'country',
      label: 'بلد النشاط',
      kind: 'choice',
      items: BUSINESS_COUNTRIES,
      required: true,
      when: isBusiness,
    },
    {
      key: 'commercialRegister',
      label: 'رقم السجل التجاري',
      maxLength: 40,
      keyboard: { keyboardType: 'number-pad' },
      when: forBusiness(({ country }) => country === 'EG'),
    },
    {
      key: 'taxCard',
      label: 'رقم البطاقة الضريبية',
      maxLength: 40,
      keyboard: { keyboardType: 'number-pad' },
      when: forBusiness(({ country }) => country === 'EG'),
    },
    {
      key: 'tradeLicense',
      label: 'رقم الرخصة التجارية أو السجل التجاري',
      maxLength: 40,
      when: forBusiness(({ country }) => hasTradeLicense(country)),
    },
  ] as const satisfies readonly FormField[];

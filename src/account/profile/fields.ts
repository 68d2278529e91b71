/*
 * Describes the fields for editing a profile as data, in the order of the lists. The account's
 * fields are built by a function, because the cities come from the server's data and the city
 * becomes required once one is set. The limits for texts match those in validateProfile, such as
 * 100 for the headline and 1000 for the bio; if they drift apart, the form accepts what the
 * validation then refuses. The closing type check keeps keys and choices as exact literals.
 */
import type { MetaGovernorate } from '@/core/wire/meta';
import type { FormField } from '@/kit/forms/formModel';

import { cityItems } from '../cities';
import { websiteFault } from './detailsRules';

/** Fields of the account itself. A city can be changed, but not removed. */
export const accountFields = (govs: readonly MetaGovernorate[], hasCity: boolean) =>
  [
    { key: 'name', label: 'الاسم', required: true, keyboard: { autoComplete: 'name' } },
    {
      key: 'city',
      label: 'المدينة',
      kind: 'choice',
      items: cityItems(govs, ' - '),
      required: hasCity,
    },
    {
      key: 'accountType',
      label: 'نوع الحساب',
      kind: 'choice',
      required: true,
      items: [
        { value: 'individual', label: 'أفراد' },
        { value: 'business', label: 'شركات' },
      ],
    },
    { key: 'businessName', label: 'اسم الشركة أو النشاط', maxLength: 100 },
  ] as const satisfies readonly FormField[];

/** Fields that visitors can read. The pictures are paths of uploaded files. */
export const DETAILS_FIELDS = [
  { key: 'avatar', label: 'صورة شخصية' },
  { key: 'cover', label: 'صورة غلاف' },
  { key: 'headline', label: 'عنوان تعريفي', maxLength: 100 },
  { key: 'bio', label: 'نبذة عنّي أو عن النشاط', kind: 'lines', maxLength: 1000 },
  { key: 'serviceArea', label: 'المدينة ومناطق الخدمة', maxLength: 180 },
  { key: 'experience', label: 'الخبرة والمؤهلات', kind: 'lines', maxLength: 800 },
  { key: 'portfolio', label: 'أعمال وإنجازات', kind: 'lines', maxLength: 1200 },
  {
    key: 'website',
    label: 'الموقع الإلكتروني',
    maxLength: 250,
    kind: 'link',
    // The same check runs in validateProfile, so both give the same message. An empty address
    // passes, as the website is optional.
    check: (address) => websiteFault(String(address)),
  },
  { key: 'skills', label: 'التخصصات والمهارات — افصل بفاصلة', kind: 'list' },
  { key: 'languages', label: 'اللغات — افصل بفاصلة', kind: 'list' },
  {
    key: 'visibility',
    label: 'من يرى النبذة الإضافية؟',
    kind: 'choice',
    required: true,
    items: [
      { value: 'public', label: 'كل الزوار' },
      { value: 'members', label: 'الأعضاء المسجلون فقط' },
    ],
  },
] as const satisfies readonly FormField[];

/*
 * Describes the form that creates or edits an employer's profile and leaves opening it to the
 * caller. It combines a company choice, built from the member's own teams, with a fixed list of
 * text fields. Saving goes through the send function passed in.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { EmployerProfile } from '@/core/wire/specialists/employers';
import type { SessionUser } from '@/core/wire/user';
import type { LiveDocument } from '@/kit/data/useDocument';
import { anyForm, type PageForm } from '@/kit/forms/FormOver';

import { ownTeams } from '../jobs/forms';

/** The form for an employer's profile. A new profile begins with the name of the account. */
export function employerForm(
  { hiringTeams }: Pick<SpecialistsState, 'hiringTeams'>,
  { id, name, business_name }: SessionUser,
  profile: EmployerProfile | undefined,
  send: LiveDocument<SpecialistsState>['send'],
): PageForm {
  // A missing company becomes the empty string, the value of the first choice, so an independent
  // employer starts with that one selected. The name falls back from the profile to the business
  // name and then to the account's name, skipping blank ones.
  return anyForm({
    title: 'ملف صاحب العمل',
    intro: 'الملف عام. اكتب معلومات العمل فقط؛ لا تضف بيانات شخصية للموظفين.',
    fields: [
      {
        key: 'company',
        label: 'ربط الشركة',
        kind: 'choice',
        items: [{ value: '', label: 'جهة توظيف مستقلة' }, ...ownTeams(hiringTeams, id)],
      },
      ...EMPLOYER_FIELDS,
    ],
    initial: {
      ...profile,
      company: String(profile?.company ?? ''),
      name: profile?.name || business_name || name,
    },
    action: 'نشر ملف صاحب العمل',
    // The old profile is spread first, so values that have no field here are sent back unchanged
    // while the entries replace the rest.
    save: (entries) =>
      send('employer.save', { ...profile, ...entries, company: entries.company ?? '' }),
  });
}

/**
 * These fields are the same for all members, so they are kept apart from the company choice, which
 * depends on the viewer's teams.
 */
const EMPLOYER_FIELDS = [
  { key: 'name', label: 'اسم جهة التوظيف', maxLength: 1000 },
  { key: 'industry', label: 'مجال العمل', maxLength: 1000 },
  { key: 'about', label: 'نبذة عن جهة التوظيف', kind: 'lines', maxLength: 3000 },
  { key: 'size', label: 'حجم الفريق المعلن', maxLength: 1000 },
  { key: 'locations', label: 'الفروع ومواقع العمل', kind: 'lines', maxLength: 3000 },
  { key: 'benefits', label: 'مزايا العمل المعلنة', kind: 'lines', maxLength: 3000 },
  {
    key: 'website',
    label: 'الموقع الرسمي HTTPS (اختياري)',
    maxLength: 1000,
    kind: 'link',
  },
] as const;

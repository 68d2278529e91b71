/*
 * Prepares the form for creating or editing an advertiser's profile, ready to be opened over a
 * page. The stored profile fills the fields, and spreading null adds nothing, so a new profile
 * starts blank except for the name. The name takes the first non-empty value of the profile's
 * name, the business name and the account's name.
 */
import type { BrokerProfile } from '@/core/wire/specialists/brokers';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { SessionUser } from '@/core/wire/user';
import type { LiveDocument } from '@/kit/data/useDocument';
import { anyForm, type PageForm } from '@/kit/forms/FormOver';

/** The form for an advertiser's profile. A new profile begins with the name of the account. */
export const brokerForm = (
  { name, business_name }: SessionUser,
  profile: BrokerProfile['profile'],
  send: LiveDocument<SpecialistsState>['send'],
): PageForm =>
  anyForm({
    title: 'ملف المعلن العقاري',
    intro:
      'معلومات النشاط التي تنشرها تظهر للمستخدمين. مرجع الترخيص تصريح منك ولا يمنح شارة توثيق.',
    fields: BROKER_FIELDS,
    initial: { ...profile, name: profile?.name || business_name || name },
    action: 'حفظ الملف العقاري',
    // No owner id is sent; the entries are the whole message.
    save: (entries) => send('broker.save', entries),
  });

/**
 * The keys must match the profile's property names, or a stored value won't appear in its field.
 */
const BROKER_FIELDS = [
  { key: 'name', label: 'اسم المكتب أو المعلن العقاري', maxLength: 500 },
  { key: 'about', label: 'نبذة النشاط العقاري', kind: 'lines', maxLength: 2000 },
  { key: 'areas', label: 'مناطق العمل', kind: 'lines', maxLength: 500 },
  { key: 'languages', label: 'لغات التواصل', maxLength: 500 },
  { key: 'license', label: 'مرجع الترخيص المعلن (اختياري)', maxLength: 500 },
  {
    key: 'website',
    label: 'موقع النشاط HTTPS (اختياري)',
    maxLength: 500,
    kind: 'link',
  },
] as const;

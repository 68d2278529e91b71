/*
 * Describes four company forms as data: creating a company, changing its settings, adding a branch
 * and inviting a colleague. A builder joins a field list with starting values and a `save` that
 * passes the entries to `send` under an action name. The builders take `send` as an argument, so
 * that they need no hook and can be called from anywhere. The field lists stand below the
 * builders, which works because a builder reads them when it is called, after the module has
 * loaded.
 */
import { INVITABLE_ROLES } from '@/core/companies';
import { statusNames } from '@/core/statusNames';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { PageForm } from '@/kit/forms/FormOver';
import { dayAsStored } from '@/lib/dates';
import { TRADE_CURRENCY_ITEMS } from '@/locale/markets';
import { say } from '@/locale/say';

import type { Studio } from '../studio';

type Send = Studio['send'];

export const newCompanyForm = (name: string, send: Send): PageForm<typeof NAME_FIELDS> => ({
  title: 'مساحة الشركة',
  fields: NAME_FIELDS,
  initial: { name },
  // The values go out as they are, since `name` is the one field here and the company has no id
  // yet.
  save: (values) => send('company.create', values),
});

/**
 * The form starts from the whole company, but `save` sends just the fields named in it, plus the
 * id. A new setting therefore needs an entry both in SETTINGS_FIELDS and in `save`.
 */
export const settingsForm = (
  company: StudioCompany,
  send: Send,
): PageForm<typeof SETTINGS_FIELDS> => ({
  title: 'إعدادات الشركة',
  fields: SETTINGS_FIELDS,
  initial: { ...company, holidayUntil: company.holidayUntil || null },
  // An approval limit left blank is sent as 0. The stored holiday goes to `dayAsStored` beside the
  // entered one, because the form works with a day or null, which may differ from the stored form.
  save: ({ currency, name, description, hours, returns, holidayUntil, approvalLimit }) =>
    send('company.save', {
      currency,
      name,
      description,
      hours,
      returns,
      holidayUntil: dayAsStored(holidayUntil, company.holidayUntil),
      approvalLimit: approvalLimit ?? 0,
      id: company.id,
    }),
});

export const branchForm = (id: string, send: Send): PageForm<typeof BRANCH_FIELDS> => ({
  title: 'فرع جديد',
  fields: BRANCH_FIELDS,
  initial: { radius: 10 },
  // The form holds the radius as a number, but the action takes text: the initial 10 goes out as
  // "10".
  save: ({ name, address, area, radius }) =>
    send('company.branch', { name, address, area, radius: String(radius), id }),
});

export const inviteForm = (id: string, send: Send): PageForm<typeof INVITE_FIELDS> => ({
  title: 'دعوة إلى الفريق',
  fields: INVITE_FIELDS,
  initial: { role: 'sales' },
  save: ({ phone, role }) => send('company.invite', { phone, role, id }),
  done: ['أُرسلت الدعوة', 'ينضم الموظف إلى الفريق عندما يقبلها.'],
});

const NAME_FIELDS = [{ key: 'name', label: 'اسم الشركة', required: true, maxLength: 100 }] as const;

/**
 * The spread runs while the module loads, so NAME_FIELDS has to stay above this list.
 */
const SETTINGS_FIELDS = [
  ...NAME_FIELDS,
  { key: 'description', label: 'نبذة النشاط', kind: 'lines', maxLength: 4000 },
  { key: 'hours', label: 'أوقات العمل', maxLength: 300 },
  { key: 'returns', label: 'سياسة الإرجاع', kind: 'lines', maxLength: 4000 },
  { key: 'holidayUntil', label: 'إجازة حتى — YYYY-MM-DD (اتركه فارغًا للعمل)', kind: 'date' },
  {
    key: 'currency',
    label: 'عملة ميزانية الشركة',
    kind: 'choice',
    required: true,
    items: TRADE_CURRENCY_ITEMS,
  },
  { key: 'approvalLimit', label: 'مشتريات الموظف تحتاج موافقة فوق مبلغ', kind: 'money' },
] as const;

const BRANCH_FIELDS = [
  { key: 'name', label: 'اسم الفرع', required: true, maxLength: 80 },
  { key: 'address', label: 'العنوان', required: true, maxLength: 300 },
  { key: 'area', label: 'منطقة الخدمة', maxLength: 120 },
  { key: 'radius', label: 'نطاق الخدمة بالكيلومتر', kind: 'decimal', required: true },
] as const;

/**
 * The role choices are built once, at loading. The `!` silences the compiler, so a role added to
 * INVITABLE_ROLES also needs its name in `statusNames`, or its label will be undefined.
 */
const INVITE_FIELDS = [
  { key: 'phone', label: 'رقم هاتف حساب الموظف', kind: 'phone', required: true },
  {
    key: 'role',
    // The dictionary translates this word as "Shelf life", for products.
    label: () => say('الصلاحية', 'Role'),
    kind: 'choice',
    required: true,
    items: INVITABLE_ROLES.map((value) => ({ value, label: statusNames[value]! })),
  },
] as const;

/*
 * Describes the fields of the sign-in forms as data: keys, labels, rules, and the conditions under
 * which a field is shown. `entryFields` covers login, registration and reset in one list, so
 * entries can move between these flows, while `codeFields` and `recoveryFields` build the later
 * steps from the shared password and code fields. A rule is a `check` that returns a message, or
 * undefined if the entry is fine. Shared fields are spread first and then overridden, so the order
 * within an object matters.
 */
import type { Entries, FormField } from '@/kit/forms/formModel';
import { phoneHint, typedPhone, type HomeCountries } from '@/locale/phones';

export type Flow = 'login' | 'register' | 'reset';

/**
 * A missing or unknown value opens the login form, so a mistyped route parameter does no harm.
 */
export const flowOf = (value: string | undefined): Flow =>
  value === 'register' || value === 'reset' ? value : 'login';

/**
 * False as long as no account type is chosen, which hides the company's name and keeps the label
 * for a person's name.
 */
const isBusiness = ({ accountType }: Entries) => accountType === 'business';

/** Fields of the three forms, which share their entries. `asksTotp` adds the field for a two-factor code. */
export function entryFields(flow: Flow, home: HomeCountries, asksTotp: boolean) {
  const registering = () => flow === 'register';
  return [
    {
      key: 'accountType',
      label: 'نوع الحساب',
      kind: 'choice',
      items: [
        { value: 'individual', label: 'أفراد', note: 'بيع وشراء لحسابك' },
        { value: 'business', label: 'شركات', note: 'متجرك وفريق عملك' },
      ],
      hint: 'يمكن للحسابين البيع والشراء. حساب الشركات مخصص لنشاطك التجاري.',
      required: 'اختر نوع الحساب: أفراد أو شركات.',
      when: registering,
    },
    {
      key: 'businessName',
      label: 'اسم الشركة أو النشاط',
      maxLength: 100,
      keyboard: { autoComplete: 'organization' },
      hint: 'اختيار شركة لا يعني توثيقها. التوثيق خطوة مستقلة.',
      ...atLeast(2, 'اكتب اسم الشركة أو النشاط من حرفين إلى 100 حرف.'),
      // Needs both conditions, because `accountType` stays among the entries when people switch to
      // another flow.
      when: (entries: Entries) => registering() && isBusiness(entries),
    },
    {
      key: 'name',
      label: (entries: Entries) => (isBusiness(entries) ? 'اسم مسؤول الحساب' : 'الاسم بالكامل'),
      placeholder: 'كيف نناديك؟',
      maxLength: 60,
      keyboard: { autoComplete: 'name' },
      ...atLeast(2, 'اكتب اسمك من حرفين على الأقل.'),
      when: registering,
    },
    {
      key: 'phone',
      label: 'رقم الهاتف',
      kind: 'phone',
      placeholder: phoneHint(home.phoneCountry),
      maxLength: 24,
      required: PHONE_RULE,
      // Uses the same `typedPhone` as the submit handler in `AuthScreen`, so an entry that passes
      // here gives a number there, too.
      check: (phone: unknown) => (typedPhone(phone, home) ? undefined : PHONE_RULE),
    },
    {
      ...NEW_PASSWORD,
      label: 'كلمة المرور',
      ...(flow === 'login' && {
        keyboard: { autoComplete: 'current-password' },
        required: 'اكتب كلمة المرور.',
        // Old passwords may be shorter than today's rule.
        check: undefined,
      }),
      // A reset asks for its new password later, next to the code, through `codeFields`.
      when: () => flow !== 'reset',
    },
    {
      key: 'totp',
      label: 'رمز المصادقة الثنائية أو رمز احتياطي',
      kind: 'factor',
      placeholder: '6 أرقام من تطبيق المصادقة',
      maxLength: 12,
      keyboard: { autoFocus: true },
      // `asksTotp` alone isn't enough: it stays set after a change to another flow, where this
      // field has no place.
      when: () => flow === 'login' && asksTotp,
    },
    { ...CONFIRMATION, when: registering },
    { ...TERMS, when: registering },
  ] as const satisfies readonly FormField[];
}

/**
 * Serves both an empty and an unreadable number, as it is the phone field's `required` and `check`
 * message.
 */
const PHONE_RULE = 'راجع الرقم والدولة المختارة. يمكنك كتابة الرقم المحلي أو الرقم الدولي الكامل.';
const PASSWORD_RULE = 'اكتب كلمة مرور من 8 أحرف على الأقل وتأكيدًا مطابقًا.';

const NEW_PASSWORD = {
  key: 'password',
  label: 'كلمة المرور الجديدة',
  kind: 'password',
  placeholder: '8 أحرف على الأقل',
  keyboard: { autoComplete: 'new-password' },
  ...atLeast(8, PASSWORD_RULE),
} as const satisfies FormField;

const CONFIRMATION = {
  key: 'confirm',
  label: 'تأكيد كلمة المرور',
  kind: 'password',
  keyboard: { autoComplete: 'new-password' },
  // Compares with the current password entry, so changing the password later makes an earlier
  // match fail: 'another-1' against 'another-2' gives the rule.
  check: (confirm: unknown, { password }: Entries) =>
    confirm === password ? undefined : PASSWORD_RULE,
  required: PASSWORD_RULE,
} as const satisfies FormField;

export const TERMS = {
  key: 'terms',
  label: 'الشروط',
  kind: 'terms',
  required: 'وافق على الشروط وسياسة البيانات للمتابعة.',
} as const satisfies FormField;

/** Field for the code from an SMS or an e-mail. */
export const CODE = {
  key: 'code',
  label: 'رمز التحقق',
  kind: 'code',
  keyboard: { autoFocus: true },
  ...atLeast(6, 'اكتب رمز التحقق المكوّن من 6 أرقام.'),
} as const satisfies FormField;

/** Fields for the code, and for a new password if one is to be set. */
export const codeFields = (setsPassword: boolean) =>
  [
    CODE,
    { ...NEW_PASSWORD, when: () => setsPassword },
    { ...CONFIRMATION, when: () => setsPassword },
  ] as const satisfies readonly FormField[];

/** Fields for recovery by e-mail: first the address, then the code and a new password. */
export const recoveryFields = (codeSent: boolean) =>
  [
    {
      key: 'email',
      label: 'البريد الإلكتروني',
      kind: 'email',
      keyboard: { autoFocus: true, editable: !codeSent },
    },
    { ...CODE, label: 'رمز الاستعادة', when: () => codeSent },
    { ...NEW_PASSWORD, when: () => codeSent },
    { ...CONFIRMATION, when: () => codeSent },
  ] as const satisfies readonly FormField[];

/**
 * A function declaration, because the field constants above call it while the module loads. A
 * `const` down here wouldn't be ready by then.
 */
function atLeast(length: number, rule: string) {
  return {
    required: rule,
    // For a length of 8, 7 characters give the rule and 8 pass. A missing entry is left to
    // `required`: `String(undefined)` has 9 characters and would pass this check.
    check: (text: unknown) => (String(text).length < length ? rule : undefined),
  };
}

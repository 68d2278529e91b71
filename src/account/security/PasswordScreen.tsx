/*
 * Lets a member change the password by entering the current one and the new one twice. FormPage
 * runs the save and shows its result, and the fields are described by the constants at the end.
 */
import { Comms } from '@/core/accountApi';
import { FormFields } from '@/kit/forms/FormFields';
import { FormPage } from '@/kit/forms/FormPage';
import { useForm } from '@/kit/forms/useForm';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

export function PasswordScreen() {
  return (
    <MemberScreen title="تغيير كلمة المرور" scroll={false}>
      <PasswordForm />
    </MemberScreen>
  );
}

function PasswordForm() {
  const form = useForm(FIELDS);
  return (
    <FormPage
      form={form}
      action="حفظ كلمة المرور"
      save={async (passwords) => {
        await Comms.changePassword(passwords);
        // Clears the passwords and the unsaved state, so leaving asks for no confirmation. It
        // comes after the request, because a failed change should keep what was typed.
        form.reset();
      }}
      doneText="تم تغيير كلمة المرور وإغلاق الجلسات الأخرى."
    >
      <Text color={colors.ink2}>
        بعد التغيير تُغلق جلسات الدخول الأخرى، وتبقى هذه الجلسة مفتوحة.
      </Text>
      <FormFields form={form} />
    </FormPage>
  );
}

const secret = { kind: 'password', maxLength: 128 } as const;
/**
 * Marks the two new fields for autofill as a new password; the current one doesn't get this.
 */
const newSecret = { ...secret, keyboard: { autoComplete: 'new-password' } } as const;

/**
 * The form's entries are passed to changePassword as they are, so renaming a key here also changes
 * what is sent.
 */
const FIELDS = [
  { key: 'current', label: 'كلمة المرور الحالية', ...secret },
  { key: 'password', label: 'كلمة المرور الجديدة', hint: '8 أحرف على الأقل', ...newSecret },
  { key: 'confirm', label: 'تأكيد كلمة المرور الجديدة', ...newSecret },
] as const;

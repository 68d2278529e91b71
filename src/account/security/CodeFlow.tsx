import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { FormFields } from '@/kit/forms/FormFields';
import type { FormField } from '@/kit/forms/formModel';
import { useForm } from '@/kit/forms/useForm';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { orLastCode, UNSURE } from '../signIn/lastCode';

interface CodeFlowProps<Key extends string> {
  /** Fields that are needed before a code can be sent. The button appears once the first one is filled in. */
  fields?: readonly (FormField & { key: Key })[];
  /** Label of the button that sends the code. */
  sendTitle: string;
  /** Resolves to false if no code was sent. */
  send: (typed: Record<Key, string>) => Promise<boolean>;
  /** Message for an entry that was saved without sending a code. */
  savedNotice?: string;
  /** Label of the code's field, which tells where the code was sent. */
  codeLabel: (typed: Record<Key, string>) => string;
  confirmTitle: string;
  verify: (typed: Record<Key, string>, code: string) => Promise<unknown>;
  /** Message after the code was accepted. */
  done: string;
  /** Whether it is verified already. Only the last message is shown then. */
  isVerified?: boolean;
}

/** Verifies a phone number or an e-mail address: sends a code there, and asks for it. */
export function CodeFlow<Key extends string = never>({
  fields = [],
  sendTitle,
  send,
  savedNotice,
  codeLabel,
  confirmTitle,
  verify,
  done,
  isVerified = false,
}: CodeFlowProps<Key>) {
  /** The entries with which the code was requested. It must be confirmed with the same ones. */
  const [sent, setSent] = useState<Record<Key, string> | null>(null);
  /** True if no reply has confirmed that the code was sent. */
  const [unsure, setUnsure] = useState(false);
  const userId = useSession(({ user }) => user?.id);
  const code: FormField = {
    key: 'code',
    kind: 'code',
    label: !sent || unsure ? 'رمز التحقق' : codeLabel(sent),
    hint: unsure ? UNSURE : undefined,
    required: 'اكتب رمز التحقق المكوّن من 6 أرقام.',
    keyboard: { autoFocus: true },
  };
  const form = useForm<readonly FormField[]>(sent ? [code] : fields);
  const [first] = fields;
  const ready = !first || Boolean(form.entries[first.key]);

  const sendCode = () =>
    form.submit(async (record) => {
      const typed = record as Record<Key, string>;
      setUnsure(false);
      // If the server refuses another code so early, people can still enter the last one.
      const enterLastCode = (_resendAt: number, isConfirmed: boolean) => {
        setUnsure(!isConfirmed);
        return true;
      };
      const isSent = await orLastCode(`${userId} ${codeLabel(typed)}`, send(typed), enterLastCode);
      if (isSent) setSent(typed);
      else form.fill();
    }, savedNotice);

  const verifyCode = (typed: Record<Key, string>) =>
    form.submit(async (record) => {
      await verify(typed, String(record.code));
      setSent(null);
      form.fill();
    }, done);

  function goBack() {
    setSent(null);
    form.set('code', '');
  }

  if (isVerified) return <Feedback notice={form.notice} />;
  return (
    <Box style={styles.flow}>
      <FormFields form={form} />
      {sent ? (
        <>
          <Button title={confirmTitle} busy={form.busy} onPress={() => void verifyCode(sent)} />
          <Tap busy={form.busy} onPress={goBack} style={styles.back}>
            <Text weight="medium" color={colors.navy}>
              لم يصلك الرمز؟ راجع ما كتبته وأعد الإرسال
            </Text>
          </Tap>
        </>
      ) : ready ? (
        <Button outline title={sendTitle} busy={form.busy} onPress={() => void sendCode()} />
      ) : null}
      <Feedback error={form.error} notice={form.notice} />
    </Box>
  );
}

const styles = {
  flow: { gap: 12 },
  back: { alignItems: 'center' },
} as const;

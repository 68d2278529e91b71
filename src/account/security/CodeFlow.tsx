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

import { requestCode, UNSURE } from '../signIn/lastCode';

interface CodeFlowProps<Key extends string> {
  /** Fields that are needed before a code can be sent. The button appears once the first one is filled in. */
  fields?: readonly (FormField & { key: Key })[];
  /** Label of the button that sends the code. */
  sendTitle: string;
  /** Resolves to false if no code was sent. */
  send: (entries: Record<Key, string>) => Promise<boolean>;
  /** Message after a success. Set it only if entries are saved without sending a code. */
  savedNotice?: string;
  /** Label of the code's field, which tells where the code was sent. */
  codeLabel: (entries: Record<Key, string>) => string;
  confirmTitle: string;
  verify: (entries: Record<Key, string>, code: string) => Promise<unknown>;
  /** Message after the code was accepted. */
  doneNotice: string;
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
  doneNotice,
  isVerified = false,
}: CodeFlowProps<Key>) {
  /** The entries with which the code was requested. It must be confirmed with the same ones. */
  const [sentEntries, setSentEntries] = useState<Record<Key, string> | null>(null);
  /** True if no reply has confirmed that the code was sent. */
  const [unsure, setUnsure] = useState(false);
  const userId = useSession(({ user }) => user?.id);
  const code: FormField = {
    key: 'code',
    kind: 'code',
    label: !sentEntries || unsure ? 'رمز التحقق' : codeLabel(sentEntries),
    hint: unsure ? UNSURE : undefined,
    required: 'اكتب رمز التحقق المكوّن من 6 أرقام.',
    keyboard: { autoFocus: true },
  };
  const form = useForm<readonly FormField[]>(sentEntries ? [code] : fields);
  const [firstField] = fields;
  const canSend = !firstField || Boolean(form.entries[firstField.key]);

  const sendCode = () =>
    form.submit(async (record) => {
      const entries = record as Record<Key, string>;
      setUnsure(false);
      // If the server refuses another code so early, people can still enter the last one.
      const reuseLastCode = (_resendAt: number, isConfirmed: boolean) => {
        setUnsure(!isConfirmed);
        return true;
      };
      const canEnterCode = await requestCode(
        `${userId} ${codeLabel(entries)}`,
        send(entries),
        reuseLastCode,
      );
      if (canEnterCode) setSentEntries(entries);
      else form.reset();
    }, savedNotice);

  const verifyCode = (entries: Record<Key, string>) =>
    form.submit(async (record) => {
      await verify(entries, String(record.code));
      setSentEntries(null);
      form.reset();
    }, doneNotice);

  function goBack() {
    setSentEntries(null);
    form.set('code', '');
  }

  if (isVerified) return <Feedback notice={form.notice} />;
  return (
    <Box style={styles.flow}>
      <FormFields form={form} />
      {sentEntries ? (
        <>
          <Button
            title={confirmTitle}
            busy={form.busy}
            onPress={() => void verifyCode(sentEntries)}
          />
          <Tap busy={form.busy} onPress={goBack} style={styles.back}>
            <Text weight="medium" color={colors.navy}>
              لم يصلك الرمز؟ راجع ما كتبته وأعد الإرسال
            </Text>
          </Tap>
        </>
      ) : canSend ? (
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

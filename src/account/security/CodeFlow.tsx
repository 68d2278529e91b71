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
  /** What to know before a code can go out; the button waits for the first of them. */
  fields?: readonly (FormField & { key: Key })[];
  /** The words of the button that sends the code. */
  ask: string;
  /** False when no code is on its way. */
  send: (typed: Record<Key, string>) => Promise<boolean>;
  /** Said when it was saved without a code. */
  saved?: string;
  /** The name of the code's field: it tells where the code went. */
  codeLabel: (typed: Record<Key, string>) => string;
  confirm: string;
  prove: (typed: Record<Key, string>, code: string) => Promise<unknown>;
  /** Said once it is proven. */
  done: string;
  /** With nothing left to prove, only what was said stays. */
  over?: boolean;
}

/** Proves a number or an address: a code goes there, and comes back through its owner. */
export function CodeFlow<Key extends string = never>({
  fields = [],
  ask,
  send,
  saved,
  codeLabel,
  confirm,
  prove,
  done,
  over = false,
}: CodeFlowProps<Key>) {
  /** What the code was sent for: the proof is about exactly that. */
  const [sent, setSent] = useState<Record<Key, string> | null>(null);
  /** No reply has said that it went out. */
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
      const isSent = await orLastCode(`${userId} ${codeLabel(typed)}`, send(typed), (_, sure) => {
        setUnsure(!sure);
        return true;
      });
      if (isSent) setSent(typed);
      else form.fill();
    }, saved);

  const proveCode = (typed: Record<Key, string>) =>
    form.submit(async (record) => {
      await prove(typed, String(record.code));
      setSent(null);
      form.fill();
    }, done);

  function goBack() {
    setSent(null);
    form.set('code', '');
  }

  if (over) return <Feedback notice={form.notice} />;
  return (
    <Box style={styles.flow}>
      <FormFields form={form} />
      {sent ? (
        <>
          <Button title={confirm} busy={form.busy} onPress={() => void proveCode(sent)} />
          <Tap busy={form.busy} onPress={goBack} style={styles.back}>
            <Text weight="medium" color={colors.navy}>
              لم يصلك الرمز؟ راجع ما كتبته وأعد الإرسال
            </Text>
          </Tap>
        </>
      ) : ready ? (
        <Button outline title={ask} busy={form.busy} onPress={() => void sendCode()} />
      ) : null}
      <Feedback error={form.error} notice={form.notice} />
    </Box>
  );
}

const styles = {
  flow: { gap: 12 },
  back: { alignItems: 'center' },
} as const;

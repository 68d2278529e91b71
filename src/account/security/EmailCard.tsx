/*
 * Shows the account's e-mail address and lets people add, change, confirm or remove it. Adding and
 * confirming run through CodeFlow, while removal and the digest setting run through useAction, so
 * each has its own messages. The address shown comes from the props, which is why the server calls
 * here are followed by onChange.
 */
import Mail from 'lucide-react-native/icons/mail';
import { useState } from 'react';

import { Comms } from '@/core/accountApi';
import { readEmailAdded, type EmailDigest, type SecurityOverview } from '@/core/wire/security';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';

import { CodeFlow } from './CodeFlow';
import { SecurityCard, verificationState } from './SecurityCard';

interface EmailCardProps {
  email: SecurityOverview['email'];
  /**
   * Awaited after a change on the server, so the step that made the change ends only once this has
   * settled.
   */
  onChange: () => Promise<void>;
}

/** The e-mail address, which can recover the account when the phone number is lost. */
export function EmailCard({ email, onChange }: EmailCardProps) {
  // The notice is shown only while there is no address, so the message about a removal disappears
  // when a new address is saved.
  const { run, inTurn, busyWith, error, notice } = useAction();
  const { available, verified } = email;
  /** Counts removals. Used as a key, it resets the form and its messages about the removed address. */
  const [removals, setRemovals] = useState(0);

  async function remove() {
    await Comms.emailRemove();
    // Reached only if the server removed the address. After a failure the key stays the same, and
    // what was typed in the form is kept.
    setRemovals(removals + 1);
    await onChange();
  }

  return (
    <SecurityCard
      title="البريد الإلكتروني"
      Icon={Mail}
      value={email.email}
      state={email.email ? verificationState(verified) : undefined}
      note="بريد موثّق يتيح استعادة حسابك إن فقدت رقمك، ويصلك عليه ملخص التنبيهات إن رغبت."
    >
      {available ? null : (
        <Text color={colors.ink2}>
          تأكيد البريد برمز سيتاح قريبًا. يمكنك حفظ بريدك الآن، ونرسل لك رمز التأكيد عند تفعيل
          الخدمة.
        </Text>
      )}
      <CodeFlow
        key={removals}
        fields={[
          {
            key: 'email',
            kind: 'email',
            label: email.email ? 'تغيير البريد' : 'أضف بريدك',
            placeholder: 'name@example.com',
            maxLength: 200,
          },
        ]}
        sendTitle={available ? 'إرسال رمز التأكيد' : 'حفظ البريد'}
        send={async (entries) => {
          // While confirmation by code isn't available the address can still be saved, and sent is
          // then false. CodeFlow resets its form in that case instead of asking for a code.
          const { sent } = readEmailAdded(await Comms.emailAdd(entries.email));
          // Without a code no verify step follows, so the saved address has to be refreshed here.
          if (!sent) await onChange();
          return sent;
        }}
        savedNotice={available ? undefined : 'حُفظ بريدك، وسنرسل رمز التأكيد عند تفعيل الخدمة.'}
        codeLabel={(entries) => `الرمز المرسل إلى ${ltr(entries.email)}`}
        confirmTitle="تأكيد البريد"
        verify={async (entries, code) => {
          // Refreshes after a rejected code too. The rejection still reaches CodeFlow, which then
          // keeps the code field open.
          await Comms.emailVerify(entries.email, code).finally(onChange);
        }}
        doneNotice="تم تأكيد بريدك."
      />
      {verified ? (
        <>
          <Choices
            label="ملخص التنبيهات بالبريد"
            items={DIGESTS}
            value={email.digest}
            onChange={(digest) => void inTurn(() => Comms.emailDigest(digest).then(onChange))}
          />
          <Button
            outline
            title="إزالة البريد"
            busy={busyWith('remove')}
            onPress={() => void run('remove', remove, 'أُزيل البريد.')}
          />
        </>
      ) : null}
      <Feedback error={error} notice={email.email ? '' : notice} />
    </SecurityCard>
  );
}

/**
 * The digest choices, offered only once the address is verified.
 */
const DIGESTS: { value: EmailDigest; label: string }[] = [
  { value: 'daily', label: 'يومي' },
  { value: 'weekly', label: 'أسبوعي' },
  { value: 'off', label: 'إيقاف' },
];

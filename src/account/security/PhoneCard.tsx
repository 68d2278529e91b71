/*
 * Holds two independent code flows, shown only if the server can send codes. The first verifies
 * the number the account already has and needs no fields; the second moves the account to another
 * number and asks for the password. Both send and confirm through the same call, told apart by
 * action and purpose.
 */
import Smartphone from 'lucide-react-native/icons/smartphone';

import { Comms } from '@/core/accountApi';
import { useSession } from '@/core/SessionProvider';
import type { SecurityOverview } from '@/core/wire/security';
import { ltr } from '@/lib/ltr';
import { ownNumberHint, typedPhone } from '@/locale/phones';
import { usePreferences } from '@/locale/preferences';

import { CodeFlow } from './CodeFlow';
import { SecurityCard, verificationState } from './SecurityCard';

interface PhoneCardProps extends Pick<
  SecurityOverview,
  'phone' | 'phoneVerified' | 'otpAvailable'
> {
  onChange: () => Promise<void>;
}

/** Verifies the account's phone number, or changes it to another one. */
export function PhoneCard({ phone, phoneVerified, otpAvailable, onChange }: PhoneCardProps) {
  const refreshUser = useSession((session) => session.reload);
  // Used to read the number as typed and to choose the example number for the country.
  const preferences = usePreferences();

  /** A number that can't be read is sent as typed, so that the server says what is wrong. */
  const changePhone = (
    step: { action: 'send' } | { action: 'confirm'; code: string },
    entries: NewNumber,
  ) =>
    Comms.phone({
      ...step,
      purpose: 'change',
      phone: typedPhone(entries.phone, preferences) || entries.phone,
      password: entries.password,
    });
  return (
    <SecurityCard
      title="رقم الهاتف"
      Icon={Smartphone}
      value={phone}
      state={verificationState(phoneVerified)}
      note={otpAvailable ? undefined : 'رسائل التحقق غير مفعّلة بعد على الخادم.'}
    >
      {otpAvailable ? (
        <>
          <CodeFlow
            isVerified={phoneVerified}
            sendTitle="توثيق رقمي برمز"
            send={async () => {
              await Comms.phone({ action: 'send', purpose: 'verify' });
              // The reply isn't inspected: a request that didn't fail counts as a code sent.
              return true;
            }}
            codeLabel={() => 'الرمز المرسل إلى رقمك'}
            confirmTitle="تأكيد الرقم"
            verify={async (_, code) => {
              const request = Comms.phone({ action: 'confirm', purpose: 'verify', code });
              // Refreshes whether or not the code was accepted. Once the number is verified, the
              // flow stays mounted with isVerified set, so its final message remains visible.
              await request.finally(onChange);
            }}
            doneNotice="تم توثيق رقمك."
          />
          <CodeFlow
            fields={newNumberFields(preferences.phoneCountry)}
            sendTitle="إرسال رمز للرقم الجديد"
            send={async (entries) => {
              await changePhone({ action: 'send' }, entries);
              return true;
            }}
            codeLabel={(entries) => `الرمز المرسل إلى ${ltr(entries.phone)}`}
            confirmTitle="تأكيد الرقم الجديد"
            verify={async (entries, code) => {
              // The number and password are sent again with the code. Afterwards both the security
              // data and the session's user are refreshed, since each can hold the old number, and
              // the step ends when both are done.
              await changePhone({ action: 'confirm', code }, entries).finally(() =>
                Promise.all([onChange(), refreshUser()]),
              );
            }}
            doneNotice="تم تغيير رقمك وإنهاء الجلسات الأخرى."
          />
        </>
      ) : null}
    </SecurityCard>
  );
}

type NewNumber = Record<'phone' | 'password', string>;

/**
 * The phone field must stay first: CodeFlow looks at the first field to decide whether the send
 * button appears.
 */
const newNumberFields = (country: string) =>
  [
    {
      key: 'phone',
      kind: 'phone',
      label: 'رقم جديد (اختياري)',
      placeholder: ownNumberHint(country),
      // An empty field has no hint; the consequences are explained once a number is being typed.
      hint: (phone: unknown) =>
        phone
          ? 'نرسل رمزًا إلى الرقم الجديد. بعد تأكيده تدخل به بدل رقمك الحالي، وتُغلق الجلسات الأخرى.'
          : undefined,
    },
    {
      key: 'password',
      kind: 'password',
      label: 'كلمة المرور الحالية',
      // The card asks for the password only after something was typed as the new number: '' gives
      // false, '01' gives true.
      when: (entries: Readonly<Record<string, unknown>>) => Boolean(entries.phone),
    },
  ] as const;

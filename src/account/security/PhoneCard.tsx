import Smartphone from 'lucide-react-native/icons/smartphone';

import { Comms } from '@/core/accountApi';
import { useSession } from '@/core/SessionProvider';
import type { SecurityOverview } from '@/core/wire/security';
import { ltr } from '@/lib/ltr';
import { ownNumberHint, typedPhone } from '@/locale/phones';
import { usePreferences } from '@/locale/preferences';

import { CodeFlow } from './CodeFlow';
import { proofOf, SecurityCard } from './SecurityCard';

interface PhoneCardProps extends Pick<
  SecurityOverview,
  'phone' | 'phoneVerified' | 'otpAvailable'
> {
  onChange: () => Promise<void>;
}

/** Verifies the account's phone number, or changes it to another one. */
export function PhoneCard({ phone, phoneVerified, otpAvailable, onChange }: PhoneCardProps) {
  const refreshUser = useSession((session) => session.reload);
  const preferences = usePreferences();

  /** A number that can't be read is sent as typed, so that the server says what is wrong. */
  const change = (
    step: { action: 'send' } | { action: 'confirm'; code: string },
    typed: NewNumber,
  ) =>
    Comms.phone({
      ...step,
      purpose: 'change',
      phone: typedPhone(typed.phone, preferences) || typed.phone,
      password: typed.password,
    });
  return (
    <SecurityCard
      title="رقم الهاتف"
      Icon={Smartphone}
      value={phone}
      state={proofOf(phoneVerified)}
      note={otpAvailable ? undefined : 'رسائل التحقق غير مفعّلة بعد على الخادم.'}
    >
      {otpAvailable ? (
        <>
          <CodeFlow
            isVerified={phoneVerified}
            sendTitle="توثيق رقمي برمز"
            send={async () => {
              await Comms.phone({ action: 'send', purpose: 'verify' });
              return true;
            }}
            codeLabel={() => 'الرمز المرسل إلى رقمك'}
            confirmTitle="تأكيد الرقم"
            verify={async (_, code) => {
              const request = Comms.phone({ action: 'confirm', purpose: 'verify', code });
              await request.finally(onChange);
            }}
            done="تم توثيق رقمك."
          />
          <CodeFlow
            fields={newNumber(preferences.phoneCountry)}
            sendTitle="إرسال رمز للرقم الجديد"
            send={async (typed) => {
              await change({ action: 'send' }, typed);
              return true;
            }}
            codeLabel={(typed) => `الرمز المرسل إلى ${ltr(typed.phone)}`}
            confirmTitle="تأكيد الرقم الجديد"
            verify={async (typed, code) => {
              await change({ action: 'confirm', code }, typed).finally(() =>
                Promise.all([onChange(), refreshUser()]),
              );
            }}
            done="تم تغيير رقمك وإنهاء الجلسات الأخرى."
          />
        </>
      ) : null}
    </SecurityCard>
  );
}

type NewNumber = Record<'phone' | 'password', string>;

const newNumber = (country: string) =>
  [
    {
      key: 'phone',
      kind: 'phone',
      label: 'رقم جديد (اختياري)',
      placeholder: ownNumberHint(country),
      hint: (typed: unknown) =>
        typed
          ? 'نرسل رمزًا إلى الرقم الجديد. بعد تأكيده تدخل به بدل رقمك الحالي، وتُغلق الجلسات الأخرى.'
          : undefined,
    },
    {
      key: 'password',
      kind: 'password',
      label: 'كلمة المرور الحالية',
      when: (typed: Readonly<Record<string, unknown>>) => Boolean(typed.phone),
    },
  ] as const;

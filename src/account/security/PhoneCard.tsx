import Smartphone from 'lucide-react-native/icons/smartphone';

import { Comms } from '@/core/accountApi';
import { useSession } from '@/core/SessionProvider';
import type { SecurityOverview } from '@/core/wire/security';
import { ltr } from '@/lib/ltr';

import { CodeFlow } from './CodeFlow';
import { proofOf, SecurityCard } from './SecurityCard';

interface PhoneCardProps extends Pick<
  SecurityOverview,
  'phone' | 'phoneVerified' | 'otpAvailable'
> {
  onChange: () => Promise<void>;
}

/** The number that the account is signed in with: proving it, and moving to another. */
export function PhoneCard({ phone, phoneVerified, otpAvailable, onChange }: PhoneCardProps) {
  const refreshUser = useSession((session) => session.reload);
  return (
    <SecurityCard
      title="رقم الهاتف"
      Icon={Smartphone}
      value={ltr(phone)}
      state={proofOf(phoneVerified)}
      note={otpAvailable ? undefined : 'رسائل التحقق غير مفعّلة بعد على الخادم.'}
    >
      {otpAvailable ? (
        <>
          <CodeFlow
            over={phoneVerified}
            ask="توثيق رقمي برمز"
            send={async () => {
              await Comms.phone({ action: 'send', purpose: 'verify' });
              return true;
            }}
            codeLabel={() => 'الرمز المرسل إلى رقمك'}
            confirm="تأكيد الرقم"
            prove={async (_, code) => {
              await Comms.phone({ action: 'confirm', purpose: 'verify', code });
              await onChange();
            }}
            done="تم توثيق رقمك."
          />
          <CodeFlow
            fields={NEW_NUMBER}
            ask="إرسال رمز للرقم الجديد"
            send={async (typed) => {
              await Comms.phone({ action: 'send', purpose: 'change', ...typed });
              return true;
            }}
            codeLabel={(typed) => `الرمز المرسل إلى ${ltr(typed.phone)}`}
            confirm="تأكيد الرقم الجديد"
            prove={async (typed, code) => {
              await Comms.phone({ action: 'confirm', purpose: 'change', ...typed, code });
              await Promise.all([onChange(), refreshUser()]);
            }}
            done="تم تغيير رقمك وإنهاء الجلسات الأخرى."
          />
        </>
      ) : null}
    </SecurityCard>
  );
}

const NEW_NUMBER = [
  {
    key: 'phone',
    kind: 'phone',
    label: 'رقم جديد (اختياري)',
    placeholder: '01xxxxxxxxx',
    hint: (typed: unknown) =>
      typed
        ? 'نرسل رمزًا إلى الرقم الجديد. بعد تأكيده تدخل به بدل رقمك الحالي، وتُغلق الجلسات الأخرى.'
        : undefined,
  },
  {
    key: 'password',
    kind: 'password',
    label: 'كلمة المرور الحالية',
    required: 'اكتب كلمة المرور.',
    when: (typed: Readonly<Record<string, unknown>>) => Boolean(typed.phone),
  },
] as const;

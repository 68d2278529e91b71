/*
 * Shows the account's sessions and ends one of them, or all the others, after asking for the
 * password. A button records its target and opens a single shared sheet; saving the sheet sends
 * the matching request, reloads the list and leaves a notice. The current session gets no button,
 * so it can't be ended from here.
 */
import MonitorSmartphone from 'lucide-react-native/icons/monitor-smartphone';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { useState } from 'react';

import { Comms } from '@/core/accountApi';
import { readSessions, type ActiveSession } from '@/core/wire/security';
import { Button } from '@/kit/controls/Button';
import { Feedback, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { FormSheet } from '@/kit/forms/FormSheet';
import { momentText } from '@/kit/look/format';

import { SecurityCard, SecurityLine } from '../security/SecurityCard';

/** Lists where the account is signed in. The user can end each other session, or all of them. */
export function Sessions() {
  const sessions = useResource(() => Comms.sessions().then(readSessions));
  // The starting value has no effect until a button opens the sheet. Closing the sheet leaves the
  // target alone, so its title and intro don't change while it goes away.
  const [target, setTarget] = useState<ActiveSession | 'others'>('others');
  const [asksPassword, setAsksPassword] = useState(false);
  const [notice, setNotice] = useState('');

  // Clears the last notice first, so that "session closed" from an earlier request doesn't stand
  // behind a new one.
  function askPassword(newTarget: typeof target) {
    setNotice('');
    setTarget(newTarget);
    setAsksPassword(true);
  }

  // The target decides the request: "others" needs only the password, a single session its id as
  // well. A failure passes through `finally` to the sheet that called this, and the notice below
  // is then never set.
  async function endSession({ password }: { password: string }) {
    const request =
      target === 'others'
        ? Comms.endOtherSessions(password)
        : Comms.endSession(target.id, password);
    // Reloads after a failure, too: the session may have ended by itself.
    await request.finally(sessions.reload);
    setNotice(target === 'others' ? 'أُغلقت كل الجلسات الأخرى.' : 'أُغلقت الجلسة.');
  }

  return (
    <SecurityCard
      title="الجلسات النشطة"
      Icon={MonitorSmartphone}
      note="تعرض هذه القائمة جلسات الدخول، وليس تحديدًا موثوقًا لنوع الجهاز."
    >
      <Loaded of={sessions}>
        {(items) => (
          <>
            {items.map((session) => (
              <SecurityLine
                key={session.id}
                title={session.current ? 'هذه الجلسة' : 'جلسة أخرى'}
                Icon={Smartphone}
                tone={session.current ? 'green' : 'grey'}
                text={expiry(session)}
                action={
                  session.current
                    ? undefined
                    : {
                        title: 'إلغاء هذه الجلسة',
                        busy: false,
                        // Keeps the whole session as the target, from which `endSession` later
                        // takes the id.
                        onPress: () => askPassword(session),
                      }
                }
              />
            ))}
            <Button
              outline
              title="تسجيل خروج كل الجلسات الأخرى"
              onPress={() => askPassword('others')}
            />
          </>
        )}
      </Loaded>
      <Feedback notice={notice} />
      <FormSheet
        visible={asksPassword}
        onClose={() => setAsksPassword(false)}
        title={target === 'others' ? 'تسجيل خروج كل الجلسات الأخرى' : 'إلغاء هذه الجلسة'}
        intro={
          target === 'others'
            ? 'سيُطلب تسجيل الدخول من جديد على كل الأجهزة الأخرى، ويبقى حسابك مفتوحًا هنا.'
            : 'سيُطلب تسجيل الدخول من جديد على ذلك الجهاز، ويبقى حسابك مفتوحًا هنا.'
        }
        fields={PASSWORD}
        action="تأكيد"
        save={endSession}
      />
    </SecurityCard>
  );
}

/**
 * If the moment has no text, that empty result is returned, so the line doesn't read "ends" with
 * no date after it.
 */
function expiry({ expires }: ActiveSession): string | undefined {
  const moment = momentText(expires);
  return moment && `تنتهي ${moment}`;
}

/** Not required, since some accounts have no password. */
const PASSWORD = [
  {
    key: 'password',
    kind: 'password',
    label: 'كلمة المرور الحالية لتأكيد إلغاء الجلسات',
  },
] as const;

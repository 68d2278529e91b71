/*
 * Loads whether two-factor sign-in is on and shows either the controls for it or the steps to set
 * it up. Both children send their requests through the same sendAction and report success to
 * showChange, which updates the loaded status in place, and that swaps one child for the other.
 * Notice and new backup codes are kept here, above the children, because the child that reported
 * them may disappear with the swap.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import ShieldOff from 'lucide-react-native/icons/shield-off';
import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { Cl } from '@/core/listingApi';
import { readTwoFactor, type TwoFactorStatus } from '@/core/wire/security';
import { AuthGate, Feedback, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { Screen } from '@/kit/frames/Screen';

import { BackupCodes } from './BackupCodes';
import { SecurityCard } from './SecurityCard';
import { TwoFactorControls } from './TwoFactorControls';
import { TwoFactorSetup } from './TwoFactorSetup';

/** Two-factor sign-in: a code of an authenticator app is asked for after the password. */
export function TwoFactorScreen() {
  // The scroll view belongs to Screen, while the news arises further down in TwoFactor. Hence the
  // ref is held here and handed down as a callback, which jumps to the top where notice and codes
  // are shown.
  const page = useRef<ScrollView>(null);
  return (
    <Screen title="المصادقة الثنائية" scrollRef={page}>
      <AuthGate>
        <TwoFactor onNews={() => page.current?.scrollTo({ y: 0, animated: false })} />
      </AuthGate>
    </Screen>
  );
}

function TwoFactor({ onNews }: { onNews: () => void }) {
  const status = useResource(() => Cl.twoFactor().then(readTwoFactor));
  const [news, setNews] = useState({ notice: '', codes: [] as string[] });

  /** Shows what has changed. Without `codes` two-factor sign-in was turned off. */
  function showChange(notice: string, codes?: string[]) {
    setNews({ notice, codes: codes ?? [] });
    onNews();
    // Compares with undefined and not with the length, so an empty list still counts as enabled.
    // With 8 codes the status becomes enabled with 8 remaining; without codes it becomes disabled
    // with 0.
    status.setData({ enabled: codes !== undefined, backupRemaining: codes?.length ?? 0 });
  }

  /** Reloads after a failure: the change may have been made although the reply was lost. */
  const sendAction: typeof Cl.twoFactorAction = (body) =>
    Cl.twoFactorAction(body).catch(async (failure: unknown) => {
      await status.reload();
      // Thrown again so that the form that sent the request learns of the failure and its success
      // steps are skipped.
      throw failure;
    });

  return (
    <Loaded of={status}>
      {(twoFactor) => (
        <>
          <StatusCard {...twoFactor} />
          <Feedback notice={news.notice} />
          {news.codes.length ? <BackupCodes codes={news.codes} /> : null}
          {twoFactor.enabled ? (
            <TwoFactorControls sendAction={sendAction} onChange={showChange} />
          ) : (
            <TwoFactorSetup
              sendAction={sendAction}
              onEnabled={(codes) => showChange('فُعّلت المصادقة الثنائية.', codes)}
            />
          )}
        </>
      )}
    </Loaded>
  );
}

function StatusCard({ enabled, backupRemaining }: TwoFactorStatus) {
  return enabled ? (
    <SecurityCard
      title="مفعّلة"
      Icon={ShieldCheck}
      tone="green"
      note={`يُطلب رمز من تطبيق المصادقة عند كل تسجيل دخول. الرموز الاحتياطية المتبقية: ${backupRemaining}.`}
    />
  ) : (
    <SecurityCard
      title="غير مفعّلة"
      Icon={ShieldOff}
      note="أضف طبقة حماية: بعد كلمة المرور يُطلب رمز من 6 أرقام يولّده تطبيق مصادقة على هاتفك (مثل Google Authenticator أو Microsoft Authenticator)."
    />
  );
}

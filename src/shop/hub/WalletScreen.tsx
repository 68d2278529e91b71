/*
 * Redirects to the payments page when the `payments` capability is on, and otherwise shows a
 * notice in its place. Both happen inside `MemberScreen`, so the redirect takes effect only once
 * that frame renders its content.
 */
import { Redirect } from 'expo-router';
import Wallet from 'lucide-react-native/icons/wallet';

import { useCapabilities } from '@/core/capabilities';
import { Empty } from '@/kit/data/states';
import { MemberScreen } from '@/kit/frames/MemberScreen';

/** Leads to the payments page, or says that payments aren't available yet. */
export function WalletScreen() {
  const { payments } = useCapabilities();
  return (
    <MemberScreen title="المحفظة">
      {payments ? (
        <Redirect href="/payments" />
      ) : (
        <Empty
          glyph={Wallet}
          title="المحفظة قريبًا"
          message="المدفوعات داخل تافريو غير متاحة بعد. اتفق مع المعلن مباشرة وعاين المنتج قبل أي دفع."
        />
      )}
    </MemberScreen>
  );
}

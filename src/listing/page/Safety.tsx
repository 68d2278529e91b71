/*
 * Builds the report rows for a listing and hands them to SafetyAdvice, which draws them. Both rows
 * come from one helper, so they share the route, the tone and the sign-in step and differ only in
 * title, icon and parameters.
 */
import { useRouter } from 'expo-router';
import Flag from 'lucide-react-native/icons/flag';
import UserRoundX from 'lucide-react-native/icons/user-round-x';

import type { ListingDetail } from '@/core/wire/listing';
import type { MenuItem } from '@/kit/controls/menu';
import { useSignInFirst } from '@/kit/data/useSignInFirst';

import { SafetyAdvice } from '../frame/SafetyAdvice';

/** Advice for buyers, and the ways to report the listing and its seller. */
export function Safety({ listing, mine }: { listing: ListingDetail; mine: boolean }) {
  const router = useRouter();
  const signInFirst = useSignInFirst();
  const { id, user_id: userId = 0 } = listing;
  const reportItem = (title: string, Icon: MenuItem['Icon'], params: object): MenuItem => ({
    title,
    Icon,
    path: '/report',
    tone: 'red',
    // The route opens inside the callback of signInFirst, so the report page isn't pushed before
    // that step lets it through.
    onPress: () => signInFirst(() => router.push({ pathname: '/report', params: { ...params } })),
  });
  const rows = [reportItem('إبلاغ عن الإعلان', Flag, { id })];
  // A missing seller id has become 0, so such a listing gets only the first row. Owners can't
  // report themselves.
  if (!mine && userId > 0) {
    rows.push(
      reportItem('إبلاغ عن المعلن', UserRoundX, { kind: 'user', user: userId, listing: id }),
    );
  }
  return <SafetyAdvice rows={rows} />;
}

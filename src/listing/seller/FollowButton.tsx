/*
 * Shows whether the seller is followed, and passes presses to the page's follow action. It keeps
 * no state: the look and the busy mark both come from the page.
 */
import UserCheck from 'lucide-react-native/icons/user-check';
import UserPlus from 'lucide-react-native/icons/user-plus';

import { ActionButton, type ActionButtonProps } from '@/kit/controls/ActionButton';

import type { SellerPageState } from './useSeller';

interface FollowButtonProps {
  page: SellerPageState;
  kind: ActionButtonProps['kind'];
  /** Look of the button once the seller is followed. */
  followedKind?: ActionButtonProps['kind'];
}

/**
 * Without followedKind the button keeps the same look in both states, and only the icon and title
 * change.
 */
export function FollowButton({ page, kind, followedKind = kind }: FollowButtonProps) {
  const { following } = page.profile;
  return (
    <ActionButton
      flex={1}
      kind={following ? followedKind : kind}
      icon={following ? UserCheck : UserPlus}
      title={following ? 'تتابعه' : 'متابعة'}
      busy={page.followBusy}
      onPress={page.actions.follow}
    />
  );
}

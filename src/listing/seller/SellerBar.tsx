/*
 * Shows two equally wide buttons whose meaning depends on who is looking. Owners get shortcuts to
 * their own profile and ads, while visitors get ways to reach or follow the seller.
 */
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Pencil from 'lucide-react-native/icons/pencil';
import Phone from 'lucide-react-native/icons/phone';

import { ActionButton } from '@/kit/controls/ActionButton';
import { Box } from '@/kit/look/primitives';

import { FollowButton } from './FollowButton';
import type { SellerPageState } from './useSeller';

/** The most important buttons, always visible at the bottom. */
export function SellerBar({ page }: { page: SellerPageState }) {
  const { actions } = page;
  // Returning here keeps owners from being offered to message, call or follow themselves.
  if (page.isOwn) {
    return (
      <Box style={styles.row}>
        <ActionButton flex={1} icon={Pencil} title="تعديل الملف" onPress={actions.editProfile} />
        <ActionButton
          flex={1}
          kind="outline"
          icon={LayoutGrid}
          title="إعلاناتي"
          onPress={actions.myAds}
        />
      </Box>
    );
  }
  // The second place is a call button only when the page has an item to call about; otherwise the
  // follow button fills it, so the row keeps two buttons.
  return (
    <Box style={styles.row}>
      <ActionButton
        flex={1}
        icon={MessageCircle}
        title="مراسلة"
        busy={page.messaging}
        onPress={actions.message}
      />
      {page.phoneItem ? (
        <ActionButton flex={1} kind="outline" icon={Phone} title="اتصال" onPress={actions.call} />
      ) : (
        <FollowButton page={page} kind="outline" />
      )}
    </Box>
  );
}

const styles = { row: { flexDirection: 'row', gap: 10 } } as const;

import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Pencil from 'lucide-react-native/icons/pencil';
import Phone from 'lucide-react-native/icons/phone';

import { ActionButton } from '@/kit/controls/ActionButton';
import { Box } from '@/kit/look/primitives';

import { FollowButton } from './FollowButton';
import type { SellerPageState } from './useSeller';

/** The most important buttons, always visible at the bottom. */
export function SellerBar({ s }: { s: SellerPageState }) {
  const { actions } = s;
  if (s.own) {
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
  return (
    <Box style={styles.row}>
      <ActionButton
        flex={1}
        icon={MessageCircle}
        title="مراسلة"
        busy={s.messaging}
        onPress={actions.message}
      />
      {s.phoneItem ? (
        <ActionButton flex={1} kind="outline" icon={Phone} title="اتصال" onPress={actions.call} />
      ) : (
        <FollowButton s={s} kind="outline" />
      )}
    </Box>
  );
}

const styles = { row: { flexDirection: 'row', gap: 10 } } as const;

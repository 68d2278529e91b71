/*
 * Builds the rows of a seller's menu from the viewer's rights and shows them in a sheet. Sharing
 * is open to everyone, editing belongs to the owner, and reporting or blocking depends on flags in
 * the actions. The rows for reporting and blocking are built separately, so that the page body can
 * offer the same ones in its safety advice.
 */
import Ban from 'lucide-react-native/icons/ban';
import Flag from 'lucide-react-native/icons/flag';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Pencil from 'lucide-react-native/icons/pencil';
import Share2 from 'lucide-react-native/icons/share-2';
import Store from 'lucide-react-native/icons/store';

import { isClosedPreviewRoute } from '@/core/build';
import { Button } from '@/kit/controls/Button';
import { MenuRow, type MenuItem } from '@/kit/controls/menu';
import { Sheet } from '@/kit/frames/Sheet';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';

import type { SellerPageState } from './useSeller';

/** The menu behind the "more" button of a seller's page. */
export function SellerMenu({ page }: { page: SellerPageState }) {
  const rows = rowsOf(page);
  // Each row hands its action to the sheet's close function instead of calling it directly, so the
  // sheet is told to close on every choice. The close button passes no action. Titles serve as
  // keys and must stay distinct.
  return (
    <Sheet visible={page.menu} onClose={() => page.setMenu(false)}>
      {(close) => (
        <Box style={styles.body}>
          <Text userContent accessibilityRole="header" weight="bold" size={18} numberOfLines={1}>
            {page.title}
          </Text>
          <Box>
            {rows.map((row, index) => (
              <MenuRow
                key={row.title}
                last={index === rows.length - 1}
                item={{ ...row, onPress: () => close(row.onPress) }}
              />
            ))}
          </Box>
          <Button outline title="إغلاق" onPress={() => close()} />
        </Box>
      )}
    </Sheet>
  );
}

function rowsOf({ actions, isOwn, user }: SellerPageState): MenuItem[] {
  // The studio row needs all three: the viewer's own page, a business account, and a route that is
  // not closed in this build.
  const hasStudio = isOwn && user?.account_type === 'business' && !isClosedPreviewRoute('/studio');
  // A condition that fails leaves false in its place, which keeps the list readable in display
  // order.
  const rows: (MenuItem | false)[] = [
    { title: 'مشاركة الملف', Icon: Share2, onPress: actions.share },
    isOwn && { title: 'تعديل الملف الشخصي', Icon: Pencil, onPress: actions.editProfile },
    isOwn && { title: 'إعلاناتي', Icon: LayoutGrid, onPress: actions.myAds },
    hasStudio && {
      title: 'إدارة هوية الشركة والفروع والكتالوج',
      Icon: Store,
      onPress: actions.studio,
    },
    ...reportRows(actions),
  ];
  // Removes exactly false, so the conditions above must be real booleans; undefined would slip
  // through as a row.
  return rows.filter((row) => row !== false);
}

/** Rows to report or block a seller. */
export function reportRows(actions: SellerPageState['actions']): MenuItem[] {
  // Each right is checked on its own, so the result may hold two rows, one or none. Callers must
  // cope with an empty list.
  const rows: (MenuItem | false)[] = [
    actions.canReport && {
      title: 'إبلاغ عن هذا المستخدم',
      Icon: Flag,
      tone: 'red',
      danger: true,
      onPress: actions.report,
    },
    actions.canBlock && {
      title: 'حظر هذا المستخدم',
      Icon: Ban,
      tone: 'red',
      danger: true,
      onPress: actions.block,
    },
  ];
  return rows.filter((row) => row !== false);
}

const styles = { body: { gap: 12, paddingHorizontal: 20 } } as const;

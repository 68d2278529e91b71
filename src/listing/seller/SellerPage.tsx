/*
 * Draws a seller's page around the state that `useSeller` returns. The same `page` object goes to
 * the cover, the bars, the body and the menu, so a tab or menu change made in one part reaches the
 * others through the hook. While `page` is null the frame stays, and its content is an error or a
 * skeleton. If no account can be determined, a separate screen replaces the frame.
 */
import { useRouter } from 'expo-router';
import EllipsisVertical from 'lucide-react-native/icons/ellipsis-vertical';
import Share2 from 'lucide-react-native/icons/share-2';
import UserRound from 'lucide-react-native/icons/user-round';
import UserRoundX from 'lucide-react-native/icons/user-round-x';
import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/kit/controls/Button';
import { Empty, ErrorState } from '@/kit/data/states';
import { FloatingBar, RoundIcon, TOP_BAR } from '@/kit/frames/hero/FloatingBar';
import { HeroPage } from '@/kit/frames/hero/HeroPage';
import { Screen } from '@/kit/frames/Screen';
import { useAnnouncement } from '@/kit/frames/useAnnouncement';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { SellerAvatar } from './SellerAvatar';
import { SellerBar } from './SellerBar';
import { SellerBody } from './SellerBody';
import { coverHeight, SellerCover } from './SellerCover';
import { SellerMenu } from './SellerMenu';
import { SellerSkeleton } from './SellerSkeleton';
import { useSeller, type SellerPageState } from './useSeller';

interface SellerPageProps {
  /** Id of the account, from the route. Without one, the page is the viewer's own. */
  seller: string | undefined;
  /**
   * Raw text from the route. `tabOf` turns an unknown or absent value into 'ads'. It is read on
   * the first render only, so a later change of the parameter doesn't switch the tab.
   */
  tab: string | undefined;
}

export function SellerPage({ seller, tab }: SellerPageProps) {
  const { page, valid, error, missing, reload } = useSeller(seller, tab);
  const { top } = useSafeAreaInsets();
  const [refreshing, setRefreshing] = useState(false);
  useAnnouncement(page?.title ?? '');
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on every render. `valid` is false for an id that gives no finite number, and for a guest
  // without an id.
  if (!valid) return <NobodyToShow hasId={seller !== undefined} />;

  async function refresh() {
    // Kept apart from the loading state of `useSeller`, so that the spinner belongs to the pull
    // gesture while the first load shows the skeleton.
    setRefreshing(true);
    await reload();
    setRefreshing(false);
  }

  // Loaded data wins over an error: if a reload fails while `page` exists, the body stays and
  // `ErrorState` isn't used. The menu is a sibling of `HeroPage`, outside its scrolling content.
  return (
    <>
      <HeroPage
        hero={<SellerCover page={page} statusBarHeight={top} />}
        heroHeight={coverHeight(top)}
        renderBar={(solid) => <TopBar page={page} solid={solid} />}
        footer={page ? <SellerBar page={page} /> : null}
        refreshControl={
          <RefreshControl
            refreshing={refreshing}
            onRefresh={() => void refresh()}
            progressViewOffset={top + TOP_BAR}
          />
        }
      >
        <Box style={styles.page}>
          {page ? (
            <SellerBody page={page} />
          ) : error ? (
            <ErrorState error={error} missing={missing} retry={reload} />
          ) : (
            <SellerSkeleton />
          )}
        </Box>
      </HeroPage>
      {page ? <SellerMenu page={page} /> : null}
    </>
  );
}

/**
 * Title and buttons need a loaded profile, so the bar is empty until then. The second button just
 * sets `menu` in the shared state; `SellerMenu` reacts to it.
 */
function TopBar({ page, solid }: { page: SellerPageState | null; solid: boolean }) {
  return (
    <FloatingBar solid={solid} title={page ? <SmallName page={page} /> : null}>
      {page ? (
        <>
          <RoundIcon label="مشاركة الملف" of={Share2} solid={solid} onPress={page.actions.share} />
          <RoundIcon
            label="المزيد"
            of={EllipsisVertical}
            solid={solid}
            onPress={() => page.setMenu(true)}
          />
        </>
      ) : null}
    </FloatingBar>
  );
}

/**
 * The title may shrink and has one line, so a long name is cut off instead of pushing the avatar
 * or the buttons aside.
 */
function SmallName({ page }: { page: SellerPageState }) {
  return (
    <Box style={styles.smallName}>
      <SellerAvatar page={page} size={32} ring={false} />
      <Text
        userContent
        weight="bold"
        size={16}
        color={colors.navy}
        numberOfLines={1}
        style={styles.shrink}
      >
        {page.title}
      </Text>
    </Box>
  );
}

function NobodyToShow({ hasId }: { hasId: boolean }) {
  const router = useRouter();
  return (
    <Screen title="الملف الشخصي">
      {hasId ? (
        <Empty glyph={UserRoundX} title="الملف غير متاح." />
      ) : (
        <Empty
          glyph={UserRound}
          title="سجّل الدخول لعرض ملفك الشخصي"
          message="أنشئ حسابك أو سجّل الدخول ليظهر ملفك وإعلاناتك للمشترين."
          action={<Button title="تسجيل الدخول" onPress={() => router.push('/auth')} />}
        />
      )}
    </Screen>
  );
}

const styles = {
  page: { padding: 16 },
  smallName: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrink: { flexShrink: 1 },
} as const;

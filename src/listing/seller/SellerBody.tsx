/*
 * Lays out a seller's page below the cover: the header, a retry line after a failed load, the tab
 * bar and the chosen tab's content. The header and the tab bar are drawn at once, and the heavier
 * content follows after a delay. The page state passes down unchanged except to the header, whose
 * way of switching tabs also scrolls.
 */
import { use, useRef } from 'react';
import type { View } from 'react-native';

import { Segmented } from '@/kit/controls/Segmented';
import { useAfterDelay } from '@/kit/data/useAfterDelay';
import { KeepVisibleContext } from '@/kit/forms/keepVisible';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { SafetyAdvice } from '../frame/SafetyAdvice';
import type { SellerTab } from './model';
import { SellerAbout } from './SellerAbout';
import { SellerFeatured } from './SellerFeatured';
import { SellerHeader } from './SellerHeader';
import { SellerListings } from './SellerListings';
import { reportRows } from './SellerMenu';
import { SellerReviews } from './SellerReviews';
import type { SellerPageState } from './useSeller';

export function SellerBody({ page }: { page: SellerPageState }) {
  // False at first, so that the header and the tab bar appear sooner.
  const showsRest = useAfterDelay();
  // Points at the box around the tab bar and its content, which is what gets scrolled into view.
  const tabs = useRef<View>(null);
  const scrollIntoView = use(KeepVisibleContext);
  /** Opens a tab from the header. Scrolls to it, since it may be below the edge of the screen. */
  function openTab(tab: SellerTab): void {
    // The tab is set before scrolling, and both arguments are the same box, so the bar and its
    // content are brought into view together.
    page.setTab(tab);
    scrollIntoView(tabs.current, tabs.current);
  }
  // The header gets a copy of the page in which setTab is replaced by openTab. The tab bar keeps
  // the plain setTab, because whoever taps it already has it on screen.
  return (
    <Box style={styles.column}>
      <SellerHeader page={{ ...page, setTab: openTab }} />
      {page.error ? (
        <Tap onPress={() => void page.reload()} style={styles.stale}>
          <Text userContent size={13} weight="medium" color={colors.red}>
            {`${translate('تعذّر تحديث البيانات')} · ${translate('إعادة المحاولة')}`}
          </Text>
        </Tap>
      ) : null}
      <Box ref={tabs} style={styles.column}>
        <Segmented
          value={page.tab}
          onChange={page.setTab}
          items={[
            { id: 'ads', label: 'الإعلانات', count: page.total },
            { id: 'reviews', label: 'التقييمات', count: page.profile.reviews.length },
            { id: 'about', label: 'عن المعلن' },
          ]}
        />
        {showsRest ? <Tab page={page} /> : null}
      </Box>
      {showsRest && !page.isOwn ? <SafetyAdvice rows={reportRows(page.actions)} /> : null}
    </Box>
  );
}

/**
 * Mounts only the chosen tab, so leaving the ads tab discards state held inside it, such as the
 * sort order and category filter in SellerListings.
 */
function Tab({ page }: { page: SellerPageState }) {
  switch (page.tab) {
    case 'ads':
      return (
        <>
          <SellerFeatured sellerId={page.seller} isOwn={page.isOwn} />
          <SellerListings page={page} />
        </>
      );
    case 'reviews':
      return <SellerReviews page={page} />;
    case 'about':
      return <SellerAbout page={page} />;
  }
}

const styles = {
  column: { gap: 16 },
  stale: {
    alignItems: 'center',
    borderRadius: 12,
    paddingHorizontal: 14,
    backgroundColor: colors.redSoft,
  },
} as const;

import { use, useRef } from 'react';
import type { View } from 'react-native';

import { Segmented } from '@/kit/controls/Segmented';
import { useAfterDelay } from '@/kit/data/useAfterDelay';
import { KeepVisible } from '@/kit/forms/keepVisible';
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

export function SellerBody({ s }: { s: SellerPageState }) {
  // False at first, so that the header and the tab bar appear sooner.
  const showsRest = useAfterDelay();
  const tabs = useRef<View>(null);
  const scrollIntoView = use(KeepVisible);
  /** Opens a tab from the header. Scrolls to it, since it may be below the edge of the screen. */
  function openTab(tab: SellerTab): void {
    s.setTab(tab);
    scrollIntoView(tabs.current, tabs.current);
  }
  return (
    <Box style={styles.column}>
      <SellerHeader s={{ ...s, setTab: openTab }} />
      {s.error ? (
        <Tap onPress={() => void s.reload()} style={styles.stale}>
          <Text userContent size={13} weight="medium" color={colors.red}>
            {`${translate('تعذّر تحديث البيانات')} · ${translate('إعادة المحاولة')}`}
          </Text>
        </Tap>
      ) : null}
      <Box ref={tabs} style={styles.column}>
        <Segmented
          value={s.tab}
          onChange={s.setTab}
          items={[
            { id: 'ads', label: 'الإعلانات', count: s.total },
            { id: 'reviews', label: 'التقييمات', count: s.d.reviews.length },
            { id: 'about', label: 'عن المعلن' },
          ]}
        />
        {showsRest ? <Tab s={s} /> : null}
      </Box>
      {showsRest && !s.own ? <SafetyAdvice rows={reportRows(s.actions)} /> : null}
    </Box>
  );
}

function Tab({ s }: { s: SellerPageState }) {
  switch (s.tab) {
    case 'ads':
      return (
        <>
          <SellerFeatured seller={s.seller} own={s.own} />
          <SellerListings s={s} />
        </>
      );
    case 'reviews':
      return <SellerReviews s={s} />;
    case 'about':
      return <SellerAbout s={s} />;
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

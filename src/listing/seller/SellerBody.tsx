import ShieldCheck from 'lucide-react-native/icons/shield-check';

import { IconTile, MenuRow } from '@/kit/menu';
import { Box, Tap } from '@/kit/primitives';
import { Segmented } from '@/kit/Segmented';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { useLater } from '@/kit/useLater';
import { translate } from '@/locale/translate';

import { Section, SectionRows } from '../frame/Section';
import { SellerAbout } from './SellerAbout';
import { SellerFeatured } from './SellerFeatured';
import { SellerHeader } from './SellerHeader';
import { SellerListings } from './SellerListings';
import { warningsOf } from './SellerMenu';
import { SellerReviews } from './SellerReviews';
import type { SellerPageState } from './useSeller';

export function SellerBody({ s }: { s: SellerPageState }) {
  // Who it is fills the first screenful.
  const later = useLater();
  return (
    <Box style={styles.column}>
      <SellerHeader s={s} />
      {s.error ? (
        <Tap onPress={() => void s.reload()} style={styles.stale}>
          <Text userContent size={13} weight="medium" color={colors.red}>
            {`${translate('تعذّر تحديث البيانات')} · ${translate('إعادة المحاولة')}`}
          </Text>
        </Tap>
      ) : null}
      <Segmented
        value={s.tab}
        onChange={s.setTab}
        items={[
          { id: 'ads', label: 'الإعلانات', count: s.total },
          { id: 'reviews', label: 'التقييمات', count: s.d.reviews.length },
          { id: 'about', label: 'عن المعلن' },
        ]}
      />
      {later ? <Tab s={s} /> : null}
      {later && !s.own ? <Safety s={s} /> : null}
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

function Safety({ s }: { s: SellerPageState }) {
  const rows = warningsOf(s.actions);
  return (
    <Section>
      <Box style={styles.advice}>
        <IconTile Icon={ShieldCheck} tone="green" />
        <Box style={styles.grow}>
          <Text weight="bold" size={16}>
            سلامتك أولًا
          </Text>
          <Text size={13} color={colors.ink2}>
            عاين المنتج قبل الدفع، وتواصل عبر رسائل تافريو، ولا تشارك رموز التحقق مع أحد.
          </Text>
        </Box>
      </Box>
      {rows.length ? (
        <SectionRows>
          {rows.map((row, at) => (
            <MenuRow key={row.title} item={row} last={at === rows.length - 1} />
          ))}
        </SectionRows>
      ) : null}
    </Section>
  );
}

const styles = {
  column: { gap: 16 },
  stale: {
    alignItems: 'center',
    borderRadius: 12,
    paddingHorizontal: 14,
    backgroundColor: colors.redSoft,
  },
  advice: { flexDirection: 'row', gap: 12 },
  grow: { flex: 1, gap: 2 },
} as const;

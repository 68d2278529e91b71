import Handshake from 'lucide-react-native/icons/handshake';
import Quote from 'lucide-react-native/icons/quote';
import StarShape from 'lucide-react-native/icons/star';

import type { SellerReview } from '@/core/wire/seller';
import { num } from '@/kit/format';
import { Icon } from '@/kit/Icon';
import { card, IconTile } from '@/kit/menu';
import { Box } from '@/kit/primitives';
import { SectionTitle } from '@/kit/SectionTitle';
import { Stars } from '@/kit/Stars';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { ltr } from '@/lib/ltr';
import { translate } from '@/locale/translate';

import { dealsText, oneDecimal, reviewsText } from './counts';
import type { SellerPageState } from './useSeller';

/** What those say who have dealt with the seller. */
export function SellerReviews({ s }: { s: SellerPageState }) {
  const { reviews, serviceReviews } = s.d;
  return (
    <Box style={styles.column}>
      <Summary s={s} />
      <Deals s={s} />
      {reviews.length ? (
        reviews.map((review) => <Review key={review.id} review={review} />)
      ) : (
        <NoReviews />
      )}
      {serviceReviews.length ? (
        <Box accessibilityLabel={translate('تقييمات الخدمات المنجزة')} style={styles.column}>
          <SectionTitle title={`تقييمات الخدمات المنجزة (${num(serviceReviews.length)})`} />
          {serviceReviews.map((review) => (
            <Review key={review.id} review={review} kind={review.kind} />
          ))}
        </Box>
      ) : null}
      <Text size={12} color={colors.ink2}>
        تُعرض التقييمات المسجلة للتعاملات؛ لا نمنح تقييمًا تلقائيًا للحساب الجديد.
      </Text>
    </Box>
  );
}

function Summary({ s: { d, ratingCounts } }: { s: SellerPageState }) {
  const most = Math.max(1, ...ratingCounts.map(({ count }) => count));
  return (
    <Box style={[styles.card, styles.summary]}>
      <Box style={styles.average}>
        <Text userContent weight="black" size={34} color={colors.navy}>
          {d.rating === null ? '—' : oneDecimal(d.rating)}
        </Text>
        <Stars value={d.rating ?? 0} size={15} />
        <Text userContent size={12} color={colors.ink2}>
          {reviewsText(d.reviews.length)}
        </Text>
      </Box>
      <Box style={styles.histogram}>
        {ratingCounts.map(({ n, count }) => (
          <Box key={n} style={styles.bar}>
            <Text size={12} color={colors.ink2} style={styles.digit}>
              {String(n)}
            </Text>
            <Icon of={StarShape} size={11} color={colors.star} fill={colors.star} />
            <Box style={styles.track}>
              <Box style={[styles.filled, { width: `${Math.round((count / most) * 100)}%` }]} />
            </Box>
            <Text size={12} color={colors.ink2} style={styles.count}>
              {String(count)}
            </Text>
          </Box>
        ))}
      </Box>
    </Box>
  );
}

function Deals({ s: { d } }: { s: SellerPageState }) {
  return (
    <Box style={[styles.card, styles.deals]}>
      <IconTile Icon={Handshake} size={36} />
      <Text userContent weight="bold">
        {dealsText(d.completed)}
        {d.demo ? (
          <Text userContent size={12} color={colors.ink2}>
            {` · ${translate('في النسخة التجريبية')}`}
          </Text>
        ) : null}
      </Text>
    </Box>
  );
}

function Review({ review: { rating, body }, kind }: { review: SellerReview; kind?: string }) {
  return (
    <Box style={styles.card}>
      <Box style={styles.given}>
        <Stars value={rating} size={15} />
        <Text userContent size={12} color={colors.ink2}>
          {[ltr(`${rating} / 5`), kind].filter(Boolean).join(' · ')}
        </Text>
      </Box>
      {body ? (
        <Text userContent style={styles.body}>
          {body}
        </Text>
      ) : (
        <Text color={colors.ink3}>تقييم دون تعليق</Text>
      )}
    </Box>
  );
}

function NoReviews() {
  return (
    <Box style={[styles.card, styles.none]}>
      <IconTile Icon={Quote} size={52} />
      <Text weight="bold" size={16}>
        لا توجد تقييمات بعد
      </Text>
      <Text size={13} color={colors.ink2} style={styles.centred}>
        تظهر التقييمات هنا بعد إتمام التعاملات مع هذا المعلن.
      </Text>
    </Box>
  );
}

const styles = {
  column: { gap: 12 },
  card: { ...card, padding: 16, gap: 8 },
  summary: { flexDirection: 'row', alignItems: 'center', gap: 18 },
  average: { alignItems: 'center', gap: 2 },
  histogram: { flex: 1, gap: 4 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  digit: { width: 9, textAlign: 'center' },
  track: { flex: 1, height: 7, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.g3 },
  filled: { height: 7, borderRadius: 4, backgroundColor: colors.star },
  count: { minWidth: 18, textAlign: 'center' },
  deals: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  given: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  body: { lineHeight: 23 },
  none: { alignItems: 'center', paddingVertical: 26 },
  centred: { textAlign: 'center' },
} as const;

/*
 * Shows what others said about a seller: the average with its distribution, the completed deals,
 * and then two lists of reviews. Reviews of listings and reviews of finished services come from
 * separate fields of the profile and stay separate here. Both lists use the same `Review` card,
 * and service reviews add their kind to it.
 */
import Handshake from 'lucide-react-native/icons/handshake';
import Quote from 'lucide-react-native/icons/quote';

import type { SellerReview } from '@/core/wire/seller';
import { Card } from '@/kit/content/Card';
import { RatingSummary } from '@/kit/content/RatingSummary';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Stars } from '@/kit/content/Stars';
import { IconTile } from '@/kit/controls/menu';
import { LazyRows } from '@/kit/data/lazy';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';

import type { SellerPageState } from './useSeller';

export function SellerReviews({ page }: { page: SellerPageState }) {
  // Only `reviews` feeds the summary's count and bars and decides about the empty state. A seller
  // with nothing but service reviews therefore sees `NoReviews` followed by the service section.
  // That section disappears entirely when its list is empty.
  const { reviews, serviceReviews } = page.profile;
  return (
    <Box style={styles.column}>
      <Summary page={page} />
      <Deals page={page} />
      {reviews.length ? (
        <LazyRows items={reviews} rowHeight={90}>
          {(review) => <Review key={review.id} review={review} />}
        </LazyRows>
      ) : (
        <NoReviews />
      )}
      {serviceReviews.length ? (
        <Box accessibilityLabel={translate('تقييمات الخدمات المنجزة')} style={styles.column}>
          <SectionTitle title={`تقييمات الخدمات المنجزة (${num(serviceReviews.length)})`} />
          <LazyRows items={serviceReviews} rowHeight={90}>
            {(review) => <Review key={review.id} review={review} kind={review.kind} />}
          </LazyRows>
        </Box>
      ) : null}
      <Text size={12} color={colors.ink2}>
        تُعرض التقييمات المسجلة للتعاملات؛ لا نمنح تقييمًا تلقائيًا للحساب الجديد.
      </Text>
    </Box>
  );
}

/**
 * The largest count sets the length of a full bar: counts of 1, 6, 2, 0 and 0 give 6. The extra 1
 * keeps the scale above zero when there are no reviews and all five counts are 0.
 */
function Summary({ page: { profile, ratingCounts } }: { page: SellerPageState }) {
  return (
    <Card gap={8}>
      <RatingSummary
        average={profile.rating}
        countText={counted(profile.reviews.length, 'تقييم')}
        counts={ratingCounts}
        fullBarCount={Math.max(1, ...ratingCounts.map(({ count }) => count))}
      />
    </Card>
  );
}

/**
 * The suffix for demo data is translated by hand because it is joined with a separator into one
 * string.
 */
function Deals({ page: { profile } }: { page: SellerPageState }) {
  return (
    <Card gap={8} style={styles.deals}>
      <IconTile Icon={Handshake} size={36} />
      <Text userContent weight="bold">
        {counted(profile.completed, 'تعامل مكتمل')}
        {profile.demo ? (
          <Text userContent size={12} color={colors.ink2}>
            {` · ${translate('في النسخة التجريبية')}`}
          </Text>
        ) : null}
      </Text>
    </Card>
  );
}

/**
 * `filter(Boolean)` drops an absent `kind`, so no separator is left over: a rating of 4.5 gives
 * "4.5 / 5" alone, or "4.5 / 5 · " followed by the kind. The rating isn't rounded here, unlike in
 * the bars of the summary. An empty `body` gets a fallback text, so the card is never just stars.
 */
function Review({ review: { rating, body }, kind }: { review: SellerReview; kind?: string }) {
  return (
    <Card gap={8}>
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
    </Card>
  );
}

/**
 * Stands in for the first list only; the summary and the deals above it are shown even without
 * reviews.
 */
function NoReviews() {
  return (
    <Card gap={8} style={styles.none}>
      <IconTile Icon={Quote} size={52} />
      <Text weight="bold" size={16}>
        لا توجد تقييمات بعد
      </Text>
      <Text size={13} color={colors.ink2} style={styles.centred}>
        تظهر التقييمات هنا بعد إتمام التعاملات مع هذا المعلن.
      </Text>
    </Card>
  );
}

const styles = {
  column: { gap: 12 },
  deals: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  given: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  body: { lineHeight: 23 },
  none: { alignItems: 'center', paddingVertical: 26 },
  centred: { textAlign: 'center' },
} as const;

/*
 * Shows one product of the catalogue with everything that belongs to it: its offers,
 * specifications and purchase reviews, plus a link to its full page. The caller supplies the
 * product together with its offers and reviews, and the card neither filters nor sorts them. Only
 * the deal badge needs the shared studio state, which it gets along with the ids of the offers
 * shown.
 */
import { useRouter } from 'expo-router';

import type { CatalogOffer, CatalogProduct } from '@/core/wire/studio/catalogue';
import type { PurchaseReview } from '@/core/wire/studio/orders';
import { Card } from '@/kit/content/Card';
import { SmallButton } from '@/kit/controls/SmallButton';
import { Box, ItemNameContext } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { asWritten } from '@/lib/ltr';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';
import { DealBadge } from '@/shop/deals/DealBadge';
import { shownSpecs } from '@/shop/specNames';

import { fullTitle, useStudio } from '../studio';
import { averageRating } from './model';
import { OfferBox } from './OfferBox';

interface ProductCardProps {
  product: CatalogProduct;
  /**
   * Shown in the order given, so sorting is up to the caller; groupOffers puts the lowest price
   * with shipping first. An empty list shows a message instead of boxes.
   */
  offers: readonly CatalogOffer[];
  /**
   * Each review is shown in full below the average. When there are none, averageRating isn't
   * called and a message takes its place.
   */
  reviews: readonly PurchaseReview[];
}

/**
 * Each offer is wrapped in an ItemNameContext that joins its full title and its seller's name, so
 * offers of the same product by different sellers have different names. The product id is encoded
 * in the link, which keeps an id with a slash or a space within one path segment.
 */
export function ProductCard({ product, offers, reviews }: ProductCardProps) {
  const router = useRouter();
  const { state } = useStudio();
  const { id, title, brand, model, specs } = product;
  return (
    <Card about={title}>
      <Text userContent weight="bold" size={18}>
        {title}
      </Text>
      <Text userContent color={colors.ink2}>{`${brand} · ${model}`}</Text>
      <DealBadge data={state} offers={offers.map((offer) => offer.id)} />
      {offers.length ? (
        offers.map((offer) => (
          <ItemNameContext key={offer.id} value={`${fullTitle(offer)} · ${offer.sellerName}`}>
            <OfferBox offer={offer} />
          </ItemNameContext>
        ))
      ) : (
        <Text color={colors.ink2}>لا عروض مطابقة في هذا السوق.</Text>
      )}
      <SmallButton
        title="صفحة المنتج: المقاسات والتوافق والأسئلة والتقييمات"
        onPress={() => router.push(`/shop/${encodeURIComponent(id)}`)}
      />
      <Box style={styles.specs}>
        {Object.entries(shownSpecs(specs)).map(([name, value]) => (
          <Text key={name} userContent size={13} color={colors.ink2}>
            {`${translate(name)}: ${asWritten(translate(value))}`}
          </Text>
        ))}
      </Box>
      <Text size={13} color={colors.ink2}>
        {reviews.length
          ? `تقييم المنتج ${averageRating(reviews)} / 5 • ${counted(reviews.length, 'مراجعة')} لشراء مؤكد`
          : 'لا توجد مراجعات شراء مؤكدة بعد'}
      </Text>
      {reviews.map((review) => (
        <Box key={review.id} style={styles.review}>
          <Text size={12} color={colors.ink2}>
            {`المنتج ${review.productRating}/5 · البائع ${review.sellerRating}/5 · شراء مكتمل`}
          </Text>
          {review.body ? <Text userContent>{review.body}</Text> : null}
        </Box>
      ))}
    </Card>
  );
}

/**
 * The review style spreads the shared box first, so that its own padding and gap win.
 */
const styles = {
  specs: { gap: 2 },
  review: { ...ui.box, padding: 12, gap: 4 },
} as const;

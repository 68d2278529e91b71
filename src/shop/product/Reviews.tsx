/*
 * Lists the reviews of a product, with a choice of their order and a vote on whether each was
 * helpful. Choosing an order sets `page.reviewSort`, which is part of the screen's product
 * request, so the sorting is not done here. A vote goes through `page.act`, and the new count
 * comes back with the reloaded product. Shoppers who bought the product also get a button that
 * leads to their orders.
 */
import { useRouter } from 'expo-router';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import ThumbsUp from 'lucide-react-native/icons/thumbs-up';

import { commerce } from '@/core/commerceApi';
import type { ShopReview } from '@/core/wire/shop/product';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Choice, Choices } from '@/kit/controls/Choice';
import { LazyRows } from '@/kit/data/lazy';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Icon } from '@/kit/look/Icon';
import { Box, ItemNameContext } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { hasKey } from '@/lib/collections';
import { joined } from '@/locale/joined';

import type { ProductPage } from './productPage';
import { ReviewMedia } from './ReviewMedia';

export function Reviews({ page }: { page: ProductPage }) {
  const router = useRouter();
  // The order choices depend on `reviewStats.count`, not on the length of `reviews`. If the chosen
  // order brings back an empty list while the count is above zero, the choices stay and the
  // shopper can switch back.
  const { reviews, reviewStats, personal } = page.data;
  return (
    <Section title="تقييمات المشترين">
      {reviewStats.count ? (
        <Choices
          oneLine
          value={page.reviewSort}
          onChange={page.setReviewSort}
          items={[
            { value: 'helpful', label: 'الأكثر إفادة' },
            { value: 'recent', label: 'الأحدث' },
            { value: 'media', label: `بالصور (${reviewStats.withMedia})` },
          ]}
        />
      ) : null}
      {reviews.length ? (
        <LazyRows items={reviews} rowHeight={160}>
          {(review) => <Review key={review.id} review={review} page={page} />}
        </LazyRows>
      ) : (
        <Text color={colors.ink2}>لا توجد تقييمات بعد.</Text>
      )}
      {personal?.bought ? (
        <Button
          outline
          title="قيّم مشترياتك بالصور والفيديو"
          onPress={() => router.push({ pathname: '/studio', params: { section: 'orders' } })}
        />
      ) : null}
    </Section>
  );
}

/**
 * The vote button is disabled on the shopper's own review and while a request under this review's
 * id is running.
 */
function Review({ review, page }: { review: ShopReview; page: ProductPage }) {
  const signInFirst = useSignInFirst();
  const { id, author, productRating, sellerRating, fit, body, media, helpful, voted, mine } =
    review;
  // A review with ratings 5 and 4 and the fit `small` gives three entries: 5/5, 4/5 and the name
  // for small. An unknown fit takes the name stored under `true`, and a review without a fit has
  // no text in the third place.
  const facts = [
    `المنتج ${productRating}/5`,
    `البائع ${sellerRating}/5`,
    fit && `المقاس ${hasKey(FIT_NAMES, fit) ? FIT_NAMES[fit] : FIT_NAMES.true}`,
  ];
  // Sends the opposite of the current state: with `voted` false it asks for `on: true`, and a
  // second press after the reload asks for `on: false`. Nothing is changed locally, so the label
  // and the highlight follow the data.
  const vote = () =>
    void page.act(id, () => commerce.act('review.vote', { review: id, on: !voted }));
  return (
    <Box style={styles.review}>
      <Box style={styles.author}>
        <Text userContent weight="bold">
          {author}
        </Text>
        <Icon of={BadgeCheck} size={15} color={colors.ok} />
        <Text size={12} color={colors.ok}>
          شراء مؤكد
        </Text>
      </Box>
      <Text size={13} color={colors.ink2}>
        {joined(facts)}
      </Text>
      {body ? <Text userContent>{body}</Text> : null}
      <ReviewMedia media={media} />
      <ItemNameContext value={author}>
        <Box style={styles.row}>
          <Choice
            icon={ThumbsUp}
            label={`مفيد (${helpful})`}
            selected={voted}
            disabled={mine || page.busyWith(id)}
            onPress={() => signInFirst(vote)}
          />
        </Box>
      </ItemNameContext>
    </Box>
  );
}

/**
 * The middle key is the text `true`, meaning an exact fit, not a boolean. `reviewStats.fit` in the
 * size guide uses the same three keys.
 */
const FIT_NAMES = { small: 'صغير', true: 'مضبوط', large: 'كبير' };

const styles = {
  review: { gap: 6, padding: 12, borderRadius: 14, backgroundColor: colors.bg },
  author: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  row: { flexDirection: 'row' },
} as const;

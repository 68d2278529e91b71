/*
 * Shows the sets that contain the current product, each with its picture, items, set price and a
 * button that puts the whole set in the cart. Items link to their product pages, except the one
 * already open. Adding runs through the page's `act`, so its progress and messages are shared with
 * the rest of the page.
 */
import { useRouter } from 'expo-router';

import { money } from '@/core/amounts';
import { thumb } from '@/core/media';
import type { ProductLook } from '@/core/wire/shop/product';
import { RetryImage } from '@/kit/content/RetryImage';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Chevron } from '@/kit/controls/menu';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';

import { addSetToCart } from '../cart';
import { isOwn, type ProductPage } from './productPage';

/** The sets that include this product, such as a room or an outfit. */
export function Looks({ page }: { page: ProductPage }) {
  // Without sets this is an empty array, which renders nothing.
  return page.data.looks.map((look) => <Look key={look.id} look={look} page={page} />);
}

function Look({ look, page }: { look: ProductLook; page: ProductPage }) {
  const signInFirst = useSignInFirst();
  const { id, image, title, room, items, price, full, currency } = look;
  // True if the set contains an offer on this page that `isOwn` accepts. The button for the whole
  // set is then hidden, while the items and prices stay.
  const hasOwnOffer = page.data.offers.some(
    (offer) => isOwn(page, offer) && items.some((item) => item.offer === offer.id),
  );
  // The set's id is the key of the action, and the button passes the same id to `busyWith`. With
  // another key here, the button would not show its progress.
  const add = () =>
    page.act(
      id,
      async () => {
        // `onAdded` must wait for the request: if adding fails, the exception skips it, and the
        // page isn't told of an addition that didn't happen.
        await addSetToCart(id);
        page.onAdded();
      },
      'أضيفت المجموعة؛ يُطبق سعرها عند الدفع.',
    );
  // Title and room are joined after empty ones are dropped, so a set without a room has no stray
  // separator.
  return (
    <Section title={`تسوّق المجموعة: ${[title, room].filter(Boolean).map(asWritten).join(' · ')}`}>
      {image ? (
        <RetryImage
          source={{ uri: thumb(image) }}
          contentFit="cover"
          accessible={false}
          style={styles.picture}
        />
      ) : null}
      <Box>
        {items.map((item) => (
          <LookItem
            key={item.offer}
            item={item}
            isCurrent={item.product === page.data.product.id}
          />
        ))}
      </Box>
      <Box style={styles.prices}>
        <Text weight="bold" size={16} color={colors.navy}>
          {`سعر المجموعة ${money(price, currency)}`}
        </Text>
        <Text size={12} color={colors.ink2}>{`بدل ${money(full, currency)}`}</Text>
      </Box>
      {page.shopOpen && !hasOwnOffer ? (
        <Button
          title="أضف المجموعة كاملة للسلة"
          busy={page.busyWith(id)}
          onPress={() => signInFirst(() => void add())}
        />
      ) : null}
    </Section>
  );
}

/** A link to the product, except for the product whose page this is. */
function LookItem({ item, isCurrent }: { item: ProductLook['items'][number]; isCurrent: boolean }) {
  const router = useRouter();
  // Built once for both cases, so the plain row and the link show the same text.
  const words = (
    <Text userContent style={styles.name}>
      {`${item.title} × ${item.quantity}`}
    </Text>
  );
  // A plain box rather than a link, which would only open the same page again.
  if (isCurrent) return <Box style={styles.item}>{words}</Box>;
  return (
    <Tap
      accessibilityRole="link"
      onPress={() => router.push(`/shop/${encodeURIComponent(item.product)}`)}
      style={styles.item}
    >
      {words}
      <Chevron />
    </Tap>
  );
}

const styles = {
  picture: { height: 160, borderRadius: radius.md },
  item: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  name: { flex: 1 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
} as const;

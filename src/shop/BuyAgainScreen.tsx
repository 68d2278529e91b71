/*
 * Loads the items a shopper bought earlier and shows each as a card that can put it in the cart
 * again. A press goes from `BoughtCard` up to `add` in `BoughtItems`, which waits for the cart,
 * marks the row as added and then reloads the list. Rows are tracked by `offer`, the one bought
 * before, while the cart gets `offerNow`, the one on sale today; the two can differ. The footer
 * holds the last error and, after a first success, the link to the cart.
 */
import { useRouter } from 'expo-router';
import History from 'lucide-react-native/icons/history';
import { useEffect, useState } from 'react';

import { money } from '@/core/amounts';
import { isClosedPreviewRoute } from '@/core/build';
import { commerce } from '@/core/commerceApi';
import { readBoughtItems, type BuyAgainItem } from '@/core/wire/shop/lists';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { LazyRows } from '@/kit/data/lazy';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { countedAfterPreposition } from '@/locale/counted';
import { joined } from '@/locale/joined';
import { say } from '@/locale/say';

import { addToCart, forgetUnconfirmed } from './cart';
import { dayLabel } from './dayLabel';
import { ProductImage } from './ProductImage';

/** Lists the products that the shopper has bought before, at today's prices. */
export function BuyAgainScreen() {
  return (
    <MemberScreen title="اشترِ مجددًا" scroll={false}>
      <BoughtItems />
    </MemberScreen>
  );
}

/**
 * Owns the list, the running action and the record of added rows; the cards below hold no state of
 * their own. It sits inside `MemberScreen`, so its hooks run only once that frame renders its
 * children.
 */
function BoughtItems() {
  const router = useRouter();
  const boughtItems = useResource(() => commerce.buyAgain().then(readBoughtItems));
  const { run, busyWith, error } = useAction();
  // Holds the old `offer` ids, not `offerNow`. Pressing a row twice stores its id twice, which
  // does no harm because only membership and "more than none" are read.
  const [addedOffers, setAddedOffers] = useState<readonly string[]>([]);
  // The effect does nothing on mount and returns `forgetUnconfirmed` as its cleanup. Without it, a
  // quantity left from a lost reply could make a press on a later visit look already done.
  useEffect(() => forgetUnconfirmed, []);
  // The link stays hidden in builds that close the cart's route, even after a successful add.
  const hasCartLink = addedOffers.length > 0 && !isClosedPreviewRoute('/studio');

  // The key given to `run` must be the one given to `busyWith` below, or the pressed card wouldn't
  // show as busy.
  const add = (item: BuyAgainItem) =>
    run(item.offer, async () => {
      // If this throws, the two steps after it are skipped, so a row is never marked as added on a
      // failed or unconfirmed write.
      await addToCart(item.offerNow, piecesOf(item));
      setAddedOffers((offers) => [...offers, item.offer]);
      // Stock and prices may have changed since the list was loaded, and the next press computes
      // its pieces from them.
      await boughtItems.reload();
    });

  return (
    <ScreenBody
      footer={
        error || hasCartLink ? (
          <>
            <Feedback error={error} />
            {hasCartLink ? (
              <Button
                title="الذهاب إلى السلة"
                onPress={() => router.push({ pathname: '/studio', params: { section: 'cart' } })}
              />
            ) : null}
          </>
        ) : null
      }
    >
      <Loaded
        of={boughtItems}
        empty={
          <Empty
            glyph={History}
            title="لم تشترِ من متاجر تافريو بعد"
            action={<Button title="عروض البرق" onPress={() => router.push('/deals')} />}
          />
        }
      >
        {(items) => (
          <LazyRows items={items} rowHeight={185}>
            {(item) => (
              <BoughtCard
                key={item.offer}
                item={item}
                added={addedOffers.includes(item.offer)}
                busy={busyWith(item.offer)}
                onAdd={() => void add(item)}
              />
            )}
          </LazyRows>
        )}
      </Loaded>
    </ScreenBody>
  );
}

interface BoughtCardProps {
  item: BuyAgainItem;
  added: boolean;
  busy: boolean;
  onAdd: () => void;
}

/**
 * An unavailable item loses its add button but keeps the link to its product page. After a success
 * the button changes its title but still works, and another press adds the pieces again.
 */
function BoughtCard({ item, added, busy, onAdd }: BoughtCardProps) {
  const router = useRouter();
  return (
    <Card about={item.title}>
      <Box style={styles.row}>
        <ProductImage image={item.image} size={80} />
        <Box style={styles.words}>
          <Text userContent weight="bold" numberOfLines={2}>
            {item.title}
          </Text>
          <Text size={13} color={colors.ink2}>
            {joined([item.variant, `آخر طلب ${dayLabel(item.last)}`, historyText(item)])}
          </Text>
          <Price item={item} />
        </Box>
      </Box>
      <Box style={styles.buttons}>
        {item.available ? (
          <Box style={styles.button}>
            <Button
              title={added ? 'أضيف للسلة ✓' : `أضف ${piecesOf(item)} للسلة`}
              busy={busy}
              onPress={onAdd}
            />
          </Box>
        ) : null}
        <Box style={styles.button}>
          <Button
            outline
            title="صفحة المنتج"
            onPress={() => router.push(`/shop/${encodeURIComponent(item.product)}`)}
          />
        </Box>
      </Box>
    </Card>
  );
}

/**
 * Returns early for an unavailable item, so neither its price nor the note about another seller is
 * shown. The sale label needs a price strictly below the regular one: 80 against 100 gets it, 100
 * against 100 doesn't.
 */
function Price({ item }: { item: BuyAgainItem }) {
  if (!item.available) return <Text color={colors.red}>غير متوفر حاليًا</Text>;
  const price = money(item.price, item.currency);
  return (
    <>
      <Text weight="bold" size={16} color={colors.navy}>
        {joined([price, item.price < item.regular && say('عرض', 'On sale')])}
      </Text>
      {item.sameOffer ? null : (
        <Text size={13} color={colors.ink2}>
          {`العرض السابق غير متاح؛ هذا عرض بديل من ${item.seller}.`}
        </Text>
      )}
    </>
  );
}

/**
 * Caps the earlier quantity at the stock: 3 bought with 2 in stock gives 2. Both the button's
 * title and the cart call use it, so the number shown is the number added.
 */
const piecesOf = ({ quantity, stock }: BuyAgainItem) => Math.min(quantity, stock);

/**
 * Repeat purchases show how often the item was ordered; a single purchase shows its quantity
 * instead.
 */
const historyText = ({ times, quantity }: BuyAgainItem) =>
  times > 1 ? `طلبته ${countedAfterPreposition(times, 'مرة')}` : `الكمية ${quantity}`;

const styles = {
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 3 },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
} as const;

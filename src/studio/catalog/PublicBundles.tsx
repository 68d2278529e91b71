/*
 * Lists the public bundles that fit the current catalogue filter, each with its discount
 * percentage and items, and lets the member add a whole bundle to the cart. Bundles refer to
 * offers by id only, so titles, products and sellers are looked up in the studio's offers map.
 */
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Text } from '@/kit/look/Text';

import { offerTitle, useStudio } from '../studio';

/** Bundles (offers that cost less together) for the chosen country and, if one is chosen, the product. */
export function PublicBundles() {
  const { me, state, offers, filter, act, busy, busyWith, show } = useStudio();
  const { productId, country } = filter;
  // With a product chosen, one matching offer is enough: the bundle is shown whole, including its
  // other products.
  const bundles = state.growth.publicBundles.filter(
    (bundle) =>
      bundle.country === country &&
      (!productId || bundle.offers.some(({ id }) => offers.get(id)?.product === productId)),
  );
  // A single own offer hides the button for the whole bundle, as a bundle can only be added as
  // one.
  const isOwn = ({ id }: { id: string }) => offers.get(id)?.seller === me.id;
  return bundles.map(({ id, title, percent, offers: items }) => (
    <Card key={id} about={title}>
      <Text userContent weight="bold" size={16}>{`${title} · ${percent}%`}</Text>
      {items.map((item) => (
        <Text key={item.id}>{`${offerTitle(offers.get(item.id))} × ${item.quantity}`}</Text>
      ))}
      {items.some(isOwn) ? null : (
        <Button
          title="أضف الحزمة إلى السلة"
          busy={busyWith(id)}
          disabled={busy}
          onPress={async () => {
            // The cart opens only if the action succeeded; otherwise the member stays here.
            if (await act('growth.bundle.cart', { id }, { key: id })) show('cart');
          }}
        />
      )}
    </Card>
  ));
}

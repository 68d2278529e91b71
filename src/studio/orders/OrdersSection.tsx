/*
 * Renders the orders of the studio state as cards, or an empty state whose button leads to the
 * catalogue.
 */
import PackageOpen from 'lucide-react-native/icons/package-open';

import { CardList } from '@/kit/content/CardList';
import { Button } from '@/kit/controls/Button';
import { Empty } from '@/kit/data/states';

import { useStudio } from '../studio';
import { OrderCard } from './OrderCard';

/** All purchases and sales of the member, newest first. */
export function OrdersSection() {
  const { state, show } = useStudio();
  // The state keeps the oldest order first. `toReversed` returns a copy, whereas `reverse` would
  // reorder the shared state in place during rendering.
  const { orders } = state;
  return (
    <CardList
      items={orders.toReversed()}
      keyOf={({ id }) => id}
      empty={
        <Empty
          glyph={PackageOpen}
          title="لا توجد طلبات بعد."
          action={<Button title="اكتشف المنتجات" onPress={() => show('catalog')} />}
        />
      }
    >
      {(order) => <OrderCard order={order} />}
    </CardList>
  );
}

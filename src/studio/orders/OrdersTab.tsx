import PackageOpen from 'lucide-react-native/icons/package-open';

import { CardList } from '@/kit/CardList';
import { Empty } from '@/kit/states';

import { useStudio } from '../studio';
import { OrderCard } from './OrderCard';

/** Every order that the member has a part in, the newest first. */
export function OrdersTab() {
  const { orders } = useStudio().state;
  return (
    <CardList
      items={orders.toReversed()}
      keyOf={({ id }) => id}
      empty={<Empty glyph={PackageOpen} title="لا توجد طلبات بعد." />}
    >
      {(order) => <OrderCard order={order} />}
    </CardList>
  );
}

/*
 * Loads the user's orders and shows each as a card, or a way to the listings if there are none.
 * `Orders` holds the loaded data and the states around it, while `OrderCard` draws one order from
 * its props. Only the age on a card changes by itself as time passes.
 */
import { useRouter } from 'expo-router';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';

import { priceText } from '@/classifieds/prices';
import { Api } from '@/core/marketApi';
import { readOrders, type ListingOrder } from '@/core/wire/orders';
import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { statusLabelOf, type StatusLabel } from '@/kit/content/statusLabel';
import { Button } from '@/kit/controls/Button';
import { LazyRows } from '@/kit/data/lazy';
import { Empty, Loaded } from '@/kit/data/states';
import { useByMinute } from '@/kit/data/useNow';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ago } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

/** Lists the user's orders of listings, which are paid in cash on delivery. */
export function OrdersScreen() {
  return (
    <MemberScreen title="طلباتي">
      <Orders />
    </MemberScreen>
  );
}

/**
 * Separate from the screen so that its request starts only when `MemberScreen` renders its
 * children.
 */
function Orders() {
  const router = useRouter();
  const orders = useResource(() => Api.orders().then(readOrders));
  // The button of the empty list uses `dismissTo`, which returns to a home page already in the
  // history instead of stacking another one.
  return (
    <Loaded
      of={orders}
      empty={
        <Empty
          glyph={ShoppingBag}
          title="ليس لديك طلبات بعد"
          action={<Button title="تصفح الإعلانات" onPress={() => router.dismissTo('/')} />}
        />
      }
    >
      {(items) => (
        <LazyRows items={items} rowHeight={165}>
          {(order) => <OrderCard key={order.id} order={order} />}
        </LazyRows>
      )}
    </Loaded>
  );
}

/**
 * Kept apart from the payment statuses because the codes overlap with other meanings: `pending` is
 * an order awaiting confirmation here, but a payment that is due there.
 */
const STATUS: Record<string, StatusLabel> = {
  new: { label: 'طلب جديد', tone: 'blue' },
  pending: { label: 'في انتظار التأكيد', tone: 'amber' },
  completed: { label: 'مكتمل', tone: 'green' },
  cancelled: { label: 'ملغي', tone: 'grey' },
};

function OrderCard({ order }: { order: ListingOrder }) {
  // The amount is the order's own `total`, not the listing's price, so an order agreed at 900
  // shows 900 even if the listing says 950.
  const { id, title, total, currency, status, created_at } = order;
  // The hook supplies the current time, so the age moves on without loading the orders again.
  const age = useByMinute((now) => ago(created_at, now));
  return (
    <Card gap={8}>
      <Text userContent weight="bold" size={16}>
        {title}
      </Text>
      <Text userContent weight="bold" color={colors.navy}>
        {priceText({ price: total, currency })}
      </Text>
      <Box style={ui.between}>
        <Text color={colors.ink2}>{`رقم الطلب: ${id}`}</Text>
        <Pill {...statusLabelOf(STATUS, status)} />
      </Box>
      <Text size={12} color={colors.ink3}>
        {age}
      </Text>
    </Card>
  );
}

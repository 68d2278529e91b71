import Handshake from 'lucide-react-native/icons/handshake';

import { useCapabilities } from '@/core/capabilities';
import { LazyRows } from '@/kit/data/lazy';
import { Empty } from '@/kit/data/states';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import type { HubTabProps } from './commands';
import { ProtectedDealCard } from './ProtectedDealCard';

/** Lists the user's protected deals, with the next steps of the buyer or seller. */
export function DealsTab({ overview: { deals, capabilities }, commands }: HubTabProps) {
  // The page that books couriers checks `useCapabilities`, so this link needs that capability, too.
  const hasCourier = useCapabilities().courier === true && capabilities.courier;
  return (
    <>
      <Text color={colors.ink2}>
        يبقى المبلغ لدى تافريو حتى تؤكد الاستلام. إن وجدت مشكلة افتح نزاعًا قبل التأكيد.
      </Text>
      {deals.length ? (
        <LazyRows items={deals} rowHeight={130}>
          {(deal) => (
            <ProtectedDealCard
              key={deal.id}
              deal={deal}
              hasCourier={hasCourier}
              commands={commands}
            />
          )}
        </LazyRows>
      ) : (
        <Empty
          glyph={Handshake}
          title="لا صفقات محمية بعد"
          message="ابدأ من صفحة أي إعلان: «اشترِ بحماية تافريو»."
        />
      )}
    </>
  );
}

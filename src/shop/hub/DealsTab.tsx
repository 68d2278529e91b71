import Handshake from 'lucide-react-native/icons/handshake';

import { useCapabilities } from '@/core/capabilities';
import { Pay } from '@/core/payApi';
import type { ProtectedDeal } from '@/core/wire/paymentsOverview';
import { SectionTitle } from '@/kit/SectionTitle';
import { Empty } from '@/kit/states';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import type { Action } from '@/kit/useAction';

import { DealCard, type Step } from './DealCard';

interface DealsTabProps {
  deals: readonly ProtectedDeal[];
  /** Whether the payments service works with a courier for this member. */
  courier: boolean;
  action: Action;
  reload: () => Promise<void>;
}

/** Purchases whose money waits: each side moves them on from here. */
export function DealsTab({ deals, courier, action, reload }: DealsTabProps) {
  // The page that the way to the courier leads to asks for this one.
  const ships = useCapabilities().courier === true && courier;

  const take = (id: string, { step, done }: Step, reason = '') =>
    void action.run(
      `${id} ${step}`,
      async () => {
        await Pay.command({ action: 'escrow.action', id, step, reason });
        await reload();
      },
      done,
    );

  return (
    <>
      <SectionTitle title="صفقاتي المحمية" icon={Handshake} />
      <Text color={colors.ink2}>
        يبقى المبلغ لدى تافريو حتى تؤكد الاستلام. إن وجدت مشكلة افتح نزاعًا قبل التأكيد.
      </Text>
      {deals.length ? (
        deals.map((deal) => (
          <DealCard
            key={deal.id}
            deal={deal}
            courier={ships}
            busy={action.busy}
            busyWith={({ step }) => action.busyWith(`${deal.id} ${step}`)}
            take={(step, reason) => take(deal.id, step, reason)}
          />
        ))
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

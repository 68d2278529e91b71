/*
 * Shows recommendations with a switch for personalising them, running store promotions, and the
 * sellers that the member follows. Everything is read from the sandbox state, and changes go back
 * through its `act`, so this section keeps no copy of its own. `FollowedSeller` calls `useSandbox`
 * itself and needs only the seller as a prop.
 */
import { useRouter } from 'expo-router';

import { ListingCard } from '@/classifieds/ListingCard';
import { useSession } from '@/core/SessionProvider';
import type { MarketState } from '@/core/wire/market';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Empty } from '@/kit/data/states';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { timeOf } from '@/lib/dates';

import { useSandbox } from './sandbox';

/** Recommended listings, and the sellers that the member follows. */
export function DiscoverSection() {
  const router = useRouter();
  // The promoted store is opened with the member's own id as the seller, alongside the name from
  // `store`: the promotion shown here is the member's own.
  const myId = useSession((session) => session.user?.id);
  const { state, act, busyWith } = useSandbox();
  // `personal` is the present setting. The switch sends its opposite as an explicit `enabled`, and
  // its title names what a press will do.
  const { personal, recommendations, campaigns, store, follows } = state;
  return (
    <>
      <SectionTitle title="اختيارات تناسبك" />
      <Button
        outline
        title={personal ? 'إيقاف تخصيص التوصيات' : 'تفعيل التوصيات من المفضلة'}
        busy={busyWith('personal')}
        onPress={() => act('personal', { enabled: !personal })}
      />
      <Text size={13} color={colors.ink2}>
        تُرتب حسب أقسام إعلاناتك المفضلة ثم الأحدث.
      </Text>
      {campaigns.filter(promotesStore).map(({ id }) => (
        <Card key={id}>
          <Text weight="bold">{`متجر مروّج تجريبيًا: ${store.name}`}</Text>
          <Button
            title="زيارة المتجر المروّج"
            onPress={() =>
              router.push({
                pathname: '/storefront',
                params: { seller: String(myId), campaign: String(id) },
              })
            }
          />
        </Card>
      ))}
      {recommendations.map((item) => (
        <ListingCard key={item.id} item={item} expandHorizontal={0} />
      ))}
      <SectionTitle title="بائعون أتابعهم" />
      {follows.length ? null : <Empty message="تابع بائعًا من ملفه لتظهر إعلاناته الجديدة هنا." />}
      {follows.map((seller) => (
        <FollowedSeller key={seller.id} seller={seller} />
      ))}
    </>
  );
}

/**
 * Both commands carry just the seller's id. Unlike the "personal" switch, they don't say which
 * state is wanted, so `alerts` here only decides the button's title.
 */
function FollowedSeller({
  seller: { id, name, alerts },
}: {
  /**
   * Takes the element type from the state's own list, so the prop follows any change of
   * `MarketState`.
   */
  seller: MarketState['follows'][number];
}) {
  const router = useRouter();
  const { act, busyWith } = useSandbox();
  // The keys contain the seller's id because the same actions appear on each card. For seller 7
  // they are "alerts 7" and "follow 7", so only the pressed button of that card shows as busy.
  const [alertsKey, followKey] = [`alerts ${id}`, `follow ${id}`];
  return (
    <Card about={name}>
      <Text userContent weight="bold" size={16}>
        {name}
      </Text>
      <SmallButtons>
        <SmallButton
          title="زيارة البائع"
          onPress={() => router.push({ pathname: '/seller', params: { id: String(id), name } })}
        />
        <SmallButton
          title={alerts ? 'إيقاف تنبيهات البائع' : 'تشغيل تنبيهات البائع'}
          busy={busyWith(alertsKey)}
          onPress={() => act('follow-alerts', { seller: id }, { key: alertsKey })}
        />
        <SmallButton
          danger
          title="إلغاء المتابعة"
          busy={busyWith(followKey)}
          onPress={() => act('follow', { seller: id }, { key: followKey })}
        />
      </SmallButtons>
    </Card>
  );
}

/**
 * An expiry without a usable time counts as 0, which lies in the past, so such a campaign is
 * hidden. The clock is read during rendering: a campaign that expires while on screen stays until
 * the next render.
 */
const promotesStore = ({ kind, expires }: MarketState['campaigns'][number]): boolean =>
  kind === 'store' && (timeOf(expires) ?? 0) > Date.now();

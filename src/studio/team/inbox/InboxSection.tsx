import { useRouter } from 'expo-router';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import { useState } from 'react';

import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { TeamThread } from '@/core/wire/studio/team';
import { Button } from '@/kit/controls/Button';
import { Empty } from '@/kit/data/states';
import { ScrollIntoView } from '@/kit/forms/ScrollIntoView';
import { ScreenBody } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { useTeam } from '../team';
import { ThreadCard } from './ThreadCard';

/** Lists the conversations about offers, with one of them open. */
export function InboxSection() {
  const router = useRouter();
  const { state, me } = useTeam();
  const { threads } = state.operations;
  const { thread: named, offer } = useRouteParams('thread', 'offer');
  const shown = named ? threads.filter(({ id }) => String(id) === named) : threads;
  const [chosen, setChosen] = useState<string | number>();
  const wanted = state.offers.find(({ id }) => id === offer);
  const asked = offer && !named ? wanted && threadAbout(wanted, shown, me) : shown[0];
  const open = chosen ?? asked?.id;

  return (
    <ScreenBody>
      <Text size={13} color={colors.ink2}>
        محادثات عروض الكتالوج. محادثات الإعلانات السابقة باقية في الرسائل. لا يُكشف رقم هاتفك هنا.
      </Text>
      {threads.length === 0 ? (
        <Empty
          glyph={MessagesSquare}
          title="لا محادثات بعد"
          action={
            <Button title="اختر منتجًا للتواصل مع بائعه" onPress={() => router.push('/studio')} />
          }
        />
      ) : shown.length === 0 ? (
        <Empty glyph={MessagesSquare} title="هذه المحادثة لم تعد متاحة لك" />
      ) : null}
      {shown.map((thread, place) => (
        <ScrollIntoView key={thread.id} when={thread === asked && place > 0} trigger={offer}>
          <ThreadCard
            thread={thread}
            open={thread.id === open}
            onToggle={() => setChosen(thread.id === open ? '' : thread.id)}
          />
        </ScrollIntoView>
      ))}
    </ScreenBody>
  );
}

/** Finds the member's thread about an offer by store and title, since threads lack the offer's id. */
function threadAbout(offer: CatalogOffer, threads: readonly TeamThread[], me: number) {
  const withStore = threads.filter(
    ({ buyer, seller, company }) =>
      buyer === me && seller === offer.seller && company === offer.company,
  );
  return withStore.length > 1
    ? withStore.find(({ title }) => title.includes(offer.title))
    : withStore[0];
}

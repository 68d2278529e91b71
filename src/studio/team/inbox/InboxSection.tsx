/*
 * Shows the member's threads as cards, at most one of them expanded. The route narrows or steers
 * the list: a `thread` parameter leaves that one thread, while an `offer` parameter keeps the
 * whole list and picks the thread to open and scroll to. Once the member taps a card, that choice
 * replaces the initial one.
 */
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
  const { state, myId } = useTeam();
  const { threads } = state.operations;
  const { thread: threadId, offer: offerId } = useRouteParams('thread', 'offer');
  // Route parameters are strings, while a thread's id can be a number, so the id is converted
  // before comparing.
  const shownThreads = threadId ? threads.filter(({ id }) => String(id) === threadId) : threads;
  const [chosenId, setChosenId] = useState<string | number>();
  // The thread that is open at first. If the page was opened from an offer, it is the one about it.
  let firstThread = shownThreads[0];
  // A `thread` parameter wins over `offer`. If the offer isn't in the state, or no thread fits it,
  // `firstThread` becomes undefined and all cards start closed.
  if (offerId && !threadId) {
    const offer = state.offers.find(({ id }) => id === offerId);
    firstThread = offer && threadAbout(offer, threads, myId);
  }
  // Closing the open card stores an empty string, not undefined. `??` lets that string through, so
  // no card matches; `||` would reopen the first thread at once.
  const openThreadId = chosenId ?? firstThread?.id;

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
      ) : shownThreads.length === 0 ? (
        <Empty glyph={MessagesSquare} title="هذه المحادثة لم تعد متاحة لك" />
      ) : null}
      {shownThreads.map((thread, index) => (
        <ScrollIntoView
          key={thread.id}
          when={thread === firstThread && index > 0}
          trigger={offerId}
        >
          <ThreadCard
            thread={thread}
            expanded={thread.id === openThreadId}
            onToggle={() => setChosenId(thread.id === openThreadId ? '' : thread.id)}
          />
        </ScrollIntoView>
      ))}
    </ScreenBody>
  );
}

/** Finds the member's thread about an offer by store and title, since threads lack the offer's id. */
function threadAbout(offer: CatalogOffer, threads: readonly TeamThread[], myId: number) {
  // A buyer can have several threads with one store. Seller and company must both match, as the
  // same seller may trade with or without a company.
  const storeThreads = threads.filter(
    ({ buyer, seller, company }) =>
      buyer === myId && seller === offer.seller && company === offer.company,
  );
  // The title decides between several threads. A single one is taken whatever its title says.
  return storeThreads.length > 1
    ? storeThreads.find(({ title }) => title.includes(offer.title))
    : storeThreads[0];
}

/*
 * Lists the seller's own listings and carries out the changes requested on their cards. Each
 * change goes through sendChange, which runs the request and then reloads the whole list, so the
 * cards show what the server holds and not a local guess. One action state is shared by all cards:
 * it marks the card at work and locks the others meanwhile.
 */
import { useRouter } from 'expo-router';
import Store from 'lucide-react-native/icons/store';

import { useCapabilities } from '@/core/capabilities';
import { Api } from '@/core/marketApi';
import { readOwnListings } from '@/core/wire/ownListings';
import { List } from '@/kit/content/List';
import { Button } from '@/kit/controls/Button';
import { Empty, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { regions } from '@/locale/markets';
import { usePreferences } from '@/locale/preferences';
import { DIGITAL_PURCHASES } from '@/shop/amounts';

import { OwnListingCard } from './OwnListingCard';
import { StockQuestions } from './StockQuestions';

export function MyListingsScreen() {
  // The screen's own scrolling is off because the list scrolls itself.
  return (
    <MemberScreen title="إعلاناتي" scroll={false}>
      <OwnListings />
    </MemberScreen>
  );
}

function OwnListings() {
  const ownListings = useResource(() => Api.myListings().then(readOwnListings));
  const { reload } = ownListings;
  // Compared with true below, so promotion stays hidden while this is undefined as well as when it
  // is false.
  const { promotions } = useCapabilities();
  const action = useAction({ alerts: true });

  /** Reloads after a failure, too: the change may have been made although its reply was lost. */
  const sendChange = (id: number, request: () => Promise<unknown>) =>
    void action.run(id, () =>
      request().then(reload, (failure) => {
        // Not awaited, so the failure is passed on at once for the alert. After a success the
        // reload is part of the action, which keeps the card busy until the new list has arrived.
        void reload();
        throw failure;
      }),
    );

  // The busy state is not part of the items, so extraData tells the list to redraw its cards when
  // it changes. The reminder may be absent or name a listing that is not in the list; the title is
  // then undefined.
  return (
    <Loaded of={ownListings}>
      {({ items, demand, reminder }) => (
        <List
          data={items}
          extraData={action}
          keyExtractor={({ id }) => String(id)}
          contentContainerStyle={styles.list}
          ListEmptyComponent={<NothingYet />}
          ListHeaderComponent={
            <StockQuestions
              hasDemand={demand}
              listingId={reminder?.id}
              title={items.find(({ id }) => id === reminder?.id)?.title}
              onMute={(id) => sendChange(id, () => Api.stockFeedback(id, 'mute_reminder'))}
            />
          }
          renderItem={({ item }) => (
            <OwnListingCard
              item={item}
              hasDemand={demand}
              promotable={DIGITAL_PURCHASES && promotions === true}
              working={action.busyWith(item.id)}
              locked={action.busy}
              sendChange={sendChange}
            />
          )}
        />
      )}
    </Loaded>
  );
}

function NothingYet() {
  const router = useRouter();
  const market = usePreferences((preferences) => preferences.market);
  return (
    <Empty
      glyph={Store}
      title="لم تضف إعلانًا بعد"
      // The list only has the listings of this market.
      message={`في سوق ${regions[market].name}`}
      action={<Button title="أضف إعلانك الأول" onPress={() => router.push('/(tabs)/publish')} />}
    />
  );
}

const styles = { list: { paddingHorizontal: 15, paddingTop: 15, paddingBottom: 32 } } as const;

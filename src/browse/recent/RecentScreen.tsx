/*
 * Shows a member's viewing history and lets them remove one listing or all of it. The list is
 * loaded through `useResource`; a removal runs through `useAction`, which clears the entry on the
 * server and then reloads the same resource, so the rows come from the server's answer and aren't
 * edited locally.
 */
import { useRouter } from 'expo-router';
import History from 'lucide-react-native/icons/history';

import { ListingCard } from '@/classifieds/ListingCard';
import { Cl } from '@/core/listingApi';
import { readListings } from '@/core/wire/listing';
import { List } from '@/kit/content/List';
import { Button } from '@/kit/controls/Button';
import { Empty, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

const MAX_LISTINGS = 60;

/** The listings that the user opened, newest first. */
export function RecentScreen() {
  return (
    <MemberScreen title="شاهدته مؤخرًا" scroll={false}>
      <RecentListings />
    </MemberScreen>
  );
}

/**
 * A component of its own, so that its hooks, and with them the request, run only once
 * `MemberScreen` renders its children.
 */
function RecentListings() {
  const history = useResource(() => Cl.recentlyViewed(MAX_LISTINGS).then(readListings));
  const { run, busyWith } = useAction({ alerts: true });
  // The id doubles as the key of the running action: `forget(7)` makes `busyWith(7)` true for that
  // row, while `forget()` uses 'all', which the footer button watches.
  const forget = (id?: number) =>
    void run(id ?? 'all', async () => {
      await Cl.clearRecent(id);
      // Has to follow the awaited deletion, or the reload could still return the removed entries.
      // If the deletion throws, the list isn't reloaded.
      await history.reload();
    });

  return (
    <Loaded of={history} empty={<NoListings />}>
      {(items) => (
        <List
          data={items}
          keyExtractor={({ id }) => String(id)}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => (
            <Box style={styles.entry}>
              <ListingCard item={item} />
              <Tap
                once
                onPress={() => forget(item.id)}
                busy={busyWith(item.id)}
                style={styles.forget}
              >
                <Text size={13} color={colors.ink2}>
                  إزالة من السجل
                </Text>
              </Tap>
            </Box>
          )}
          ListFooterComponent={
            <Button outline title="مسح السجل كله" busy={busyWith('all')} onPress={() => forget()} />
          }
        />
      )}
    </Loaded>
  );
}

function NoListings() {
  const router = useRouter();
  return (
    <Empty
      glyph={History}
      title="لا يوجد سجل مشاهدة"
      message="الإعلانات التي تفتحها تظهر هنا لتعود إليها بسهولة."
      action={<Button title="تصفح الإعلانات" onPress={() => router.dismissTo('/')} />}
    />
  );
}

const styles = {
  list: { padding: 20 },
  entry: { paddingBottom: 6 },
  forget: { alignSelf: 'center', paddingHorizontal: 12 },
} as const;

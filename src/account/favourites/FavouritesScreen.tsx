/*
 * Lists the listings that the user has saved, each as a card, or an invitation to browse when
 * there are none. The member frame wraps a loader, which hands the fetched items to a list.
 */
import { useRouter } from 'expo-router';
import Bookmark from 'lucide-react-native/icons/bookmark';

import { ListingCard } from '@/classifieds/ListingCard';
import { useSavedRevision } from '@/core/listingNews';
import { Api } from '@/core/marketApi';
import { readListings } from '@/core/wire/listing';
import { List } from '@/kit/content/List';
import { Button } from '@/kit/controls/Button';
import { Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Box } from '@/kit/look/primitives';

/**
 * The frame's scrolling is off because the list scrolls by itself.
 */
export function FavouritesScreen() {
  return (
    <MemberScreen title="الإعلانات المفضلة" scroll={false}>
      <SavedListings />
    </MemberScreen>
  );
}

function SavedListings() {
  // The saved revision is handed to the resource so that a save finishing while this screen is
  // open brings its listing in without a visit elsewhere.
  const listings = useResource(() => Api.favorites().then(readListings), [], useSavedRevision());
  return (
    <Loaded of={listings} empty={<NothingSaved />}>
      {(items) => (
        <List
          data={items}
          keyExtractor={({ id }) => String(id)}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => (
            <Box style={styles.entry}>
              <ListingCard item={item} />
            </Box>
          )}
        />
      )}
    </Loaded>
  );
}

function NothingSaved() {
  // `dismissTo` goes back to the home page instead of stacking another one on top.
  const router = useRouter();
  return (
    <Empty
      glyph={Bookmark}
      title="لا توجد إعلانات محفوظة"
      message="اضغط على علامة الحفظ بجوار أي إعلان لحفظه هنا."
      action={<Button title="تصفح الإعلانات" onPress={() => router.dismissTo('/')} />}
    />
  );
}

const styles = {
  list: { padding: 20 },
  entry: { paddingBottom: 10 },
} as const;

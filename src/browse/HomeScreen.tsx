/*
 * Loads the market's listings and shows them as compact cards in two columns. The resource goes to
 * Loaded, whose child function receives the items and passes them to the list. The logo and the
 * data banner stand outside Loaded, so they are rendered whatever the state of the request.
 */
import { ListingCard } from '@/catalog/ListingCard';
import { Api } from '@/core/marketApi';
import { DataBanner } from '@/kit/DataBanner';
import { List } from '@/kit/List';
import { Logo } from '@/kit/marks';
import { Box } from '@/kit/primitives';
import { Loaded } from '@/kit/states';
import { colors, listingLayout } from '@/kit/theme';
import { useResource } from '@/kit/useResource';
import { SafeAreaView } from 'react-native-safe-area-context';

/** What is new in the market. */
export function HomeScreen() {
  // Passed as a function, so that useResource makes the request and not the render itself.
  const listings = useResource(() => Api.listings());
  return (
    <SafeAreaView edges={['top']} style={{ flex: 1, backgroundColor: colors.bg }}>
      <Box style={{ padding: 16 }}>
        <Logo />
      </Box>
      <DataBanner />
      <Loaded of={listings}>
        {({ items }) => (
          <List
            data={items}
            numColumns={2}
            keyExtractor={(item) => String(item.id)}
            renderItem={({ item }) => (
              <Box style={{ flex: 1, padding: listingLayout.columnGap }}>
                <ListingCard item={item} compact />
              </Box>
            )}
          />
        )}
      </Loaded>
    </SafeAreaView>
  );
}

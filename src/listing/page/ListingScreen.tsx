import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ListingPageData } from '@/core/wire/listing';
import { Loaded } from '@/kit/data/states';
import type { ResourceState } from '@/kit/data/useResource';
import { TOP_BAR } from '@/kit/frames/hero/FloatingBar';
import { HeroGallery } from '@/kit/frames/hero/HeroGallery';
import { HeroPage } from '@/kit/frames/hero/HeroPage';
import { Screen } from '@/kit/frames/Screen';
import { useAnnouncement } from '@/kit/frames/useAnnouncement';
import { Box } from '@/kit/look/primitives';

import { ContactBar } from './ContactBar';
import { ListingBar } from './ListingBar';
import { ListingHead } from './ListingHead';
import { ListingSections } from './ListingSections';
import { photosOf, type KnownListing } from './model';
import { StatusChips } from './StatusChips';
import { useContact } from './useContact';
import { useListingPage } from './useListingPage';

export function ListingScreen() {
  const { page, knownListing, trace } = useListingPage();
  // If the page can't be loaded, the data of the pressed card stays. A deleted listing shows none.
  const listing = page.missing ? null : knownListing;
  useAnnouncement(listing?.title ?? '');
  if (listing) return <Listing listing={listing} page={page} trace={trace} />;
  return (
    <Screen title="تفاصيل الإعلان">
      <Loaded of={page}>{() => null}</Loaded>
    </Screen>
  );
}

interface ListingProps {
  listing: KnownListing;
  page: ResourceState<ListingPageData>;
  /** Connects this visit with the search that led here; for statistics. */
  trace: string | undefined;
}

/** Shows the data of the pressed card until the page has loaded. */
export function Listing({ listing, page, trace }: ListingProps) {
  const contact = useContact(listing, trace);
  const photos = photosOf(listing);
  const heroHeight = useHeroHeight(photos.length > 0);
  return (
    <HeroPage
      heroHeight={heroHeight}
      hero={
        <HeroGallery
          photos={photos}
          allLoaded={page.data !== null}
          title={listing.title}
          height={heroHeight}
          emptyText="لا توجد صور لهذا الإعلان"
        >
          <StatusChips listing={listing} />
        </HeroGallery>
      }
      renderBar={(solid) => <ListingBar listing={listing} solid={solid} />}
      footer={<ContactBar listing={listing} mine={page.data?.mine} contact={contact} />}
    >
      <Box style={styles.sections}>
        <ListingHead listing={listing} />
        <Loaded of={page}>
          {(loaded) => <ListingSections page={loaded} contact={contact} reload={page.reload} />}
        </Loaded>
      </Box>
    </HeroPage>
  );
}

/** The photo's height: as large as possible with the price still visible, also in split screen. */
function useHeroHeight(hasPhotos: boolean): number {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  return top + (hasPhotos ? Math.round(Math.min(460, width * 0.98, height * 0.6)) : TOP_BAR + 150);
}

const styles = { sections: { padding: 16, gap: 14 } } as const;

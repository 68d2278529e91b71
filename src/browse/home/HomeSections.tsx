/*
 * Draws the promotion, the rails and the heading for further listings as one block of the feed.
 * `RAILS` ties each list in the loaded data to its title and to the search behind it, which a tap
 * on the rail's link passes to `onSearch`. The rails share one resource, so they load, fail and
 * retry together.
 */
import { ListingCard } from '@/classifieds/ListingCard';
import { useStillShown } from '@/core/listingNews';
import type { HomeRails, ListingRecord } from '@/core/wire/listing';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { ErrorState, Loading } from '@/kit/data/states';
import type { ResourceState } from '@/kit/data/useResource';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, listingLayout } from '@/kit/look/theme';

import type { SearchQuery } from '../query';
import { HomePromoCard } from './HomePromoCard';
import type { HomePromo } from './promo';

/**
 * Shared by the jobs rail and the promotion's jobs action, so that both open the same search.
 */
export const JOB_SEARCH: SearchQuery = { cat: 'jobs', sort: 'new_only' };

/**
 * The order here is the order on screen. `of` also serves as the React key, so it must be unique.
 */
const RAILS: { of: keyof HomeRails; title: string; query: SearchQuery }[] = [
  { of: 'deals', title: 'أقل من سعر السوق', query: { sort: 'deals' } },
  { of: 'near', title: 'فرص قريبة منك', query: { sort: 'near' } },
  { of: 'jobs', title: 'وظائف وفرص عمل', query: JOB_SEARCH },
];
/**
 * Cuts the list after `useStillShown`, not before it: if one of five listings drops out there,
 * three still appear.
 */
const RAIL_LENGTH = 3;

interface HomeSectionsProps {
  rails: ResourceState<HomeRails | null>;
  /**
   * Null leaves the promotion out; the rails don't depend on it.
   */
  promo: HomePromo | null;
  /** True if there are more listings below. */
  hasMore: boolean;
  /** Opens a search at the user's browsing location. */
  onSearch: (query: SearchQuery) => void;
}

/** A block within the feed: a promotion, and three short lists with links to all their listings. */
export function HomeSections({ rails, promo, hasMore, onSearch }: HomeSectionsProps) {
  return (
    <Box style={styles.block}>
      {promo ? <HomePromoCard kind={promo} onBrowseJobs={() => onSearch(JOB_SEARCH)} /> : null}
      <Rails rails={rails} onSearch={onSearch} />
      {hasMore ? (
        <Box>
          <SectionTitle title="المزيد من الإعلانات لك" />
          <Text size={13} color={colors.ink2}>
            حسب اهتماماتك والأنشطة التي تتابعها
          </Text>
        </Box>
      ) : null}
    </Box>
  );
}

function Rails({ rails, onSearch }: Pick<HomeSectionsProps, 'rails' | 'onSearch'>) {
  const { data, error, reload } = rails;
  // An error wins over data: lists that are already loaded give way to the retry view.
  if (error) return <ErrorState error={error} retry={reload} />;
  // Missing data without an error counts as still loading.
  if (!data) return <Loading />;
  // If all lists are empty, the message at the top of the page is enough.
  if (RAILS.every(({ of }) => !data[of].length)) return null;
  // As long as one list has entries, the empty ones keep their rail too, with a message instead of
  // cards.
  return RAILS.map(({ of, title, query }) => (
    <Rail key={of} title={title} listings={data[of]} onShowAll={() => onSearch(query)} />
  ));
}

function Rail({
  title,
  listings,
  onShowAll,
}: {
  title: string;
  listings: ListingRecord[];
  onShowAll: () => void;
}) {
  const shownListings = useStillShown(listings);
  return (
    <Box style={styles.rail}>
      <SectionTitle title={title}>
        <Tap onPress={onShowAll}>
          <Text size={13} weight="bold" color={colors.navy}>
            عرض الكل
          </Text>
        </Tap>
      </SectionTitle>
      {shownListings.slice(0, RAIL_LENGTH).map((item) => (
        <ListingCard key={item.id} item={item} expandHorizontal={EDGE - listingLayout.edge} />
      ))}
      {shownListings.length ? null : (
        <Text color={colors.ink2}>لا توجد إعلانات مطابقة في منطقتك حاليًا.</Text>
      )}
    </Box>
  );
}

/**
 * The block's side padding. Cards get its difference from `listingLayout.edge`, so a change here
 * reaches them as well.
 */
const EDGE = 16;

const styles = {
  block: { gap: 24, paddingHorizontal: EDGE, paddingTop: 12, paddingBottom: 20 },
  rail: { gap: 8 },
} as const;

/*
 * Arranges the part of the page that needs loaded data. The warning, the contact or view count and
 * the description appear at once; the remaining sections wait for `useAfterDelay` and then go
 * through `RevealInOrder`. `mine` decides between the seller's and the visitor's version, here and
 * in many of the sections. Data flows down from `page`, and `reload` is the way back to fetch it
 * again.
 */
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';

import { PriceWatchButton } from '@/browse/saved/PriceWatchButton';
import type { ListingPageData } from '@/core/wire/listing';
import { Section } from '@/kit/content/Section';
import { RevealInOrder } from '@/kit/data/RevealInOrder';
import { useAfterDelay } from '@/kit/data/useAfterDelay';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { currencyLabel } from '@/locale/markets';

import { ListingExtras } from '../extras/ListingExtras';
import { ListingMedia } from '../media/ListingMedia';
import { ListingPayActions } from '../trust/ListingPayActions';
import { ListingTrust } from '../trust/ListingTrust';
import { ListingVerticals } from '../verticals/ListingVerticals';
import { Comments } from './Comments';
import { ContactPanel } from './ContactPanel';
import { Description } from './Description';
import { Location } from './Location';
import { mayGetCheaper } from './model';
import { PriceAnalysis } from './PriceAnalysis';
import { Safety } from './Safety';
import { Seller } from './Seller';
import { Services } from './Services';
import { SimilarListings } from './SimilarListings';
import { StockCheck } from './StockCheck';
import type { Contact } from './useContact';

interface ListingSectionsProps {
  page: ListingPageData;
  /**
   * The same object that the bar at the bottom uses. It is passed on to the contact panel only, so
   * it has no effect on the seller's own page.
   */
  contact: Contact;
  /**
   * Loads the page again. Only the comments receive it, because a new comment becomes visible
   * through fresh data.
   */
  reload: () => Promise<void>;
}

/** Everything below the price. Sections without content leave no gap. */
export function ListingSections({ page, contact, reload }: ListingSectionsProps) {
  const { listing, mine, similar } = page;
  // A listing without a category gets `''`, which simply fails the comparison with 'real-estate'
  // further down.
  const { id, cat_slug = '' } = listing;
  // False at first, so that the sections at the top appear sooner.
  const showsRest = useAfterDelay();
  // The seller sees the view count where others see the contact panel, and is never offered a
  // price watch. Other visitors get the watch only if `mayGetCheaper` agrees. `StockCheck` has the
  // id as its `key`, so what it holds for one listing isn't shown for the next. The order of the
  // children is the order on the page.
  return (
    <>
      {listing.price_alert ? <PriceWarning /> : null}
      {mine ? <OwnViews views={listing.views} /> : <ContactPanel {...{ listing, contact }} />}
      {!mine && mayGetCheaper(listing) ? (
        <PriceWatchButton
          listing={id}
          price={listing.price ?? 0}
          currency={currencyLabel(listing.currency)}
        />
      ) : null}
      <Description listing={listing} />
      {showsRest ? (
        <RevealInOrder>
          <ListingExtras listing={listing} mine={mine} />
          <Seller listing={listing} />
          <StockCheck key={id} listing={listing} mine={mine} />
          <ListingTrust listing={listing} mine={mine} />
          <Location listing={listing} />
          <ListingMedia listingId={id} mine={mine} isRealEstate={cat_slug === 'real-estate'} />
          <ListingPayActions listing={listing} mine={mine} />
          <ListingVerticals listing={listing} mine={mine} />
          <PriceAnalysis listing={listing} />
          <Services listing={listing} mine={mine} />
          <Safety listing={listing} mine={mine} />
          <Comments listing={listing} reload={reload} />
          <SimilarListings listings={similar} />
        </RevealInOrder>
      ) : null}
    </>
  );
}

/**
 * The alert role makes a screen reader treat this as important and not as ordinary text.
 */
function PriceWarning() {
  return (
    <Box accessibilityRole="alert" style={styles.warning}>
      <Icon of={TriangleAlert} size={20} color={colors.red} />
      <Text size={13} weight="medium" color={colors.red} style={styles.words}>
        السعر أقل كثيرًا من المعتاد في هذا القسم — عاين المنتج قبل أي دفع.
      </Text>
    </Box>
  );
}

/**
 * An unknown count leaves out the number but keeps the hint about the statistics. A count of 0 is
 * shown, as only `undefined` is skipped.
 */
function OwnViews({ views }: { views: number | undefined }) {
  return (
    <Section>
      {views === undefined ? null : (
        <Text weight="bold" size={17}>
          {counted(views, 'مشاهدة')}
        </Text>
      )}
      <Text size={13} color={colors.ink2}>
        إحصاءات المشاهدات والتفاعل متاحة من لوحة إعلاناتي.
      </Text>
    </Section>
  );
}

/**
 * `flex: 1` gives the warning the width that the icon leaves over, so that the long sentence wraps
 * beside it.
 */
const styles = {
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 14,
    borderRadius: radius.lg,
    backgroundColor: colors.redSoft,
  },
  words: { flex: 1 },
} as const;

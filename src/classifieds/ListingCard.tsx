/*
 * Draws a listing as a row or, with `compact`, as a grid card with the photo on top. `Card` first
 * replaces the given record with the newest one known, and derives price, status, place and heart
 * from that. Pressing the card opens the listing page or, for a catalogue product, the catalogue;
 * the heart lies outside this button and works on its own. The wording comes from `cardTexts`,
 * both for the parts on screen and for the summary that a screen reader speaks, so a new detail
 * may have to be added to both.
 */
import { useRouter } from 'expo-router';
import ImageIcon from 'lucide-react-native/icons/image';
import MapPin from 'lucide-react-native/icons/map-pin';
import { memo } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';

import { newTrace, trackProduct } from '@/core/events';
import { useNewest } from '@/core/listingNews';
import { thumb } from '@/core/media';
import { useSession } from '@/core/SessionProvider';
import type { ListingRecord } from '@/core/wire/listing';
import { RetryImage } from '@/kit/content/RetryImage';
import { gradient } from '@/kit/look/gradient';
import { Icon } from '@/kit/look/Icon';
import { SaveMark } from '@/kit/look/marks';
import { Box, ItemNameContext, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, listingLayout, radius } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';
import type { LocationScope } from '@/locale/locationScope';
import { usePreferences } from '@/locale/preferences';

import { ClassifiedBadges } from './badges';
import { CardGuard } from './CardGuard';
import { CardPriceText, CardSignal } from './cardParts';
import {
  cardFrom,
  cardMarket,
  cardSpoken,
  cardStatus,
  cardTag,
  cardViewPrice,
  cardWhereabouts,
  postedFrom,
  type CardPrice,
} from './cardTexts';
import { useFxRates } from './exchangeRates';
import { isReserved, marketOfItem } from './listing';
import { ListingRowDetails } from './ListingRowDetails';
import { rememberOpened } from './openedListing';
import { isFree, isStockListing } from './sellingOptions';
import { useSaveButton } from './useSaveButton';

interface ListingCardProps {
  item: ListingRecord;
  /** The card of two-column grids, with the photo on top, instead of a row. */
  compact?: boolean;
  /** The search that found the listing: opening the card is counted for it. */
  searchTrace?: string;
  /** The place from which distances are measured. By default, the user's browsing location. */
  from?: LocationScope;
  /** Called after the listing was saved or unsaved. */
  onFavorite?: () => void;
  /** How far the row reaches into the page's padding on each side. */
  expandHorizontal?: number;
  /** Draws no border or rounded corners, for use inside another card. */
  frameless?: boolean;
}

/**
 * The guard has to be around `Card`, because an error boundary catches only errors from below it;
 * this way errors in the hooks of `Card` count, too. `memo` compares props by identity: a list
 * that creates a new `onFavorite` function or `from` object on each render draws all its cards
 * again.
 */
export const ListingCard = memo(function ListingCard(props: ListingCardProps) {
  return (
    <CardGuard item={props.item}>
      <Card {...props} />
    </CardGuard>
  );
});

/**
 * The heart comes after the pressable area instead of inside it. So it lies on top of the photo,
 * its presses don't open the listing, and screen readers can reach it as a separate button.
 */
function Card({
  item: listItem,
  compact = false,
  searchTrace,
  from,
  onFavorite,
  expandHorizontal = TO_THE_EDGE,
  frameless = false,
}: ListingCardProps) {
  // Everything below has to use `item`, since `listItem` may hold an outdated price or status.
  // `CardGuard` still compares the original record, so news about a listing doesn't give a failed
  // card another try.
  const item = useNewest(listItem);
  const viewerMarket = usePreferences((preferences) => preferences.market);
  const browseLocation = usePreferences((preferences) => preferences.browseLocation);
  // Decides the wording of a distance: with `gps` it is "3 km from your position", with `city`
  // just "3 km".
  const { src: source } = from ?? browseLocation;
  // A free listing has no amount to convert, so it doesn't count as foreign, whatever its market.
  const isForeign = marketOfItem(item) !== viewerMarket && !isFree(item.attrs);
  // Hooks have to run on every render, so the condition is an argument here and not an `if` around
  // the call.
  const rates = useFxRates(isForeign);
  const openListing = useOpenListing(item, searchTrace);

  // Null for listings of the viewer's own market and for free ones. The card then shows the
  // listing's own price, without a second line for the original amount.
  const viewPrice = isForeign ? cardViewPrice(item, viewerMarket, rates) : null;
  const whereabouts = cardWhereabouts(item, viewerMarket, source);
  return (
    <Box
      testID="listing"
      style={[
        !frameless && styles.card,
        compact ? styles.column : { marginHorizontal: -expandHorizontal },
      ]}
    >
      <Tap
        userContent
        accessibilityLabel={item.title}
        accessibilityValue={{ text: cardSpoken(item, viewPrice, whereabouts) }}
        once
        onPress={openListing}
        style={compact ? styles.column : styles.row}
      >
        <Box style={compact ? styles.topPhoto : styles.sidePhoto}>
          <Photo path={item.img} />
          <Box style={styles.veil}>
            <Box style={styles.badges}>
              <StatusBadge item={item} />
              <ClassifiedBadges attrs={item.attrs} item={item} hideFree max={1} />
            </Box>
            {compact ? <PhotoCaption item={item} whereabouts={whereabouts} /> : null}
          </Box>
        </Box>
        <Box style={compact ? styles.textBelow : styles.textBeside}>
          {compact ? (
            <CompactDetails item={item} viewPrice={viewPrice} />
          ) : (
            <ListingRowDetails item={item} viewPrice={viewPrice} whereabouts={whereabouts} />
          )}
        </Box>
      </Tap>
      {item.catalogProduct ? null : (
        <ItemNameContext value={item.title}>
          <Heart
            item={item}
            onFavorite={onFavorite}
            style={compact ? styles.topHeart : styles.sideHeart}
          />
        </ItemNameContext>
      )}
    </Box>
  );
}

/** Approximate width of a compact card, divided by its height. Reserves space for cards that aren't drawn yet. */
export const COMPACT_ASPECT_RATIO = 0.78;

/**
 * Rows on a page with another padding need their own `expandHorizontal`.
 */
const PAGE_PADDING = 20;
/**
 * Becomes a negative margin on both sides of a row. If `edge` were 12, the row would reach 20 - 12
 * = 8 into the padding and start 12 from the edge of the page. Compact cards ignore it, as their
 * grid sets the width.
 */
const TO_THE_EDGE = PAGE_PADDING - listingLayout.edge;

/**
 * Returns the handler for a press. It works with the record of the latest render, so the promotion
 * and the remembered listing are the newest known ones.
 */
function useOpenListing(item: ListingRecord, searchTrace: string | undefined): () => void {
  const router = useRouter();
  const isSignedIn = useSession((session) => session.user !== null);
  return () => {
    const { id, catalogProduct, catalogOffer, promotion, market } = item;
    // `o1` for a listing with the catalogue offer `o1`, otherwise `listing:1001` for the id 1001.
    const target = catalogOffer || `listing:${id}`;
    // A function, because calling `trackProduct` reports the opening, which must not happen for
    // guests. Without a search there is nothing to report, and the page only gets a new trace.
    const trackOpening = () =>
      searchTrace ? trackProduct(target, 'search', promotion, searchTrace) : newTrace();
    // Guests get no trace, even after a search. `undefined` keeps the parameter out of the
    // address.
    const trace = isSignedIn ? trackOpening() : undefined;
    if (!catalogProduct) {
      // Comes before the navigation, so that the record is already stored when the next screen
      // renders.
      rememberOpened(item);
      return router.push({ pathname: '/listing/[id]', params: { id, trace } });
    }
    // The catalogue is addressed by product and offer, so the listing's id isn't passed on. Null
    // becomes `undefined` to leave the parameter out, and a listing without a market counts as
    // Egyptian.
    router.push({
      pathname: '/studio',
      params: {
        section: 'catalog',
        product: catalogProduct,
        offer: catalogOffer ?? undefined,
        campaign: promotion ?? undefined,
        trace,
        country: market || 'EG',
      },
    });
  };
}

/**
 * The placeholder fills the same area as a photo, so a missing photo doesn't change the layout.
 */
function Photo({ path }: { path: string | undefined }) {
  if (!path) {
    return (
      <Box style={[StyleSheet.absoluteFill, styles.noPhoto]}>
        <Icon of={ImageIcon} size={32} color={colors.ink3} />
      </Box>
    );
  }
  return (
    <RetryImage
      source={thumb(path)}
      style={StyleSheet.absoluteFill}
      contentFit="cover"
      transition={150}
    />
  );
}

/**
 * Shows at most one label: sold wins over reserved, and reserved over promoted. Without a label
 * there is no box either, as its padding would show up as an empty coloured spot.
 */
function StatusBadge({ item }: { item: ListingRecord }) {
  const label = cardStatus(item);
  if (!label) return null;
  return (
    <Box style={styles.status}>
      <Text size={10} weight="bold" color="#fff">
        {label}
      </Text>
    </Box>
  );
}

/** The category and the place, on the lower edge of the photo. */
function PhotoCaption({ item, whereabouts }: { item: ListingRecord; whereabouts: string | null }) {
  // `gov` stands in for a missing city. Town, whereabouts and the seller's market don't depend on
  // each other, and a missing one takes up no line.
  const town = item.city || item.gov;
  const sellerMarket = cardFrom(item.attrs);
  return (
    <Box style={styles.caption}>
      <Text size={10} weight="medium" color="#fff" numberOfLines={1} style={styles.grow}>
        {item.sub_name || item.cat_name}
      </Text>
      <Box style={styles.place}>
        {town ? (
          <Box style={styles.town}>
            <Icon of={MapPin} size={10} color="#fff" />
            <Text size={10} color="#fff" numberOfLines={1} style={styles.shrink}>
              {town}
            </Text>
          </Box>
        ) : null}
        {whereabouts ? (
          <Text size={9} color="#fff" numberOfLines={1}>
            {whereabouts}
          </Text>
        ) : null}
        {sellerMarket ? (
          <Text userContent size={9} color="#fff" numberOfLines={1}>
            {postedFrom(sellerMarket)}
          </Text>
        ) : null}
      </Box>
    </Box>
  );
}

/**
 * Rendered inside `ItemNameContext`, from which the button gets the title that it speaks. It has
 * no place of its own: `style` puts it on the photo, at a different corner for rows and for
 * compact cards.
 */
function Heart({
  item,
  onFavorite,
  style,
}: {
  item: ListingRecord;
  onFavorite: (() => void) | undefined;
  style: ViewStyle;
}) {
  // The saved state isn't kept in this component, so two cards of the same listing change
  // together.
  const { saved, busy, toggle, label } = useSaveButton(item, onFavorite);
  return (
    <Tap accessibilityLabel={label} selected={saved} busy={busy} onPress={toggle} style={style}>
      <SaveMark color={saved ? colors.saved : '#fff'} halo={saved ? '#fff' : HEART_OUTLINE} />
    </Tap>
  );
}

/**
 * A converted price takes two lines, with the original amount in small print below. Tag, stock
 * confirmation and price signal appear only if the listing has them, so the contents of
 * neighbouring cards can differ in height.
 */
function CompactDetails({ item, viewPrice }: { item: ListingRecord; viewPrice: CardPrice | null }) {
  const tag = cardTag(item);
  const priceSignal = cardMarket(item);
  return (
    <>
      <Box style={styles.price}>
        <Box style={styles.amount}>
          <CardPriceText item={item} viewPrice={viewPrice} />
        </Box>
        {tag ? (
          <Text size={10} color={colors.ink2} numberOfLines={1}>
            {tag}
          </Text>
        ) : null}
      </Box>
      {viewPrice ? (
        <Text size={10} color={colors.ink3} numberOfLines={1}>
          {viewPrice.original}
        </Text>
      ) : null}
      <Text userContent weight="medium" size={13} numberOfLines={1} style={styles.title}>
        {item.title}
      </Text>
      <StockConfirmation item={item} />
      {priceSignal ? <CardSignal signal={priceSignal} /> : null}
    </>
  );
}

function StockConfirmation({ item }: { item: ListingRecord }) {
  // Expected to start with the date, as ISO timestamps do: the first ten characters are shown and
  // the time is cut off. The day isn't converted to the phone's time zone.
  const confirmedAt = item.availability_confirmed_at;
  // The confirmation is about availability, so a sold or reserved listing shows none, even if its
  // seller once confirmed it.
  const isInStock = item.status === 'active' && isStockListing(item) && !isReserved(item);
  if (!confirmedAt || !isInStock) return null;
  return (
    <Box style={styles.confirmation}>
      <Text size={11} color={colors.ink2}>
        آخر تأكيد من البائع
      </Text>
      {/* A separate `Text`: inside the label, a browser would break the date at a hyphen. */}
      <Text size={11} color={colors.ink2}>
        {ltr(confirmedAt.slice(0, 10))}
      </Text>
    </Box>
  );
}

/** The outline of the white heart, which would be invisible on a pale photo without it. */
const HEART_OUTLINE = 'rgba(7, 24, 39, 0.4)';

/**
 * Also places the heart of a row: it starts at 140 - 48 = 92, within the last 48 of the photo's
 * width. The badges end 48 before the same edge, so the two don't overlap. A change of either 48
 * has to be made in both places.
 */
const SIDE_PHOTO = 140;
/**
 * Shared by both hearts, which add only their horizontal position. `as const` keeps `'absolute'`
 * from widening to `string`, which `ViewStyle` wouldn't accept.
 */
const heartStyle = { position: 'absolute', top: 2, alignItems: 'center' } as const;

/**
 * Horizontal positions are given as `start` and `end` instead of left and right, so that they are
 * mirrored in right-to-left layouts.
 */
const styles = {
  card: {
    borderWidth: 1,
    borderColor: bgTone('#E5ECE9'),
    borderRadius: radius.surface,
    backgroundColor: bgTone('#fff'),
    overflow: 'hidden',
  },
  /** Cards side by side in a grid get the same height. */
  column: { flexGrow: 1, justifyContent: 'flex-start' },
  row: { flexDirection: 'row', alignItems: 'stretch' },
  topPhoto: { width: '100%', aspectRatio: 1.08, backgroundColor: colors.g1 },
  sidePhoto: { width: SIDE_PHOTO, minHeight: 186, backgroundColor: colors.g1 },
  noPhoto: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightSoft,
  },
  /** Darkens the photo behind the texts, which are white in dark mode, too. */
  veil: {
    ...StyleSheet.absoluteFill,
    ...gradient(
      'linear-gradient(rgba(7,24,39,.25), rgba(7,24,39,0) 40%, rgba(7,24,39,.08) 65%, rgba(7,24,39,.82))',
    ),
  },
  badges: { position: 'absolute', top: 10, start: 10, end: 48, gap: 4, alignItems: 'flex-start' },
  status: {
    backgroundColor: colors.primary,
    borderRadius: 6,
    paddingHorizontal: 8,
    paddingVertical: 2,
  },
  caption: {
    position: 'absolute',
    bottom: 10,
    start: 10,
    end: 10,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 6,
  },
  place: { maxWidth: '55%', alignItems: 'flex-end' },
  town: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  topHeart: { ...heartStyle, end: 2 },
  sideHeart: { ...heartStyle, start: SIDE_PHOTO - 48 },
  textBelow: { flexGrow: 1, justifyContent: 'flex-start', padding: 11, gap: 2 },
  textBeside: { flex: 1, minWidth: 0, paddingVertical: 11, paddingHorizontal: 12 },
  /** `flexWrap` moves the tag below a price that needs the whole line. */
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  amount: { flexGrow: 1, maxWidth: '100%' },
  title: { lineHeight: 18 },
  confirmation: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 3 },
  grow: { flex: 1 },
  shrink: { flexShrink: 1 },
} as const;

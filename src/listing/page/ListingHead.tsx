/*
 * Renders the top of the listing page: categories, title, price, availability and a row of facts.
 * It works with the little that a pressed card knows as well as with a loaded listing, so each
 * missing field leaves out its own piece. The viewer's market is read once and passed to the price
 * and the availability, which both show more to visitors from another market.
 */
import Clock3 from 'lucide-react-native/icons/clock-3';
import Eye from 'lucide-react-native/icons/eye';
import MapPin from 'lucide-react-native/icons/map-pin';
import TrendingDown from 'lucide-react-native/icons/trending-down';

import {
  cardAlsoIn,
  cardFrom,
  cardFulfilment,
  cardItemPlace,
  cardViewPrice,
  postedAgo,
  postedFrom,
} from '@/classifieds/cardTexts';
import { useFxRates } from '@/classifieds/exchangeRates';
import { marketOfItem, priceDrop } from '@/classifieds/listing';
import { isFree } from '@/classifieds/sellingOptions';
import { Pill } from '@/kit/content/Pill';
import { useByMinute } from '@/kit/data/useNow';
import { num } from '@/kit/look/format';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { currencyLabel, type MarketCode } from '@/locale/markets';
import { usePreferences } from '@/locale/preferences';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { placeOf, type KnownListing } from './model';

export function ListingHead({ listing }: { listing: KnownListing }) {
  const viewerMarket = usePreferences((preferences) => preferences.market);
  // Fields missing from the data of a card must not break the head, hence the default for
  // `cat_name` and the checks below.
  const { cat_name = '', sub_name, created_at, views } = listing;
  const place = placeOf(listing);
  // The age depends on the clock and not only on the props. `useByMinute` passes in the current
  // time, so the text can advance while the page stays open.
  const age = useByMinute((now) => postedAgo(created_at, now));
  const sellerCountry = cardFrom(listing.attrs);
  // `flatMap` drops a missing name, because an empty array adds nothing. With a category and no
  // subcategory the list has one entry, and `join` adds no stray separator.
  const categoryNames = [cat_name, sub_name].flatMap((name) => (name ? translate(name) : []));
  // `views` is compared with `undefined` because 0 is a count worth showing; a check for
  // truthiness would hide it.
  return (
    <Box style={styles.head}>
      <Box style={styles.chips}>
        {categoryNames.length ? <Pill userContent label={categoryNames.join(' · ')} /> : null}
        {listing.negotiable ? <Pill tone="green" label="قابل للتفاوض" /> : null}
      </Box>
      <Text userContent accessibilityRole="header" size={21} weight="bold" style={styles.title}>
        {listing.title}
      </Text>
      <Price listing={listing} viewerMarket={viewerMarket} />
      <Availability listing={listing} viewerMarket={viewerMarket} />
      <Box style={styles.facts}>
        {place ? <Fact of={MapPin} text={place} /> : null}
        {sellerCountry ? <Fact text={postedFrom(sellerCountry)} /> : null}
        {age ? <Fact of={Clock3} text={age} /> : null}
        {views === undefined ? null : <Fact of={Eye} text={counted(views, 'مشاهدة')} />}
      </Box>
    </Box>
  );
}

/**
 * What a part needs when its content depends on where the viewer is.
 */
interface ViewedListing {
  listing: KnownListing;
  viewerMarket: MarketCode;
}

/**
 * Shows the price in the listing's own currency first. A drop and a converted price follow only if
 * there is one.
 */
function Price({ listing, viewerMarket }: ViewedListing) {
  const { price = 0, history = [], currency, attrs } = listing;
  const free = isFree(attrs);
  // A free item never counts as foreign, as there is no amount to convert.
  const isForeign = !free && marketOfItem(listing) !== viewerMarket;
  // Hooks must run on every render, so the condition is passed in as an argument and the call
  // itself is never skipped.
  const rates = useFxRates(isForeign);
  // For a listing from the viewer's own market this is `null`, and neither the converted price nor
  // the note about its accuracy appears.
  const converted = isForeign ? cardViewPrice(listing, viewerMarket, rates) : null;
  // The amount by which the price fell, in the listing's currency and not the viewer's. Zero or
  // less shows nothing.
  const drop = priceDrop(history, price);
  return (
    <Box>
      <Text size={28} weight="black" color={colors.navy} style={styles.price}>
        {free ? 'مجاني / هدية' : num(price)}
        {free ? null : (
          <Text size={15} weight="medium" color={colors.ink2}>
            {` ${translate(currencyLabel(currency))}`}
          </Text>
        )}
      </Text>
      {drop > 0 ? (
        <Box style={styles.drop}>
          <Icon of={TrendingDown} size={17} color={colors.ok} />
          <Text userContent size={13} weight="bold" color={colors.ok}>
            {`${translate('انخفض السعر بمقدار')} ${num(drop)} ${translate(currencyLabel(currency))}`}
          </Text>
        </Box>
      ) : null}
      {converted ? (
        <>
          <Text size={17} weight="bold">
            {converted.main}
          </Text>
          {converted.approx ? (
            <Text size={12} color={colors.ink2}>
              السعر المحوّل تقريبي. اتفق مع البائع على العملة النهائية.
            </Text>
          ) : null}
        </>
      ) : null}
    </Box>
  );
}

/**
 * Shows how buyers get the item and in which other markets it is offered. Visitors from another market also
 * see where it is.
 */
function Availability({ listing, viewerMarket }: ViewedListing) {
  const itemPlace = cardItemPlace(listing, viewerMarket);
  const alsoIn = cardAlsoIn(listing.attrs);
  const { fulfilment, workplace } = cardFulfilment(listing.attrs);
  // Collects up to three lines in a fixed order. The place has to be added first, since the
  // rendering below recognises it by index 0.
  const lines: string[] = [];
  if (itemPlace) {
    lines.push(`📍 ${translate('مكان السلعة')}: ${placeOf(listing)} · ${translate(itemPlace)}`);
  }
  if (fulfilment) {
    // Both cases have the same Arabic heading, so the second argument of `say` tells them apart.
    const title = say('الاستلام', workplace ? 'Workplace' : 'Delivery method');
    // For a remote job both labels are the same, and only one is shown.
    const labels = new Set([fulfilment, workplace ?? fulfilment]);
    // A set keeps the order of insertion and drops repeats. Without a `workplace` the `fulfilment`
    // is entered twice and shown once; with two different labels both appear, the `fulfilment`
    // first.
    lines.push(`${title}: ${[...labels].map((label) => translate(label)).join(' · ')}`);
  }
  if (alsoIn) lines.push(`🌍 ${translate('متاح أيضًا في')}: ${translate(alsoIn)}`);
  // Returning `null` instead of an empty box avoids an extra gap, because the head puts 8 between
  // its children.
  if (!lines.length) return null;
  // Index 0 alone is not enough for bold type: without `itemPlace` the first line is about
  // delivery or other markets and stays regular.
  return (
    <Box>
      {lines.map((line, index) => (
        <Text
          key={line}
          userContent
          size={13}
          weight={itemPlace && index === 0 ? 'bold' : 'regular'}
          color={colors.ink2}
        >
          {line}
        </Text>
      ))}
    </Box>
  );
}

/**
 * The icon is optional; the seller's country, for example, is shown without one.
 */
function Fact({ of, text }: { of?: Glyph; text: string }) {
  return (
    <Box style={styles.fact}>
      {of ? <Icon of={of} size={14} color={colors.ink3} /> : null}
      <Text size={13} color={colors.ink2}>
        {text}
      </Text>
    </Box>
  );
}

const styles = {
  head: { gap: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  title: { lineHeight: 31 },
  price: { lineHeight: 40 },
  drop: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 4 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 5 },
} as const;

/*
 * Shows the seller's listings as a row of cards and lets one be picked as the subject of the
 * story. The pick lives in the draft passed in by the composer, while the category filter is local
 * state that only decides which cards are visible. A category chip can change both, and a card
 * changes only the draft. Once a listing is picked, the line below the cards names the category it
 * belongs to.
 */
import Check from 'lucide-react-native/icons/check';
import { useState } from 'react';

import { thumb } from '@/core/media';
import type { ListingRecord } from '@/core/wire/listing';
import { RetryImage } from '@/kit/content/RetryImage';
import { Icon } from '@/kit/look/Icon';
import { Box, Scroll, Tap } from '@/kit/look/primitives';
import { compactStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { groupBy } from '@/lib/collections';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { categoryPath, listingPrice } from '../texts';
import { Step } from './Step';
import type { StoryDraft } from './useStoryDraft';

interface ListingStepProps {
  draft: StoryDraft;
  /**
   * The selected card is found by object identity, so these must be the same record objects that
   * the draft searches. Copies with equal ids would leave every card unselected.
   */
  ownListings: readonly ListingRecord[];
}

export function ListingStep({ draft, ownListings }: ListingStepProps) {
  const { listing: chosenListing, chooseListing, suggestFrom } = draft;
  // An empty string stands for no filter, which is why the chip for all categories sets it back to
  // ''.
  const [filter, setFilter] = useState('');
  // Groups the full list, not the filtered one, so the chips and their counts stay put while a
  // filter is on. A listing without a slug goes into the '' group. The chip row is left out unless
  // there are at least two groups.
  const categories = [...groupBy(ownListings, ({ cat_slug = '' }) => cat_slug)];
  const shownListings = ownListings.filter(({ cat_slug }) => !filter || cat_slug === filter);

  // Filters by the category and moves the choice into it, so that the chosen card doesn't stay
  // hidden by the filter. With a sofa chosen, pressing the guitars chip chooses the suggested
  // guitar, but pressing the sofa's own category keeps the sofa. The chip for all categories
  // doesn't come through here, because it hides nothing.
  function pickCategory(slug: string, listing: ListingRecord | undefined): void {
    setFilter(slug);
    if (listing && listing.cat_slug !== chosenListing?.cat_slug) chooseListing(listing.id);
  }

  return (
    <Step number={1} title="اختر الفئة والإعلان" note="يظهر في فئة إعلانه">
      {categories.length > 1 ? (
        <Scroll
          horizontal
          showsHorizontalScrollIndicator={false}
          style={strip}
          contentContainerStyle={row}
        >
          <CategoryChip
            name="كل الفئات"
            count={ownListings.length}
            selected={!filter}
            onPress={() => setFilter('')}
          />
          {categories.map(([slug, listings]) => (
            <CategoryChip
              key={slug}
              name={listings[0]?.cat_name ?? ''}
              count={listings.length}
              selected={slug === filter}
              onPress={() => pickCategory(slug, suggestFrom(listings))}
            />
          ))}
        </Scroll>
      ) : null}
      <Scroll
        horizontal
        showsHorizontalScrollIndicator={false}
        style={strip}
        contentContainerStyle={row}
      >
        {shownListings.map((listing) => (
          <ListingChoice
            key={listing.id}
            listing={listing}
            selected={listing === chosenListing}
            onPress={() => chooseListing(listing.id)}
          />
        ))}
      </Scroll>
      {chosenListing ? (
        <Box style={styles.place}>
          <Text userContent size={13} color={colors.ok}>
            {`${say('الفئة', 'Category')}: ${categoryPath(chosenListing)} — ${translate('يظهر فيها إعلانك المميز ويراه المهتمون بها.')}`}
          </Text>
        </Box>
      ) : null}
    </Step>
  );
}

interface ChoiceProps {
  selected: boolean;
  onPress: () => void;
}

/**
 * The name is translated here, so callers pass it as the listing has it. The white text relies on
 * the filled background of the chosen style, so both must follow the same flag.
 */
function CategoryChip({
  name,
  count,
  selected,
  onPress,
}: ChoiceProps & { name: string; count: number }) {
  return (
    <Tap selected={selected} onPress={onPress} style={selected ? styles.chosenChip : ui.chip}>
      <Text
        userContent
        weight={selected ? 'bold' : 'regular'}
        color={selected ? '#fff' : colors.ink}
      >
        {`${translate(name)} (${count})`}
      </Text>
    </Tap>
  );
}

/**
 * The title serves as the accessibility label of the whole card, and the picture is hidden from
 * screen readers because it would add nothing to it.
 */
function ListingChoice({ listing, selected, onPress }: ChoiceProps & { listing: ListingRecord }) {
  return (
    <Tap
      userContent
      accessibilityRole="radio"
      accessibilityLabel={listing.title}
      checked={selected}
      onPress={onPress}
      style={selected ? styles.chosenCard : styles.card}
    >
      <RetryImage
        source={thumb(listing.img, 320)}
        contentFit="cover"
        accessible={false}
        style={picture}
      />
      {selected ? <ChosenBadge /> : null}
      <Box style={styles.words}>
        <Text userContent size={13} weight="medium" numberOfLines={2} style={styles.title}>
          {listing.title}
        </Text>
        <Text userContent size={13} weight="bold" color={colors.navy} numberOfLines={1}>
          {listingPrice(listing)}
        </Text>
      </Box>
    </Tap>
  );
}

/**
 * Positioned absolutely, so it takes no space in its parent. It has to come after the picture
 * there, or the picture would be drawn over it.
 */
export function ChosenBadge() {
  return (
    <Box style={styles.badge}>
      <Icon of={Check} size={14} color="#fff" />
    </Box>
  );
}

/**
 * The negative margin lets the cards scroll past the 20 points of space at the sides, and the
 * row's padding of 20 brings the first card back in line: -20 + 20 = 0. Without flexGrow 0, a
 * scroll view may stretch to fill spare height.
 */
const strip = { marginHorizontal: -20, flexGrow: 0 } as const;
const row = { gap: 10, paddingHorizontal: 20 } as const;
const picture = compactStyle({ width: '100%', height: 104 } as const);

/**
 * Kept apart from the styles below so that the chosen card can extend it. The border is 2 wide in
 * both states, so choosing a card changes its colour without shifting its content.
 */
const card = {
  width: 128,
  overflow: 'hidden',
  justifyContent: 'flex-start',
  borderWidth: 2,
  borderRadius: 16,
  borderColor: bgTone('#ECEFF3'),
  backgroundColor: colors.card,
} as const;

/**
 * The title's minimum height is two lines of 18, so a one-line title leaves the prices of
 * neighbouring cards level.
 */
const styles = {
  chosenChip: { ...ui.chip, borderColor: colors.primary, backgroundColor: colors.primary },
  card,
  chosenCard: { ...card, borderColor: colors.accent },
  words: { padding: 8, gap: 2 },
  title: { lineHeight: 18, minHeight: 36 },
  badge: {
    position: 'absolute',
    top: 6,
    end: 6,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accent,
  },
  place: { padding: 12, borderRadius: 12, backgroundColor: colors.okSoft },
} as const;

/*
 * Lays out the text side of one listing's row card as two stacked blocks that receive the same
 * props. The upper block derives its tag, specs, price signal and age from the record through the
 * helpers of `cardTexts`; the lower one assembles the place line and the seller's facts. A row
 * whose value is missing is left out altogether, so no empty gap remains. Nothing is stored here:
 * the output follows from the props, the language and the time that `useByMinute` supplies.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Clock from 'lucide-react-native/icons/clock-3';
import MapPin from 'lucide-react-native/icons/map-pin';
import Store from 'lucide-react-native/icons/store';
import UserRound from 'lucide-react-native/icons/user-round';

import type { ListingRecord } from '@/core/wire/listing';
import { useByMinute } from '@/kit/data/useNow';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, fgTone } from '@/kit/look/theme';
import { isEnglish } from '@/locale/language';

import { CardPriceText, CardSignal } from './cardParts';
import {
  cardFrom,
  cardMarket,
  cardSpecs,
  cardTag,
  postedAgo,
  postedFrom,
  type CardPrice,
} from './cardTexts';
import { isFree } from './sellingOptions';

interface ListingRowDetailsProps {
  item: ListingRecord;
  /** The converted price; null if the viewer is in the item's own market, or if the item is free. */
  viewPrice: CardPrice | null;
  /** How far away, or in which country, the item is. */
  whereabouts: string | null;
}

/** The texts of a row card: the item above the dividing line, its place and seller below. */
export function ListingRowDetails(props: ListingRowDetailsProps) {
  // With `space-between`, a card taller than its texts keeps the item at the top and pushes the
  // seller to the bottom edge.
  return (
    <Box style={styles.columns}>
      <ItemDetails {...props} />
      <PlaceAndSeller {...props} />
    </Box>
  );
}

function ItemDetails({ item, viewPrice }: ListingRowDetailsProps) {
  const tag = cardTag(item);
  // A tag takes one place in the chip row, so 2 is passed beside a tag and 3 without one.
  const specs = cardSpecs(item, tag ? 2 : 3);
  const priceSignal = cardMarket(item);
  // The age is derived from the hook's `time` rather than once per record, so it can move on while
  // the card stays mounted. An empty result drops the clock icon as well.
  const age = useByMinute((time) => postedAgo(item.created_at, time));
  // `||` makes an empty `sub_name` fall back to the category, too. The original price appears only
  // next to a converted one, and a free item never gets the negotiable chip, even if its record is
  // marked negotiable.
  return (
    <Box style={styles.block}>
      <Box style={styles.line}>
        <Text size={11} color={colors.ink2} numberOfLines={1} style={styles.grow}>
          {item.sub_name || item.cat_name}
        </Text>
        {age ? (
          <Box style={styles.age}>
            <Icon of={Clock} size={11} color={colors.ink3} />
            <Text size={10.5} color={colors.ink3} numberOfLines={1} userContent={isEnglish()}>
              {age}
            </Text>
          </Box>
        ) : null}
      </Box>
      <Text userContent weight="medium" size={14} numberOfLines={2} style={styles.title}>
        {item.title}
      </Text>
      <Box style={styles.prices}>
        <CardPriceText item={item} viewPrice={viewPrice} />
        {viewPrice ? (
          <Text size={10.5} color={colors.ink3}>
            {viewPrice.original}
          </Text>
        ) : null}
        {item.negotiable && !isFree(item.attrs) ? <Chip label="قابل للتفاوض" tone="gold" /> : null}
      </Box>
      {tag || specs.length ? (
        <Box style={styles.chips}>
          {tag ? <Chip label={tag} tone="mint" /> : null}
          {specs.map((spec, index) => (
            <Chip key={index} label={spec} tone="grey" />
          ))}
        </Box>
      ) : null}
      {priceSignal ? <CardSignal signal={priceSignal} /> : null}
    </Box>
  );
}

function PlaceAndSeller({ item, whereabouts }: ListingRowDetailsProps) {
  const place = placeParts(item, whereabouts);
  const sellerMarket = cardFrom(item.attrs);
  // Any other account type, or none, gets the person icon and the regular weight.
  const isBusiness = item.account_type === 'business';
  // The three rows are independent of each other, and the verified badge needs a seller name to
  // stand beside. The box with the dividing line is drawn even if all three are absent.
  return (
    <Box style={[styles.block, styles.lower]}>
      {place.length ? (
        <Box style={styles.fact}>
          <Icon of={MapPin} size={12} color={colors.ink3} />
          <Text size={11} color={colors.ink2} numberOfLines={2} style={styles.grow}>
            {place}
          </Text>
        </Box>
      ) : null}
      {item.seller ? (
        <Box style={styles.fact}>
          <Icon
            of={isBusiness ? Store : UserRound}
            size={12}
            color={isBusiness ? colors.navy : colors.ink3}
          />
          <Text
            userContent
            size={11}
            weight={isBusiness ? 'medium' : 'regular'}
            color={colors.ink2}
            numberOfLines={1}
            style={styles.shrink}
          >
            {item.seller}
          </Text>
          {item.verified ? (
            <Box accessibilityLabel={isEnglish() ? 'Verified' : 'موثّق'}>
              <Icon of={BadgeCheck} size={13} color={colors.accent} />
            </Box>
          ) : null}
        </Box>
      ) : null}
      {sellerMarket ? (
        <Text userContent size={10.5} color={colors.ink3} numberOfLines={1}>
          {postedFrom(sellerMarket)}
        </Text>
      ) : null}
    </Box>
  );
}

/** "المعادي، القاهرة · ≈ 3 كم" in parts: `Text` translates each of them by itself. */
function placeParts({ city, gov }: ListingRecord, whereabouts: string | null): string[] {
  const parts: string[] = [];
  if (city) parts.push(city);
  // A city that shares its governorate's name is shown once: القاهرة with القاهرة gives a single
  // part.
  if (gov && gov !== city) {
    // A separator goes in only after an earlier part, so the line never starts with one. Without a
    // city, الجيزة and "≈ 3 كم" become three parts: الجيزة, " · " and "≈ 3 كم".
    if (parts.length) parts.push(isEnglish() ? ', ' : '، ');
    parts.push(gov);
  }
  if (whereabouts) {
    if (parts.length) parts.push(' · ');
    parts.push(whereabouts);
  }
  // Empty if nothing is known about the place, which the caller checks by length to leave out the
  // pin.
  return parts;
}

type ChipTone = 'mint' | 'gold' | 'grey';

function Chip({ label, tone }: { label: string; tone: ChipTone }) {
  return (
    <Box style={[styles.chip, BACKGROUNDS[tone]]}>
      <Text size={10.5} weight="medium" color={TEXT_COLORS[tone]} numberOfLines={1}>
        {label}
      </Text>
    </Box>
  );
}

/**
 * The `Record` type makes the compiler demand an entry here and in `TEXT_COLORS` for each new
 * tone. Both tables are built once, when the module loads.
 */
const BACKGROUNDS: Record<ChipTone, { backgroundColor: string }> = {
  mint: { backgroundColor: colors.lightSoft },
  gold: { backgroundColor: bgTone('#FFF4DE') },
  grey: { backgroundColor: bgTone('#F2F5F4') },
};

const TEXT_COLORS: Record<ChipTone, string> = {
  mint: fgTone('#1F5B4C'),
  gold: fgTone('#8A5A12'),
  grey: fgTone('#46596A'),
};

/**
 * `shrink` lets a long seller name give way while the verified badge stays right behind a short
 * one; `grow` would push the badge to the far edge.
 */
const styles = {
  columns: { flex: 1, justifyContent: 'space-between', gap: 8 },
  block: { gap: 4 },
  lower: { borderTopWidth: 1, borderTopColor: bgTone('#EDF2F0'), paddingTop: 7, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  age: { flexDirection: 'row', alignItems: 'center', gap: 3, maxWidth: '55%' },
  title: { lineHeight: 20 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  chip: { borderRadius: 6, paddingHorizontal: 7, paddingVertical: 1, maxWidth: '100%' },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  grow: { flex: 1 },
  shrink: { flexShrink: 1 },
} as const;

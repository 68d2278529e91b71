/*
 * Shows the listing that a story advertises, as a card whose main area opens the listing. The
 * details come from the story's `item`; when that is missing, the card still has a general title
 * and the link, but no category, price, city or save button. The save button stands beside the
 * tappable area, not inside it, so saving doesn't open the listing.
 */
import { useRouter } from 'expo-router';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import MapPin from 'lucide-react-native/icons/map-pin';
import { ActivityIndicator } from 'react-native';

import { useSaveButton } from '@/classifieds/useSaveButton';
import type { Story } from '@/core/wire/story';
import { num } from '@/kit/look/format';
import { Icon } from '@/kit/look/Icon';
import { SaveMark } from '@/kit/look/marks';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, fgTone } from '@/kit/look/theme';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

import { categoryPath, discountText, priceText } from '../texts';

type Item = NonNullable<Story['item']>;

export function ListingPanel({ story, isOwn }: { story: Story; isOwn: boolean }) {
  const router = useRouter();
  // The two are checked separately: `item` supplies the texts, `listing` the id for the route.
  // Without a `listing` a tap does nothing.
  const { item, listing } = story;
  return (
    <Box style={styles.card}>
      <Tap
        userContent
        accessibilityLabel={`${translate('عرض الإعلان')}: ${item?.title ?? ''}`}
        onPress={() => listing && router.push(`/listing/${listing}`)}
        style={styles.listing}
      >
        {item?.cat_name ? (
          <Text userContent size={12} color={colors.ink2} numberOfLines={1}>
            {categoryPath(item)}
          </Text>
        ) : null}
        <Text userContent weight="bold" size={15} numberOfLines={1}>
          {item?.title ?? translate('إعلان على تافريو')}
        </Text>
        {item ? <PriceLine item={item} /> : null}
        <Box style={styles.foot}>
          {item?.city ? (
            <Box style={styles.city}>
              <Icon of={MapPin} size={14} color={colors.ink2} />
              <Text size={12} color={colors.ink2} numberOfLines={1}>
                {item.city}
              </Text>
            </Box>
          ) : null}
          <Box style={styles.open}>
            <Text size={12} weight="bold" color={colors.navy}>
              عرض الإعلان
            </Text>
            <Icon
              of={layoutDirection.isRtl() ? ChevronLeft : ChevronRight}
              size={15}
              color={colors.navy}
            />
          </Box>
        </Box>
      </Tap>
      {item && !isOwn ? <SaveToggle item={item} /> : null}
    </Box>
  );
}

/**
 * Only formats the values it gets. With a price of 800, an `oldPrice` of 1000 and a `discount` of
 * 20, it shows 800 with its currency, 1000 struck through, and the label for 20%.
 */
function PriceLine({ item }: { item: Item }) {
  // The old price and the discount appear together or not at all: if either is null, only the
  // current price is shown.
  const { discount, oldPrice } = item;
  return (
    <Box style={styles.prices}>
      <Text userContent weight="black" size={17} color={colors.navy}>
        {priceText(item)}
      </Text>
      {discount !== null && oldPrice !== null ? (
        <>
          <Text userContent size={13} color={colors.ink2} style={styles.old}>
            {num(oldPrice)}
          </Text>
          <Box style={styles.discount}>
            <Text userContent size={11} weight="bold" color={colors.red}>
              {discountText(discount)}
            </Text>
          </Box>
        </>
      ) : null}
    </Box>
  );
}

/**
 * A component of its own because `useSaveButton` needs an item and hooks can't be called
 * conditionally. The card mounts it only when there is an item and the story isn't the viewer's
 * own.
 */
function SaveToggle({ item }: { item: Item }) {
  const { saved, busy, toggle, label } = useSaveButton(item);
  return (
    <Tap
      accessibilityLabel={label}
      selected={saved}
      busy={busy}
      onPress={toggle}
      style={styles.save}
    >
      {busy ? (
        <ActivityIndicator color={colors.navy} />
      ) : (
        <SaveMark size={23} color={saved ? fgTone(colors.saved) : '#9AA9B4'} />
      )}
    </Tap>
  );
}

const row = { flexDirection: 'row', alignItems: 'center' } as const;

/**
 * `marginStart: 'auto'` keeps the link at the end of its row even when there is no city.
 * `flexShrink` lets a long city name be cut off instead of pushing the link out.
 */
const styles = {
  card: { ...row, borderRadius: 18, backgroundColor: colors.card },
  listing: { flex: 1, paddingHorizontal: 14, paddingVertical: 8 },
  prices: { ...row, gap: 8 },
  old: { textDecorationLine: 'line-through' },
  discount: { paddingHorizontal: 7, borderRadius: 8, backgroundColor: colors.redSoft },
  foot: { ...row, justifyContent: 'space-between', gap: 8 },
  city: { ...row, flexShrink: 1, gap: 3 },
  open: { ...row, gap: 2, marginStart: 'auto' },
  save: { width: 52, alignSelf: 'stretch', alignItems: 'center' },
} as const;

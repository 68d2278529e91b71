/*
 * Chooses which selling sections a listing gets and in what order. It works from the listing's
 * attributes, its category and whether the viewer is the owner. The auction panel and the owner's
 * tools load their own data, so they get just the id, the currency and, for the panel, the owner
 * flag.
 */
import Repeat from 'lucide-react-native/icons/repeat';
import Truck from 'lucide-react-native/icons/truck';

import { ClassifiedBadges } from '@/classifieds/badges';
import { acceptsSwap, deliveryOf, isAuction } from '@/classifieds/sellingOptions';
import type { ListingDetail } from '@/core/wire/listing';
import { card } from '@/kit/controls/menu';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { deliveryText, hasOptions, optionRules } from '@/publish/optionRules';

import { AuctionPanel } from '../auction/AuctionPanel';
import { CategorySafety } from './CategorySafety';
import { OwnerTools } from './OwnerTools';

interface ListingExtrasProps {
  /**
   * The currency, slug and subcategory may be undefined here. They get defaults below.
   */
  listing: ListingDetail;
  mine: boolean;
}

/** Sections about how the listing is sold: delivery, auction, the owner's tools and safety tips. */
export function ListingExtras({ listing, mine }: ListingExtrasProps) {
  // Defaults replace undefined, not null. The empty texts let the rules below run for a listing
  // without a category.
  const { id, currency = 'EGP', status, cat_slug: cat = '', sub_name = '', attrs } = listing;
  const delivery = deliveryText(deliveryOf(attrs), cat, sub_name);
  const swap = acceptsSwap(attrs);
  // The tools need an active listing and a category with at least something to set. Otherwise the
  // owner would open an empty card.
  const showsTools = mine && status === 'active' && hasOptions(optionRules(cat, sub_name));
  // Made once because it has two possible places: inside the card with the notes, or on its own if
  // there are none.
  const badges = <ClassifiedBadges attrs={attrs} size={12} max={4} />;
  // The keys tie the panel and the tools to one listing. Without them, moving to another listing
  // in the same place would keep the old auction or a half-typed bid on screen until new data
  // came.
  return (
    <>
      {delivery || swap ? (
        <Box style={[card, styles.notes]}>
          {badges}
          {delivery ? <Note icon={Truck} text={delivery} /> : null}
          {swap ? (
            <Note icon={Repeat} text="البائع يقبل البدل — اعرض ما لديك في المحادثة." />
          ) : null}
        </Box>
      ) : (
        badges
      )}
      {isAuction(attrs) ? <AuctionPanel key={id} id={id} currency={currency} mine={mine} /> : null}
      {showsTools ? <OwnerTools key={id} id={id} currency={currency} /> : null}
      {mine ? null : <CategorySafety cat={cat} />}
    </>
  );
}

/**
 * One row with an icon and a text that takes the remaining width, so long texts wrap beside the
 * icon.
 */
function Note({ icon, text }: { icon: Glyph; text: string }) {
  return (
    <Box style={styles.note}>
      <Icon of={icon} size={20} color={colors.navy} />
      <Text style={styles.text}>{text}</Text>
    </Box>
  );
}

const styles = {
  notes: { padding: 14, gap: 10 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1 },
} as const;

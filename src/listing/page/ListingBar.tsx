/*
 * Puts the share and save buttons into the floating bar over the photo and supplies its title. The
 * `solid` flag comes from the page and is passed down to both buttons, so that their colours suit
 * the background. Saving is handled by `useSaveButton`, sharing by the platform's `share`.
 */
import Share2 from 'lucide-react-native/icons/share-2';
import { ActivityIndicator } from 'react-native';

import { priceText } from '@/classifieds/prices';
import { isFree } from '@/classifieds/sellingOptions';
import { useSaveButton } from '@/classifieds/useSaveButton';
import { notifyError } from '@/kit/data/errors';
import { FloatingBar, RoundIcon } from '@/kit/frames/hero/FloatingBar';
import { SaveMark } from '@/kit/look/marks';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';
import { share } from '@/platform/share';

import { shareText, type KnownListing } from './model';

/** Buttons over the photo. Once the photo has scrolled away, the bar also shows title and price. */
export function ListingBar({ listing, solid }: { listing: KnownListing; solid: boolean }) {
  // `onPress` doesn't wait for the share promise, so a rejection has to be caught here and goes to
  // `notifyError`.
  return (
    <FloatingBar solid={solid} title={<Summary listing={listing} />}>
      <RoundIcon
        of={Share2}
        label="مشاركة الإعلان"
        solid={solid}
        onPress={() => void share.text(shareText(listing)).catch(notifyError)}
      />
      <SaveButton listing={listing} solid={solid} />
    </FloatingBar>
  );
}

/**
 * Both lines are cut to one row to keep a long title from making the bar higher. A free item shows
 * the gift label whatever its `price` says.
 */
function Summary({ listing }: { listing: KnownListing }) {
  return (
    <>
      <Text userContent size={15} weight="bold" numberOfLines={1}>
        {listing.title}
      </Text>
      <Text userContent size={12} weight="bold" color={colors.navy} numberOfLines={1}>
        {isFree(listing.attrs) ? translate('مجاني / هدية') : priceText(listing)}
      </Text>
    </>
  );
}

function SaveButton({ listing, solid }: { listing: KnownListing; solid: boolean }) {
  const { saved, busy, toggle, label } = useSaveButton(listing);
  // An unsaved mark is white over the photo and grey on the solid bar, where white would hardly
  // stand out.
  const unsavedColor = solid ? '#9AA9B4' : '#fff';
  const color = saved ? colors.saved : unsavedColor;
  // The spinner replaces the mark while `busy` and takes the same colour. The white halo appears
  // only for a saved mark over the photo; the solid bar needs none.
  return (
    <RoundIcon label={label} selected={saved} solid={solid} busy={busy} onPress={toggle}>
      {busy ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <SaveMark size={22} color={color} halo={saved && !solid ? '#fff' : undefined} />
      )}
    </RoundIcon>
  );
}

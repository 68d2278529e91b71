/*
 * Chooses what stands at the bottom of a listing page: empty space, a button to the owner's ads, a
 * sold notice, or the price with contact buttons. Ownership is checked before the sold status, so
 * owners keep their button on a sold listing. Chat and calls go through `contact`, which the
 * caller supplies; the bar holds no contact state of its own.
 */
import { useRouter } from 'expo-router';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Phone from 'lucide-react-native/icons/phone';
import { useWindowDimensions } from 'react-native';

import { priceText } from '@/classifieds/prices';
import { isFree } from '@/classifieds/sellingOptions';
import { ActionButton } from '@/kit/controls/ActionButton';
import { Alert } from '@/kit/frames/Alert';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { usePreferences } from '@/locale/preferences';

import { type KnownListing } from './model';
import type { Contact } from './useContact';

interface ContactBarProps {
  listing: KnownListing;
  /** Undefined while the page loads. The bar then only reserves its space. */
  mine: boolean | undefined;
  contact: Contact;
}

/** Buttons to contact the seller, always visible at the bottom. */
export function ContactBar({ listing, mine, contact }: ContactBarProps) {
  // Both hooks must stay above the first return. `mine` changes from undefined to a boolean while
  // the page is open, and React needs the same hooks in each render.
  const router = useRouter();
  const hasIcons = useRoomForIcons();
  if (mine === undefined) return <Box style={styles.place} />;
  if (mine) {
    return <ActionButton title="إدارة إعلاني" onPress={() => router.push('/(tabs)/my-ads')} />;
  }
  // The disabled button serves as a notice and replaces price and contact buttons. A free listing
  // is described as given away, not sold.
  if (listing.status === 'sold') {
    const isGift = isFree(listing.attrs);
    return <ActionButton disabled title={isGift ? 'تم إهداء هذا الإعلان' : 'تم بيع هذا الإعلان'} />;
  }
  // The call button has three cases. The contact mode `chat` removes it, a listing with a phone
  // number calls, and one without a number keeps the button but explains that the seller has not
  // shown it.
  return (
    <Box style={styles.row}>
      <Price listing={listing} />
      <ActionButton
        flex={1}
        title="مراسلة"
        icon={hasIcons ? MessageCircle : undefined}
        busy={contact.pendingText === ''}
        onPress={() => contact.openChat()}
      />
      {listing.contact_mode === 'chat' ? null : (
        <ActionButton
          flex={1}
          kind="outline"
          title="اتصال"
          icon={hasIcons ? Phone : undefined}
          onPress={listing.phone ? contact.call : explainHiddenNumber}
        />
      )}
    </Box>
  );
}

/** False on a narrow phone with large text, where only the words fit on the buttons. */
function useRoomForIcons(): boolean {
  // Normal text leaves room at any width. Large text needs at least 420: at 419 the icons go, at
  // 420 they stay.
  const { width } = useWindowDimensions();
  const large = usePreferences((preferences) => preferences.largeText);
  return !large || width >= 420;
}

const explainHiddenNumber = () =>
  Alert.alert('اتصال', 'لم يُظهر المعلن رقمه. راسله داخل تافريو وسيصلك رده في الرسائل.');

/**
 * The price may take at most 32% of the row, so a long one first shrinks to as little as 70% of
 * its size, from 16 to 11.2, and is cut off only after that.
 */
function Price({ listing }: { listing: KnownListing }) {
  return (
    <Box style={styles.price}>
      <Text size={11} color={colors.ink2} numberOfLines={1}>
        {listing.negotiable ? 'قابل للتفاوض' : 'السعر'}
      </Text>
      <Text
        weight="black"
        size={16}
        color={colors.navy}
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
      >
        {isFree(listing.attrs) ? 'مجاني' : priceText(listing)}
      </Text>
    </Box>
  );
}

const styles = {
  place: { height: 50 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  price: { maxWidth: '32%' },
} as const;

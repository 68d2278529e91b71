/*
 * Shows who the seller is: the picture raised over the cover, the name with its badge, a headline,
 * a line of short facts and the rating. Most of it has a fallback, so a nearly empty profile still
 * shows a title, a kind and a rating line. Tapping the rating switches the page to the reviews
 * tab.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Building2 from 'lucide-react-native/icons/building-2';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import MapPin from 'lucide-react-native/icons/map-pin';
import Store from 'lucide-react-native/icons/store';
import UserRound from 'lucide-react-native/icons/user-round';
import { View } from 'react-native';

import { Pill } from '@/kit/content/Pill';
import { Stars } from '@/kit/content/Stars';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, shadow } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import type { SellerKind } from './model';
import { oneDecimal } from './oneDecimal';
import { AVATAR_SIZE, avatarRadius, SellerAvatar } from './SellerAvatar';
import type { SellerPageState } from './useSeller';

/**
 * The Record type requires an entry for each seller kind, so adding a kind without a label and
 * icon fails to compile.
 */
const KINDS: Record<SellerKind, { label: string; icon: Glyph }> = {
  company: { label: 'شركة', icon: Building2 },
  store: { label: 'متجر', icon: Store },
  individual: { label: 'فرد', icon: UserRound },
};

/** The picture on the edge of the cover, with the name, facts and the rating below it. */
export function SellerIdentity({ page }: { page: SellerPageState }) {
  const { details, company, business } = page.profile;
  // A service area is the seller's own wording and is shown as written, while the page's place
  // goes through translation. If both are empty, the place fact is left out.
  const place = details?.serviceArea || translate(page.place);
  const kind = KINDS[page.kind];
  // An empty string here makes the pill fall back to the general label of the kind. The icon comes
  // from the kind in either case, so a business with its own label keeps the company or store
  // icon.
  const businessLabel = page.isBusiness && business ? say(business.label, business.labelEn) : '';
  // The backing box exists for the shadow: the avatar's frame hides its overflow, which on iOS
  // would cut off a shadow set on the frame itself. Its radius is computed for AVATAR_SIZE because
  // the avatar below it is drawn at that default size; passing another size to only one of them
  // would let the corners show.
  return (
    <Box style={styles.identity}>
      <Box style={[styles.backing, { borderRadius: avatarRadius(page, AVATAR_SIZE) }]}>
        <SellerAvatar page={page} />
      </Box>
      <View style={styles.name}>
        <Text
          userContent
          accessibilityRole="header"
          weight="bold"
          size={22}
          numberOfLines={2}
          style={styles.title}
        >
          {page.title || translate('الملف الشخصي')}
        </Text>
        {company?.verification || page.idVerified ? (
          <View accessible accessibilityRole="image" accessibilityLabel={translate('حساب موثّق')}>
            <Icon of={BadgeCheck} size={21} color={colors.accent} />
          </View>
        ) : null}
      </View>
      {details?.headline ? (
        <Text userContent color={colors.ink2} numberOfLines={2} style={styles.centred}>
          {details.headline}
        </Text>
      ) : null}
      <Box style={styles.facts}>
        <Pill label={businessLabel || kind.label} icon={kind.icon} />
        {page.sinceText ? (
          <Fact icon={CalendarDays}>{`${translate('عضو منذ')} ${page.sinceText}`}</Fact>
        ) : null}
        {place ? <Fact icon={MapPin}>{place}</Fact> : null}
      </Box>
      <Rating page={page} />
    </Box>
  );
}

/**
 * Takes a single string, so callers join label and value first. The text may shrink and is cut to
 * one line, which keeps a long place name from pushing its icon out of the row.
 */
function Fact({ icon, children }: { icon: Glyph; children: string }) {
  return (
    <Box style={styles.fact}>
      <Icon of={icon} size={14} color={colors.ink3} />
      <Text userContent size={13} color={colors.ink2} numberOfLines={1} style={styles.shrink}>
        {children}
      </Text>
    </Box>
  );
}

/**
 * Null means that nobody has rated yet, which differs from a low rating. In that case the row
 * shows empty, slightly smaller stars and a sentence, with no number or count. The stars are
 * hidden from screen readers because the surrounding button already announces the value.
 */
function Rating({ page }: { page: SellerPageState }) {
  const { rating, reviews } = page.profile;
  return (
    <Tap
      accessibilityLabel="التقييمات"
      accessibilityValue={{
        text: rating === null ? translate('لا توجد تقييمات بعد') : oneDecimal(rating),
      }}
      onPress={() => page.setTab('reviews')}
      style={styles.rating}
    >
      <Box aria-hidden>
        <Stars value={rating ?? 0} size={rating === null ? 14 : 16} />
      </Box>
      {rating === null ? (
        <Text size={13} color={colors.ink2}>
          لا توجد تقييمات بعد
        </Text>
      ) : (
        <>
          <Text userContent weight="bold">
            {oneDecimal(rating)}
          </Text>
          <Text userContent size={13} color={colors.ink2}>
            {`(${counted(reviews.length, 'تقييم')})`}
          </Text>
        </>
      )}
    </Tap>
  );
}

/**
 * The top margin of -68 is what lifts the block over the cover. It is a fixed number chosen
 * separately from AVATAR_SIZE, so a change to the 96 of the picture does not move it.
 */
const styles = {
  identity: { alignItems: 'center', gap: 8, marginTop: -68 },
  backing: { backgroundColor: bgTone('#fff'), ...shadow },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  title: { flexShrink: 1, textAlign: 'center' },
  centred: { textAlign: 'center' },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 12,
    rowGap: 6,
  },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' },
  shrink: { flexShrink: 1 },
  rating: { flexDirection: 'row', gap: 6 },
} as const;

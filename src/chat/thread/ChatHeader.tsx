/*
 * Draws the bar at the top of a conversation: the way back, the other person, and buttons for an
 * offer, the listing and further actions. It keeps no state of its own, so the parent decides what
 * can be used by passing or leaving out callbacks. While the conversation is undefined, a general
 * title stands in for the name and the listing button is absent. SecondLine fills the row under
 * the name and switches between the typing notice and the title with its price.
 */
import { useRouter } from 'expo-router';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import EllipsisVertical from 'lucide-react-native/icons/ellipsis-vertical';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import Package from 'lucide-react-native/icons/package';
import { StyleSheet } from 'react-native';

import { thumb } from '@/core/media';
import type { ChatConversation } from '@/core/wire/conversation';
import { Avatar } from '@/kit/content/Avatar';
import { RetryImage } from '@/kit/content/RetryImage';
import { IconButton } from '@/kit/controls/IconButton';
import { useAnnouncement } from '@/kit/frames/useAnnouncement';
import { useLeave } from '@/kit/frames/useLeave';
import { num } from '@/kit/look/format';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { compactLength, naturalStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { currencyLabel } from '@/locale/markets';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';

interface ChatHeaderProps {
  /** Undefined while the conversation is loading. */
  conv: ChatConversation | undefined;
  /** The other person is typing. */
  typing: boolean;
  /**
   * Without it the name area is still drawn but can't be pressed, whereas a missing onOffer or
   * onMore removes the button altogether.
   */
  onProfile?: () => void;
  /**
   * Shows its button only once conv is set, even if the callback is passed earlier.
   */
  onOffer?: () => void;
  onMore?: () => void;
}

export function ChatHeader({ conv, typing, onProfile, onOffer, onMore }: ChatHeaderProps) {
  const router = useRouter();
  const leave = useLeave();
  // An empty name counts as missing too, because || is used and not ??. The same text serves as
  // title, avatar name and accessibility label.
  const name = conv?.other || translate('المحادثة');
  // Depends on conv and not on the name, so the general title isn't handed over as if it were a
  // person while the conversation loads.
  useAnnouncement(conv ? name : '');
  return (
    <Box style={[ui.column, styles.bar]}>
      <IconButton
        of={layoutDirection.isRtl() ? ChevronRight : ChevronLeft}
        label="رجوع"
        repeats
        onPress={leave}
        style={styles.button}
      />
      <Tap
        userContent
        accessibilityLabel={`${translate('الملف الشخصي')}: ${name}`}
        disabled={!onProfile}
        onPress={onProfile}
        style={styles.person}
      >
        <Avatar name={name} image={conv?.other_avatar} size={40} />
        <Box style={styles.words}>
          <Box style={styles.nameLine}>
            <Text userContent weight="bold" size={17} numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            {conv?.other_verified ? (
              <Box accessible accessibilityLabel={translate('حساب موثّق')}>
                <Icon of={BadgeCheck} size={16} color={colors.ok} />
              </Box>
            ) : null}
          </Box>
          <SecondLine conv={conv} typing={typing} />
        </Box>
      </Tap>
      {conv && onOffer ? (
        <IconButton
          of={HandCoins}
          label="قدّم عرض سعر"
          size={22}
          onPress={onOffer}
          style={styles.button}
        />
      ) : null}
      {conv ? (
        <Tap
          accessibilityLabel="عرض الإعلان"
          accessibilityValue={{ text: conv.title }}
          onPress={() => router.push(`/listing/${conv.listing_id}`)}
          style={styles.listing}
        >
          {conv.img ? (
            <RetryImage
              source={{ uri: thumb(conv.img, 320) }}
              contentFit="cover"
              style={styles.photo}
              accessible={false}
            />
          ) : (
            <Icon of={Package} size={22} />
          )}
        </Tap>
      ) : null}
      {onMore ? (
        <IconButton
          of={EllipsisVertical}
          label="المزيد"
          size={22}
          onPress={onMore}
          style={styles.button}
        />
      ) : null}
    </Box>
  );
}

/**
 * Typing is checked before conv, so the notice replaces title and price while it lasts and can
 * show even before the conversation has loaded.
 */
function SecondLine({ conv, typing }: Pick<ChatHeaderProps, 'conv' | 'typing'>) {
  if (typing) {
    return (
      <Text weight="medium" size={12.5} color={colors.ok} accessibilityLiveRegion="polite">
        يكتب الآن…
      </Text>
    );
  }
  if (!conv) return null;
  // A price of 0 or less makes this false, and no price element is drawn. With a price of 500 and
  // a title, the row is the title, a dot and the price. Without a title the dot is dropped, as
  // there is nothing to separate.
  const price = conv.price > 0 && `${num(conv.price)} ${translate(currencyLabel(conv.currency))}`;
  // A long title is cut off, the price never.
  return (
    <Box style={styles.about}>
      {conv.title ? (
        <Text userContent size={12.5} color={colors.ink2} numberOfLines={1} style={styles.name}>
          {conv.title}
        </Text>
      ) : null}
      {price ? (
        <Text size={12.5} color={colors.ink2} numberOfLines={1} style={styles.price}>
          {conv.title ? `· ${price}` : price}
        </Text>
      ) : null}
    </Box>
  );
}

/**
 * Used for width and height alike, which keeps the photo square.
 */
const photoSize = compactLength(34);

/**
 * The name style serves both the person's name and the listing title, so a change to how it
 * shrinks affects both rows. In the upper row the shrinking text leaves room for the badge.
 */
const styles = {
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 62,
    paddingHorizontal: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: bgTone('#E5E7EB'),
    backgroundColor: bgTone('#fff'),
  },
  person: { flex: 1, flexDirection: 'row', gap: 10, opacity: 1 },
  words: { flex: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
  about: { flexDirection: 'row', gap: 4 },
  price: { flexShrink: 0 },
  button: naturalStyle({ minWidth: 40 } as const),
  listing: naturalStyle({ minWidth: 40, alignItems: 'center' } as const),
  photo: { width: photoSize, height: photoSize, borderRadius: 9 },
} as const;

/*
 * Draws the home page's top bar and turns its search button into a field. A press measures the
 * header, the brand mark and the button, and `growthOf` works out from these areas how the field
 * can grow; if it can't, the press falls back to `onSearch`. The field is drawn inside the header
 * over the other content for as long as `growth` is set. The bell and the menu keep their own
 * state, apart from the search.
 */
import { useFocusEffect, useRouter } from 'expo-router';
import Bell from 'lucide-react-native/icons/bell';
import EllipsisVertical from 'lucide-react-native/icons/ellipsis-vertical';
import Search from 'lucide-react-native/icons/search';
import { useRef, useState, type ReactNode, type RefObject } from 'react';
import type { View } from 'react-native';

import { updateAvailable, useAppUpdate } from '@/core/update';
import { CountBadge, onCorner } from '@/kit/content/CountBadge';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { BrandMark } from '@/kit/look/marks';
import { Box, Tap, type TapProps } from '@/kit/look/primitives';
import { naturalLength, naturalStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, fgTone } from '@/kit/look/theme';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { useNotificationDot, useUnreadCount } from '@/notifications/badge';
import { refreshInbox } from '@/notifications/inbox';
import { AdminEntryButton } from '@/staff/AdminEntryButton';
import { useAdminNav } from '@/staff/nav';

import { GrowingSearch } from './GrowingSearch';
import { growthOf, type Area, type Growth } from './growth';
import { HomeActionsSheet } from './HomeActionsSheet';

interface HomeHeaderProps {
  /**
   * This and `onRefresh` aren't used by the header itself; they are passed through to the menu.
   */
  locationName: string;
  onRefresh: () => void;
  /** Opens the search if the button can't grow into a field. */
  onSearch?: () => void;
  /** Called with the text typed into the field that the button grows into. */
  onSubmitSearch?: (text: string) => void;
}

/** The brand, and buttons for search, notifications and the menu. */
export function HomeHeader({ locationName, onRefresh, onSearch, onSubmitSearch }: HomeHeaderProps) {
  // These three refs are there to be measured when the search button is pressed. The mark's
  // wrapper exists to carry one of them.
  const header = useRef<View>(null);
  const mark = useRef<View>(null);
  const button = useRef<View>(null);
  // Null means that no field is drawn. `onClosed` sets it back to null, which unmounts the field
  // after its closing animation.
  const [growth, setGrowth] = useState<Growth | null>(null);

  // `useFocusEffect` runs its callback again when the function changes. An imported function keeps
  // its identity, so the inbox is refreshed when the screen gains focus and not at each render.
  useFocusEffect(refreshInbox);

  // Without `onSubmitSearch` there is nobody to take typed text, so the press goes straight to
  // `onSearch`. Otherwise the field is tried first, and `onSearch` is the fallback.
  async function openSearch() {
    if (!onSubmitSearch) return onSearch?.();
    // Areas are measured at each press, not kept, since rotation or another badge can move the
    // button. The order has to match the parameters of `growthOf`: all three have the same type,
    // so the compiler wouldn't notice a swap.
    const areas = await Promise.all([areaOf(header), areaOf(mark), areaOf(button)]);
    const newGrowth = growthOf(...areas);
    if (newGrowth) setGrowth(newGrowth);
    else onSearch?.();
  }

  return (
    <Box ref={header} style={styles.header}>
      <Box
        accessible
        accessibilityRole="header"
        accessibilityLabel={translate('تافريو')}
        style={styles.brand}
      >
        <Box ref={mark} aria-hidden>
          <BrandMark size={38} natural />
        </Box>
        <Text natural size={28} weight="black" color={colors.navy} numberOfLines={1}>
          تافريو
        </Text>
      </Box>
      <StaffEntry />
      {onSearch || onSubmitSearch ? (
        <SquareButton
          ref={button}
          glyph={Search}
          label={translate('ابحث في السوق')}
          onPress={() => void openSearch()}
        />
      ) : null}
      <NotificationBell />
      <ActionsButton locationName={locationName} onRefresh={onRefresh} />
      {growth && onSubmitSearch ? (
        <GrowingSearch growth={growth} onSubmit={onSubmitSearch} onClosed={() => setGrowth(null)} />
      ) : null}
    </Box>
  );
}

/**
 * Takes up no room in the header unless `useAdminNav` returns a `nav`.
 */
function StaffEntry() {
  const { nav } = useAdminNav();
  return nav ? <AdminEntryButton waiting={nav.waiting} size={naturalLength(44)} /> : null;
}

/**
 * Two signals feed the bell: a number of unread notifications and a flag for other news. The
 * number wins, so the dot appears just when the count is 0. Either one gives the button its darker
 * border.
 */
function NotificationBell() {
  const router = useRouter();
  const unread = useUnreadCount();
  const hasNews = useNotificationDot();
  return (
    <SquareButton
      glyph={Bell}
      label={bellLabel(unread, hasNews)}
      lit={unread > 0 || hasNews}
      onPress={() => router.push('/notifications')}
    >
      {unread ? (
        <CountBadge natural count={unread} style={onCorner} />
      ) : hasNews ? (
        <Box style={[styles.dot, { backgroundColor: colors.accent }]} />
      ) : null}
    </SquareButton>
  );
}

/**
 * Puts the badge into words and follows the same precedence as the bell. With 3 unread and news as
 * well, the label says "Notifications — 3 new" and leaves out the news.
 */
function bellLabel(unread: number, hasNews: boolean): string {
  if (unread) return say(`الإشعارات — ${unread} جديدة`, `Notifications — ${unread} new`);
  if (hasNews) return say('الإشعارات — جديد من تافريو', 'Notifications — new from Tavrio');
  return translate('الإشعارات');
}

function ActionsButton({
  locationName,
  onRefresh,
}: Pick<HomeHeaderProps, 'locationName' | 'onRefresh'>) {
  // Lives here and not in `HomeHeader`, so opening the menu doesn't render the whole header again.
  const [open, setOpen] = useState(false);
  // Used for both the dot and the label, so that the hint of an update doesn't rest on colour
  // alone.
  const hasUpdate = updateAvailable(useAppUpdate());
  // The sheet stays mounted while it is closed and is controlled by `visible`, which lets it keep
  // its state between openings. The button's start margin of -8 cancels the header's gap of 8, and
  // its end margin of -12 leaves 4 of the padding of 16. With 4 added above and below, the touch
  // area is 52 high.
  return (
    <>
      <Tap
        userContent
        accessibilityLabel={
          say('إجراءات الرئيسية', 'Home actions') +
          (hasUpdate ? say('، يتوفر تحديث', ', update available') : '')
        }
        expanded={open}
        hitSlop={{ top: 4, bottom: 4, left: 4, right: 12 }}
        onPress={() => setOpen(true)}
        style={styles.more}
      >
        <Icon of={EllipsisVertical} size={24} color={colors.navy} />
        {hasUpdate ? <Box style={[styles.dot, { backgroundColor: fgTone(colors.saved) }]} /> : null}
      </Tap>
      <HomeActionsSheet
        visible={open}
        onClose={() => setOpen(false)}
        locationName={locationName}
        onRefresh={onRefresh}
      />
    </>
  );
}

/**
 * `rest` is spread first, so a caller can't override the label or style set after it. It also
 * carries the `ref` by which the search button is measured.
 */
function SquareButton({
  glyph,
  label,
  lit = false,
  children,
  ...rest
}: {
  glyph: Glyph;
  label: string;
  /**
   * Changes the border colour alone, so the button keeps its size when it lights up.
   */
  lit?: boolean;
  children?: ReactNode;
} & Omit<TapProps, 'children'>) {
  return (
    <Tap
      {...rest}
      userContent
      accessibilityLabel={label}
      pressedColor={colors.lightSoft}
      style={lit ? styles.litSquare : styles.square}
    >
      <Icon of={glyph} size={22} color={colors.navy} />
      {children}
    </Tap>
  );
}

/** The area of a view in the window. All its numbers are 0 if the view isn't on screen. */
function areaOf({ current }: RefObject<View | null>): Promise<Area> {
  // Wraps the measuring callback in a promise so that several views can be awaited together. A
  // missing view resolves to zeros instead of rejecting, which leaves the decision to `growthOf`.
  return new Promise((resolve) => {
    if (!current) return resolve({ x: 0, y: 0, width: 0, height: 0 });
    current.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });
}

/**
 * Shared by the plain and the lit button. The border width, radius and background match those of
 * the field in `GrowingSearch`, so the button seems to turn into the field; change them in both
 * places.
 */
const square = {
  width: 44,
  height: 44,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderColor: colors.line,
  borderRadius: 14,
  backgroundColor: bgTone('#fff'),
} as const;

// The header keeps its full size, while the page below is scaled down.
const styles = {
  header: naturalStyle({
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  } as const),
  brand: naturalStyle({
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    minHeight: 44,
  } as const),
  square: naturalStyle(square),
  litSquare: naturalStyle({ ...square, borderColor: colors.navy }),
  more: naturalStyle({
    width: 44,
    height: 44,
    marginStart: -8,
    marginEnd: -12,
    alignItems: 'center',
  } as const),
  dot: naturalStyle({
    position: 'absolute',
    top: 6,
    end: 8,
    width: 9,
    height: 9,
    borderRadius: 5,
  } as const),
} as const;

/*
 * Builds a sheet of shortcuts: an update notice when there is one, recently viewed listings, saved
 * things, feed settings and the account. Rows hand their action to the sheet's `close` instead of
 * running it directly. The recent listings come from a hook that follows `visible`, so the
 * component is meant to stay mounted while the sheet is hidden; its counter and the previous list
 * live in that state. `Group` and `Row` give the sections their common look.
 */
import { useRouter, type Href } from 'expo-router';
import Bookmark from 'lucide-react-native/icons/bookmark';
import CloudDownload from 'lucide-react-native/icons/cloud-download';
import Heart from 'lucide-react-native/icons/heart';
import History from 'lucide-react-native/icons/history';
import ImageIcon from 'lucide-react-native/icons/image';
import MapPin from 'lucide-react-native/icons/map-pin';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Settings from 'lucide-react-native/icons/settings';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import Store from 'lucide-react-native/icons/store';
import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Cl } from '@/core/listingApi';
import { thumb } from '@/core/media';
import { useSession } from '@/core/SessionProvider';
import { openUpdateDownload, updateAvailable, useAppUpdate } from '@/core/update';
import { readListings, type ListingRecord } from '@/core/wire/listing';
import { RetryImage } from '@/kit/content/RetryImage';
import { card, Chevron, IconTile } from '@/kit/controls/menu';
import { useLookup } from '@/kit/data/useLookup';
import { Sheet } from '@/kit/frames/Sheet';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box, Scroll, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';
import type { Tone } from '@/kit/look/tones';
import { say } from '@/locale/say';

/**
 * `visible` belongs to the parent, which has to set it to false in `onClose`.
 */
interface HomeActionsSheetProps {
  visible: boolean;
  onClose: () => void;
  /**
   * Shown as the note under the location row; an empty name leaves that row without a note.
   */
  locationName: string;
  /**
   * Without this callback the refresh row is left out, and the rest of its group stays.
   */
  onRefresh?: () => void;
}

/** The menu of the home page. */
export function HomeActionsSheet({
  visible,
  onClose,
  locationName,
  onRefresh,
}: HomeActionsSheetProps) {
  // These hooks run here and not in the function passed to `Sheet`, because that function is a
  // render callback and React needs hooks in a fixed order at the top of a component.
  const router = useRouter();
  const update = useAppUpdate();
  const recentListings = useRecentListings(visible);
  return (
    <Sheet visible={visible} onClose={onClose} title={say('إجراءات الرئيسية', 'Home actions')}>
      {(close) => {
        // Takes a path and returns a press handler, so nothing navigates during render.
        // `opens('/favorites')` gives a function that, when pressed, passes the route change to
        // `close`. Calling `router.push` directly would leave the sheet out of the sequence.
        const opens = (path: string) => () => close(() => router.push(path as Href));
        // The version is optional: with a `versionName` of 2.1 the note ends in " · 2.1", and
        // without one it ends after the sentence.
        const version = update.release?.versionName;
        return (
          <Box style={styles.content}>
            {updateAvailable(update) ? (
              <Box style={[styles.box, styles.update]}>
                <Row
                  icon={CloudDownload}
                  tone="mint"
                  title={say('تحديث جديد متاح', 'New update available')}
                  note={
                    say('اضغط لتنزيل آخر إصدار من تافريو', 'Tap to download the latest Tavrio') +
                    (version ? ` · ${version}` : '')
                  }
                  onPress={() => close(() => void openUpdateDownload())}
                />
              </Box>
            ) : null}
            <Box style={styles.box}>
              <Row
                icon={History}
                title={say('شاهدته مؤخرًا', 'Recently viewed')}
                note={say('عد إلى الإعلانات التي فتحتها', 'Get back to listings you opened')}
                onPress={opens('/recently-viewed')}
              />
              {recentListings.length ? (
                <Scroll
                  horizontal
                  showsHorizontalScrollIndicator={false}
                  style={styles.strip}
                  contentContainerStyle={styles.recent}
                >
                  {recentListings.map((listing) => (
                    <RecentListing
                      key={listing.id}
                      listing={listing}
                      onPress={opens(`/listing/${listing.id}`)}
                    />
                  ))}
                </Scroll>
              ) : null}
            </Box>
            <Group title={say('ما حفظته وتتابعه', 'Saved & followed')}>
              <Row
                icon={Heart}
                tone="red"
                title={say('الإعلانات المفضلة', 'Favorite listings')}
                onPress={opens('/favorites')}
              />
              <Row
                icon={Bookmark}
                title={say('عمليات البحث المحفوظة وتنبيهاتها', 'Saved searches & alerts')}
                onPress={opens('/saved-searches')}
              />
              <Row
                icon={Store}
                tone="mint"
                title={say('الأنشطة التي أتابعها', 'Businesses I follow')}
                onPress={opens('/stores?following=1')}
              />
            </Group>
            <Group title={say('تخصيص الرئيسية', 'Customize home')}>
              <Row
                icon={MapPin}
                tone="mint"
                title={say('الموقع ونطاق البحث', 'Location & search area')}
                note={locationName}
                onPress={opens('/browse-location')}
              />
              <Row
                icon={SlidersHorizontal}
                tone="amber"
                title={say('اهتماماتي وتخصيص الخلاصة', 'My interests & feed')}
                note={say('اختر ما يظهر لك في «اكتشف الجديد»', 'Choose what appears in your feed')}
                onPress={opens('/interests')}
              />
              {onRefresh ? (
                <Row
                  icon={RefreshCw}
                  title={say('تحديث الرئيسية', 'Refresh home')}
                  note={say('أحدث الإعلانات وبطاقة جديدة', 'Latest listings and a fresh card')}
                  onPress={() => close(onRefresh)}
                />
              ) : null}
            </Group>
            <Tap onPress={opens('/(tabs)/profile')} style={styles.settings}>
              <Icon of={Settings} size={16} color={colors.ink3} />
              <Text userContent size={13} color={colors.ink2}>
                {say('الإعدادات وحسابك في «حسابي»', 'Settings & account are in “Account”')}
              </Text>
            </Tap>
          </Box>
        );
      }}
    </Sheet>
  );
}

/**
 * Sent with the request as its limit, so the strip doesn't cut the list itself.
 */
const MAX_RECENT = 8;

/** The listings viewed last. They load each time the menu opens; meanwhile the old ones show. */
function useRecentListings(visible: boolean): readonly ListingRecord[] {
  // Selects a boolean instead of the user object, so the hook depends on whether somebody is
  // signed in and not on the details of the account.
  const signedIn = useSession((session) => session.user !== null);
  // Remembers the `visible` of the last render, so that an opening can be told from a render while
  // the sheet is already open.
  const [wasVisible, setWasVisible] = useState(false);
  // Counts openings. Closing leaves it alone: opening, closing and opening again gives 1, 1, 2.
  const [openCount, setOpenCount] = useState(0);
  // State is set during render, which makes React render this component again at once, before its
  // children. The comparison is what ends the repetition: on the second pass `wasVisible` equals
  // `visible`. Without it the component would render forever.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setOpenCount(openCount + 1);
  }
  // The count serves as the lookup's subject, so each opening asks under a new one, such as "1"
  // and then "2". Signed-out users and a menu that hasn't been opened yet give null, as a count of
  // 0 is falsy.
  const subject = signedIn && openCount ? String(openCount) : null;
  // The response goes through `readListings` before it reaches the lookup, so the strip works with
  // `ListingRecord` values and not with the raw reply.
  const load = () => Cl.recentlyViewed(MAX_RECENT).then(readListings);
  // While there is no result, the empty list stands in for it. The menu then leaves out the whole
  // strip, including its top line, and shows just the row above it.
  return useLookup(subject, load, { keepPrevious: true }) ?? [];
}

/**
 * The title is cut to one line on screen, but the accessibility label carries it in full. A
 * listing without an image gets an icon in a photo box of the same size, so the titles in the
 * strip stay level.
 */
function RecentListing({ listing, onPress }: { listing: ListingRecord; onPress: () => void }) {
  const { title, img } = listing;
  return (
    <Tap userContent accessibilityLabel={title} onPress={onPress} style={styles.listing}>
      <Box style={styles.photo}>
        {img ? (
          <RetryImage
            source={thumb(img, 320)}
            contentFit="cover"
            transition={120}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <Icon of={ImageIcon} size={24} color={colors.ink3} />
        )}
      </Box>
      <Text userContent size={11} numberOfLines={1}>
        {title}
      </Text>
    </Tap>
  );
}

/**
 * The heading stands outside the bordered box. The children share one box, and their order in the
 * JSX decides which row comes first and has its top line hidden.
 */
function Group({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Box style={styles.group}>
      <Text userContent size={12} weight="bold" color={colors.ink2} style={styles.heading}>
        {title}
      </Text>
      <Box style={styles.box}>{children}</Box>
    </Box>
  );
}

/**
 * The press area covers the whole row, chevron included. An empty `note` is treated like a missing
 * one, so no blank second line is drawn; `minHeight` keeps such rows from becoming too thin.
 */
function Row({
  icon,
  tone,
  title,
  note,
  onPress,
}: {
  icon: Glyph;
  tone?: Tone;
  title: string;
  note?: string;
  onPress: () => void;
}) {
  return (
    <Tap
      userContent
      accessibilityLabel={title}
      pressedColor={bgTone('#F5F8F9')}
      onPress={onPress}
      style={styles.row}
    >
      <IconTile Icon={icon} tone={tone} size={38} />
      <Box style={styles.words}>
        <Text userContent weight="medium" size={15} numberOfLines={2}>
          {title}
        </Text>
        {note ? (
          <Text size={12} color={colors.ink3} numberOfLines={1}>
            {note}
          </Text>
        ) : null}
      </Box>
      <Chevron />
    </Tap>
  );
}

/**
 * The recent strip is wider than a phone when full: 8 listings of 96, 7 gaps of 10 and a padding
 * of 12 at both ends make 862, hence the horizontal scroll. The strip has its own top line because
 * it isn't a `Row`. The photo box clips its image, which fills it absolutely, to the rounded
 * corners.
 */
const styles = {
  content: { gap: 16, paddingHorizontal: 16, paddingTop: 4 },
  box: { ...card, overflow: 'hidden' },
  update: { borderColor: colors.accent },
  group: { gap: 6 },
  heading: { paddingHorizontal: 4 },
  row: {
    flexDirection: 'row',
    gap: 12,
    minHeight: 58,
    paddingHorizontal: 12,
    paddingVertical: 8,
    // Hides the first row's line under the border of its box.
    marginTop: -1,
    borderTopWidth: 1,
    borderTopColor: bgTone('#EEF2F4'),
  },
  words: { flex: 1 },
  strip: { borderTopWidth: 1, borderTopColor: bgTone('#EEF2F4') },
  recent: { gap: 10, padding: 12 },
  listing: { width: 96, gap: 4 },
  photo: {
    width: 96,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.md,
    backgroundColor: colors.g2,
  },
  settings: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
} as const;

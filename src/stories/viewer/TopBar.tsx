/*
 * Draws the strip over the top of a story: one progress segment for each story of the current
 * seller, the seller's name and picture, and the round buttons. What it shows comes from
 * `storyAt(position)`; it holds no position of its own and hands each change to the parent through
 * `onMove`. Closing does that directly, while deleting a story or blocking its seller goes through
 * `useRemoval`, which asks first and then computes the move. The only state here is whether the
 * menu is open, and that is reported through `setPaused` as well.
 */
import { useRouter } from 'expo-router';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Ban from 'lucide-react-native/icons/ban';
import EllipsisVertical from 'lucide-react-native/icons/ellipsis-vertical';
import Flag from 'lucide-react-native/icons/flag';
import Trash2 from 'lucide-react-native/icons/trash-2';
import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Story } from '@/core/wire/story';
import { Avatar } from '@/kit/content/Avatar';
import { IconButton } from '@/kit/controls/IconButton';
import { MenuSheet } from '@/kit/frames/ItemSheets';
import { gradient } from '@/kit/look/gradient';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { naturalStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { isEnglish } from '@/locale/language';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { FillingBar } from '@/platform/fillingBar';
import type { FillingBarProps } from '@/platform/fillingBar/types';

import type { StoryGroup } from '../groups';
import { storyAge } from '../texts';
import type { SetPaused } from './pause';
import { storyAt, type Move, type Position } from './position';
import { useRemoval } from './useRemoval';

interface TopBarProps {
  position: Position;
  /** The progress of the current story. A new key restarts it. */
  progress: Omit<FillingBarProps, 'color'> & { key: string };
  /**
   * Swaps the menu with report and block for a delete button, and the seller's name for a fixed
   * title that can't be tapped.
   */
  isOwn: boolean;
  setPaused: SetPaused;
  onMove: (move: Move) => void;
}

/** The progress bars, the seller, the menu and the close button. */
export function TopBar({ position, progress, isOwn, setPaused, onMove }: TopBarProps) {
  const router = useRouter();
  const { top } = useSafeAreaInsets();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Either one can be undefined, for example when `groupIndex` lies outside `groups`. A
  // `storyIndex` past the end gives the group's last story instead.
  const { group, story } = storyAt(position);
  // Has to stay above the early return below, because React needs the same hooks in the same order
  // at each render.
  const removal = useRemoval({ position, setPaused, onMove });
  if (!group || !story) return null;
  const { seller, stories } = group;

  // Changes the menu and the pause reason together. Opening or closing the menu in any other way
  // would leave the story paused without a menu, or playing behind it.
  function showMenu(visible: boolean): void {
    setIsMenuOpen(visible);
    setPaused('menu', visible);
  }

  // With `box-none` the empty parts of the bar let touches through to what lies beneath, and only
  // the controls catch them. At `storyIndex` 2 of 4 stories the label reads "3 / 4", segments 0
  // and 1 are solid white, segment 2 holds the running `FillingBar`, and segment 3 stays faint.
  return (
    <Box
      pointerEvents="box-none"
      style={[styles.bar, naturalStyle({ paddingTop: top + 8 }), SHADE]}
    >
      <Box
        accessible
        role="progressbar"
        accessibilityLabel={`${position.storyIndex + 1} / ${stories.length}`}
        style={styles.segments}
      >
        {stories.map(({ id }, index) => (
          <Box key={id} style={index < position.storyIndex ? styles.played : styles.segment}>
            {index === position.storyIndex ? (
              <FillingBar
                key={progress.key}
                durationMs={progress.durationMs}
                running={progress.running}
                color="#fff"
              />
            ) : null}
          </Box>
        ))}
      </Box>
      <Box pointerEvents="box-none" style={styles.row}>
        {isOwn || !seller.id ? (
          <Box style={styles.seller}>
            <SellerLine seller={seller} story={story} isOwn={isOwn} />
          </Box>
        ) : (
          <Tap
            userContent
            accessibilityLabel={seller.name}
            onPress={() =>
              router.push({
                pathname: '/seller',
                params: { id: String(seller.id), name: seller.name },
              })
            }
            style={styles.seller}
          >
            <SellerLine seller={seller} story={story} isOwn={isOwn} />
          </Tap>
        )}
        {isOwn ? (
          <RoundButton of={Trash2} label="إزالة الإعلان المميز" onPress={removal.deleteStory} />
        ) : seller.id ? (
          <RoundButton of={EllipsisVertical} label="المزيد" onPress={() => showMenu(true)} />
        ) : null}
        <RoundButton of={X} label="إغلاق" onPress={() => onMove('close')} />
      </Box>
      <MenuSheet
        visible={isMenuOpen}
        onClose={() => showMenu(false)}
        title={seller.name}
        items={[
          {
            key: 'report',
            label: say('إبلاغ عن الإعلان المميز', 'Report featured ad'),
            icon: Flag,
            color: colors.red,
            danger: true,
            // The ids travel as text in the route's parameters. A story without a listing sends an
            // empty string, since `String(undefined)` would send the word "undefined".
            onPress: () =>
              router.push({
                pathname: '/report',
                params: {
                  kind: 'user',
                  user: String(seller.id),
                  listing: String(story.listing ?? ''),
                  story: String(story.id),
                },
              }),
          },
          {
            key: 'block',
            label: 'حظر المستخدم',
            icon: Ban,
            color: colors.red,
            danger: true,
            onPress: removal.blockSeller,
          },
        ]}
      />
    </Box>
  );
}

/**
 * Returns a fragment, so the avatar and the names become direct children of the row around them,
 * be it the plain `Box` or the `Tap`. Without an avatar the picture of the story's item stands in.
 * A missing business is filtered out before the join, so no lone dot precedes the story's age.
 */
function SellerLine({
  seller,
  story,
  isOwn,
}: {
  seller: StoryGroup['seller'];
  story: Story;
  isOwn: boolean;
}) {
  const { name, avatar, verified } = seller;
  return (
    <>
      <Avatar name={name} image={avatar ?? story.item?.img} size={40} />
      <Box style={styles.names}>
        <Box style={styles.name}>
          <Text
            userContent
            weight="bold"
            size={15}
            color="#fff"
            numberOfLines={1}
            style={styles.shrinking}
          >
            {isOwn ? translate('إعلانك') : name}
          </Text>
          {verified ? (
            <Box accessible accessibilityLabel={translate('حساب موثّق')}>
              <Icon of={BadgeCheck} size={16} color="#5FE0C8" />
            </Box>
          ) : null}
        </Box>
        <Text userContent size={12} color="rgba(255,255,255,0.8)" numberOfLines={1}>
          {[businessOf(seller), storyAge(story.created_at)].filter(Boolean).join(' · ')}
        </Text>
      </Box>
    </>
  );
}

/**
 * Picks the English name only if the app is in English and that name isn't empty; otherwise the
 * result is `business`, which may be null.
 */
const businessOf = ({ business, businessEn }: { business: string | null; businessEn?: string }) =>
  (isEnglish() && businessEn) || business;

function RoundButton(
  props: Pick<React.ComponentProps<typeof IconButton>, 'of' | 'label' | 'onPress'>,
) {
  return <IconButton {...props} size={21} color="#fff" hitSlop={8} style={styles.round} />;
}

/**
 * Darkens the picture behind the bar, strongest at the top edge, so that the white text and icons
 * stand out on bright stories too.
 */
const SHADE = gradient('linear-gradient(to bottom, rgba(0,0,0,0.6), transparent)');

/**
 * Shared by both kinds of segment, so they differ in colour alone. `flex: 1` divides the row
 * evenly for any number of stories, and `overflow` clips the `FillingBar` to the rounded ends.
 */
const segment = { flex: 1, height: 3, borderRadius: 2, overflow: 'hidden' } as const;

/**
 * `shrinking` makes a long name give way to the badge beside it instead of pushing it out. The
 * `round` radius of 22 is more than half of 42, which makes a full circle.
 */
const styles = {
  bar: { paddingHorizontal: 12, paddingBottom: 10, gap: 10 },
  segments: { flexDirection: 'row', gap: 4 },
  segment: { ...segment, backgroundColor: 'rgba(255,255,255,0.32)' },
  played: { ...segment, backgroundColor: '#fff' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  seller: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  names: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  shrinking: { flexShrink: 1 },
  round: {
    width: 42,
    height: 42,
    borderRadius: 22,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
} as const;

/*
 * Loads the story feed and shows it as a horizontal row with one ring per seller. The feed goes
 * into the shared `storyCache`, and the row reads it back from there, so removing stories from the
 * cache updates the row without a new request. The stories are then grouped with the seen ids,
 * which means that a ring changes its look and place as soon as its stories are seen. A tap opens
 * the stories screen at the group's start.
 */
import { useRouter } from 'expo-router';
import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readStoryFeed } from '@/core/wire/story';
import { createScrollListeners, LazyRows, ScrollListenersContext } from '@/kit/data/lazy';
import { useResource } from '@/kit/data/useResource';
import { Icon } from '@/kit/look/Icon';
import { Box, Scroll, Tap } from '@/kit/look/primitives';
import { colors } from '@/kit/look/theme';
import { keepSame } from '@/lib/keepSame';
import { translate } from '@/locale/translate';
import { DIGITAL_PURCHASES } from '@/shop/amounts';

import { groupStories, shortName, type StoryGroup } from '../groups';
import { useStorySeen } from '../seen';
import { storyCache, useLoadedStories } from '../storyCache';
import { COLUMN_WIDTH, Ring, RingSkeleton, useRingWidth } from './Ring';

/** The row of stories on home, the user's own first. Placeholders reserve its height at first. */
export function Stories({
  showsContent,
}: {
  /** False renders placeholders only. */
  showsContent: boolean;
}) {
  const viewerId = useSession((session) => session.user?.id);
  // The resource itself keeps only `isFree`, as the stories live in the cache. They are stored
  // together with the viewer's id, because `useLoadedStories` returns an empty list for any other
  // account. A change of account loads again.
  const feed = useResource(async () => {
    const { items, free, plans } = readStoryFeed(await Api.stories());
    storyCache.setState((cache) => ({ viewerId, items: keepSame(cache.items, items) }), true);
    return { isFree: free || !plans.length };
  }, [viewerId]);
  const stories = useLoadedStories(viewerId);
  const isSeen = useStorySeen();
  // 66 + 23 = 89, or 54 + 23 = 77 on a short screen. Placeholders and content share this height,
  // so the listings below don't jump.
  const height = useRingWidth() + NAME_HEIGHT;
  // The initializer runs once, so scrolling and the lazy rows share the same listeners across
  // renders.
  const [scrollListeners] = useState(createScrollListeners);

  const groups = groupStories(stories, isSeen);
  const ownGroup = groups.find(({ mine }) => mine);
  const otherGroups = groups.filter(({ mine }) => !mine);
  const canCompose = DIGITAL_PURCHASES || feed.data?.isFree === true;
  // Either data or an error settles the feed. Before that, cached stories of other sellers are
  // enough to show the row.
  const isSettled = feed.data !== null || feed.error !== '';
  const hasOwnEntry = viewerId && (canCompose || ownGroup);
  // Nothing to show removes the whole row. Before the feed has settled this can't be known, so the
  // space stays reserved. A signed-out visitor has no entry that would keep the row on its own.
  if (isSettled && !otherGroups.length && !hasOwnEntry) return null;
  return (
    <Box style={{ height }}>
      {showsContent && (isSettled || otherGroups.length) ? (
        <Scroll
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={scrollListeners.notify}
          contentContainerStyle={styles.row}
        >
          <OwnEntry group={ownGroup} canCompose={canCompose} />
          <ScrollListenersContext value={scrollListeners}>
            <LazyRows items={otherGroups} itemWidth={COLUMN_WIDTH + 12}>
              {(group) => <SellerRing key={group.key} group={group} />}
            </LazyRows>
          </ScrollListenersContext>
        </Scroll>
      ) : (
        <Box style={styles.row}>
          {PLACEHOLDERS.map((index) => (
            <RingSkeleton key={index} />
          ))}
        </Box>
      )}
    </Box>
  );
}

const NAME_HEIGHT = 23;
/** The placeholders: as many as a phone shows at once. */
const PLACEHOLDERS = [0, 1, 2, 3, 4];

/**
 * Without own stories, the whole ring is the button for a new one. With them, the ring opens the
 * stories, and a separate plus appears if the user can add more. Signed-out visitors are sent to
 * sign in.
 */
function OwnEntry({ group, canCompose }: { group: StoryGroup | undefined; canCompose: boolean }) {
  const router = useRouter();
  const signedIn = useSession((session) => session.user !== null);
  const width = useRingWidth();
  const compose = () => router.push(signedIn ? '/stories' : '/auth');
  if (!group) {
    return (
      <Ring label="إضافة إعلان مميز" name={translate('إعلانك')} state="none" onPress={compose} />
    );
  }
  // The plus lines up with the ring's end edge. At width 66 the ring covers 2 to 68 of the 70 wide
  // column, and the button starts at 68 - 26 = 42. Its padding of 2 puts the 24 wide plus at 44 to
  // 68.
  return (
    <Box>
      <Ring
        label="إعلانك"
        name={translate('إعلانك')}
        bold
        state={group.seen ? 'seen' : 'fresh'}
        storyImage={group.stories.at(-1)?.image}
        onPress={() => router.push({ pathname: '/stories', params: { id: startIdOf(group) } })}
      />
      {canCompose ? (
        <Tap
          accessibilityLabel="إضافة إعلان مميز"
          onPress={compose}
          style={[styles.add, { top: width - 24, start: (COLUMN_WIDTH + width) / 2 - 26 }]}
        >
          <Box style={styles.plus}>
            <Icon of={Plus} size={15} color="#fff" />
          </Box>
        </Tap>
      ) : null}
    </Box>
  );
}

/**
 * The picture comes from the newest story, preferring its item's image, while a tap starts at the
 * first unseen one. `||` also skips an empty image. The label mentions new stories, since the
 * border alone tells a screen reader nothing.
 */
function SellerRing({ group }: { group: StoryGroup }) {
  const router = useRouter();
  const { seller, seen, stories } = group;
  const newest = stories.at(-1);
  const label = `${translate('إعلانات مميزة من')} ${seller.name}`;
  return (
    <Ring
      userContent
      label={seen ? label : `${label} · ${translate('جديدة')}`}
      name={shortName(seller.name)}
      bold={!seen}
      state={seen ? 'seen' : 'fresh'}
      storyImage={newest?.item?.img || newest?.image}
      cornerImage={seller.avatar}
      onPress={() => router.push({ pathname: '/stories', params: { id: startIdOf(group) } })}
    />
  );
}

/**
 * A group whose stories were all seen has `start` 0, so it plays again from the oldest.
 */
const startIdOf = ({ stories, start }: StoryGroup) => String(stories[start]?.id);

/**
 * The row's gap of 12 is also part of `itemWidth` above, so the two have to change together.
 */
const styles = {
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  /** The touch area extends away from the ring, which opens the story. */
  add: {
    position: 'absolute',
    alignItems: 'flex-start',
    justifyContent: 'flex-start',
    padding: 2,
  },
  plus: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: colors.bg,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accent,
  },
} as const;

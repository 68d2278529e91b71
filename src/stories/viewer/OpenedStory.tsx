/*
 * Gets the stories for one opened story id and decides what fills the screen. The list comes from
 * the cache if it fits, otherwise from the server, and is then grouped around the id. While
 * `loaded` is null there is a spinner, or after an error a retry button. Once it is set, the
 * viewer opens if the story was found; if not, a message says that it has ended.
 */
import X from 'lucide-react-native/icons/x';
import { useEffect, useState, type ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readStories, type Story } from '@/core/wire/story';
import { IconButton } from '@/kit/controls/IconButton';
import { useAction } from '@/kit/data/useAction';
import { ScreenStatusBar } from '@/kit/frames/ScreenStatusBar';
import { useBackButton } from '@/kit/frames/useBackButton';
import { useLeave } from '@/kit/frames/useLeave';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';

import { findPosition, groupStories } from '../groups';
import { useStorySeen } from '../seen';
import { storyCache } from '../storyCache';
import { StoryViewer } from './StoryViewer';

interface OpenedStoryProps {
  id: number;
  /** Shows all stories of this seller, also expired ones; 0 shows the current ones of all sellers. */
  sellerId: number;
}

/** Loads the stories, and opens the viewer at the one with this id. */
export function OpenedStory({ id, sellerId }: OpenedStoryProps) {
  // Undefined while signed out. The cache stores this id with its list, so that a list loaded for
  // one user isn't shown to another.
  const viewerId = useSession((session) => session.user?.id);
  const close = useLeave();
  useBackButton(close);

  const isSeen = useStorySeen();
  // A given seller also switches on expired stories in the grouping.
  const groupsFor = (stories: readonly Story[]) => groupsAround(id, stories, isSeen, sellerId > 0);
  // Sorted only once: the order must not change when stories are seen.
  const [loaded, setLoaded] = useState<LoadedStories | null>(() => {
    const { viewerId: cachedFor, items } = storyCache.getState();
    // The cache holds only the list of all sellers, so it can't serve a single seller. It must
    // also contain the wanted story: with 3 and 5 cached, opening 7 loads a new list.
    const isCached = !sellerId && cachedFor === viewerId && items.some((story) => story.id === id);
    return isCached ? groupsFor(items) : null;
  });

  const { run, error } = useAction();
  const load = () =>
    void run(async () => {
      const items = readStories(await (sellerId ? Api.sellerStories(sellerId) : Api.stories()));
      // `true` replaces the whole cache state instead of merging into it. A single seller's list
      // is not stored, because it would pass for the list of all sellers.
      if (!sellerId) storyCache.setState({ viewerId, items }, true);
      // Not reached if the request or the reading fails. `loaded` then stays null, which leaves
      // room for the error message and a retry.
      setLoaded(groupsFor(items));
    });
  useEffect(() => {
    if (!loaded) load();
    // Loads only when the screen opens. After an error the user can retry.
  }, []);

  // The viewer reads its start position only when it mounts, so it must not be rendered before
  // that position is known.
  return (
    <View style={styles.screen}>
      <ScreenStatusBar style="light" />
      {loaded?.start ? (
        <StoryViewer
          groups={loaded.groups}
          startGroupIndex={loaded.start.groupIndex}
          startStoryIndex={loaded.start.storyIndex}
          onClose={close}
        />
      ) : (
        <MessageFrame onClose={close}>
          {loaded ? (
            <Message
              title="انتهى هذا الإعلان المميز"
              line="تختفي الإعلانات المميزة بعد 24 ساعة من نشرها أو عند إزالتها."
            />
          ) : error ? (
            <>
              <Message title="تعذّر تحميل الإعلانات المميزة" line="تحقّق من اتصالك ثم حاول مجددًا." />
              <Tap onPress={load} style={styles.retry}>
                <Text weight="bold" color="#0B2036">
                  إعادة المحاولة
                </Text>
              </Tap>
            </>
          ) : (
            <ActivityIndicator size="large" color="#fff" />
          )}
        </MessageFrame>
      )}
    </View>
  );
}

/**
 * `start` is empty when the story wasn't found, which differs from a null state, where nothing has
 * been loaded yet.
 */
type LoadedStories = ReturnType<typeof groupsAround>;

/** The groups to show around a story: either the user's own stories or those of others, never both. */
function groupsAround(
  id: number,
  stories: readonly Story[],
  isSeen: (story: Story) => boolean,
  withExpired: boolean,
) {
  const allGroups = groupStories(stories, isSeen, { withExpired });
  // This first search only tells whether the story is the user's own. Its indexes apply to the
  // unfiltered list.
  const start = findPosition(allGroups, id);
  const groups = start
    ? allGroups.filter(({ mine }) => mine === allGroups[start.groupIndex]?.mine)
    : [];
  // Searches again because filtering moves the groups: if the user's own group was at 0 and the
  // story's group at 2, the latter is now at 1.
  return { groups, start: findPosition(groups, id) };
}

/**
 * The close button is positioned absolutely, so it doesn't shift the centred content. It sits 12
 * below the top inset: an inset of 47 puts it at 59.
 */
function MessageFrame({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <Box style={styles.face}>
      {children}
      <IconButton
        of={X}
        label="إغلاق"
        color="#fff"
        hitSlop={10}
        onPress={onClose}
        style={[styles.close, { top: top + 12 }]}
      />
    </Box>
  );
}

function Message({ title, line }: { title: string; line: string }) {
  return (
    <>
      <Text accessibilityRole="header" weight="bold" size={18} color="#fff" style={styles.centred}>
        {title}
      </Text>
      <Text size={13} color="rgba(255,255,255,0.75)" style={styles.centred}>
        {line}
      </Text>
    </>
  );
}

const styles = {
  screen: { flex: 1, backgroundColor: '#000' },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 30 },
  centred: { textAlign: 'center' },
  retry: {
    marginTop: 10,
    paddingHorizontal: 24,
    borderRadius: 14,
    backgroundColor: '#fff',
  },
  close: {
    position: 'absolute',
    end: 16,
    width: 42,
    height: 42,
    borderRadius: 22,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
} as const;

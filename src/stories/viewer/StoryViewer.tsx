/*
 * Plays groups of stories in full screen. The position lives in a small store, and the clock,
 * taps, swipes and the top bar all change it through `applyMove`. From the position follow the
 * current story, its picture's state and the key of the clock. The clock runs only while the
 * screen is visible, the picture is settled and nothing holds or pauses the story. Hooks at the
 * end of the file follow the app's activity, count views and preload the next pictures.
 */
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Animated, Keyboard, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

import { Api } from '@/core/marketApi';
import { media } from '@/core/media';
import { useSession } from '@/core/SessionProvider';
import { useReducedMotion } from '@/kit/look/motion';
import { translate } from '@/locale/translate';
import { appActivity } from '@/platform/appState';
import { layoutDirection } from '@/platform/direction';
import { preloadPictures } from '@/platform/image';

import type { StoryGroup } from '../groups';
import { markStorySeen } from '../seen';
import { BottomPanel } from './BottomPanel';
import { viewerMotion } from './motion';
import type { PauseReason, SetPaused } from './pause';
import { stepFrom, storyAt, swipeFrom, type Move, type Position } from './position';
import { Backdrop, Stage } from './Stage';
import { TopBar } from './TopBar';
import { useClock } from './useClock';

/** How long each story is shown. */
const STORY_MS = 45_000;

interface StoryViewerProps {
  groups: readonly StoryGroup[];
  /**
   * Both start indexes are read once, when the viewer mounts; later changes have no effect.
   */
  startGroupIndex: number;
  startStoryIndex: number;
  onClose: () => void;
}

/** Plays stories in full screen, one seller after another. */
export function StoryViewer({
  groups,
  startGroupIndex,
  startStoryIndex,
  onClose,
}: StoryViewerProps) {
  // A store, not state: a second quick tap needs the new position before React has rendered it.
  const [positionStore] = useState(() =>
    createStore<Position>(() => ({
      groups,
      groupIndex: startGroupIndex,
      storyIndex: startStoryIndex,
      restarts: 0,
    })),
  );
  const position = useStore(positionStore);
  const { group, story } = storyAt(position);
  // Either mark is enough. The result selects the owner's controls and keeps own views from being
  // counted.
  const isOwn = Boolean(group?.mine || story?.mine);

  const [motion] = useState(viewerMotion);
  // Stops the motion when the viewer unmounts.
  useEffect(() => motion.stop, [motion]);

  // Carries out a move that was already worked out: it closes the viewer, or starts the entering
  // motion if the move has one and then sets the new position.
  function applyMove(move: Move): void {
    if (move === 'close') return onClose();
    if (move.enters) motion.enter(move.enters);
    positionStore.setState(move.to, true);
  }

  const source = media(story?.image);
  // Keeps the address, not a flag. When the story changes, the addresses no longer match, and the
  // state is `loading` again without a reset.
  const [loadedSource, setLoadedSource] = useState<string>();
  const [failedSource, setFailedSource] = useState<string>();
  const pictureState = stateOf(source, loadedSource, failedSource);
  // A failed picture counts as ready too, otherwise its story would never end.
  const ready = pictureState !== 'loading';

  const [isHeld, setIsHeld] = useState(false);
  // One flag for each reason, so that ending one pause doesn't end another that is still active.
  const [pauses, setPauses] = useState<Partial<Record<PauseReason, boolean>>>({});
  // Builds on the latest state, so two calls before the next render don't overwrite each other.
  const setPaused: SetPaused = (reason, isPaused) =>
    setPauses((pauses) => ({ ...pauses, [reason]: isPaused }));
  const focused = useIsFocused();
  const appActive = useAppActive();
  const isPlaying =
    focused && appActive && ready && !isHeld && !Object.values(pauses).includes(true);
  // Names one showing of one story. `restarts` is included so that the same story can begin anew:
  // `0:0:0` and `0:0:1` are different keys. The progress bar gets the same key as the clock.
  const key = `${position.groupIndex}:${position.storyIndex}:${position.restarts}`;
  // Reads the position from the store when the time is up, not the one from this render.
  useClock(key, STORY_MS, isPlaying, () => applyMove(stepFrom(positionStore.getState(), 1)));

  useCountView(story?.id, ready, isOwn);
  usePreloadNext(position);

  // Starts at 1 and is never set to 0, so the motion code always gets a positive width.
  const [width, setWidth] = useState(1);
  const reducedMotion = useReducedMotion();
  // Has no dependency list on purpose: after each render the motion object gets handlers that see
  // the current props and state.
  useLayoutEffect(() =>
    motion.update({
      width,
      rtl: layoutDirection.isRtl(),
      reducedMotion,
      onHold: setIsHeld,
      // While the keyboard is open, a tap only closes it.
      onStep: (direction) =>
        Keyboard.isVisible()
          ? Keyboard.dismiss()
          : applyMove(stepFrom(positionStore.getState(), direction)),
      onSwipe: (direction) => applyMove(swipeFrom(positionStore.getState(), direction)),
      onClose,
    }),
  );

  // Must stay below all hooks, since React needs the same hooks in each render.
  if (!group || !story) return null;
  const label = [group.seller.name, story.caption, story.item?.title].filter(Boolean).join('، ');
  // Shared by the backdrop and the stage, so both slide together while the bars only fade.
  const slideStyle = { opacity: motion.opacity, transform: [{ translateX: motion.offsetX }] };
  // The order of the layers matters. The touch layer lies above the backdrop and below the
  // controls. The stage ignores touches and the bars take them only on their controls, so all
  // others reach the touch layer.
  return (
    <View
      style={styles.screen}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || 1)}
    >
      <Animated.View style={[styles.fill, pulledStyle(motion.offsetY)]}>
        <Animated.View style={[StyleSheet.absoluteFill, slideStyle]}>
          <Backdrop image={story.image} />
        </Animated.View>
        <View
          {...motion.touchHandlers}
          accessible
          accessibilityLabel={label}
          accessibilityHint={translate(
            'المس يسار الشاشة للإعلان التالي ويمينها للسابق، واضغط مطولًا للإيقاف',
          )}
          style={styles.touched}
        />
        <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles.fill}>
          <Animated.View pointerEvents="box-none" style={{ opacity: motion.barOpacity }}>
            <TopBar
              position={position}
              progress={{ key, durationMs: STORY_MS, running: isPlaying }}
              isOwn={isOwn}
              setPaused={setPaused}
              onMove={applyMove}
            />
          </Animated.View>
          <Animated.View pointerEvents="none" style={[styles.fill, slideStyle]}>
            <Stage
              story={story}
              source={source}
              state={pictureState}
              onLoad={setLoadedSource}
              onError={setFailedSource}
            />
          </Animated.View>
          <Animated.View pointerEvents="box-none" style={{ opacity: motion.barOpacity }}>
            <BottomPanel story={story} group={group} isOwn={isOwn} setPaused={setPaused} />
          </Animated.View>
        </KeyboardAvoidingView>
      </Animated.View>
    </View>
  );
}

/** The state of the story's picture. A story without a picture doesn't wait for one. */
function stateOf(source: string | undefined, loadedSource?: string, failedSource?: string) {
  if (!source || source === loadedSource) return 'shown';
  return source === failedSource ? 'failed' : 'loading';
}

/** The style of the viewer while it is pulled down: it gets smaller and paler. */
function pulledStyle(offsetY: Animated.Value) {
  // Follows the pull between 0 and 500 and stays at the end value beyond that. At 250 the opacity
  // is 0.7 and the scale 0.95.
  const shrinkTo = (end: number) =>
    offsetY.interpolate({ inputRange: [0, 500], outputRange: [1, end], extrapolate: 'clamp' });
  return { opacity: shrinkTo(0.4), transform: [{ translateY: offsetY }, { scale: shrinkTo(0.9) }] };
}

function useAppActive(): boolean {
  const [active, setActive] = useState(appActivity.isActive);
  useEffect(() => {
    const stops = [
      appActivity.onActive(() => setActive(true)),
      appActivity.onInactive(() => setActive(false)),
    ];
    return () => stops.forEach((stop) => stop());
  }, []);
  return active;
}

/** Marks a story as seen, and counts the view for its owner once per opening of the viewer. */
function useCountView(id: number | undefined, ready: boolean, isOwn: boolean): void {
  const signedIn = useSession((session) => session.user !== null);
  // Lives as long as the viewer, so going back to a story doesn't count it again.
  const [countedStories] = useState(() => new Set<number>());
  // An effect event, so that signing in or a change of `isOwn` doesn't run the effect again.
  const countView = useEffectEvent((storyId: number) => {
    // Comes before the check below: own stories and those watched while signed out are marked as
    // seen too.
    markStorySeen(storyId);
    if (!signedIn || isOwn || countedStories.has(storyId)) return;
    // Added before the request, so a quick return to the story can't send a second one. A failed
    // request isn't repeated in this viewer.
    countedStories.add(storyId);
    Api.viewStory(storyId).catch(() => undefined);
  });
  useEffect(() => {
    if (id !== undefined && ready) countView(id);
  }, [id, ready]);
}

/** Preloads the pictures that a tap or a swipe would show next. */
function usePreloadNext({ groups, groupIndex, storyIndex }: Position): void {
  // A tap leads to the next story of the same group, a swipe to the next group at its `start`.
  // Either can be missing near the end.
  const nextGroup = groups[groupIndex + 1];
  // One string, so that the effect runs only when an address changes.
  const uris = [groups[groupIndex]?.stories[storyIndex + 1], nextGroup?.stories[nextGroup.start]]
    .map((story) => media(story?.image))
    .filter((uri) => uri !== undefined)
    .join(' ');
  useEffect(() => {
    // At the last story of the last group the string is empty, and splitting it would give one
    // empty address; hence the check.
    if (uris) preloadPictures(uris.split(' '));
  }, [uris]);
}

const styles = {
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#000' },
  fill: { flex: 1 },
  // Keeps browsers from scrolling the page and selecting text during a drag.
  touched: { ...StyleSheet.absoluteFill, touchAction: 'none', userSelect: 'none' } as object,
} as const;

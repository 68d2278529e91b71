import { useAudioPlayer, useAudioPlayerStatus, type AudioPlayer } from 'expo-audio';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import { appActivity } from '../appState';
import { loadOnce } from './loadOnce';
import type { HushVoices, UseVoicePlayer } from './types';

export { forgetVoices } from './loadOnce';

/** How close to its end a recording counts as played, in seconds. */
const END = 0.1;

/** A player tells by itself when it starts, halts or ends: asked for more, it wakes the phone for nothing. */
const QUIET = { updateInterval: 86_400_000 };

let last: AudioPlayer | undefined;

/** One at a time can be understood. */
function speak(next?: AudioPlayer): void {
  if (last !== next) last?.pause();
  next?.play();
  last = next;
}

export const hushVoices: HushVoices = () => last?.pause();

/**
 * The phone itself halts a voice while the app is behind, and lets it go on once somebody is back, maybe
 * hours later and in company. It is mute by then, and paused before it can be heard.
 */
function halt(muted: boolean): void {
  if (!last) return;
  last.pause();
  last.muted = muted;
}
appActivity.onInactive(() => halt(true));
appActivity.onActive(() => halt(false));

export const useVoicePlayer: UseVoicePlayer = (source) => {
  const player = useAudioPlayer(null, QUIET);
  const { playing, didJustFinish, duration, currentTime } = useAudioPlayerStatus(player);
  const finished = didJustFinish || (duration > 0 && currentTime >= duration - END);

  const isEmpty = () => player.currentStatus.playbackState === 'idle';
  const load = useEffectEvent(async (isGone: () => boolean) => {
    await loadOnce(source);
    // Whoever has pressed it by then hears it while it loads.
    if (!isGone() && isEmpty()) player.replace(source);
  });
  useEffect(() => {
    let gone = false;
    void load(() => gone);
    return () => void (gone = true);
  }, [player]);

  // Nobody touches the phone while they listen, and a dark screen halts the voice.
  useEffect(() => {
    if (!playing) return;
    // A call is over: the phone lets the voice go on, though nobody is back yet.
    if (!appActivity.isActive()) return player.pause();
    const { id } = player;
    activateKeepAwakeAsync(id).catch(() => undefined);
    return () => void deactivateKeepAwake(id).catch(() => undefined);
  }, [playing, player]);

  // Before the player goes: only one that falls silent lets the phone's music go on.
  useLayoutEffect(
    () => () => {
      if (last === player) speak();
    },
    [player],
  );

  return {
    playing,
    finished,
    duration,
    async play() {
      // Not there yet, or stopped by a failure: it only plays again once it has loaded anew.
      if (isEmpty()) player.replace(source);
      else if (finished) await player.seekTo(0);
      speak(player);
    },
    pause: () => player.pause(),
  };
};

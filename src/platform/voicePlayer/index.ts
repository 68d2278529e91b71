import { useAudioPlayer, useAudioPlayerStatus, type AudioPlayer } from 'expo-audio';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import { appActivity } from '../appState';
import { preloadVoice } from './preloadVoice';
import type { PauseVoices, UseVoicePlayer } from './types';

export { forgetVoices } from './preloadVoice';

/** A recording counts as played when it is this close to its end, in seconds. */
const END_SECONDS = 0.1;

/** The player reports starts, pauses and ends anyway. Regular updates would only use the battery. */
const NO_UPDATES = { updateInterval: 86_400_000 };

let lastPlayer: AudioPlayer | undefined;

/** Plays a recording and pauses the previous one. */
function playOnly(next: AudioPlayer): void {
  if (lastPlayer !== next) lastPlayer?.pause();
  next.play();
  lastPlayer = next;
}

/** Pauses a recording whose player is about to be released. */
function pauseForGood(player: AudioPlayer): void {
  if (lastPlayer !== player) return;
  player.pause();
  lastPlayer = undefined;
}

export const pauseVoices: PauseVoices = () => lastPlayer?.pause();

/**
 * Android pauses a voice note while the app is in the background and resumes it on return, maybe hours
 * later and among other people. So it is muted on leaving, and paused before it is unmuted.
 */
function pauseAndSetMuted(muted: boolean): void {
  if (!lastPlayer) return;
  lastPlayer.pause();
  lastPlayer.muted = muted;
}
appActivity.onInactive(() => pauseAndSetMuted(true));
appActivity.onActive(() => pauseAndSetMuted(false));

export const useVoicePlayer: UseVoicePlayer = (source) => {
  const player = useAudioPlayer(null, NO_UPDATES);
  const { playing, didJustFinish, duration, currentTime } = useAudioPlayerStatus(player);
  const finished = didJustFinish || (duration > 0 && currentTime >= duration - END_SECONDS);

  const isEmpty = () => player.currentStatus.playbackState === 'idle';
  const load = useEffectEvent(async (isGone: () => boolean) => {
    await preloadVoice(source);
    // `play` may have loaded the recording meanwhile.
    if (!isGone() && isEmpty()) player.replace(source);
  });
  useEffect(() => {
    let isUnmounted = false;
    void load(() => isUnmounted);
    return () => void (isUnmounted = true);
  }, [player]);

  // The voice note would stop if the screen turned off.
  useEffect(() => {
    if (!playing) return;
    // After a phone call Android resumes the voice note, even if the app is still in the background.
    if (!appActivity.isActive()) return player.pause();
    const { id } = player;
    activateKeepAwakeAsync(id).catch(() => undefined);
    return () => void deactivateKeepAwake(id).catch(() => undefined);
  }, [playing, player]);

  // Runs before the player is released: other apps' music only resumes after a pause.
  useLayoutEffect(() => () => pauseForGood(player), [player]);

  return {
    playing,
    finished,
    duration,
    async play() {
      // The recording hasn't loaded yet, or an error has stopped it: the player must load it again.
      if (isEmpty()) player.replace(source);
      else if (finished) await player.seekTo(0);
      playOnly(player);
    },
    pause: () => player.pause(),
  };
};

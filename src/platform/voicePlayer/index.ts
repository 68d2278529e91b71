import { useAudioPlayer, useAudioPlayerStatus, type AudioPlayer } from 'expo-audio';
import { useLayoutEffect } from 'react';

import type { UseVoicePlayer } from './types';

/** How close to its end a recording counts as played, in seconds. */
const END = 0.1;

let last: AudioPlayer | undefined;

/** One at a time can be understood. */
function speak(next?: AudioPlayer): void {
  if (last !== next) last?.pause();
  next?.play();
  last = next;
}

export const useVoicePlayer: UseVoicePlayer = (source) => {
  const player = useAudioPlayer(source);
  const { playing, didJustFinish, duration, currentTime } = useAudioPlayerStatus(player);
  const finished = didJustFinish || (duration > 0 && currentTime >= duration - END);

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
      // Stopped by a failure: it only plays again once it has loaded anew.
      if (player.currentStatus.playbackState === 'idle') player.replace(source);
      else if (finished) await player.seekTo(0);
      speak(player);
    },
    pause: () => player.pause(),
  };
};

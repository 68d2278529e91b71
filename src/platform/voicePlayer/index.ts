import { useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';

import type { UseVoicePlayer } from './types';

/** How close to its end a recording counts as played, in seconds. */
const END = 0.1;

export const useVoicePlayer: UseVoicePlayer = (source) => {
  const player = useAudioPlayer(source);
  const { playing, didJustFinish, duration, currentTime } = useAudioPlayerStatus(player);
  const finished = didJustFinish || (duration > 0 && currentTime >= duration - END);
  return {
    playing,
    finished,
    duration,
    async play() {
      // Stopped by a failure: it only plays again once it has loaded anew.
      if (player.currentStatus.playbackState === 'idle') player.replace(source);
      else if (finished) await player.seekTo(0);
      player.play();
    },
    pause: () => player.pause(),
  };
};

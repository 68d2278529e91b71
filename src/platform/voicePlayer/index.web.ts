import { useEffect, useRef, useState } from 'react';

import type { ForgetVoices, PauseVoices, UseVoicePlayer } from './types';

/** The player that was started last. Starting another one pauses it. */
let lastPlayer: HTMLAudioElement | null = null;

/** An `Audio` element can't send headers, so the recording is fetched first. */
export const useVoicePlayer: UseVoicePlayer = ({ uri, headers }) => {
  const player = useRef<HTMLAudioElement>(null);
  const [state, setState] = useState({ playing: false, finished: false, duration: 0 });
  const authorization = headers?.Authorization;

  useEffect(() => {
    const audio = new Audio();
    player.current = audio;
    let address = '';
    let isOutdated = false;
    const update = () => {
      if (isOutdated) return;
      setState({
        playing: !audio.paused && !audio.ended,
        finished: audio.ended,
        duration: Number.isFinite(audio.duration) ? audio.duration : 0,
      });
    };
    for (const event of EVENTS) audio.addEventListener(event, update);
    audio.addEventListener('loadedmetadata', measure);

    async function load() {
      const reply = await fetch(uri, { headers: authorization ? { authorization } : {} });
      if (!reply.ok || isOutdated) return;
      address = URL.createObjectURL(await reply.blob());
      audio.src = address;
    }
    load().catch(() => undefined);
    return () => {
      isOutdated = true;
      audio.pause();
      URL.revokeObjectURL(address);
    };
  }, [uri, authorization]);

  return {
    ...state,
    async play() {
      if (lastPlayer !== player.current) lastPlayer?.pause();
      lastPlayer = player.current;
      await lastPlayer?.play();
    },
    pause: () => player.current?.pause(),
  };
};

export const pauseVoices: PauseVoices = () => lastPlayer?.pause();

/** A page can't empty the browser's cache. */
export const forgetVoices: ForgetVoices = async () => {};

const EVENTS = ['play', 'pause', 'ended', 'durationchange', 'emptied'];

/** Recordings made in a browser have the duration Infinity until the player has been moved to their end. */
function measure({ currentTarget }: Event): void {
  const audio = currentTarget as HTMLAudioElement;
  if (audio.duration !== Infinity) return;
  audio.addEventListener('timeupdate', () => (audio.currentTime = 0), { once: true });
  audio.currentTime = Number.MAX_SAFE_INTEGER;
}

import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { useUnfinished } from '@/core/unfinished';
import { useAction } from '@/kit/data/useAction';
import { appActivity } from '@/platform/appState';

import { deleteClip, voiceTape, type VoiceClip } from './voiceTape';

interface VoiceNote {
  /** Milliseconds recorded so far; null while nothing is being recorded. */
  elapsed: number | null;
  /** A finished recording that hasn't been sent yet. */
  clip: VoiceClip | null;
  busy: boolean;
  start: () => void;
  /** Stops the recording, so that the user can listen to it before sending. */
  review: () => void;
  /** Deletes the recording. */
  drop: () => void;
  send: () => void;
}

const MAX_DURATION_MS = 60_000;
const LOOK_MS = 250;

/** Records a voice note. `deliver` sends it and resolves once it has arrived. */
export function useVoiceNote(deliver: (uri: string, duration: number) => Promise<void>): VoiceNote {
  const [elapsed, setElapsed] = useState<number | null>(null);
  const [clip, setClip] = useState<VoiceClip | null>(null);
  const [tape] = useState(() => voiceTape(() => setElapsed(null)));
  const { busy, run } = useAction({ alerts: true });

  useFocusEffect(
    useCallback(() => {
      const deafen = appActivity.onInactive(tape.discard);
      return () => {
        deafen();
        tape.leave();
      };
    }, [tape]),
  );

  const review = () => void run(async () => setClip(await tape.stop()));

  const look = useEffectEvent(() => {
    const now = tape.elapsed();
    if (now === null) return;
    setElapsed(now);
    if (now >= MAX_DURATION_MS) review();
  });

  const recording = elapsed !== null;
  useUnfinished(recording || clip !== null);
  useEffect(() => {
    if (!recording) return;
    const timer = setInterval(look, LOOK_MS);
    return () => clearInterval(timer);
  }, [recording]);

  return {
    elapsed,
    clip,
    busy,
    start: () =>
      void run(async () => {
        if (await tape.start()) setElapsed(0);
      }),
    review,
    drop() {
      tape.discard();
      deleteClip(clip);
      setClip(null);
    },
    send: () =>
      void run(async () => {
        const ready = (await tape.stop()) ?? clip;
        if (!ready) return;
        setClip(ready);
        await deliver(ready.uri, ready.duration);
        setClip(null);
        deleteClip(ready);
      }),
  };
}

import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { useUnfinished } from '@/core/unfinished';
import { useAction } from '@/kit/data/useAction';
import { appActivity } from '@/platform/appState';

import { deleteClip, voiceRecorder, type VoiceClip } from './voiceRecorder';

interface VoiceNote {
  /** Milliseconds recorded so far; null while nothing is being recorded. */
  elapsed: number | null;
  /** A finished recording that hasn't been sent yet. */
  clip: VoiceClip | null;
  busy: boolean;
  start: () => void;
  /** Stops the recording, so that the user can listen to it before sending. */
  review: () => void;
  discard: () => void;
  send: () => void;
}

const MAX_DURATION_MS = 60_000;
const CHECK_MS = 250;

/** Records a voice note. `deliver` sends it and resolves once it has arrived. */
export function useVoiceNote(deliver: (uri: string, duration: number) => Promise<void>): VoiceNote {
  const [elapsed, setElapsed] = useState<number | null>(null);
  const [clip, setClip] = useState<VoiceClip | null>(null);
  const [recorder] = useState(() => voiceRecorder(() => setElapsed(null)));
  const { busy, run } = useAction({ alerts: true });

  useFocusEffect(
    useCallback(() => {
      const stopListening = appActivity.onInactive(recorder.discard);
      return () => {
        stopListening();
        recorder.leave();
      };
    }, [recorder]),
  );

  const review = () => void run(async () => setClip(await recorder.stop()));

  const checkElapsed = useEffectEvent(() => {
    const now = recorder.elapsed();
    if (now === null) return;
    setElapsed(now);
    if (now >= MAX_DURATION_MS) review();
  });

  const recording = elapsed !== null;
  useUnfinished(recording || clip !== null);
  useEffect(() => {
    if (!recording) return;
    const timer = setInterval(checkElapsed, CHECK_MS);
    return () => clearInterval(timer);
  }, [recording]);

  return {
    elapsed,
    clip,
    busy,
    start: () =>
      void run(async () => {
        if (await recorder.start()) setElapsed(0);
      }),
    review,
    discard() {
      recorder.discard();
      deleteClip(clip);
      setClip(null);
    },
    send: () =>
      void run(async () => {
        const ready = (await recorder.stop()) ?? clip;
        if (!ready) return;
        setClip(ready);
        await deliver(ready.uri, ready.duration);
        setClip(null);
        deleteClip(ready);
      }),
  };
}

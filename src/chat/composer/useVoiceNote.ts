/*
 * Keeps one voice note in React state while the recorder does the work. A successful start sets
 * `elapsed` to 0, which begins a poll that copies the recorder's time into state. However the
 * recording ends, the recorder's callback sets `elapsed` back to null, and that stops the poll. A
 * reviewed note waits in `clip` until it is sent or discarded.
 */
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
export function useVoiceNote(
  deliver: (uri: string, durationMs: number) => Promise<void>,
): VoiceNote {
  const [elapsed, setElapsed] = useState<number | null>(null);
  const [clip, setClip] = useState<VoiceClip | null>(null);
  const [recorder] = useState(() => voiceRecorder(() => setElapsed(null)));
  const { busy, run } = useAction({ alerts: true });

  // An inactive app drops the running recording; losing focus also cancels a start that still
  // waits for permission. A clip already in state survives both.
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
    const duration = recorder.elapsed();
    if (duration === null) return;
    setElapsed(duration);
    // Checks are 250 ms apart, so the recording ends at the first one at or past 60,000 ms and can
    // run slightly over.
    if (duration >= MAX_DURATION_MS) review();
  });

  const isRecording = elapsed !== null;
  useUnfinished(isRecording || clip !== null);
  // Depends on the boolean, since depending on `elapsed` would restart the timer at each check.
  useEffect(() => {
    if (!isRecording) return;
    const timer = setInterval(checkElapsed, CHECK_MS);
    return () => clearInterval(timer);
  }, [isRecording]);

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
        // Sends straight from a running recording; if there is none, `stop` gives null and the
        // reviewed clip is taken.
        const finishedClip = (await recorder.stop()) ?? clip;
        if (!finishedClip) return;
        // Stored before delivery, so that the note is still there for another try if `deliver`
        // rejects. Its file is deleted only after delivery.
        setClip(finishedClip);
        await deliver(finishedClip.uri, finishedClip.duration);
        setClip(null);
        deleteClip(finishedClip);
      }),
  };
}

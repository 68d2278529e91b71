import { latest } from '@/lib/latest';
import { appActivity } from '@/platform/appState';
import { files } from '@/platform/files';
import { microphone } from '@/platform/microphone';
import type { Recording } from '@/platform/microphone/types';

export interface VoiceClip {
  uri: string;
  /** In milliseconds. */
  duration: number;
}

/** Records one voice note at a time. The first call of `stop` returns it; later calls return null. */
export function voiceRecorder(onEnd: () => void) {
  const attempts = latest();
  let running: Recording | null = null;

  async function stop(): Promise<VoiceClip | null> {
    const recording = running;
    if (!recording) return null;
    running = null;
    try {
      const duration = recording.elapsed();
      const uri = await recording.stop();
      return uri ? { uri, duration } : null;
    } finally {
      onEnd();
    }
  }

  const discard = () => void stop().then(deleteClip, () => undefined);

  return {
    /** Milliseconds recorded so far; null while nothing is being recorded. */
    elapsed: () => running?.elapsed() ?? null,
    /** Returns false if the user left before the recording could begin. */
    async start(): Promise<boolean> {
      const attempt = attempts.next();
      if (!(await microphone.askPermission())) {
        throw new Error('يلزم إذن الميكروفون لتسجيل الصوت.');
      }
      if (!attempt.current) return false;
      running = await microphone.record();
      const mayRecord = attempt.current && appActivity.isActive();
      if (!mayRecord) discard();
      return mayRecord;
    },
    stop,
    discard,
    /** Call this when the user leaves the screen: nobody may be recorded after that. */
    leave() {
      attempts.stop();
      discard();
    },
  };
}

export function deleteClip(clip: VoiceClip | null): void {
  if (clip) files.remove(clip.uri).catch(() => undefined);
}

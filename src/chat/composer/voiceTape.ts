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

/**
 * Records one voice note at a time. A recording may be ended from several sides: whoever comes first
 * gets it, and for everybody after them there is none. `onEnd` is told each time.
 */
export function voiceTape(onEnd: () => void) {
  const starts = latest();
  let running: Recording | null = null;

  async function stop(): Promise<VoiceClip | null> {
    const ending = running;
    if (!ending) return null;
    running = null;
    try {
      const duration = ending.elapsed();
      const uri = await ending.stop();
      return uri ? { uri, duration } : null;
    } finally {
      onEnd();
    }
  }

  const discard = () => void stop().then(forget, () => undefined);

  return {
    /** Milliseconds recorded so far; null when nothing is. */
    elapsed: () => running?.elapsed() ?? null,
    /** False when the user has left before it could begin. */
    async start(): Promise<boolean> {
      const start = starts.next();
      if (!(await microphone.askPermission())) {
        throw new Error('يلزم إذن الميكروفون لتسجيل الصوت.');
      }
      if (!start.current) return false;
      running = await microphone.record();
      const wanted = start.current && appActivity.isActive();
      if (!wanted) discard();
      return wanted;
    },
    stop,
    discard,
    /** Nobody is recorded once they look elsewhere. */
    leave() {
      starts.stop();
      discard();
    },
  };
}

/** Frees the phone of a note that nobody needs any more. */
export function forget(clip: VoiceClip | null): void {
  if (clip) files.remove(clip.uri).catch(() => undefined);
}

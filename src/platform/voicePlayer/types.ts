interface VoicePlayer {
  playing: boolean;
  /** Whether the recording has played to its end. */
  finished: boolean;
  /** In seconds; 0 while unknown. */
  duration: number;
  /** Continues, or starts again if the recording has finished. */
  play(): Promise<void>;
  pause(): void;
}

/** A local recording, or one on the server with the headers that its request needs. */
export interface Voice {
  uri: string;
  headers?: Record<string, string>;
}

export type UseVoicePlayer = (source: Voice) => VoicePlayer;

export type PauseVoices = () => void;

/** Removes all recordings from the phone's memory. */
export type ForgetVoices = () => Promise<unknown>;

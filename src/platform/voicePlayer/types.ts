interface VoicePlayer {
  playing: boolean;
  /** It has played to its end and stands there. */
  finished: boolean;
  /** In seconds; 0 while unknown. */
  duration: number;
  /** From where it stands, or from the beginning once it has finished. */
  play(): Promise<void>;
  pause(): void;
}

/** A file of this phone, or one that the server gives to its listeners only. */
export interface Voice {
  uri: string;
  headers?: Record<string, string>;
}

/** Plays one recording. */
export type UseVoicePlayer = (source: Voice) => VoicePlayer;

/** Pauses whoever speaks. */
export type HushVoices = () => void;

/** Takes all recordings out of the phone's memory. */
export type ForgetVoices = () => Promise<unknown>;

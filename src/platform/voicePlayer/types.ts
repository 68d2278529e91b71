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

/** Plays one recording: a file of this phone, or one that the server gives to its listeners only. */
export type UseVoicePlayer = (source: {
  uri: string;
  headers?: Record<string, string>;
}) => VoicePlayer;

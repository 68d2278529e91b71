/** Voice notes. Arrives with conversations, its first user. */
export interface VoiceRecorder {
  askPermission(): Promise<boolean>;
  start(): Promise<void>;
  /**
   * The recording's address and length come only from here; `start` returns nothing.
   */
  stop(): Promise<{ uri: string; durationMs: number }>;
}

export interface VoicePlayer {
  play(): void;
  pause(): void;
  seek(ms: number): void;
  release(): void;
  onProgress(
    listener: (state: { playing: boolean; ms: number; durationMs: number }) => void,
  ): () => void;
}

export interface Audio {
  recorder(): VoiceRecorder;
  /**
   * A player belongs to one source from the start: `VoicePlayer` has no method to load another.
   */
  player(source: { uri: string; headers?: Record<string, string> }): VoicePlayer;
}

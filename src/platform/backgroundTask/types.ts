export interface BackgroundTasks {
  /** Defines the task; call it while the bundle loads. If `run` rejects, the system tries again. */
  define(name: string, run: () => Promise<void>): void;
  register(name: string, everyMinutes: number): Promise<void>;
  unregister(name: string): Promise<void>;
}

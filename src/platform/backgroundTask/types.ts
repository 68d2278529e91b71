export interface BackgroundTasks {
  /** Names the work; must run while the bundle loads. Failures of `run` are the system's to retry. */
  define(name: string, run: () => Promise<void>): void;
  register(name: string, everyMinutes: number): Promise<void>;
  unregister(name: string): Promise<void>;
}

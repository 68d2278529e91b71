/** What is left out keeps the system's default. */
export interface NoticeChannel {
  id: string;
  name: string;
  description?: string;
  importance: 'high' | 'default' | 'low';
  /** A sound file of the app; null for silence. */
  sound?: string | null;
  /** Milliseconds to wait, shake, wait, shake …; null for none. */
  vibration?: number[] | null;
  lightColor?: string;
  badge?: boolean;
}

export interface Notice {
  title: string;
  body: string;
  data?: Record<string, unknown>;
  color?: string;
  sound?: string;
  channel?: string;
}

/** A notice as the system gives it back. */
export interface KeptNotice extends Pick<Notice, 'title' | 'body' | 'data'> {
  id: string;
}

export interface ForegroundRule {
  show: boolean;
  sound: boolean;
}

export interface NoticePermission {
  granted: boolean;
  canAskAgain: boolean;
}

/** Local notifications and the device's push token. */
export interface Notifications {
  permission(): Promise<NoticePermission>;
  askPermission(): Promise<NoticePermission>;
  createChannel(channel: NoticeChannel): Promise<void>;
  /** How a notice is treated that arrives while the app is on screen. */
  setForegroundRule(rule: (data: Record<string, unknown>) => ForegroundRule): void;
  present(id: string, notice: Notice): Promise<void>;
  schedule(id: string, at: Date, notice: Notice): Promise<void>;
  scheduled(): Promise<KeptNotice[]>;
  cancel(id: string): Promise<void>;
  /** What stands in the phone's tray, also what the server has pushed there. */
  shown(): Promise<KeptNotice[]>;
  /** Takes a shown notice out of the tray. */
  dismiss(id: string): Promise<void>;
  /** Tells of each tap on a notice; `takeTap` then gives it. */
  onTap(listener: () => void): () => void;
  /**
   * Offers the newest tap, also the one that launched the app. It stays for the next caller until
   * `handle` returns true.
   */
  takeTap(handle: (data: Record<string, unknown>) => boolean): void;
  pushToken(): Promise<string | null>;
  /** Nothing that is sent to this token arrives any more; the next one is another. Needs a connection. */
  dropPushToken(): Promise<void>;
  /** May tell the same token again, also as an echo of `pushToken`. */
  onPushToken(listener: (token: string) => void): () => void;
}

/** An Android notification channel. Missing properties keep the system's defaults. */
export interface NoticeChannel {
  id: string;
  name: string;
  description?: string;
  importance: 'high' | 'default' | 'low';
  /** A sound file of the app; null for silence. */
  sound?: string | null;
  /** Milliseconds to wait, vibrate, wait, vibrate …; null for no vibration. */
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

/** A scheduled or shown notification, as the system returns it. */
export interface KeptNotice extends Pick<Notice, 'title' | 'body' | 'data'> {
  id: string;
}

export interface NoticeBehavior {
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
  /** Sets the rule for notifications that arrive while the app is open: whether they show, and with sound. */
  setForegroundRule(rule: (data: Record<string, unknown>) => NoticeBehavior): void;
  present(id: string, notice: Notice): Promise<void>;
  schedule(id: string, date: Date, notice: Notice): Promise<void>;
  listScheduled(): Promise<KeptNotice[]>;
  cancel(id: string): Promise<void>;
  /** Returns the notifications in the phone's tray, including the server's push messages. */
  listShown(): Promise<KeptNotice[]>;
  dismiss(id: string): Promise<void>;
  /** Calls `listener` at each tap on a notification. `takeTap` then gives its data. */
  onTap(listener: () => void): () => void;
  /**
   * Passes the newest tap to `handle`, even one that launched the app. If `handle` returns false, the next
   * call passes it again.
   */
  takeTap(handle: (data: Record<string, unknown>) => boolean): void;
  pushToken(): Promise<string | null>;
  /** Makes the current push token invalid; the next `pushToken` is a new one. Needs a connection. */
  dropPushToken(): Promise<void>;
  /** Calls `listener` with each new token. After `pushToken` it may get the same one again. */
  onPushToken(listener: (token: string) => void): () => void;
}

export interface NoticeChannel {
  id: string;
  name: string;
  importance: 'high' | 'default' | 'low';
  sound?: string;
}

export interface Notice {
  title: string;
  body: string;
  data?: Record<string, unknown>;
  color?: string;
  sound?: string;
  channel?: string;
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
  scheduledIds(): Promise<string[]>;
  cancel(id: string): Promise<void>;
  /** Takes a shown notice out of the tray. */
  dismiss(id: string): Promise<void>;
  onTap(listener: (data: Record<string, unknown>) => void): () => void;
  /** The tap that launched the app; asking takes it, so it is handled once. */
  takeLaunchTap(): Promise<Record<string, unknown> | null>;
  pushToken(): Promise<string | null>;
  onPushToken(listener: (token: string) => void): () => void;
}

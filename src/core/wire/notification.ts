/** One entry of the notification inbox. */
export interface NotificationItem {
  id: number;
  /** ISO time; a new one for an entry that the server has added to. */
  at: string;
  read: boolean;
  /** False for entries that are never announced on the phone. */
  push: boolean;
  silent: boolean;
  route: string | null;
  title: string;
  body: string;
  kind: string;
  /** 0 (urgent) to 4 (news). */
  priority: number;
}

export interface NotificationPage {
  items: NotificationItem[];
  /** Entries of conversations, announced like the others. */
  chat?: NotificationItem[];
  badge?: { count: number; dot: boolean };
  unread?: number;
}

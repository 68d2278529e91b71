import { draw, say } from '../page/draw';
import type { ForegroundRule, Notice, Notifications } from './types';

const PERMISSION_KEY = 'tavrio.notices';
const SHOWN_FOR = 5000;
/** The longest time that a browser's timer can wait. A longer wait takes several timers. */
const MAX_TIMER = 2 ** 31 - 1;

const shown = new Map<string, { notice: Notice; element: HTMLElement }>();
const waiting = new Map<string, { notice: Notice; timer: ReturnType<typeof setTimeout> }>();
const tapListeners = new Set<() => void>();
let tapped: Record<string, unknown> | null = null;
let rule: (data: Record<string, unknown>) => ForegroundRule = () => ({ show: true, sound: true });

/** Shows notifications at the top of the page, as long as it is open. */
export const notifications: Notifications = {
  permission: async () => ({
    granted: localStorage.getItem(PERMISSION_KEY) === 'granted',
    canAskAgain: true,
  }),
  // Always granted, since these notifications stay inside the page.
  askPermission() {
    localStorage.setItem(PERMISSION_KEY, 'granted');
    return notifications.permission();
  },
  createChannel: async () => {},
  setForegroundRule(next) {
    rule = next;
  },

  async present(id, notice) {
    if (rule(notice.data ?? {}).show) show(id, notice);
  },
  async schedule(id, at, notice) {
    await notifications.cancel(id);
    const wait = () => {
      const left = at.getTime() - Date.now();
      if (left > 0) {
        waiting.set(id, { notice, timer: setTimeout(wait, Math.min(left, MAX_TIMER)) });
      } else {
        waiting.delete(id);
        void notifications.present(id, notice);
      }
    };
    wait();
  },
  scheduled: async () => [...waiting].map(([id, { notice }]) => ({ id, ...notice })),
  async cancel(id) {
    clearTimeout(waiting.get(id)?.timer);
    waiting.delete(id);
  },
  shown: async () => [...shown].map(([id, { notice }]) => ({ id, ...notice })),
  async dismiss(id) {
    shown.get(id)?.element.remove();
    shown.delete(id);
  },

  onTap(listener) {
    tapListeners.add(listener);
    return () => tapListeners.delete(listener);
  },
  takeTap(handle) {
    if (tapped && handle(tapped)) tapped = null;
  },

  pushToken: async () => null,
  dropPushToken: async () => {},
  onPushToken: () => () => {},
};

let tray: HTMLElement | undefined;

function show(id: string, notice: Notice): void {
  const { title, body, data = {} } = notice;
  void notifications.dismiss(id);
  if (!tray) {
    tray = draw('div', 'page-notices');
    tray.setAttribute('role', 'status');
    document.body.append(tray);
  }
  const element = draw('div', 'page-notice');
  const close = () => {
    element.remove();
    if (shown.get(id)?.element === element) shown.delete(id);
  };

  const open = draw('button', 'body');
  open.append(draw('b', '', title), body);
  open.onclick = () => {
    close();
    tapped = data;
    for (const listener of tapListeners) listener();
  };
  const dismiss = draw('button', 'close', '×');
  dismiss.setAttribute('aria-label', say('إخفاء الإشعار', 'Dismiss notification'));
  dismiss.onclick = close;

  element.append(open, dismiss);
  tray.append(element);
  shown.set(id, { notice, element });
  setTimeout(close, SHOWN_FOR);
}

/*
 * Imitates system notifications inside the page. `schedule` waits with timers and then calls
 * `present`, which asks the foreground rule before `showNotice` draws anything. A click stores the
 * notice's data in `tappedData` and then tells the tap listeners, which can fetch it with
 * `takeTap`. Two maps keyed by id hold what is scheduled and shown; they end with the page, while
 * the permission stays in `localStorage`.
 */
import { createDomElement, say } from '../page/draw';
import type { Notice, NoticeBehavior, Notifications } from './types';

const PERMISSION_KEY = 'tavrio.notices';
const SHOWN_MS = 5000;
/** The longest time that a browser's timer can wait. A longer wait takes several timers. */
const MAX_TIMER = 2 ** 31 - 1;

const shownNotices = new Map<string, { notice: Notice; element: HTMLElement }>();
const scheduledNotices = new Map<
  string,
  { notice: Notice; timer: ReturnType<typeof setTimeout> }
>();
const tapListeners = new Set<() => void>();
let tappedData: Record<string, unknown> | null = null;
let rule: (data: Record<string, unknown>) => NoticeBehavior = () => ({ show: true, sound: true });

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
    if (rule(notice.data ?? {}).show) showNotice(id, notice);
  },
  async schedule(id, date, notice) {
    // A new notice replaces a scheduled one with the same id; otherwise both timers would run.
    await notifications.cancel(id);
    // Calls itself after each timer until the date has come; a past date presents at once. 60 days
    // are 5,184,000,000 ms, so two timers of `MAX_TIMER` run first, then one of about 889,032,706
    // ms. Each is stored under the id, so `cancel` stops the current one.
    const waitOrPresent = () => {
      const remainingMs = date.getTime() - Date.now();
      if (remainingMs > 0) {
        scheduledNotices.set(id, {
          notice,
          timer: setTimeout(waitOrPresent, Math.min(remainingMs, MAX_TIMER)),
        });
      } else {
        scheduledNotices.delete(id);
        void notifications.present(id, notice);
      }
    };
    waitOrPresent();
  },
  listScheduled: async () => [...scheduledNotices].map(([id, { notice }]) => ({ id, ...notice })),
  async cancel(id) {
    // `clearTimeout` ignores undefined, so an unknown id does no harm.
    clearTimeout(scheduledNotices.get(id)?.timer);
    scheduledNotices.delete(id);
  },
  listShown: async () => [...shownNotices].map(([id, { notice }]) => ({ id, ...notice })),
  async dismiss(id) {
    shownNotices.get(id)?.element.remove();
    shownNotices.delete(id);
  },

  onTap(listener) {
    tapListeners.add(listener);
    return () => tapListeners.delete(listener);
  },
  takeTap(handle) {
    if (tappedData && handle(tappedData)) tappedData = null;
  },

  pushToken: async () => null,
  dropPushToken: async () => {},
  onPushToken: () => () => {},
};

let tray: HTMLElement | undefined;

function showNotice(id: string, notice: Notice): void {
  const { title, body, data = {} } = notice;
  // `dismiss` awaits nothing, so an older notice with this id is gone before the next line runs.
  void notifications.dismiss(id);
  if (!tray) {
    tray = createDomElement('div', 'page-notices');
    tray.setAttribute('role', 'status');
    document.body.append(tray);
  }
  const element = createDomElement('div', 'page-notice');
  const close = () => {
    element.remove();
    // The timer of a replaced notice still fires. Comparing the elements keeps it from deleting
    // the entry of its successor.
    if (shownNotices.get(id)?.element === element) shownNotices.delete(id);
  };

  const openButton = createDomElement('button', 'body');
  openButton.append(createDomElement('b', '', title), body);
  openButton.onclick = () => {
    close();
    // Set before the listeners run, since they may call `takeTap` immediately.
    tappedData = data;
    for (const listener of tapListeners) listener();
  };
  const closeButton = createDomElement('button', 'close', '×');
  closeButton.setAttribute('aria-label', say('إخفاء الإشعار', 'Dismiss notification'));
  closeButton.onclick = close;

  element.append(openButton, closeButton);
  tray.append(element);
  shownNotices.set(id, { notice, element });
  setTimeout(close, SHOWN_MS);
}

/*
 * Builds the requests that list notifications, change their state and edit the settings; nothing
 * is kept between calls. Reading and hiding take a list of ids and a flag, so the same entry also
 * requests the reverse: `read(ids, false)` sends `read: false`.
 */
import { get, send } from './requests';
import type { QuietHoursSettings } from './wire/notification';

const PATH = '/api/m/notifications';
const PREFS = '/api/m/notification-prefs';

/** The notification centre and its settings. */
export const NotificationsApi = {
  /** `query` is the result of `filterQuery`. */
  page: (query: string) => get(`${PATH}?${query}`),
  seen: () => send('POST', `${PATH}/seen`, {}),
  read: (ids: readonly number[], read = true) => send('POST', `${PATH}/read`, { ids, read }),
  // Shares its path with `read`: `all` stands in for the list of ids, and an undefined `tab` isn't
  // sent.
  readAll: (tab?: string) => send('POST', `${PATH}/read`, { all: true, tab }),
  hide: (ids: readonly number[], hidden = true) => send('POST', `${PATH}/hide`, { ids, hidden }),
  /** Mutes notifications about the same subject, or of the same type. */
  mute: (id: number, scope: 'target' | 'type') => send('POST', `${PATH}/mute`, { id, scope }),
  action: (id: number, action: number | string) => send('POST', `${PATH}/action`, { id, action }),

  settings: () => get(`${PATH}/settings`),
  saveSettings: (changes: Partial<QuietHoursSettings>) =>
    send('PATCH', `${PATH}/settings`, changes),
  prefs: () => get(PREFS),
  setPref: (type: string, channel: string, enabled: boolean) =>
    send('PATCH', PREFS, { changes: [{ type, channel, enabled }] }),
  resetPrefs: () => send('DELETE', PREFS),
};

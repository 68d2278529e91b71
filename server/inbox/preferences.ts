/*
 * Reads and changes a member's notification settings, which are stored in the same inbox as the
 * notices. Choices for each kind and channel are kept in prefs, apart from quiet hours and the
 * daily limit, which are replaced together as one object. Changes are answered with the resulting
 * settings, so the app needs no second request.
 */
import { Hono } from 'hono';

import {
  readQuietHours,
  type NotificationPrefs,
  type QuietHoursSettings,
} from '@/core/wire/notification';
import { isRecord } from '@/lib/collections';

import { fields, member, orRefuse, refuse, type Call, type HonoEnv } from '../http';
import { inboxOf, isEnabled, NOTICE_TYPES } from '../notices';
import type { State } from '../state';

/**
 * The keys form the second half of the entries in prefs, such as "listings:push".
 */
const CHANNELS = [
  { key: 'inbox', label: 'داخل التطبيق' },
  { key: 'push', label: 'إشعار على الهاتف' },
];
const DAILY_CAPS = [3, 5, 10, null];

/** Routes for notification settings: kinds, channels, quiet hours and the daily limit. */
export function inboxPreferences(state: State): Hono<HonoEnv> {
  const ownInbox = (call: Call) => inboxOf(state, member(call).id);

  // Asks isEnabled for every pair, so pairs that the member never set are listed too.
  function sendPreferences(call: Call): Response {
    const memberInbox = ownInbox(call);
    return call.json({
      types: NOTICE_TYPES.map((type) => ({ ...type, locked: [...type.locked] })),
      channels: CHANNELS,
      prefs: Object.fromEntries(
        NOTICE_TYPES.map(({ key }) => [
          key,
          Object.fromEntries(
            CHANNELS.map((channel) => [channel.key, isEnabled(memberInbox, key, channel.key)]),
          ),
        ]),
      ),
    } satisfies NotificationPrefs);
  }

  return new Hono<HonoEnv>()
    .get('/api/m/notification-prefs', sendPreferences)

    .patch('/api/m/notification-prefs', async (call) => {
      const memberInbox = ownInbox(call);
      const { changes } = await fields(call);
      // Anything but a list counts as no changes and is answered with the present settings.
      for (const change of Array.isArray(changes) ? changes : []) {
        const noticeType = NOTICE_TYPES.find(({ key }) => isRecord(change) && key === change.type);
        const channel = CHANNELS.find(({ key }) => key === change.channel);
        if (!noticeType || !channel)
          return refuse(400, 'هذا الإعداد غير متاح. حدّث التطبيق وحاول مجددًا.');
        // Refused even if the change would turn the channel on.
        if (noticeType.locked.includes(channel.key)) refuse(400, 'هذه الإشعارات تصلك دائمًا.');
        // Only true turns a channel on; a missing value turns it off.
        memberInbox.prefs.set(`${noticeType.key}:${channel.key}`, change.enabled === true);
      }
      return sendPreferences(call);
    })

    .delete('/api/m/notification-prefs', (call) => {
      // Also ends the mutes by type, which are stored here, but not those of single listings or
      // sellers.
      ownInbox(call).prefs.clear();
      return sendPreferences(call);
    })

    .get('/api/m/notifications/settings', (call) => call.json(ownInbox(call).quiet))

    .patch('/api/m/notifications/settings', async (call) => {
      const memberInbox = ownInbox(call);
      // The body is laid over the stored settings, so sending just a dailyCap of 3 keeps the quiet
      // hours.
      const input = { ...memberInbox.quiet, ...(await fields(call)) };
      const settings: QuietHoursSettings = orRefuse(() => readQuietHours(input));
      const { quietFrom, quietTo, dailyCap } = settings;
      if (!isMinute(quietFrom) || !isMinute(quietTo) || !DAILY_CAPS.includes(dailyCap)) {
        refuse(400, 'هذا الإعداد غير متاح. حدّث التطبيق وحاول مجددًا.');
      }
      // Reached only after all checks, so a refused request leaves the old settings in place.
      memberInbox.quiet = settings;
      return call.json(memberInbox.quiet);
    });
}

/**
 * Accepts 0 to 1439, which is 23:59. Start and end are checked separately, so this test doesn't
 * object to hours that run past midnight.
 */
const isMinute = (value: number) => Number.isInteger(value) && value >= 0 && value < 24 * 60;

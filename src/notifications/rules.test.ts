/*
 * Checks the small rules that decide how a notification appears: its channel and sound, whether
 * its time is quiet, and whether it shows while the app is open. Most are tables of inputs and
 * expected results. The last test covers the creation of the channels, which has to come before
 * their use and keeps its outcome between calls.
 */
import { notifications } from '@/platform/notifications';

import { foregroundRule, setActiveRoute } from './activeRoute';
import { ensureChannels, channelAndSound } from './channels';
import { inQuietHours } from './quietHours';

jest.mock('@/platform/notifications', () => ({ notifications: { createChannel: jest.fn() } }));

const MESSAGE = 'tavrio_message.wav';
const ALERT = 'tavrio_notify.wav';

// Silence outweighs the kind, and the message kinds outweigh even priority 0. For other kinds the
// priority chooses the channel, while 7, 2.5, the text '1' and a missing priority all fall back to
// the alerts channel.
test.each([
  ['alerts', true, 0, 'tavrio-quiet', undefined],
  ['messages', false, 0, 'tavrio-messages', MESSAGE],
  ['message', undefined, undefined, 'tavrio-messages', MESSAGE],
  ['alerts', false, undefined, 'tavrio-alerts', ALERT],
  ['alerts', false, 7, 'tavrio-alerts', ALERT],
  ['alerts', false, 2.5, 'tavrio-alerts', ALERT],
  ['alerts', false, '1', 'tavrio-alerts', ALERT],
  [null, false, 0, 'tavrio-critical', ALERT],
  ['offer', false, 2, 'tavrio-activity', ALERT],
  ['price', false, 3, 'tavrio-discovery', undefined],
  ['price', false, 4, 'tavrio-news', undefined],
])(
  'channelAndSound for the kind %s, silent %s and priority %s uses the channel %s',
  (kind, silent, priority, channel, sound) => {
    expect(channelAndSound(kind, silent, priority)).toEqual({ channel, sound });
  },
);

// From 22 to 8 the range crosses midnight, so an hour counts if it is at least 22 or below 8:
// 07:59 has hour 7 and is quiet, 08:00 is not. Equal limits such as 9 and 9 mean no quiet hours,
// not a whole day.
test.each([
  ['on', 22, 8, '23:30', true],
  ['on', 22, 8, '07:59', true],
  ['on', 22, 8, '08:00', false],
  ['on', 22, 8, '21:59', false],
  ['on', 8, 22, '12:00', true],
  ['on', 8, 22, '22:00', false],
  ['on', 9, 9, '09:30', false],
  ['off', 22, 8, '23:30', false],
])(
  'with quiet hours %s from %i to %i, inQuietHours at %s is %s',
  (state, quietStart, quietEnd, clock, quiet) => {
    // Without a zone the text is read as local time, matching the `getHours` in the tested
    // function.
    const time = new Date(`2026-03-01T${clock}`).getTime();
    expect(inQuietHours(time, { quietEnabled: state === 'on', quietStart, quietEnd })).toBe(quiet);
  },
);

// Only the exact route of the open conversation hides a notification; one with a query still
// shows. Sound is dropped for `silent: true` but not for the text '1'.
test.each([
  [{ route: '/chat/42' }, false, false],
  [{ route: '/chat/41' }, true, true],
  [{ route: '/chat/42?from=list' }, true, true],
  [{ route: '/chat/41', silent: true }, true, false],
  [{ route: '/chat/41', silent: '1' }, true, true],
  [{ appUpdate: '1' }, true, true],
])(
  'with conversation 42 open, foregroundRule of %j has show %s and sound %s',
  (data, show, sound) => {
    setActiveRoute('/chat/42');
    expect(foregroundRule(data)).toEqual({ show, sound });
  },
);

test('only an open conversation hides its own notifications', () => {
  setActiveRoute('/notifications');
  expect(foregroundRule({ route: '/notifications' }).show).toBe(true);
});

test('channels are made once, and again after a refusal', async () => {
  const create = jest.mocked(notifications.createChannel);
  create.mockRejectedValueOnce(new Error('refused'));
  // Both calls start before the refusal arrives, so they share one attempt and fail together after
  // a single request.
  const [first, second] = await Promise.allSettled([ensureChannels(), ensureChannels()]);
  expect([first.status, second.status]).toEqual(['rejected', 'rejected']);
  expect(create).toHaveBeenCalledTimes(1);
  await ensureChannels();
  await ensureChannels();
  // One refused request, then eight for the complete set. The last call adds none, because success
  // is remembered.
  expect(create).toHaveBeenCalledTimes(1 + 8);
});

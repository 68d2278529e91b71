/*
 * Loads the types, the channels and a table of switches, and draws one block for each type with a
 * row for each channel. A press on a row flips one cell of the table through `set`, which shows
 * the new table at once and saves only that cell. The reset button saves through the same
 * `change`. All rows and the reset button are held back while any of these saves runs.
 */
import { NotificationsApi } from '@/core/notificationsApi';
import { readNotificationPrefs, type NotificationPrefs } from '@/core/wire/notification';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { SwitchMark } from '@/kit/controls/SwitchRow';
import { Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { translate } from '@/locale/translate';

import { useSettingChange } from './useSettingChange';

/** Switches for each kind of notification and each channel. */
export function TypePrefs() {
  // The load, a single change and the reset all pass through `readNotificationPrefs`. Each yields
  // the complete preferences, so the result can replace the resource's data without merging.
  const resource = useResource(() => NotificationsApi.prefs().then(readNotificationPrefs));
  // `busy` is true for any save, while `busyWith('reset')` marks the reset alone. The reset passes
  // no next state, because the defaults are not known here: the switches move only when the answer
  // arrives.
  const { busy, busyWith, change } = useSettingChange(resource);

  // Copies each level down to the changed cell, so the loaded settings stay intact for the
  // rollback. Turning off `follows` for `push` uses the key `follows:push` and replaces
  // `prefs.follows.push` only. A type without an entry gets a new one, since spreading undefined
  // adds nothing.
  const set = (settings: NotificationPrefs, type: string, channel: string, enabled: boolean) =>
    change(
      `${type}:${channel}`,
      () => NotificationsApi.setPref(type, channel, enabled).then(readNotificationPrefs),
      {
        ...settings,
        prefs: { ...settings.prefs, [type]: { ...settings.prefs[type], [channel]: enabled } },
      },
    );

  return (
    <Loaded of={resource}>
      {(settings) => (
        <Card gap={16}>
          <Text color={colors.ink2}>
            اختر ما يصلك من تافريو ومن أي طريق. إشعارات الحساب والأمان تبقى داخل التطبيق دائمًا.
          </Text>
          {settings.types.map(({ key, label, hint, locked }) => (
            <Box key={key} style={styles.type}>
              <Text weight="bold" size={15}>
                {label}
              </Text>
              {hint ? (
                <Text size={13} color={colors.ink2}>
                  {hint}
                </Text>
              ) : null}
              {settings.channels.map((channel) => {
                // Locks belong to a pair of type and channel: the same channel can be locked for
                // one type and free for another.
                const isLocked = locked.includes(channel.key);
                // A type or channel that is absent from the table counts as off, so its first
                // press sends `enabled: true`.
                const isOn = settings.prefs[key]?.[channel.key] ?? false;
                return (
                  <Tap
                    key={channel.key}
                    userContent
                    accessibilityRole="switch"
                    accessibilityLabel={`${translate(label)} — ${translate(channel.label)}`}
                    checked={isOn}
                    disabled={isLocked}
                    busy={busy}
                    onPress={() => set(settings, key, channel.key, !isOn)}
                    style={ui.between}
                  >
                    <Text
                      userContent
                      color={isLocked ? colors.ink3 : colors.ink}
                      style={styles.fill}
                    >
                      {translate(channel.label) + (isLocked ? translate(' — دائمًا') : '')}
                    </Text>
                    <SwitchMark on={isOn} />
                  </Tap>
                );
              })}
            </Box>
          ))}
          <Button
            outline
            title="استعادة الإعدادات الافتراضية"
            busy={busyWith('reset')}
            disabled={busy}
            onPress={() =>
              change('reset', () => NotificationsApi.resetPrefs().then(readNotificationPrefs))
            }
          />
        </Card>
      )}
    </Loaded>
  );
}

/**
 * The border and padding separate the types from each other. `fill` lets the channel's name take
 * the free width of the row beside its switch mark.
 */
const styles = {
  type: { gap: 2, borderTopWidth: 1, borderTopColor: colors.line, paddingTop: 14 },
  fill: { flex: 1 },
} as const;

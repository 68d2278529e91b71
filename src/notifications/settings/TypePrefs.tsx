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

import { useChange } from './useChange';

/** Switches for each kind of notification and each channel. */
export function TypePrefs() {
  const loaded = useResource(() => NotificationsApi.prefs().then(readNotificationPrefs));
  const { busy, busyWith, change } = useChange(loaded);

  const set = (now: NotificationPrefs, type: string, channel: string, on: boolean) =>
    change(
      `${type}:${channel}`,
      () => NotificationsApi.setPref(type, channel, on).then(readNotificationPrefs),
      { ...now, prefs: { ...now.prefs, [type]: { ...now.prefs[type], [channel]: on } } },
    );

  return (
    <Loaded of={loaded}>
      {(now) => (
        <Card gap={16}>
          <Text color={colors.ink2}>
            اختر ما يصلك من تافريو ومن أي طريق. إشعارات الحساب والأمان تبقى داخل التطبيق دائمًا.
          </Text>
          {now.types.map(({ key, label, hint, locked }) => (
            <Box key={key} style={styles.type}>
              <Text weight="bold" size={15}>
                {label}
              </Text>
              {hint ? (
                <Text size={13} color={colors.ink2}>
                  {hint}
                </Text>
              ) : null}
              {now.channels.map((channel) => {
                const fixed = locked.includes(channel.key);
                const on = now.prefs[key]?.[channel.key] ?? false;
                return (
                  <Tap
                    key={channel.key}
                    userContent
                    accessibilityRole="switch"
                    accessibilityLabel={`${translate(label)} — ${translate(channel.label)}`}
                    checked={on}
                    disabled={fixed}
                    busy={busy}
                    onPress={() => set(now, key, channel.key, !on)}
                    style={ui.between}
                  >
                    <Text userContent color={fixed ? colors.ink3 : colors.ink} style={styles.fill}>
                      {translate(channel.label) + (fixed ? translate(' — دائمًا') : '')}
                    </Text>
                    <SwitchMark on={on} />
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

const styles = {
  type: { gap: 2, borderTopWidth: 1, borderTopColor: colors.line, paddingTop: 14 },
  fill: { flex: 1 },
} as const;

/*
 * Loads the quiet hours and the daily limit as one resource and shows them as a switch, two hour
 * pickers and a row of choices. Their changes all go through `set`, which shows the merged
 * settings at once but sends only the changed fields. `useSettingChange` then stores the server's
 * answer, or restores the earlier data if the save fails. Hours are minutes after midnight in the
 * settings and strings inside the picker.
 */
import { NotificationsApi } from '@/core/notificationsApi';
import { readQuietHours, type QuietHoursSettings } from '@/core/wire/notification';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Picker } from '@/kit/controls/Picker';
import { SwitchRow } from '@/kit/controls/SwitchRow';
import { notifyError } from '@/kit/data/errors';
import { useResource } from '@/kit/data/useResource';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { randomPart } from '@/lib/randomPart';
import { say } from '@/locale/say';
import { links } from '@/platform/links';

import { useSettingChange } from './useSettingChange';

/** Settings of the quiet hours and of the daily limit for less urgent notifications. */
export function QuietAndCap() {
  // Loading and saving use the same reader, so a save's answer can replace the resource's data as
  // a whole.
  const resource = useResource(() => NotificationsApi.settings().then(readQuietHours));
  // Only the switch and the limit choices receive `busy`. The hour pickers stay usable during a
  // save, and `set` then merges onto the settings last rendered, which include the change still
  // being saved.
  const { busy, change } = useSettingChange(resource);
  const settings = resource.data;
  // The page's other cards work without these settings.
  if (!settings) return null;

  // Each save has a key of its own: people may choose an hour while another save is running.
  const set = (changes: Partial<QuietHoursSettings>) =>
    change(randomPart(), () => NotificationsApi.saveSettings(changes).then(readQuietHours), {
      ...settings,
      ...changes,
    });

  return (
    <Card gap={12}>
      <SectionTitle title="ساعات الهدوء" />
      <Text size={13} color={colors.ink2}>
        أثناءها تصل الطلبات ونشاط إعلاناتك بلا صوت، وتنتظرك التنبيهات والأخبار في صندوق الإشعارات.
        تنبيهات الأمان والمدفوعات العاجلة تصل دائمًا.
      </Text>
      <SwitchRow
        title="تفعيل ساعات الهدوء"
        on={settings.quietEnabled}
        busy={busy}
        onChange={(quietEnabled) => set({ quietEnabled })}
      />
      {settings.quietEnabled ? (
        <Box style={styles.hours}>
          <HourPicker
            label={say('من', 'From')}
            value={settings.quietFrom}
            onChange={(quietFrom) => set({ quietFrom })}
          />
          <HourPicker
            label="إلى"
            value={settings.quietTo}
            onChange={(quietTo) => set({ quietTo })}
          />
        </Box>
      ) : null}
      <Text weight="bold">الحد اليومي لإشعارات الهاتف غير العاجلة</Text>
      <Text size={13} color={colors.ink2}>
        بعد هذا العدد في اليوم، تبقى إشعارات النشاط والتنبيهات والأخبار في صندوق الإشعارات دون أن
        تظهر على الهاتف.
      </Text>
      <Choices
        value={settings.dailyCap}
        items={DAILY_LIMITS.map((cap) => ({ ...cap, busy }))}
        onChange={(dailyCap) => {
          // Choosing the current limit again sends nothing. This holds for "no limit" too, since
          // null is compared like any other value.
          if (dailyCap !== settings.dailyCap) set({ dailyCap });
        }}
      />
      <Button
        outline
        title="إعدادات الإشعارات في الهاتف"
        onPress={() => links.openAppSettings().catch(notifyError)}
      />
    </Card>
  );
}

/**
 * Both pickers use the same contract: minutes go in and minutes come out, and the string form
 * stays inside `HourPicker`.
 */
interface HourPickerProps {
  /**
   * Serves both as the caption above the picker and as the picker's own label.
   */
  label: string;
  /** Minutes after midnight. */
  value: number;
  onChange: (minutes: number) => void;
}

/**
 * Converts in both directions: 1320 becomes '1320' to match an item of `HOURS`, and the chosen
 * string becomes a number again. Only full hours have an item; 1350, for example, equals none of
 * them.
 */
const HourPicker = ({ label, value, onChange }: HourPickerProps) => (
  <Box style={styles.hour}>
    <Text size={13} color={colors.ink2}>
      {label}
    </Text>
    <Picker
      label={label}
      value={String(value)}
      items={HOURS}
      onChange={(minutes) => onChange(Number(minutes))}
    />
  </Box>
);

/**
 * The null entry is a real choice that is saved as `dailyCap: null`, not a missing value. `busy`
 * is added to copies during rendering, so this list itself stays unchanged.
 */
const DAILY_LIMITS = [
  { value: 3, label: '3' },
  { value: 5, label: '5' },
  { value: 10, label: '10' },
  { value: null, label: 'بلا حد' },
];

/**
 * Builds one item for each hour of the day. Hour 22 gives the value '1320' and the label '10:00
 * PM', or its Arabic form.
 */
const HOURS = Array.from({ length: 24 }, (_, hour) => {
  // `hour % 12` is 0 for both midnight and noon, and `||` turns that into 12. The suffix in the
  // label tells the two apart.
  const clock = `${hour % 12 || 12}:00`;
  return {
    value: String(hour * 60),
    // A getter, because the list is built once when the module loads: the label is worded when it
    // is read, in the language that applies then.
    get label() {
      return hour < 12 ? say(`${clock} ص`, `${clock} AM`) : say(`${clock} م`, `${clock} PM`);
    },
  };
});

const styles = {
  hours: { flexDirection: 'row', gap: 12 },
  hour: { flex: 1, gap: 4 },
} as const;

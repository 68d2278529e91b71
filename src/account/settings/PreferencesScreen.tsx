/*
 * Lets the user change market, language, reminders, quiet hours, appearance and text size. The
 * values shown come from usePreferences, useLanguage and the theme and not from state of this
 * screen, so a control follows what is stored and not the tap itself. Apart from the language,
 * changes run through the inTurn of a single useAction, which also covers their errors. Settings
 * that affect scheduled notifications need a second step besides saving, and the order of the two
 * differs.
 */
import type { ReactNode } from 'react';

import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Choices } from '@/kit/controls/Choice';
import { Picker } from '@/kit/controls/Picker';
import { SwitchRow } from '@/kit/controls/SwitchRow';
import { useAction } from '@/kit/data/useAction';
import { Screen } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { appearancePref, chooseAppearance, colors } from '@/kit/look/theme';
import { MARKETS, regions } from '@/locale/markets';
import { setPreferences, usePreferences, type UserPreferences } from '@/locale/preferences';
import { translate } from '@/locale/translate';
import {
  cancelAllReminders,
  enableReminders,
  rescheduleReminders,
} from '@/notifications/reminders';

import { LANGUAGES, useLanguage } from '../language';

/** Settings of this phone. A control changes only once its new value is saved. */
export function PreferencesScreen() {
  const { language, choose } = useLanguage();
  const { market, localReminders, quietEnabled, quietStart, quietEnd, largeText } =
    usePreferences();
  const { inTurn } = useAction({ alerts: true });
  // Takes just the keys that change, such as { largeText: true }. For settings that need nothing
  // beyond being saved.
  const set = (change: Partial<UserPreferences>) => void inTurn(() => setPreferences(change));

  // For the quiet hours, which reminders already scheduled must follow as well.
  const setQuiet = (change: Partial<UserPreferences>) =>
    void inTurn(async () => {
      // Saved first, because rescheduleReminders gets no arguments and has to find the new hours
      // in the stored preferences. If saving fails, the reminders stay as they were scheduled.
      await setPreferences(change);
      await rescheduleReminders();
    });
  const setReminders = (enabled: boolean) =>
    void inTurn(async () => {
      // Here the preference comes last, the reverse of setQuiet. If enabling throws, nothing is
      // saved and the switch stays off, so it doesn't promise reminders that couldn't be set up.
      // Likewise it stays on if cancelling fails.
      await (enabled ? enableReminders() : cancelAllReminders());
      await setPreferences({ localReminders: enabled });
    });

  return (
    <Screen title="تفضيلات التطبيق">
      <Setting
        title="سوق التصفح وعملته"
        note="اختيار السوق مستقل عن لغة الواجهة. لا نحول الأسعار بين العملات."
      >
        <Picker
          label="سوق التصفح وعملته"
          items={MARKETS.map((code) => ({
            value: code,
            label: `${translate(regions[code].name)} · ${regions[code].currency}`,
          }))}
          value={market}
          onChange={(next) => set({ market: next })}
        />
      </Setting>
      <Setting title="لغة الواجهة" note="تبقى إعلانات المستخدمين بلغتها الأصلية.">
        <Choices items={LANGUAGES} value={language} onChange={choose} />
      </Setting>
      <Card gap={8}>
        <SwitchRow
          title="تذكيرات المواعيد والمهام"
          hint="إشعارات محلية للأحداث التي تفتحها على هذا الجهاز؛ لا تتطلب خدمة Push خارجية."
          on={localReminders}
          onChange={setReminders}
        />
      </Card>
      <Card gap={8}>
        <SwitchRow
          title="ساعات الهدوء"
          hint="تصل تذكيرات المواعيد والمهام دون صوت خلال الساعات المحددة بتوقيت الجهاز."
          on={quietEnabled}
          onChange={(enabled) => setQuiet({ quietEnabled: enabled })}
        />
        {quietEnabled ? (
          <>
            <Text size={13}>بداية الهدوء</Text>
            <Picker
              label="بداية الهدوء"
              items={HOURS}
              value={quietStart}
              onChange={(hour) => setQuiet({ quietStart: hour })}
            />
            <Text size={13}>نهاية الهدوء</Text>
            <Picker
              label="نهاية الهدوء"
              items={HOURS}
              value={quietEnd}
              onChange={(hour) => setQuiet({ quietEnd: hour })}
            />
          </>
        ) : null}
      </Card>
      <Setting title="المظهر" note="يُعاد تحميل التطبيق لحظيًّا عند تغيير المظهر.">
        <Choices
          items={APPEARANCES}
          value={appearancePref}
          onChange={(next) => void inTurn(() => chooseAppearance(next))}
        />
      </Setting>
      <Card gap={8}>
        <SwitchRow
          title="تكبير النص"
          hint="خط أكبر لقراءة أوضح"
          on={largeText}
          onChange={(enabled) => set({ largeText: enabled })}
        />
      </Card>
    </Screen>
  );
}

/**
 * Layout for a setting with a title above its control and an explanation below it. The switches
 * use a Card instead, since SwitchRow brings its own title and hint.
 */
function Setting({ title, note, children }: { title: string; note: string; children: ReactNode }) {
  return (
    <Box style={styles.setting}>
      <SectionTitle title={title} />
      {children}
      <Text size={13} color={colors.ink2}>
        {note}
      </Text>
    </Box>
  );
}

/**
 * The selected one comes from appearancePref, a plain import and no hook, so it doesn't re-render
 * this screen when it changes. The note beside the control announces that the app reloads.
 */
const APPEARANCES = [
  { value: 'light', label: 'فاتح' },
  { value: 'dark', label: 'داكن' },
  { value: 'system', label: 'حسب إعداد الهاتف' },
] as const;

/**
 * Full hours from 0 to 23, with the number as value and a padded label: 7 becomes "07:00". There
 * is no 24, so midnight is 0. The pickers for start and end are independent, so a start of 22 with
 * an end of 7 can be chosen.
 */
const HOURS = Array.from({ length: 24 }, (_, hour) => ({
  value: hour,
  label: `${String(hour).padStart(2, '0')}:00`,
}));

const styles = {
  setting: { gap: 8 },
} as const;

/*
 * Reads the phone's notification permission when the card mounts and again whenever `onActive`
 * fires, and renders one of two bodies from it. If granted, a button posts one sample notification
 * for each kind; otherwise a button asks for the permission or opens the phone's settings. Both
 * buttons run through the same `useAction`, so its busy state and its alerts cover either of them.
 * Both paths also call `ensureChannels` first.
 */
import { useEffect, useState } from 'react';

import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { useAction } from '@/kit/data/useAction';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';
import { appActivity } from '@/platform/appState';
import { links } from '@/platform/links';
import { notifications } from '@/platform/notifications';
import type { NoticePermission } from '@/platform/notifications/types';

import { ensureChannels, channelAndSound } from '../channels';

/** Shows whether the phone allows notifications. A button plays their sounds. */
export function DeviceNotifications() {
  const [permission, setPermission] = useState<NoticePermission>();
  const { run, busy } = useAction({ alerts: true });

  // A failed read leaves the last known permission in place. The function that `onActive` returns
  // serves as the effect's cleanup, so the subscription ends with the card.
  useEffect(() => {
    const readPermission = () =>
      void notifications.permission().then(setPermission, () => undefined);
    readPermission();
    // The user may have allowed them in the phone's settings.
    return appActivity.onActive(readPermission);
  }, []);
  // Nothing is shown until a first read succeeds, so the card never claims a state that it does
  // not know.
  if (!permission) return null;

  const { granted, canAskAgain } = permission;
  const allow = () =>
    run(async () => {
      // If this fails, the action ends here and neither the question nor the settings page
      // appears.
      await ensureChannels();
      // The answer to the question updates the card directly. The settings page gives no answer
      // here, so that branch relies on the `onActive` read after the user comes back.
      if (canAskAgain) setPermission(await notifications.askPermission());
      else await links.openAppSettings();
    });

  return (
    <Card gap={12}>
      <SectionTitle title="إشعارات الهاتف" />
      <Text size={13} color={colors.ink2}>
        تصلك الرسائل والتنبيهات بنغمة تافريو وأنت داخل التطبيق فورًا، وخارجه على فترات (كل ربع ساعة
        تقريبًا حسب نظام الهاتف).
      </Text>
      {granted ? (
        <>
          <Text weight="bold" color={colors.ok}>
            مفعّلة على هذا الهاتف
          </Text>
          <Button outline title="جرّب النغمات" busy={busy} onPress={() => void run(playTones)} />
        </>
      ) : (
        <>
          <Text weight="bold" color={colors.red}>
            متوقفة: لن يظهر شيء خارج التطبيق.
          </Text>
          <Button
            title={canAskAgain ? 'تفعيل إشعارات الهاتف' : 'فتح إعدادات الهاتف'}
            busy={busy}
            onPress={() => void allow()}
          />
        </>
      )}
    </Card>
  );
}

const PAUSE_MS = 1600;

const SAMPLES = [
  {
    kind: 'messages',
    title: 'رسالة تجريبية',
    body: 'هكذا تصلك رسائل المحادثات وعروض الأسعار.',
  },
  {
    kind: 'alerts',
    title: 'إشعار تجريبي',
    body: 'وهكذا تصلك التقييمات والمتابعات وتنبيهات الأسعار.',
  },
];

async function playTones(): Promise<void> {
  await ensureChannels();
  // The samples go out one after the other, 1600 ms apart, so that their sounds can be told apart.
  // The wait after the last one keeps the button busy a little longer.
  for (const { kind, title, body } of SAMPLES) {
    // The id depends on the kind alone, so repeated runs reuse `tavrio-sample:messages` and
    // `tavrio-sample:alerts`. The data has `inbox: '1'` but no id: a tap opens the inbox page and
    // marks nothing as read.
    await notifications.present(`tavrio-sample:${kind}`, {
      title: translate(title),
      body: translate(body),
      ...channelAndSound(kind),
      data: { route: '/notifications', inbox: '1' },
    });
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
  }
}

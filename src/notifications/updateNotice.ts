import type { UpdateNotifier } from '@/core/update';
import { BRAND_NAVY } from '@/kit/look/brandShapes';
import { getPreferences } from '@/locale/preferences';
import { translate } from '@/locale/translate';
import { notifications } from '@/platform/notifications';

import { ensureChannels, channelAndSound } from './channels';
import { inQuietHours } from './quietHours';

/** Always the same id, so that a newer notification replaces the older one. */
const UPDATE_NOTIFICATION_ID = 'tavrio-app-update';

/** Posts a notification about a new version. Never asks for the permission. */
export const updateNotifier: UpdateNotifier = {
  async post({ downloadUrl, versionCode }) {
    if (!(await notifications.permission()).granted) return false;
    await ensureChannels().catch(() => undefined);
    const { channel, sound } = channelAndSound(
      'alerts',
      inQuietHours(Date.now(), getPreferences()),
    );
    await notifications.present(UPDATE_NOTIFICATION_ID, {
      title: translate('تحديث جديد لتطبيق تافريو'),
      body: translate('هناك تحديث جديد لتطبيق تافريو، قم بالتحديث الآن لتصلك آخر المستجدات'),
      color: BRAND_NAVY,
      channel,
      sound,
      data: { appUpdate: '1', url: downloadUrl, versionCode, kind: 'alerts', silent: !sound },
    });
    return true;
  },
  remove: () => notifications.dismiss(UPDATE_NOTIFICATION_ID),
};

import { serial } from '@/lib/serial';
import { notifications } from '@/platform/notifications';
import { secureStore } from '@/platform/secureStore';

import { ensureChannels } from './channels';

/**
 * Whether the phone shows notices. It is asked once for each installation, whoever wants to know: a
 * second refusal would be for good. The notification settings have a button for later.
 */
export const mayNotify = (): Promise<boolean> =>
  inTurn(async () => {
    await ensureChannels().catch(() => undefined);
    const { granted, canAskAgain } = await notifications.permission();
    if (granted || !canAskAgain || (await secureStore.get(ASKED_KEY))) return granted;
    await secureStore.set(ASKED_KEY, '1');
    return (await notifications.askPermission()).granted;
  });

const ASKED_KEY = 'tavrio.notify.asked';

const inTurn = serial();

import { serial } from '@/lib/serial';
import { notifications } from '@/platform/notifications';
import { secureStore } from '@/platform/secureStore';

import { ensureChannels } from './channels';

/** Whether the phone shows the app's notifications. Asks only once: a second refusal would be final. */
export const requestPermission = (): Promise<boolean> =>
  inTurn(async () => {
    await ensureChannels().catch(() => undefined);
    const { granted, canAskAgain } = await notifications.permission();
    if (granted || !canAskAgain || (await secureStore.get(ASKED_KEY))) return granted;
    await secureStore.set(ASKED_KEY, '1');
    return (await notifications.askPermission()).granted;
  });

const ASKED_KEY = 'tavrio.notify.asked';

const inTurn = serial();

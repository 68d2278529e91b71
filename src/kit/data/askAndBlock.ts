import { setBlocked } from '@/core/contact';

import { confirm } from '../frames/Alert';

/** Asks for confirmation and blocks the user. Returns false if the answer was no. */
export async function askAndBlock(userId: number): Promise<boolean> {
  const confirmed = await confirm(
    'حظر المستخدم',
    'سيُخفى محتواه ومحادثاته عنك. يمكنك إلغاء الحظر من الإعدادات.',
    { action: 'حظر', danger: true },
  );
  if (confirmed) await setBlocked(userId, true);
  return confirmed;
}

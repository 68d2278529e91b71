import { setBlocked } from '@/core/contact';

import { confirm } from '../frames/Alert';

/** Asks, and blocks somebody where the answer is yes; false when the user thought better of it. */
export async function askAndBlock(user: number): Promise<boolean> {
  const sure = await confirm(
    'حظر المستخدم',
    'سيُخفى محتواه ومحادثاته عنك. يمكنك إلغاء الحظر من الإعدادات.',
    { action: 'حظر', danger: true },
  );
  if (sure) await setBlocked(user, true);
  return sure;
}

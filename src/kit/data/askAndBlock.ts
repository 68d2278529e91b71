import { setBlocked } from '@/core/contact';

import { confirm } from '../frames/Alert';

/** Blocks a user after asking for confirmation. Returns false if that was declined. */
export async function askAndBlock(user: number): Promise<boolean> {
  const sure = await confirm(
    'حظر المستخدم',
    'سيُخفى محتواه ومحادثاته عنك. يمكنك إلغاء الحظر من الإعدادات.',
    { action: 'حظر', danger: true },
  );
  if (sure) await setBlocked(user, true);
  return sure;
}

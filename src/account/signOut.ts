import { useSession } from '@/core/SessionProvider';
import { confirm } from '@/kit/frames/Alert';

/** Returns a function that asks for confirmation and signs out. Rejects if signing out failed. */
export function useSignOut(): () => Promise<void> {
  const logout = useSession((session) => session.logout);
  return async () => {
    const options = { action: 'تسجيل خروج', danger: true };
    if (!(await confirm('تسجيل الخروج', 'هل تريد الخروج من حسابك؟', options))) return;
    await logout();
  };
}

import { router } from 'expo-router';

import { useSession } from '@/core/SessionProvider';
import { Alert, confirm } from '@/kit/Alert';
import { MenuSection } from '@/kit/menu';
import { Tap } from '@/kit/primitives';
import { Screen } from '@/kit/Screen';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { useAction } from '@/kit/useAction';

import { DISPLAY } from '../profile/menu';

export function SettingsScreen() {
  const signedIn = useSession((session) => session.user !== null);
  return (
    <Screen title="الإعدادات">
      <MenuSection title="التفضيلات" items={[DISPLAY]} />
      {signedIn ? <DeleteAccount /> : null}
    </Screen>
  );
}

function DeleteAccount() {
  const deleteAccount = useSession((session) => session.deleteAccount);
  const { run, busy } = useAction({ alerts: true });

  async function remove() {
    const sure = await confirm(
      'حذف الحساب نهائيًا؟',
      'تُحذف إعلاناتك ومحادثاتك وبياناتك، ولا يمكن التراجع.',
      { action: 'حذف الحساب', danger: true },
    );
    if (!sure) return;
    const reference = await deleteAccount();
    router.replace('/welcome');
    Alert.alert('حُذف حسابك', reference && `رقم إيصال الحذف: ${reference}`);
  }

  return (
    <Tap busy={busy} onPress={() => void run(remove)} style={{ alignItems: 'center' }}>
      <Text color={colors.red}>حذف الحساب</Text>
    </Tap>
  );
}

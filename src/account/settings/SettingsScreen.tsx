/*
 * Shows the settings menu that fits the visitor, a button to the phone's own settings for this app
 * and, for members, the ways to leave: signing out and deleting the account. The session decides
 * what is visible. Deletion asks for confirmation, calls the server through the session and then
 * offers a receipt if a reference came back.
 */
import Settings from 'lucide-react-native/icons/settings';
import Trash from 'lucide-react-native/icons/trash-2';

import { useSession } from '@/core/SessionProvider';
import { API_URL } from '@/core/settings';
import { Button } from '@/kit/controls/Button';
import { card, IconTile, MenuSection } from '@/kit/controls/menu';
import { notifyError } from '@/kit/data/errors';
import { useAction } from '@/kit/data/useAction';
import { Alert, confirm } from '@/kit/frames/Alert';
import { Screen } from '@/kit/frames/Screen';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { links } from '@/platform/links';

import { useSignOut } from '../signOut';
import { settingsMenu } from './menu';

export function SettingsScreen() {
  // Reduced to a yes or no, since both the menu and the last part depend only on whether there is
  // a user.
  const signedIn = useSession((session) => session.user !== null);
  return (
    <Screen title="الإعدادات">
      <Box style={styles.head}>
        <IconTile Icon={Settings} tone="mint" size={48} />
        <Box style={styles.words}>
          <Text weight="bold" size={17}>
            اضبط تافريو على راحتك
          </Text>
          <Text color={colors.ink2}>حسابك، خصوصيتك، وتجربة التصفح.</Text>
        </Box>
      </Box>
      {settingsMenu(signedIn).map((section) => (
        <MenuSection key={section.title} {...section} />
      ))}
      <Button
        outline
        title="أذونات التطبيق وإشعارات الجهاز"
        onPress={() => void links.openAppSettings().catch(notifyError)}
      />
      {signedIn ? <SignOutAndDelete /> : null}
    </Screen>
  );
}

function SignOutAndDelete() {
  const signOut = useSignOut();
  const deleteAccount = useSession((session) => session.deleteAccount);
  // The two actions share this one helper. busyWith gets the same key as run, so each button shows
  // its own progress, and the keys must stay equal in both places.
  const { run, busyWith } = useAction({ alerts: true });

  async function remove() {
    const sure = await confirm(
      'حذف الحساب',
      'سيُحذف حسابك وإعلاناتك وبياناتك الشخصية نهائيًا. لا يمكن التراجع.',
      { action: 'حذف نهائيًا', danger: true },
    );
    // Declining ends the action normally, without an error, and nothing has been sent by then.
    if (!sure) return;
    const reference = await deleteAccount();
    // Without a reference there is no receipt to point to, so the alert is left out.
    if (reference) showReceipt(reference);
  }

  return (
    <>
      <Button
        outline
        title="تسجيل خروج"
        busy={busyWith('sign out')}
        onPress={() => void run('sign out', signOut)}
      />
      <Box style={styles.danger}>
        <Text weight="bold" color={colors.red}>
          إدارة الحساب
        </Text>
        <Text size={13} color={colors.ink2}>
          حذف الحساب نهائي. يمكنك تصدير بياناتك أولًا من الخصوصية والأمان.
        </Text>
        <Tap
          accessibilityLabel="حذف الحساب"
          busy={busyWith('delete')}
          onPress={() => void run('delete', remove)}
          style={styles.delete}
        >
          <Icon of={Trash} size={20} color={colors.red} />
          <Text weight="bold" color={colors.red}>
            حذف الحساب
          </Text>
        </Tap>
      </Box>
    </>
  );
}

/**
 * Uses no hook and no state of the screen, so it also works if SignOutAndDelete has already
 * vanished because the session has no user any more. The reference is shown as text, too, so it
 * can be noted without opening the page.
 */
const showReceipt = (reference: string) =>
  Alert.alert('إيصال حذف الحساب', reference, [
    { text: 'إغلاق', style: 'cancel' },
    {
      text: 'متابعة الإيصال',
      // Runs from a button of the alert, after the deletion has finished and outside its run.
      // Errors therefore need a handler of their own. A reference "R1" opens the path
      // /delete-account/receipt/R1 of the server.
      onPress: () =>
        void links.open(`${API_URL}/delete-account/receipt/${reference}`).catch(notifyError),
    },
  ]);

/**
 * The shared card style is spread first, so that the border colour and padding named after it take
 * effect.
 */
const styles = {
  head: { ...card, flexDirection: 'row', alignItems: 'center', gap: 14, padding: 16 },
  words: { flex: 1 },
  danger: { ...card, borderColor: colors.redSoft, padding: 16, gap: 8 },
  delete: { flexDirection: 'row', gap: 10 },
} as const;

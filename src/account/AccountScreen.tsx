/*
 * Shows the account tab: profile, activity links, sign-out and deletion for a signed-in user, and
 * below them settings for language, appearance and text size. The settings stand outside the
 * AuthGate, so they don't depend on a user. Sign-out and deletion go through one useAction, which
 * shows failures as alerts and tracks what is busy by key. The settings bypass it and report their
 * failures with notifyError.
 */
import { router } from 'expo-router';
import Heart from 'lucide-react-native/icons/heart';
import Megaphone from 'lucide-react-native/icons/megaphone';
import Search from 'lucide-react-native/icons/search';
import type { ReactNode } from 'react';

import { useSession } from '@/core/SessionProvider';
import type { SessionUser } from '@/core/wire/user';
import { Alert, confirm } from '@/kit/Alert';
import { Avatar } from '@/kit/Avatar';
import { Button } from '@/kit/Button';
import { Choices } from '@/kit/Choice';
import { notifyError } from '@/kit/errors';
import { MenuSection } from '@/kit/menu';
import { Box, Tap } from '@/kit/primitives';
import { Screen } from '@/kit/Screen';
import { SectionTitle } from '@/kit/SectionTitle';
import { AuthGate } from '@/kit/states';
import { Text } from '@/kit/Text';
import { appearancePref, chooseAppearance, colors } from '@/kit/theme';
import { useAction } from '@/kit/useAction';
import { setPreferences, usePreferences } from '@/locale/preferences';

import { LANGUAGES, useLanguage } from './language';

/**
 * The values go to chooseAppearance as they are, and `as const` keeps them literal types instead
 * of plain strings.
 */
const APPEARANCES = [
  { value: 'light', label: 'فاتح' },
  { value: 'dark', label: 'داكن' },
  { value: 'system', label: 'مثل الهاتف' },
] as const;

/**
 * The values are the booleans of the preference largeText, so the choice is stored without
 * conversion.
 */
const TEXT_SIZES = [
  { value: false, label: 'عادي' },
  { value: true, label: 'كبير' },
];

export function AccountScreen() {
  // Selects just the user, and passes it down as a prop, so Account can rely on a user that isn't
  // null.
  const user = useSession((session) => session.user);
  return (
    <Screen title="حسابي" back={false}>
      <AuthGate>{user && <Account user={user} />}</AuthGate>
      <AppSettings />
    </Screen>
  );
}

function Account({ user }: { user: SessionUser }) {
  const logout = useSession((session) => session.logout);
  const deleteAccount = useSession((session) => session.deleteAccount);
  // One runner serves both buttons. The keys 'out' and 'delete' tell busyWith which of them shows
  // its busy state.
  const { run, busyWith } = useAction({ alerts: true });

  async function signOut() {
    // Awaited before the navigation: if logout fails, the user stays here and run shows the alert.
    await logout();
    router.replace('/welcome');
  }

  async function remove() {
    const sure = await confirm(
      'حذف الحساب نهائيًا؟',
      'تُحذف إعلاناتك ومحادثاتك وبياناتك، ولا يمكن التراجع.',
      { action: 'حذف الحساب', danger: true },
    );
    // A declined confirmation ends the action normally, without an error or a navigation.
    if (!sure) return;
    const reference = await deleteAccount();
    // Runs after the deletion has succeeded; a failure leaves the user on this screen. replace,
    // unlike push, leaves no account screen to go back to.
    router.replace('/welcome');
    // The receipt number goes in the message. Without a reference, the alert has just its title.
    Alert.alert('حُذف حسابك', reference && `رقم إيصال الحذف: ${reference}`);
  }

  return (
    <>
      <Box style={{ flexDirection: 'row', alignItems: 'center', gap: 14 }}>
        <Avatar name={user.name} image={user.avatar} size={60} />
        <Box style={{ flex: 1, gap: 2 }}>
          <Text userContent size={18} weight="bold">
            {user.name}
          </Text>
          <Text userContent color={colors.ink2}>
            {user.phone}
          </Text>
        </Box>
      </Box>
      <MenuSection
        title="نشاطي"
        items={[
          { title: 'إعلاناتي', Icon: Megaphone, path: '/(tabs)/my-ads' },
          { title: 'المحفوظات', Icon: Heart, tone: 'red', path: '/favorites' },
          { title: 'عمليات البحث المحفوظة', Icon: Search, tone: 'mint', path: '/saved-searches' },
        ]}
      />
      <Button
        title="تسجيل الخروج"
        outline
        busy={busyWith('out')}
        onPress={() => void run('out', signOut)}
      />
      <Tap
        busy={busyWith('delete')}
        onPress={() => void run('delete', remove)}
        style={{ alignItems: 'center' }}
      >
        <Text color={colors.red}>حذف الحساب</Text>
      </Tap>
    </>
  );
}

function AppSettings() {
  const { language, choose } = useLanguage();
  // Selecting this one preference renders the settings again when it changes, which moves the mark
  // to the new size.
  const largeText = usePreferences((preferences) => preferences.largeText);
  return (
    <>
      <Setting title="اللغة">
        <Choices items={LANGUAGES} value={language} onChange={choose} />
      </Setting>
      <Setting title="المظهر">
        <Choices
          items={APPEARANCES}
          value={appearancePref}
          onChange={(next) => {
            // chooseAppearance is called without await, so a try block catches what it throws.
            // setPreferences below returns a promise and needs catch instead.
            try {
              chooseAppearance(next);
            } catch (failure) {
              notifyError(failure);
            }
          }}
        />
      </Setting>
      <Setting title="حجم النص">
        <Choices
          items={TEXT_SIZES}
          value={largeText}
          onChange={(next) => void setPreferences({ largeText: next }).catch(notifyError)}
        />
      </Setting>
    </>
  );
}

/**
 * A heading over its control, with the same gap for all three settings.
 */
function Setting({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Box style={{ gap: 8 }}>
      <SectionTitle title={title} />
      {children}
    </Box>
  );
}

/*
 * Puts the account page together for guests and signed-in users. The gate chooses between the two,
 * and the signed-in page combines the session's user with details, numbers and email that load
 * separately. From these it derives the missing steps and the menu, then passes the results down
 * to components that mostly just draw them. The header, the numbers and the first menu section
 * come at once; the rest follows after a short delay.
 */
import LogOut from 'lucide-react-native/icons/log-out';

import { useCapabilities } from '@/core/capabilities';
import { useSession } from '@/core/SessionProvider';
import type { SessionUser } from '@/core/wire/user';
import { card, menuHeight, MenuSection } from '@/kit/controls/menu';
import { LazyPart } from '@/kit/data/lazy';
import { AuthGate } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useAfterDelay } from '@/kit/data/useAfterDelay';
import { useCheckVerified } from '@/kit/data/useCheckVerified';
import { Screen } from '@/kit/frames/Screen';
import { Icon } from '@/kit/look/Icon';
import { Logo } from '@/kit/look/marks';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';
import { usePreferences } from '@/locale/preferences';
import { appVersion } from '@/platform/appVersion';

import { useSignOut } from '../signOut';
import { GuestProfile } from './GuestProfile';
import { accountMenu, guestMenu } from './menu';
import { profileSteps } from './model';
import { ProfileCompletion } from './ProfileCompletion';
import { ProfileHeader } from './ProfileHeader';
import { ProfileStats } from './ProfileStats';
import { useProfileData } from './useProfileData';

export function ProfileScreen() {
  // Reading only the user keeps the page independent of other changes in the session.
  const user = useSession((session) => session.user);
  return (
    <Screen title="حسابي" back={false}>
      <AuthGate guest={<Guest />}>{user ? <Account user={user} /> : null}</AuthGate>
    </Screen>
  );
}

/**
 * Shows the guest's introduction, menu and footer without loading any account data.
 */
function Guest() {
  return (
    <>
      <GuestProfile />
      {guestMenu().map((section) => (
        <MenuSection key={section.title} {...section} />
      ))}
      <BrandFooter />
    </>
  );
}

/**
 * The card with missing steps has three cases. With details it is shown; while they load, an
 * invisible copy holds its space if steps are expected; if loading failed, neither appears,
 * because the steps can't be judged without the details.
 */
function Account({ user }: { user: SessionUser }) {
  // Lets a user who was verified elsewhere lose the request for it once the app returns to the
  // foreground.
  useCheckVerified();
  const capabilities = useCapabilities();
  const market = usePreferences((preferences) => preferences.market);
  const { details, detailsLoading, stats, email, businessKind } = useProfileData(user);
  // Uses || because an empty path in the details should also fall back to the account's picture.
  const avatar = details?.avatar || user.avatar;
  // Works without details too, from the user, picture and market. The invisible copy is drawn from
  // this early list, so it is about as tall as the real card.
  const steps = profileSteps(user, details, avatar, market);
  // Most missing steps are known before the server replies, so their space is reserved.
  const expectsSteps = steps.some(({ key, done }) => !done && key !== 'bio');
  // The first section is separated because it doesn't wait for the delay. It would be undefined if
  // the menu were empty.
  const [firstSection, ...otherSections] = accountMenu(stats, capabilities);
  // Once true, the other sections are mounted lazily. Each placeholder has the height of its
  // section's menu, so the content below keeps its position.
  const showsRest = useAfterDelay();

  return (
    <>
      <ProfileHeader
        user={user}
        avatar={avatar}
        headline={details?.headline ?? ''}
        email={email}
        businessKind={businessKind}
      />
      <ProfileStats stats={stats} userId={user.id} />
      {details ? <ProfileCompletion steps={steps} /> : null}
      {!details && detailsLoading && expectsSteps ? (
        <Box aria-hidden pointerEvents="none" style={styles.held}>
          <Box style={styles.unseen}>
            <ProfileCompletion steps={steps} />
          </Box>
        </Box>
      ) : null}
      {firstSection ? <MenuSection {...firstSection} /> : null}
      {showsRest ? (
        <>
          {otherSections.map((section) => (
            <LazyPart key={section.title} placeholderStyle={{ height: menuHeight(section.items) }}>
              <MenuSection {...section} />
            </LazyPart>
          ))}
          <SignOut />
          <BrandFooter />
        </>
      ) : null}
    </>
  );
}

/**
 * A component of its own, so the busy state of signing out redraws this button and not the whole
 * page.
 */
function SignOut() {
  const signOut = useSignOut();
  const { run, busy } = useAction({ alerts: true });
  return (
    <Tap
      accessibilityLabel="تسجيل خروج"
      busy={busy}
      onPress={() => void run(signOut)}
      style={styles.signOut}
    >
      <Icon of={LogOut} size={20} color={colors.red} />
      <Text weight="bold" size={15} color={colors.red}>
        تسجيل خروج
      </Text>
    </Tap>
  );
}

function BrandFooter() {
  const { name, code } = appVersion;
  // Name 2.4.0 with code 31 gives "2.4.0 (31)", and without a code just "2.4.0". An empty name
  // hides the line, even if there is a code.
  const version = name && (code ? `${name} (${code})` : name);
  return (
    <Box style={styles.footer}>
      <Logo />
      <Text size={12} color={colors.ink3} numberOfLines={1}>
        كل ما تبحث عنه قريب منك
      </Text>
      {version ? (
        <Text size={12} color={colors.ink3}>
          {`الإصدار ${ltr(version)}`}
        </Text>
      ) : null}
    </Box>
  );
}

/**
 * Zero opacity hides the copied steps but keeps their layout, so only an empty card is seen. It
 * wouldn't stop presses or screen readers, which is why the box around it turns both off.
 */
const styles = {
  held: { borderRadius: card.borderRadius, backgroundColor: card.backgroundColor },
  unseen: { opacity: 0 },
  signOut: {
    ...card,
    minHeight: 52,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 10,
    borderColor: colors.redSoft,
  },
  footer: { alignItems: 'center', gap: 4, paddingTop: 8 },
} as const;

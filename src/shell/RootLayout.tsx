import { router, Stack, useNavigationContainerRef, usePathname, useSegments } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';

import { isClosedPreviewRoute } from '@/core/build';
import { useSession } from '@/core/SessionProvider';
import { API_URL } from '@/core/settings';
import { ScreenStatusBar } from '@/kit/frames/ScreenStatusBar';
import { useSidePadding } from '@/kit/frames/useSidePadding';
import { useReducedMotion } from '@/kit/look/motion';
import { RenderRequests } from '@/kit/look/pressOrder';
import { recordTouch } from '@/kit/look/primitives';
import { colors, statusBarStyle } from '@/kit/look/theme';
import { ListingPrerender } from '@/listing/page/ListingPrerender';
import { layoutDirection } from '@/platform/direction';

import { AppServices } from './AppServices';
import { completeFirstEntry } from './firstEntry';
import { returnHome } from './GoHome';
import { connectScreens } from './navigation';
import { guardedScreen } from './ScreenGuard';

export { ErrorPage } from './ErrorPage';

export function RootLayout() {
  return (
    <>
      <ScreenStatusBar style={statusBarStyle} />
      <Screens />
      <AppServices />
      <ListingPrerender />
      <RenderRequests />
    </>
  );
}

function Screens() {
  const mode = useSession((session) => session.mode);
  const accountChanges = useSession((session) => session.accountChanges);
  const reducedMotion = useReducedMotion();
  const sidePadding = useSidePadding();
  useRedirects();
  const screens = useNavigationContainerRef();
  useEffect(() => connectScreens(screens), [screens]);
  useEffect(completeFirstEntry, []);
  return (
    <View style={[styles.screens, sidePadding]} onTouchEnd={recordTouch}>
      <Stack
        // A new key removes all screens: an account must not see another account's screens.
        key={`${mode}:${accountChanges}:${API_URL}`}
        screenLayout={guardedScreen}
        screenOptions={{
          headerShown: false,
          // Without this, screens turn with the phone once any screen has allowed it.
          orientation: 'portrait_up',
          contentStyle: { backgroundColor: colors.bg },
          animation: reducedMotion ? 'none' : slideFromEnd(),
        }}
      />
    </View>
  );
}

const styles = { screens: { flex: 1, backgroundColor: colors.bg } } as const;

/** New screens slide in from the right, in Arabic from the left. */
function slideFromEnd() {
  return layoutDirection.isRtl() ? 'slide_from_left' : 'slide_from_right';
}

/** Screens a newcomer may see before the welcome screen is done. */
const OPEN_BEFORE_INTRO = ['welcome', 'auth', 'info', 'auth-callback', 'email-recovery'];

function useRedirects() {
  const onboarded = useSession((session) => session.onboarded);
  const pathname = usePathname();
  /** Undefined until the router has read the link that opened the app. */
  const [segment] = useSegments() as string[];
  const screens = useNavigationContainerRef();
  useEffect(() => {
    if (!onboarded && segment && !OPEN_BEFORE_INTRO.includes(segment)) router.replace('/welcome');
  }, [onboarded, segment]);
  useEffect(() => {
    if (isClosedPreviewRoute(pathname)) returnHome(screens);
  }, [pathname, screens]);
}

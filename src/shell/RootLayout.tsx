import { Stack, router, usePathname, useSegments } from 'expo-router';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { isClosedPreviewRoute } from '@/core/build';
import { SessionProvider, useSession } from '@/core/SessionProvider';
import { API_URL } from '@/core/settings';
import { updatesSupported } from '@/core/update';
import { ScreenStatusBar } from '@/kit/ScreenStatusBar';
import { useReducedMotion } from '@/kit/motion';
import { colors, statusBarStyle } from '@/kit/theme';
import { useInboxNotifications } from '@/notifications/inbox';
import { usePushRegistration } from '@/notifications/push';
import { layoutDirection, LayoutRoot } from '@/platform/direction';
import { useAppFonts } from '@/platform/fonts';
import { splash } from '@/platform/splash';

import { BrandOverlay } from './BrandOverlay';
import { sessionLinks } from './compose';
import { guarded } from './ScreenGuard';
import { UpdatePopup } from './UpdatePrompt';

export { ErrorPage } from './ErrorPage';

/** Screens a newcomer may see before the welcome screen is done. */
const OPEN_BEFORE_INTRO = ['welcome', 'auth', 'info', 'auth-callback', 'email-recovery'];

splash.keep();

export function RootLayout() {
  return (
    <SafeAreaProvider>
      <LayoutRoot>
        <SessionProvider links={sessionLinks}>
          <Root />
        </SessionProvider>
      </LayoutRoot>
    </SafeAreaProvider>
  );
}

function Root() {
  const { ready, onboarded, user, mode } = useSession();
  const pathname = usePathname();
  const reducedMotion = useReducedMotion();
  const fontsReady = useAppFonts();
  const [overlay, setOverlay] = useState(true);
  const shown = ready && fontsReady;
  const live = mode === 'live';

  usePushRegistration(ready ? user?.id : undefined, live);
  useInboxNotifications({ ready: shown, onboarded, userId: user?.id, live, pathname });
  useRedirects(shown, onboarded, pathname);

  if (!shown) return null;
  return (
    <>
      <ScreenStatusBar style={statusBarStyle} />
      <Stack
        // An account never sees another's screens: the whole stack goes with it.
        key={`${mode}:${user?.id ?? 'guest'}:${API_URL}`}
        screenLayout={guarded}
        screenOptions={{
          headerShown: false,
          contentStyle: { backgroundColor: colors.bg },
          animation: reducedMotion
            ? 'none'
            : layoutDirection.isRtl()
              ? 'slide_from_left'
              : 'slide_from_right',
        }}
      />
      <UpdatePopup
        enabled={updatesSupported(live)}
        suppressed={overlay}
        pathname={pathname}
        account={user?.id ?? null}
      />
      {overlay && <BrandOverlay onDone={() => setOverlay(false)} />}
    </>
  );
}

function useRedirects(shown: boolean, onboarded: boolean, pathname: string) {
  const [first = ''] = useSegments();
  useEffect(() => {
    if (shown && !onboarded && !OPEN_BEFORE_INTRO.includes(first)) router.replace('/welcome');
  }, [shown, onboarded, first]);
  useEffect(() => {
    if (shown && isClosedPreviewRoute(pathname)) router.replace('/');
  }, [shown, pathname]);
}

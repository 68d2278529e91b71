import { Stack, router, usePathname, useSegments } from 'expo-router';
import { useEffect, useState } from 'react';

import { isClosedPreviewRoute } from '@/core/build';
import { SessionProvider, useSession } from '@/core/SessionProvider';
import { API_URL } from '@/core/settings';
import { ScreenStatusBar } from '@/kit/ScreenStatusBar';
import { useReducedMotion } from '@/kit/motion';
import { colors, statusBarStyle } from '@/kit/theme';
import { layoutDirection, LayoutRoot } from '@/platform/direction';
import { fonts } from '@/platform/fonts';
import { splash } from '@/platform/splash';

import { Background } from './Background';
import { BrandOverlay } from './BrandOverlay';
import { session } from './compose';
import { guarded } from './ScreenGuard';

export { ErrorPage } from './ErrorPage';

splash.keep();

export function RootLayout() {
  return (
    <LayoutRoot>
      <SessionProvider session={session}>
        <Root />
      </SessionProvider>
    </LayoutRoot>
  );
}

/** The brand is on screen first; the first screen is made behind it. */
function Root() {
  const ready = useSession(({ ready }) => ready);
  const fontsSettled = fonts.useSettled();
  const [brand, setBrand] = useState<'coming' | 'shown' | 'gone'>('coming');

  if (!ready || !fontsSettled) return null;
  return (
    <>
      <ScreenStatusBar style={statusBarStyle} />
      {brand !== 'coming' && (
        <>
          <Screens />
          <Background quiet={brand !== 'gone'} />
        </>
      )}
      {brand !== 'gone' && (
        <BrandOverlay onShown={() => setBrand('shown')} onDone={() => setBrand('gone')} />
      )}
    </>
  );
}

function Screens() {
  const mode = useSession((session) => session.mode);
  const userId = useSession((session) => session.user?.id);
  const reducedMotion = useReducedMotion();
  useRedirects();
  return (
    <Stack
      // An account never sees another's screens: the whole stack goes with it.
      key={`${mode}:${userId ?? 'guest'}:${API_URL}`}
      screenLayout={guarded}
      screenOptions={{
        headerShown: false,
        contentStyle: { backgroundColor: colors.bg },
        animation: reducedMotion ? 'none' : slideFromEnd(),
      }}
    />
  );
}

/** New screens come from where reading ends. */
function slideFromEnd() {
  return layoutDirection.isRtl() ? 'slide_from_left' : 'slide_from_right';
}

/** Screens a newcomer may see before the welcome screen is done. */
const OPEN_BEFORE_INTRO = ['welcome', 'auth', 'info', 'auth-callback', 'email-recovery'];

function useRedirects() {
  const onboarded = useSession((session) => session.onboarded);
  const pathname = usePathname();
  const [first = ''] = useSegments();
  useEffect(() => {
    if (!onboarded && !OPEN_BEFORE_INTRO.includes(first)) router.replace('/welcome');
  }, [onboarded, first]);
  useEffect(() => {
    if (isClosedPreviewRoute(pathname)) router.replace('/');
  }, [pathname]);
}

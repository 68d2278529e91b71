import { useDeferredValue } from 'react';

import { SessionProvider, useSession } from '@/core/SessionProvider';
import { LayoutRoot } from '@/platform/direction';
import { fonts } from '@/platform/fonts';
import { splash } from '@/platform/splash';

import { BrandOverlay } from './BrandOverlay';
import { session } from './compose';
import { useOpening } from './opening';
import { Router } from './Router';

splash.keep();

export function App() {
  return (
    <LayoutRoot>
      <SessionProvider session={session}>
        <Opening />
      </SessionProvider>
    </LayoutRoot>
  );
}

/**
 * The brand is on screen as soon as the phone's own copies and the fonts are read. The router and its
 * hundred routes cost a cheap phone half a second: they are built behind it.
 */
function Opening() {
  const ready = useSession((session) => session.ready);
  const fontsSettled = fonts.useSettled();
  const { stage, next } = useOpening();
  // In small steps: the brand keeps moving, and what home has asked for arrives in between.
  const routed = useDeferredValue(stage !== 'brand');
  if (!ready || !fontsSettled) return null;
  return (
    <>
      {routed && <Router />}
      {(stage !== 'open' || !routed) && (
        <BrandOverlay onShown={() => next('building')} onDone={() => next('open')} />
      )}
    </>
  );
}

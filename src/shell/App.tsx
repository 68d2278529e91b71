import { useEffect, useState } from 'react';

import { onceFinished } from '@/core/unfinished';
import { SessionProvider, useSession } from '@/core/SessionProvider';
import { appActivity } from '@/platform/appState';
import { LayoutRoot } from '@/platform/direction';
import { fonts } from '@/platform/fonts';
import { pressAsOnPhone } from '@/platform/press';
import { reloadApp } from '@/platform/reload';
import { splash } from '@/platform/splash';

import { BrandOverlay } from './BrandOverlay';
import { session } from './compose';
import { endBrand, useBrand } from './opening';
import { Router } from './Router';

splash.keep();
void fonts.load();
pressAsOnPhone();

export function App() {
  useEffect(enterWindow, []);
  useEffect(noticeTravels, []);
  return (
    <LayoutRoot>
      <SessionProvider session={session}>
        <Opening />
      </SessionProvider>
    </LayoutRoot>
  );
}

let windows = 0;

/**
 * When its letters or its language change, a phone draws the app in a new window before it closes the
 * old one. The phone's pickers don't follow: only a new start opens them there.
 */
function enterWindow() {
  if (windows++) onceFinished(startAnew);
  return () => void windows--;
}

const MONTH_MS = 30 * 24 * 60 * 60_000;

/** Zones that show all of them alike differ in name only. */
const moments = Array.from({ length: 12 }, (_, month) => Date.now() + month * MONTH_MS);

function shownTimes(): string {
  const options = { day: 'numeric', hour: 'numeric', minute: 'numeric' } as const;
  // Made anew each time: it keeps to the zone that it was made in.
  const writer = new Intl.DateTimeFormat('en-US', options);
  return moments.map((moment) => writer.format(moment)).join();
}

/** The phone's engine reckons times in the zone that the app has started in, also after a flight. */
const started = shownTimes();

function noticeTravels() {
  const look = () => {
    if (shownTimes() !== started) onceFinished(startAnew);
  };
  // Left by the way back, the app runs on without a window, and this window may be a later one.
  look();
  return appActivity.onActive(look);
}

const startAnew = () => void reloadApp('A new window or zone').catch(() => undefined);

/**
 * Shows the brand as soon as the session's stored copies and the fonts are read, and builds the router
 * and the first screen behind it: that takes a cheap phone a second.
 */
function Opening() {
  const ready = useSession((session) => session.ready);
  const started = fonts.useSettled() && ready;
  const branded = useBrand() && started;
  const [building, setBuilding] = useState(false);
  const build = () => setBuilding(true);

  useEffect(() => {
    if (!started || branded) return;
    // In a step of its own, so that the screen is painted before its effects run.
    const timer = setTimeout(build);
    return () => clearTimeout(timer);
  }, [started, branded]);

  const seen = branded || building;
  useEffect(() => {
    if (seen) splash.hide();
  }, [seen]);

  return (
    <>
      {building ? <Router /> : null}
      {branded ? <BrandOverlay onShown={build} onDone={endBrand} /> : null}
    </>
  );
}

import { useEffect, useState } from 'react';

import { SessionProvider, useSession } from '@/core/SessionProvider';
import { onceFinished } from '@/core/unfinished';
import { appActivity } from '@/platform/appState';
import { LayoutRoot } from '@/platform/direction';
import { fonts } from '@/platform/fonts';
import { pressAsOnPhone } from '@/platform/press';
import { reloadApp } from '@/platform/reload';
import { splash } from '@/platform/splash';

import { session } from './compose';
import { Router } from './Router';
import { StartLogo } from './StartLogo';
import { endStartLogo, useStartLogoShown } from './useStartLogoShown';

splash.keep();
void fonts.load();
pressAsOnPhone();

export function App() {
  useEffect(restartInNewWindow, []);
  useEffect(restartInNewZone, []);
  return (
    <LayoutRoot>
      <SessionProvider session={session}>
        <Opening />
      </SessionProvider>
    </LayoutRoot>
  );
}

let windowCount = 0;

/**
 * When the font size or the system language changes, Android opens a new window and only then closes the old
 * one. Date and file pickers don't open in the new one until the app restarts.
 */
function restartInNewWindow() {
  windowCount++;
  if (windowCount > 1) onceFinished(restart);
  return () => void windowCount--;
}

const MONTH_MS = 30 * 24 * 60 * 60_000;

/** One moment in each of twelve months. Time zones whose clocks agree at all of them count as equal. */
const moments = Array.from({ length: 12 }, (_, month) => Date.now() + month * MONTH_MS);

function clockTimes(): string {
  const options = { day: 'numeric', hour: 'numeric', minute: 'numeric' } as const;
  // A formatter keeps the time zone that it was created in.
  const formatter = new Intl.DateTimeFormat('en-US', options);
  return moments.map((moment) => formatter.format(moment)).join();
}

/** The clock times at the app's start. `Date` keeps that time zone even if the phone's changes. */
const timesAtStart = clockTimes();

function restartInNewZone() {
  const check = () => {
    if (clockTimes() !== timesAtStart) onceFinished(restart);
  };
  // The back button closes the window, but not the app. The zone may have changed before this window opened.
  check();
  return appActivity.onActive(check);
}

const restart = () => void reloadApp('A new window or zone').catch(() => undefined);

/** Shows the brand once the session and the fonts are loaded, and builds the first screen behind it. */
function Opening() {
  const ready = useSession((session) => session.ready);
  const isLoaded = fonts.useSettled() && ready;
  const showsLogo = useStartLogoShown() && isLoaded;
  const [showsRouter, setShowsRouter] = useState(false);
  const showRouter = () => setShowsRouter(true);

  useEffect(() => {
    if (!isLoaded || showsLogo) return;
    // The timer lets React render the first screen in a task of its own, and paint it before its effects run.
    const timer = setTimeout(showRouter);
    return () => clearTimeout(timer);
  }, [isLoaded, showsLogo]);

  const hasContent = showsLogo || showsRouter;
  useEffect(() => {
    if (hasContent) splash.hide();
  }, [hasContent]);

  return (
    <>
      {showsRouter ? <Router /> : null}
      {showsLogo ? <StartLogo onShown={showRouter} onDone={endStartLogo} /> : null}
    </>
  );
}

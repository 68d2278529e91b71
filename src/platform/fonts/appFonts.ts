import { Tajawal_400Regular } from '@expo-google-fonts/tajawal/400Regular';
import { Tajawal_500Medium } from '@expo-google-fonts/tajawal/500Medium';
import { Tajawal_700Bold } from '@expo-google-fonts/tajawal/700Bold';
import { Tajawal_800ExtraBold } from '@expo-google-fonts/tajawal/800ExtraBold';
import { useEffect, useState } from 'react';

import type { AppFonts } from './types';

/** If the fonts take longer, the app opens with the system's font, and changes to its own once they load. */
const TIMEOUT_MS = 3000;

const faces = { Tajawal_400Regular, Tajawal_500Medium, Tajawal_700Bold, Tajawal_800ExtraBold };

/** Loads the fonts once. If one of them fails to load, its text appears in the system's font. */
export function appFonts(loadFace: (name: string, file: number) => Promise<unknown>): AppFonts {
  let loading: Promise<unknown> | undefined;
  let areSettled = false;

  async function loadAll() {
    const loads = Object.entries(faces).map(([name, file]) => loadFace(name, file));
    const timeout = new Promise((resolve) => setTimeout(resolve, TIMEOUT_MS));
    await Promise.race([Promise.allSettled(loads), timeout]);
    areSettled = true;
  }
  const load = () => (loading ??= loadAll());

  return {
    load,
    useSettled() {
      const [isSettled, setIsSettled] = useState(areSettled);
      useEffect(() => {
        if (!isSettled) void load().then(() => setIsSettled(true));
      }, [isSettled]);
      return isSettled;
    },
  };
}

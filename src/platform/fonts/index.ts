import { Tajawal_400Regular } from '@expo-google-fonts/tajawal/400Regular';
import { Tajawal_500Medium } from '@expo-google-fonts/tajawal/500Medium';
import { Tajawal_700Bold } from '@expo-google-fonts/tajawal/700Bold';
import { Tajawal_800ExtraBold } from '@expo-google-fonts/tajawal/800ExtraBold';
import { isLoaded, loadAsync } from 'expo-font';
import { useEffect, useState } from 'react';

import type { UseAppFonts } from './types';

const faces = { Tajawal_400Regular, Tajawal_500Medium, Tajawal_700Bold, Tajawal_800ExtraBold };

export const useAppFonts: UseAppFonts = () => {
  const [done, setDone] = useState(() => Object.keys(faces).every(isLoaded));

  useEffect(() => {
    if (done) return;
    const loads = Object.entries(faces).map(([name, face]) => loadAsync({ [name]: face }));
    void Promise.allSettled(loads).then(() => setDone(true));
  }, [done]);

  return done;
};

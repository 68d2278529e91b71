import type { ReactNode } from 'react';

import { Choices } from '@/kit/Choice';
import { notifyError } from '@/kit/errors';
import { Box } from '@/kit/primitives';
import { Screen } from '@/kit/Screen';
import { SectionTitle } from '@/kit/SectionTitle';
import { appearancePref, chooseAppearance } from '@/kit/theme';
import { setPreferences, usePreferences } from '@/locale/preferences';

import { LANGUAGES, useLanguage } from '../language';

const APPEARANCES = [
  { value: 'light', label: 'فاتح' },
  { value: 'dark', label: 'داكن' },
  { value: 'system', label: 'مثل الهاتف' },
] as const;

const TEXT_SIZES = [
  { value: false, label: 'عادي' },
  { value: true, label: 'كبير' },
];

/** How the app speaks and looks. */
export function PreferencesScreen() {
  const { language, choose } = useLanguage();
  const largeText = usePreferences((preferences) => preferences.largeText);
  return (
    <Screen title="اللغة والعرض">
      <Setting title="اللغة">
        <Choices items={LANGUAGES} value={language} onChange={choose} />
      </Setting>
      <Setting title="المظهر">
        <Choices
          items={APPEARANCES}
          value={appearancePref}
          onChange={(next) => {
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
    </Screen>
  );
}

function Setting({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Box style={{ gap: 8 }}>
      <SectionTitle title={title} />
      {children}
    </Box>
  );
}

import type { ReactNode } from 'react';

import { setPreferences, usePreferences } from '@/locale/preferences';

import { SectionTitle } from '../content/SectionTitle';
import { Choices } from '../controls/Choice';
import { Screen } from '../frames/Screen';
import { Box } from '../look/primitives';
import { appearancePref, chooseAppearance, type Appearance } from '../look/theme';
import { ButtonShow, ChoiceShow, FieldShow } from './controls';
import { FormShow } from './forms';
import { ListShow } from './lists';
import { ImageShow, MarkShow, PersonShow, PillShow } from './marks';
import { PanelShow } from './panels';
import { StateShow } from './states';
import { ColorShow, TextShow } from './texts';

/** Shows every component of the kit in each of its states, for developers. */
export function GalleryScreen() {
  return (
    <Screen title="معرض الواجهة">
      <Settings />
      <Section title="النصوص">
        <TextShow />
      </Section>
      <Section title="الألوان">
        <ColorShow />
      </Section>
      <Section title="الأزرار">
        <ButtonShow />
      </Section>
      <Section title="الخانات">
        <FieldShow />
      </Section>
      <Section title="الاختيارات">
        <ChoiceShow />
      </Section>
      <Section title="النماذج">
        <FormShow />
      </Section>
      <Section title="الشارات">
        <PillShow />
      </Section>
      <Section title="الأشخاص والتقييم">
        <PersonShow />
      </Section>
      <Section title="العلامات">
        <MarkShow />
      </Section>
      <Section title="الصور">
        <ImageShow />
      </Section>
      <Section title="القوائم والتنبيهات">
        <PanelShow />
      </Section>
      <Section title="حالات الشاشة">
        <StateShow />
      </Section>
      <Section title="القوائم">
        <ListShow />
      </Section>
    </Screen>
  );
}

function Settings() {
  const language = usePreferences((preferences) => preferences.language);
  const largeText = usePreferences((preferences) => preferences.largeText);
  return (
    <Box style={styles.section}>
      <Choices
        label="اللغة"
        value={language}
        items={LANGUAGES}
        onChange={(next) => void setPreferences({ language: next })}
      />
      <Choices
        label="المظهر"
        value={appearancePref}
        items={APPEARANCES}
        onChange={chooseAppearance}
      />
      <Choices
        label="حجم النص"
        value={largeText}
        items={SIZES}
        onChange={(next) => void setPreferences({ largeText: next })}
      />
    </Box>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Box style={styles.section}>
      <SectionTitle title={title} />
      {children}
    </Box>
  );
}

const LANGUAGES = [
  { value: 'ar', label: 'العربية' },
  { value: 'en', label: 'English' },
] as const;

const APPEARANCES: { value: Appearance; label: string }[] = [
  { value: 'light', label: 'فاتح' },
  { value: 'dark', label: 'داكن' },
  { value: 'system', label: 'حسب الهاتف' },
];

const SIZES = [
  { value: false, label: 'عادي' },
  { value: true, label: 'كبير' },
];

const styles = { section: { gap: 12 } } as const;

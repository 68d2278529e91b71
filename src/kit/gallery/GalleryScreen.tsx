import type { ReactNode } from 'react';

import { setPreferences, usePreferences } from '@/locale/preferences';

import { SectionTitle } from '../content/SectionTitle';
import { Choices } from '../controls/Choice';
import { Screen } from '../frames/Screen';
import { Box } from '../look/primitives';
import { appearancePref, chooseAppearance, type Appearance } from '../look/theme';
import { ButtonExamples, ChoiceExamples, FieldExamples } from './controls';
import { FormExamples } from './forms';
import { ListExamples } from './lists';
import { ImageExamples, MarkExamples, PersonExamples, PillExamples } from './marks';
import { PanelExamples } from './panels';
import { StateExamples } from './states';
import { ColorExamples, TextExamples } from './texts';

/** Shows every component of the kit in each of its states, for developers. */
export function GalleryScreen() {
  return (
    <Screen title="معرض الواجهة">
      <Settings />
      <Section title="النصوص">
        <TextExamples />
      </Section>
      <Section title="الألوان">
        <ColorExamples />
      </Section>
      <Section title="الأزرار">
        <ButtonExamples />
      </Section>
      <Section title="الخانات">
        <FieldExamples />
      </Section>
      <Section title="الاختيارات">
        <ChoiceExamples />
      </Section>
      <Section title="النماذج">
        <FormExamples />
      </Section>
      <Section title="الشارات">
        <PillExamples />
      </Section>
      <Section title="الأشخاص والتقييم">
        <PersonExamples />
      </Section>
      <Section title="العلامات">
        <MarkExamples />
      </Section>
      <Section title="الصور">
        <ImageExamples />
      </Section>
      <Section title="القوائم والتنبيهات">
        <PanelExamples />
      </Section>
      <Section title="حالات الشاشة">
        <StateExamples />
      </Section>
      <Section title="القوائم">
        <ListExamples />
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

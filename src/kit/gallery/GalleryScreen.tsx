/*
 * Lays out one scrolling catalogue of interface examples under titled sections, with three
 * settings on top. The examples come from sibling modules and keep their own state, so this screen
 * passes them nothing. The settings change the app's real language, appearance and text size,
 * which lets a developer look at the same examples under each combination. The option lists stand
 * below the components that use them, which works because they are read at render time, after the
 * whole module has run.
 */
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
      <GallerySection title="النصوص">
        <TextExamples />
      </GallerySection>
      <GallerySection title="الألوان">
        <ColorExamples />
      </GallerySection>
      <GallerySection title="الأزرار">
        <ButtonExamples />
      </GallerySection>
      <GallerySection title="الخانات">
        <FieldExamples />
      </GallerySection>
      <GallerySection title="الاختيارات">
        <ChoiceExamples />
      </GallerySection>
      <GallerySection title="النماذج">
        <FormExamples />
      </GallerySection>
      <GallerySection title="الشارات">
        <PillExamples />
      </GallerySection>
      <GallerySection title="الأشخاص والتقييم">
        <PersonExamples />
      </GallerySection>
      <GallerySection title="العلامات">
        <MarkExamples />
      </GallerySection>
      <GallerySection title="الصور">
        <ImageExamples />
      </GallerySection>
      <GallerySection title="القوائم والتنبيهات">
        <PanelExamples />
      </GallerySection>
      <GallerySection title="حالات الشاشة">
        <StateExamples />
      </GallerySection>
      <GallerySection title="القوائم">
        <ListExamples />
      </GallerySection>
    </Screen>
  );
}

/**
 * Language and text size are read through `usePreferences` and written back with `setPreferences`,
 * one key per call. The appearance goes another way: it is a value imported from the theme module,
 * read on each render, and changed by `chooseAppearance`.
 */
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

/**
 * Gives a title and its examples the same 12 spacing that the settings block uses.
 */
function GallerySection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Box style={styles.section}>
      <SectionTitle title={title} />
      {children}
    </Box>
  );
}

/**
 * `as const` keeps the values as the types 'ar' and 'en'; without it they would widen to string.
 */
const LANGUAGES = [
  { value: 'ar', label: 'العربية' },
  { value: 'en', label: 'English' },
] as const;

const APPEARANCES: { value: Appearance; label: string }[] = [
  { value: 'light', label: 'فاتح' },
  { value: 'dark', label: 'داكن' },
  { value: 'system', label: 'حسب الهاتف' },
];

/**
 * The values are booleans, so the chosen one goes into `largeText` without conversion.
 */
const SIZES = [
  { value: false, label: 'عادي' },
  { value: true, label: 'كبير' },
];

const styles = { section: { gap: 12 } } as const;

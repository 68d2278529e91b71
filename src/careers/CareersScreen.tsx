/*
 * Shows one career tool at a time under a row of tabs. `CAREER_SECTIONS` feeds both the tabs and
 * the body, so a tool is added with one entry there. A section is shown inside `AuthGate` unless
 * its entry says `forGuests`.
 */
import type { ComponentType } from 'react';

import { Tabs, tabsOf } from '@/kit/controls/Tabs';
import { AuthGate } from '@/kit/data/states';
import { Screen } from '@/kit/frames/Screen';
import { useSection } from '@/kit/frames/useSection';

import { CandidateSearch } from './candidates/CandidateSearch';
import { OpenToWork } from './OpenToWork';
import { QuickApplications } from './quick/QuickApplications';
import { Reviews } from './reviews/Reviews';
import { Salaries } from './Salaries';
import { SuggestedJobs } from './SuggestedJobs';
import { SkillTests } from './tests/SkillTests';

interface Section {
  label: string;
  Body: ComponentType;
  forGuests?: true;
}

/**
 * `satisfies` checks the entries without widening the keys, so a misspelt section name can still
 * be a type error.
 */
const CAREER_SECTIONS = {
  profile: { label: 'متاح للعمل', Body: OpenToWork },
  suggested: { label: 'وظائف مقترحة', Body: SuggestedJobs },
  candidates: { label: 'بحث المرشحين', Body: CandidateSearch },
  salaries: { label: 'الرواتب', Body: Salaries, forGuests: true },
  tests: { label: 'اختبارات المهارات', Body: SkillTests },
  quick: { label: 'التقديم السريع', Body: QuickApplications },
  reviews: { label: 'تقييم الشركات', Body: Reviews, forGuests: true },
} as const satisfies Record<string, Section>;

/** Tools for job seekers and employers. */
export function CareersScreen() {
  const [section, showSection] = useSection(CAREER_SECTIONS, 'profile');
  // Typed as `Section`, because under `as const` the entries without `forGuests` lack that
  // property and it couldn't be destructured.
  const { Body, forGuests }: Section = CAREER_SECTIONS[section];
  return (
    <Screen title="أدوات الوظائف" scroll={false}>
      <Tabs value={section} items={tabsOf(CAREER_SECTIONS)} onChange={showSection} />
      {forGuests ? (
        <Body key={section} />
      ) : (
        <AuthGate>
          <Body key={section} />
        </AuthGate>
      )}
    </Screen>
  );
}

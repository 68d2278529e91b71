/*
 * Loads the market document and shows one of its sections under a row of tabs. `OwnSandbox` owns
 * the typed texts and the running action, and passes them with the loaded state through
 * `SandboxContext`, so a section needs no props. Sections send through the shared `act`, and its
 * notice appears in the footer. Changing the tab discards whatever was typed.
 */
import { useState } from 'react';

import { marketDocument } from '@/core/documents';
import { Tabs, tabsOf } from '@/kit/controls/Tabs';
import { Feedback, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useDocument } from '@/kit/data/useDocument';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import type { SectionTable } from '@/kit/frames/Sections';
import { useSection } from '@/kit/frames/useSection';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { DiscoverSection } from './DiscoverSection';
import { JobsSection } from './JobsSection';
import { ReportsSection } from './ReportsSection';
import { SandboxContext, type Sandbox } from './sandbox';
import { StoreSection } from './StoreSection';

/** The member's recommendations, store, CV and reports. */
export function MarketScreen() {
  return (
    <MemberScreen title="مزايا السوق" scroll={false}>
      <OwnSandbox />
    </MemberScreen>
  );
}

function OwnSandbox() {
  const { document, send } = useDocument(marketDocument);
  const { run, busyWith, notice } = useAction({ alerts: true });
  const [section, setSection] = useSection(SECTIONS, 'discover');
  // One map for the fields of whichever section is open, by field key. It holds typed text only; a
  // key that is absent means that the saved value applies.
  const [texts, setTexts] = useState<Record<string, string>>({});

  // Lacks `state`, which exists only once the document has loaded; it is added inside `Loaded`.
  const shared: Omit<Sandbox, 'state'> = {
    busyWith,
    // The key defaults to the action name. A section passes its own when two buttons send the same
    // action, as the store's save and its automatic reply do.
    act: (action, fields, { key = action, done } = {}) =>
      run(key, () => send(action, fields), done),
    // `??` keeps a cleared field empty: a typed '' is used, not the saved value. A saved number
    // comes back as a number, but typed text is a string.
    textOf: (key, savedValue) => texts[key] ?? savedValue,
    fieldProps: (key, savedValue) => ({
      value: texts[key] ?? String(savedValue),
      // Merges into the latest map, so changes to two fields in quick succession don't overwrite
      // each other.
      onChangeText: (text) => setTexts((texts) => ({ ...texts, [key]: text })),
    }),
  };
  const { Section } = SECTIONS[section];
  return (
    <>
      <Tabs
        value={section}
        items={TABS}
        onChange={(next) => {
          setSection(next);
          // Sections share the map, so text left here would reappear on return, or fill a field
          // with the same key elsewhere.
          setTexts({});
        }}
      />
      <ScreenBody key={section} footer={notice ? <Feedback notice={notice} /> : null}>
        <Text size={13} color={colors.ink2}>
          المزايا المتصلة المتاحة تظهر هنا؛ خدمات الدفع والشحن والفحص تحتاج تفعيل مزوديها.
        </Text>
        <Loaded of={document}>
          {(state) => (
            <SandboxContext value={{ ...shared, state }}>
              <Section />
            </SandboxContext>
          )}
        </Loaded>
      </ScreenBody>
    </>
  );
}

/**
 * Both the tabs and the rendered component come from this table, so a new section needs just an
 * entry here.
 */
const SECTIONS = {
  discover: { label: 'لك والمتابعات', Section: DiscoverSection },
  store: { label: 'متجري والترويج', Section: StoreSection },
  jobs: { label: 'السيرة والتقديم', Section: JobsSection },
  reports: { label: 'التقارير والتسويات', Section: ReportsSection },
} satisfies SectionTable;

const TABS = tabsOf(SECTIONS);

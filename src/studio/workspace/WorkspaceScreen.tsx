import { useState } from 'react';

import { studio } from '@/core/documents';
import { useSession } from '@/core/SessionProvider';
import { useFormOver } from '@/kit/FormOver';
import { Footer, Screen, ScreenBody } from '@/kit/Screen';
import { AuthGate, Feedback, Loaded } from '@/kit/states';
import { Tabs, tabsOf } from '@/kit/Tabs';
import { useDocument } from '@/kit/useDocument';
import { useSection } from '@/kit/useSection';
import { studioReminders } from '@/notifications/reminderPlans';
import { useDeviceReminders } from '@/notifications/useDeviceReminders';

import { SECTIONS } from './sections';
import { FIRST_PRICES } from './tools/profit';
import { WorkspaceContext, type Workspace } from './workspace';
import { WorkspaceNote } from './WorkspaceNote';

/** Tenders, contracts, lists, tasks and tools of whoever does business here. */
export function WorkspaceScreen() {
  const me = useSession((session) => session.user?.id);
  return (
    <Screen title="مساحة الأعمال والأدوات" scroll={false}>
      {me ? (
        <OwnWorkspace me={me} />
      ) : (
        <ScreenBody>
          <WorkspaceNote />
          <AuthGate />
        </ScreenBody>
      )}
    </Screen>
  );
}

function OwnWorkspace({ me }: { me: number }) {
  const { document, act, send, run, busyWith, error } = useDocument(studio, [me]);
  const [section, setSection] = useSection(SECTIONS, 'requests');
  const form = useFormOver();
  const [prices, setPrices] = useState(FIRST_PRICES);
  const reminderFault = useDeviceReminders('studio', document.data, studioReminders);

  const shared: Omit<Workspace, 'state'> = {
    me,
    act,
    send,
    busyWith,
    prices,
    setPrices,
    open(next) {
      // What went wrong before has nothing to do with it.
      void run('form', () => form.open({ action: 'حفظ', ...next }));
    },
  };
  const { Section } = SECTIONS[section];
  return (
    <>
      <Tabs value={section} items={CHIPS} onChange={setSection} />
      <Loaded of={document}>
        {(state) => (
          <WorkspaceContext value={{ ...shared, state }}>
            <Section key={section} />
            {form.over}
          </WorkspaceContext>
        )}
      </Loaded>
      {/* Under the page, which doesn't move for it. */}
      <Footer>{error || reminderFault ? <Feedback error={error || reminderFault} /> : null}</Footer>
    </>
  );
}

const CHIPS = tabsOf(SECTIONS);

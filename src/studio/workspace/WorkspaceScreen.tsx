import { useState } from 'react';

import { studio } from '@/core/documents';
import { useDocument } from '@/kit/data/useDocument';
import { useFormOver } from '@/kit/forms/FormOver';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Sections } from '@/kit/frames/Sections';
import { useSection } from '@/kit/frames/useSection';
import { studioReminders } from '@/notifications/reminderPlans';
import { useDeviceReminders } from '@/notifications/useDeviceReminders';

import { SECTIONS } from './sections';
import { INITIAL_PRICES } from './tools/profit';
import { WorkspaceContext, type Workspace } from './workspace';
import { WorkspaceNote } from './WorkspaceNote';

/** Tenders, contracts, auctions, lists, tasks and calculators for businesses. */
export function WorkspaceScreen() {
  return (
    <MemberScreen title="مساحة الأعمال والأدوات" scroll={false} about={<WorkspaceNote />}>
      {(me) => <OwnWorkspace me={me.id} />}
    </MemberScreen>
  );
}

function OwnWorkspace({ me }: { me: number }) {
  const { document, act, send, run, busyWith, error, forget } = useDocument(studio);
  const [section, setSection] = useSection(SECTIONS, 'requests', forget);
  const form = useFormOver();
  const [prices, setPrices] = useState(INITIAL_PRICES);
  const reminderFault = useDeviceReminders('studio', document.data, studioReminders);

  const shared: Omit<Workspace, 'state'> = {
    me,
    act,
    send,
    busyWith,
    prices,
    setPrices,
    open(next) {
      // `run` clears the error of an earlier action, which has nothing to do with this form.
      void run('form', () => form.open({ action: 'حفظ', ...next }));
    },
  };
  return (
    <Sections
      of={SECTIONS}
      open={section}
      onOpen={setSection}
      document={document}
      error={error || reminderFault}
    >
      {(state, openSection) => (
        <WorkspaceContext value={{ ...shared, state }}>
          {openSection}
          {form.over}
        </WorkspaceContext>
      )}
    </Sections>
  );
}

/*
 * Loads the studio document for a signed-in member and shares it with the workspace's sections
 * through a context. The state, the actions, the calculator's prices and the one form that can lie
 * over the page are held here, above the sections, so these work on common data.
 */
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
    <MemberScreen title="مساحة الأعمال والأدوات" scroll={false} guestIntro={<WorkspaceNote />}>
      {(me) => <OwnWorkspace myId={me.id} />}
    </MemberScreen>
  );
}

function OwnWorkspace({ myId }: { myId: number }) {
  const { document, act, send, run, busyWith, error, clearMessages } = useDocument(studio);
  // Messages of one section are cleared when another is opened, as `clearMessages` is handed to
  // the section hook.
  const [section, setSection] = useSection(SECTIONS, 'requests', clearMessages);
  const form = useFormOver();
  // Kept here so that entered prices survive a switch to another section.
  const [prices, setPrices] = useState(INITIAL_PRICES);
  const reminderError = useDeviceReminders('studio', document.data, studioReminders);

  // `state` is left out because it exists only after loading; the render function below adds it.
  const shared: Omit<Workspace, 'state'> = {
    myId,
    act,
    send,
    busyWith,
    prices,
    setPrices,
    // The default label comes before the spread, so a form with its own `action` keeps it.
    open(next) {
      // `run` clears the error of an earlier action, which has nothing to do with this form.
      void run('form', () => form.open({ action: 'حفظ', ...next }));
    },
  };
  return (
    <Sections
      of={SECTIONS}
      section={section}
      onOpen={setSection}
      document={document}
      error={error || reminderError}
    >
      {(state, sectionElement) => (
        <WorkspaceContext value={{ ...shared, state }}>
          {sectionElement}
          {form.element}
        </WorkspaceContext>
      )}
    </Sections>
  );
}

import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { useFormOver } from '@/kit/FormOver';
import { Footer, Screen, ScreenBody } from '@/kit/Screen';
import { AuthGate, Feedback, Loaded } from '@/kit/states';
import { Tabs, tabsOf } from '@/kit/Tabs';
import { useRouteParams } from '@/kit/useRouteParams';
import { useSection } from '@/kit/useSection';
import { specialistReminders } from '@/notifications/reminderPlans';
import { useDeviceReminders } from '@/notifications/useDeviceReminders';

import { PreviewNote } from './PreviewNote';
import { SECTIONS, type SectionKey } from './sections';
import { useSpecialists } from './useSpecialists';
import { WorkspaceContext, type Workspace } from './workspace';

/** Where specialists work: jobs and CVs, property, appointments, devices and their repair. */
export function SpecialistsScreen() {
  const signedIn = useSession((session) => session.user !== null);
  return (
    <Screen title="الخدمات المتخصصة" scroll={false}>
      {signedIn ? (
        <OwnWorkspace />
      ) : (
        <ScreenBody>
          <PreviewNote />
          <AuthGate />
        </ScreenBody>
      )}
    </Screen>
  );
}

function OwnWorkspace() {
  const { listing, offer } = useRouteParams('listing', 'offer');
  const me = useSession((session) => session.user);
  const specialists = useSpecialists();
  const [section, setSection] = useSection(SECTIONS, 'jobs');
  const form = useFormOver(PHOTOS);
  const [kept] = useState(() => new Map<string, unknown>());
  const reminderFault = useDeviceReminders(
    'specialists',
    specialists.document.data,
    specialistReminders,
  );
  if (!me) return null;

  const { act, send, run, busyWith, document } = specialists;
  const shared: Omit<Workspace, 'state' | 'now'> = {
    me,
    act,
    send,
    run,
    busyWith,
    reload: document.reload,
    kept,
    ...(listing && { listing: Number(listing) }),
    ...(offer && { offer }),
    open: form.open,
    show: (next) => setSection(next as SectionKey),
  };
  const { Section } = SECTIONS[section];
  const fault = specialists.error || reminderFault;
  return (
    <>
      <Tabs value={section} items={CHIPS} onChange={setSection} />
      <Loaded of={document}>
        {(state) => (
          <WorkspaceContext value={{ ...shared, state, now: state.now ?? '' }}>
            <Section key={section} />
            {form.over}
          </WorkspaceContext>
        )}
      </Loaded>
      {/* Under the page, which doesn't move for it. */}
      <Footer>{fault ? <Feedback error={fault} /> : null}</Footer>
    </>
  );
}

const CHIPS = tabsOf(SECTIONS);

/** Fields that hold a picture's address, with the button that fills them. */
const PHOTOS = [
  { key: 'verificationPhoto', label: 'اختيار صورة الجهاز مع الرمز' },
  { key: 'batteryProof', label: 'اختيار صورة دليل البطارية' },
];

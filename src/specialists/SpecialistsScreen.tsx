/*
 * Hosts the sections of the specialist services for a signed-in member. `OwnWorkspace` loads one
 * document, combines it with the actions, the route's parameters and the form, and offers the
 * result as a context, so that sections need no props. The open section and the form over it are
 * both drawn inside that context.
 */
import { useState } from 'react';

import type { SessionUser } from '@/core/wire/user';
import { useFormOver } from '@/kit/forms/FormOver';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Sections } from '@/kit/frames/Sections';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { useSection } from '@/kit/frames/useSection';
import { specialistReminders } from '@/notifications/reminderPlans';
import { useDeviceReminders } from '@/notifications/useDeviceReminders';

import { PreviewNote } from './PreviewNote';
import { SECTIONS, type SectionKey } from './sections';
import { useSpecialists } from './useSpecialists';
import { SpecialistContext, type SpecialistWorkspace } from './workspace';

/** The page for specialists: jobs and CVs, property, appointments, devices and their repair. */
export function SpecialistsScreen() {
  return (
    <MemberScreen title="الخدمات المتخصصة" scroll={false} guestIntro={<PreviewNote />}>
      {(me) => <OwnWorkspace me={me} />}
    </MemberScreen>
  );
}

function OwnWorkspace({ me }: { me: SessionUser }) {
  // Both are optional and come from the link that opened the page.
  const { listing, offer } = useRouteParams('listing', 'offer');
  const { document, act, send, run, busyWith, error, clearMessages } = useSpecialists();
  const [section, setSection] = useSection(SECTIONS, 'jobs', clearMessages);
  const form = useFormOver(PHOTO_FIELDS);
  // One map for as long as the page is mounted: the initializer runs once, so a change of section
  // finds the same instance. Writing to the map doesn't render anything by itself.
  const [keptState] = useState(() => new Map<string, unknown>());
  const reminderError = useDeviceReminders('specialists', document.data, specialistReminders);

  // Lacks `state`, which exists only once the document has loaded and is added in the render
  // function below. A missing `listing` leaves the key out instead of passing NaN, and "42"
  // becomes 42.
  const shared: Omit<SpecialistWorkspace, 'state'> = {
    me,
    act,
    send,
    run,
    busyWith,
    reload: document.reload,
    keptState,
    ...(listing && { listing: Number(listing) }),
    ...(offer && { offer }),
    open: form.open,
    // The cast is unchecked, so callers must pass a key that exists in `SECTIONS`.
    show: (next) => setSection(next as SectionKey),
  };
  // Errors from actions take precedence over those from reminders, as there is one place to show
  // them.
  return (
    <Sections
      of={SECTIONS}
      section={section}
      onOpen={setSection}
      document={document}
      error={error || reminderError}
    >
      {(state, openSection) => (
        <SpecialistContext value={{ ...shared, state }}>
          {openSection}
          {form.element}
        </SpecialistContext>
      )}
    </Sections>
  );
}

/** The form fields that hold the address of a photo, and the label of the button that picks it. */
const PHOTO_FIELDS = [
  { key: 'verificationPhoto', label: 'اختيار صورة الجهاز مع الرمز' },
  { key: 'batteryProof', label: 'اختيار صورة دليل البطارية' },
];

/*
 * Lists the user's appointments as cards with buttons for the steps open to them. Which steps
 * those are follows from the table in `steps`, the appointment's status, the user's side and the
 * time. Taking a step asks for confirmation through `confirmStep` and then sends the step's target
 * status. The card keeps no state of its own: it draws what the workspace state holds.
 */
import CalendarClock from 'lucide-react-native/icons/calendar-clock';

import type { SpecialistAppointment } from '@/core/wire/specialists/appointments';
import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { StepButtons } from '@/kit/controls/StepButtons';
import { Empty } from '@/kit/data/states';
import { confirmStep } from '@/kit/frames/Alert';
import { momentText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { entryOf } from '@/lib/collections';
import { stepsFor } from '@/lib/steps';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';

import { CardList } from '../CardList';
import { specialistLabel } from '../labels';
import { useSpecialistWorkspace } from '../workspace';
import { APPOINTMENT_STEPS, sideOf } from './steps';

export function AppointmentsSection() {
  const { state } = useSpecialistWorkspace();
  return (
    <CardList
      items={state.appointments}
      keyOf={({ id }) => id}
      empty={
        <Empty
          glyph={CalendarClock}
          title="لا مواعيد بعد."
          message="تظهر هنا المعاينات التي تطلبها ودعوات المقابلات."
        />
      }
    >
      {(appointment) => <AppointmentCard appointment={appointment} />}
    </CardList>
  );
}

function AppointmentCard({ appointment }: { appointment: SpecialistAppointment }) {
  const { state, me, act, busyWith } = useSpecialistWorkspace();
  const { id, listing, kind, at, duration, place, note, status, host, guestName } = appointment;
  const title = state.listings.find((entry) => entry.id === listing)?.title;
  // For a proposed viewing the host is the asked side and can confirm or cancel, while the guest
  // can only cancel. The time comes from `state.now` and not from the device, because the step to
  // `done` compares it with `at`, and a wrong device clock would offer that step too early or too
  // late.
  const steps = stepsFor(APPOINTMENT_STEPS, status, sideOf(appointment, me.id), {
    at,
    now: state.now,
  });

  // The key joins the appointment's id and the target status, and `isBusy` below builds the same
  // text. If the two differed, the pressed button wouldn't show that it is busy. With the id
  // alone, all buttons of the card would look busy together.
  async function takeStep(step: (typeof steps)[number]) {
    const answer = { id, status: step.to };
    if (await confirmStep(step))
      await act('appointment.respond', answer, { key: `${id} ${step.to}` });
  }

  return (
    <Card>
      <Text userContent weight="bold">
        {`${translate(specialistLabel(kind))} · ${title ?? translate(`إعلان ${listing}`)}`}
      </Text>
      {host === me.id && guestName ? <Text userContent>{guestName}</Text> : null}
      <Text>{`${momentText(at)} · ${counted(duration, 'دقيقة')}`}</Text>
      {place ? <Text userContent>{place}</Text> : null}
      {note ? (
        <Text userContent color={colors.ink2}>
          {note}
        </Text>
      ) : null}
      <Pill label={specialistLabel(status)} tone={entryOf(TONES, status)} />
      <StepButtons
        steps={steps}
        isBusy={({ to }) => busyWith(`${id} ${to}`)}
        onTake={(step) => void takeStep(step)}
      />
    </Card>
  );
}

/**
 * The status `done` has no entry, so its pill gets no tone from this table.
 */
const TONES: Partial<Record<string, 'amber' | 'green' | 'grey'>> = {
  proposed: 'amber',
  confirmed: 'green',
  cancelled: 'grey',
};

/*
 * Renders one booking of a stay, for the guest who made it or the owner who received it. The role
 * and the status determine the possible steps, and each step becomes a button that calls
 * `takeStep` of `stayActions`. The details of the guest depend on the shape of the booking and not
 * on `role`, so the caller has to pass a pair that belongs together.
 */
import type { GuestBooking, OwnerBooking } from '@/core/wire/stay';
import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { Button } from '@/kit/controls/Button';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { counted } from '@/locale/counted';

import { rangeText } from './rangeText';
import { stayStatusLabel, stayStepsFor, type StayRole } from './steps';
import { stepKey, type Stay } from './useStay';

interface BookingCardProps {
  booking: GuestBooking | OwnerBooking;
  /** Whether the user is the home's owner or the guest. */
  role: StayRole;
  /**
   * Passed in rather than created here, so that cards given the same object also share its busy
   * state.
   */
  stayActions: Stay;
}

/** A booking, with buttons for the steps that are possible now. */
export function BookingCard({ booking, role, stayActions }: BookingCardProps) {
  const { id, status, reason } = booking;
  // Only a booking as the owner receives it has a `guest`, so this check narrows the type. It is
  // null for the guest's own booking, whose heading is just the dates.
  const receivedBooking = 'guest' in booking ? booking : null;
  const dates = rangeText(booking);
  // Can be empty, in which case the row of buttons is left out together with its margin.
  const steps = stayStepsFor(role, status);
  return (
    <Card gap={8}>
      {receivedBooking ? (
        <>
          <Text userContent weight="bold" size={15}>{`${receivedBooking.guest} · ${dates}`}</Text>
          <Box style={ui.between}>
            <Text color={colors.ink2}>{counted(receivedBooking.guests, 'ضيف')}</Text>
            <Pill {...stayStatusLabel(status)} />
          </Box>
        </>
      ) : (
        <Box style={ui.between}>
          <Text userContent weight="bold" size={15} style={styles.grow}>
            {dates}
          </Text>
          <Pill {...stayStatusLabel(status)} />
        </Box>
      )}
      {receivedBooking?.note ? <Text userContent>{receivedBooking.note}</Text> : null}
      {reason ? (
        <Text userContent size={12} color={colors.ink2}>
          {reason}
        </Text>
      ) : null}
      {steps.length ? (
        <Box style={styles.steps}>
          {steps.map((step) => {
            // The key joins the booking and the decision, so only the button that was pressed
            // shows as busy. While accepting is under way, the button for declining has `busy`
            // false but `stayActions.busy` true, and is disabled. That way a second step can't be
            // started from here before the first has finished.
            const busy = stayActions.busyWith(stepKey(id, step.decision));
            return (
              <Box key={step.label} style={styles.grow}>
                <Button
                  title={step.label}
                  outline={step.to !== 'accepted'}
                  busy={busy}
                  disabled={stayActions.busy && !busy}
                  onPress={() => void stayActions.takeStep(step, id)}
                />
              </Box>
            );
          })}
        </Box>
      ) : null}
    </Card>
  );
}

/**
 * `grow` gives the buttons equal shares of the row, so two steps take half each.
 */
const styles = {
  grow: { flex: 1 },
  steps: { flexDirection: 'row', gap: 10, marginTop: 4 },
} as const;

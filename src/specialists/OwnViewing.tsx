/*
 * Finds the member's open viewing of one listing among the appointments and shows its time and
 * status on a button. The button leads to the appointments section of the specialists page.
 */
import { useRouter } from 'expo-router';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { momentText } from '@/kit/look/format';

import { specialistLabel } from './labels';

interface OwnViewingProps {
  state: Pick<SpecialistsState, 'appointments'>;
  listingId: number;
  myId: number;
}

/** When the member will view this listing, as a link to their appointments. Empty without an appointment. */
export function OwnViewing({ state, listingId, myId }: OwnViewingProps) {
  // Stays above the early return, because hooks must run in the same order on each render.
  const router = useRouter();
  // Takes the first match in list order. An appointment with another status, such as one that is
  // over, doesn't count.
  const viewing = state.appointments.find(
    (appointment) =>
      appointment.listing === listingId &&
      appointment.guest === myId &&
      appointment.kind === 'viewing' &&
      (appointment.status === 'proposed' || appointment.status === 'confirmed'),
  );
  if (!viewing) return null;
  return (
    <SmallButtons>
      <SmallButton
        opensPage
        title={`معاينتك ${momentText(viewing.at)} · ${specialistLabel(viewing.status)}`}
        onPress={() => router.push('/specialists?section=appointments')}
      />
    </SmallButtons>
  );
}

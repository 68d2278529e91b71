import { useRouter } from 'expo-router';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { momentText } from '@/kit/look/format';

import { specialistLabel } from './labels';

interface OwnViewingProps {
  state: Pick<SpecialistsState, 'appointments'>;
  listing: number;
  me: number;
}

/** When the member will view this listing, as a link to their appointments. Empty without an appointment. */
export function OwnViewing({ state, listing, me }: OwnViewingProps) {
  const router = useRouter();
  const found = state.appointments.find(
    (one) =>
      one.listing === listing &&
      one.guest === me &&
      one.kind === 'viewing' &&
      (one.status === 'proposed' || one.status === 'confirmed'),
  );
  if (!found) return null;
  return (
    <SmallButtons>
      <SmallButton
        opensPage
        title={`معاينتك ${momentText(found.at)} · ${specialistLabel(found.status)}`}
        onPress={() => router.push('/specialists?section=appointments')}
      />
    </SmallButtons>
  );
}

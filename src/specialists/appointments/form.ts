import type { SpecialistListing } from '@/core/wire/specialists/listings';

import { lines } from '../fields';
import { asTyped, type Workspace } from '../workspace';

/** Asks for a viewing of a listing, or invites a candidate for an interview. */
export function openAppointment(
  { open, send }: Pick<Workspace, 'open' | 'send'>,
  { id, city }: SpecialistListing,
  candidate?: number,
): void {
  open({
    title: candidate ? 'دعوة مقابلة' : 'طلب معاينة',
    fields: [
      {
        key: 'at',
        label: 'التاريخ والساعة YYYY-MM-DDTHH:mm (توقيت الجهاز)',
        kind: 'moment',
        required: true,
      },
      { key: 'duration', label: 'المدة بالدقائق', kind: 'whole' },
      { key: 'place', label: 'المكان أو رابط المقابلة', maxLength: 1000 },
      lines('note', 'تفاصيل'),
    ],
    record: { at: inOneDay(), duration: 30, place: city ?? '' },
    save: (typed) =>
      send('appointment.create', {
        ...asTyped(typed),
        listing: id,
        kind: candidate ? 'interview' : 'viewing',
        guest: candidate,
      }),
  });
}

/** What forms for a time begin with. */
export const inOneDay = () => new Date(Date.now() + 86_400_000).toISOString();

import type { SpecialistListing } from '@/core/wire/specialists/listings';
import { inDays } from '@/lib/dates';

import { linesField } from '../fields';
import { asTexts, type SpecialistWorkspace } from '../workspace';

/** Opens the form that requests a viewing of a listing, or invites a candidate to an interview. */
export function openAppointmentForm(
  { open, send }: Pick<SpecialistWorkspace, 'open' | 'send'>,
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
      linesField('note', 'تفاصيل'),
    ],
    initial: { at: inDays(1), duration: 30, place: city ?? '' },
    save: (entries) =>
      send('appointment.create', {
        ...asTexts(entries),
        listing: id,
        kind: candidate ? 'interview' : 'viewing',
        guest: candidate,
      }),
    // The page doesn't show the new interview, so a message confirms it. A new viewing shows on its listing.
    ...(candidate && { done: INVITED_MESSAGE }),
  });
}

const INVITED_MESSAGE = [
  'أُرسلت الدعوة',
  'ستجدها في «المواعيد»، ويتأكد الموعد عندما يقبلها المتقدم.',
] as const;

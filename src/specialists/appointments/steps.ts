import type { SpecialistAppointment } from '@/core/wire/specialists/appointments';
import type { Step } from '@/lib/steps';

/** `asking` has requested the appointment, `asked` can confirm it. */
type Side = 'asked' | 'asking';

/** The steps that the two sides can take. `now` is the server's time, like that of the appointment. */
export const APPOINTMENT_STEPS: readonly Step<Side, { at: string; now: string }>[] = [
  { label: 'تأكيد الموعد', by: ['asked'], from: ['proposed'], to: 'confirmed' },
  {
    label: 'تمت المقابلة / المعاينة',
    by: ['asked', 'asking'],
    from: ['confirmed'],
    to: 'done',
    when: ({ at, now }) => at < now,
  },
  {
    label: 'إلغاء الموعد',
    by: ['asked', 'asking'],
    from: ['proposed', 'confirmed'],
    to: 'cancelled',
    outline: true,
    final: true,
  },
];

/**
 * The user's side of an appointment; null if they have no part in it. Candidates are invited to interviews.
 * All other appointments are requested from the listing's owner.
 */
export function sideOf(
  { kind, host, guest }: Pick<SpecialistAppointment, 'kind' | 'host' | 'guest'>,
  user: number,
): Side | null {
  if (user !== host && user !== guest) return null;
  return user === (kind === 'interview' ? guest : host) ? 'asked' : 'asking';
}

import type { SpecialistAppointment } from '@/core/wire/specialists/appointments';
import type { Step } from '@/lib/steps';

/** Who asked for the appointment, and who was asked. */
type Side = 'asked' | 'asking';

/** What the two sides can do; `now` is the server's time, as the appointment's. */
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

/** A candidate is invited to an interview; anything else is asked of the listing's side. */
export function sideOf(
  { kind, host, guest }: Pick<SpecialistAppointment, 'kind' | 'host' | 'guest'>,
  user: number,
): Side | null {
  if (user !== host && user !== guest) return null;
  return user === (kind === 'interview' ? guest : host) ? 'asked' : 'asking';
}

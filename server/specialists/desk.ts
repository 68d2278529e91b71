import type { SpecialistAppointment } from '@/core/wire/specialists/appointments';
import type { EmployerProfile } from '@/core/wire/specialists/employers';
import type { JobApplication, JobSettings } from '@/core/wire/specialists/hiring';

/** What several families of the specialist document work on, and other subsystems as well. */
export interface SpecialistDesk {
  /** By listing. */
  jobs: Map<number, JobSettings>;
  /** Newest first, as are the appointments. */
  applications: StoredApplication[];
  appointments: SpecialistAppointment[];
  /** By account. */
  employers: Map<number, Omit<EmployerProfile, 'teamSize'>>;
}

/** Who may review it hangs on who looks. */
export type StoredApplication = Omit<JobApplication, 'canReview'>;

export const specialistDesk = (): SpecialistDesk => ({
  jobs: new Map(),
  applications: [],
  appointments: [],
  employers: new Map(),
});

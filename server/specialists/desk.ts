import type { ApplicantEntry } from '@/core/wire/applicants';
import type { SpecialistAppointment } from '@/core/wire/specialists/appointments';
import type { BrokerProfile } from '@/core/wire/specialists/brokers';
import type {
  DeviceReport,
  DeviceServiceRequest,
  ServiceSlot,
} from '@/core/wire/specialists/devices';
import type { EmployerProfile } from '@/core/wire/specialists/employers';
import type { JobApplication, JobSettings } from '@/core/wire/specialists/hiring';
import type { JourneyRequest, JourneySettings } from '@/core/wire/specialists/journeys';
import type { SavedArea } from '@/core/wire/specialists/listings';
import type { PropertyUnit } from '@/core/wire/specialists/properties';
import type { VehicleReport } from '@/core/wire/specialists/vehicles';
import { emptyExpert, type ExpertState } from '@/expert/rules';

/** What several families of the specialist document work on, and other subsystems as well. */
export interface SpecialistDesk {
  /** By account: where somebody searches. */
  areas: Map<number, SavedArea[]>;
  /** By listing, as are the property and the vehicles. */
  jobs: Map<number, JobSettings>;
  properties: Map<number, PropertyUnit>;
  vehicles: Map<number, VehicleReport>;
  /** By offer. */
  devices: Map<DeviceReport['offer'], DeviceReport>;
  slots: (ServiceSlot & { id: number })[];
  /** Newest first, as are the applications, the appointments and the reviews. */
  services: StoredService[];
  applications: StoredApplication[];
  /** Newest first: CVs that were sent to jobs without stages. */
  applicants: StoredApplicant[];
  appointments: StoredAppointment[];
  brokerReviews: StoredBrokerReview[];
  /** By account. */
  employers: Map<number, Omit<EmployerProfile, 'teamSize'>>;
  brokers: Map<number, NonNullable<BrokerProfile['profile']>>;
  /** Services that were asked for, the newest first, and by listing what can be asked for. */
  journeys: StoredJourney[];
  journeyOffers: Map<number, JourneySettings>;
  /** Decision files. */
  expert: ExpertState;
}

/** Who may review it hangs on who looks. */
export type StoredApplication = Omit<JobApplication, 'canReview'>;

export type StoredApplicant = ApplicantEntry & {
  owner: number;
  candidate: number;
  /** Absent where the job has gone. */
  listing?: number;
};

/** With the times of the request and of the first answer: how fast somebody is follows from them. */
export type StoredAppointment = SpecialistAppointment & { asked: number; answered?: number };

/** Its time is one of the seller's. */
export type StoredService = Omit<DeviceServiceRequest, 'appointment'> & { slot?: number };

type StoredBrokerReview = BrokerProfile['reviews'][number] & {
  appointment: SpecialistAppointment['id'];
  owner: number;
};

/** The app is told who provides a service; the other side is whoever looks. */
export type StoredJourney = JourneyRequest & { client: number };

export const specialistDesk = (): SpecialistDesk => ({
  areas: new Map(),
  jobs: new Map(),
  properties: new Map(),
  vehicles: new Map(),
  devices: new Map(),
  slots: [],
  services: [],
  applications: [],
  applicants: [],
  appointments: [],
  brokerReviews: [],
  employers: new Map(),
  brokers: new Map(),
  journeys: [],
  journeyOffers: new Map(),
  expert: emptyExpert(),
});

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

/** The data of the specialists' document. Other subsystems use it, too. */
export interface SpecialistData {
  /** The areas in which each member searches, by account id. */
  areas: Map<number, SavedArea[]>;
  /** By listing id, like `properties` and `vehicles`. */
  jobs: Map<number, JobSettings>;
  properties: Map<number, PropertyUnit>;
  vehicles: Map<number, VehicleReport>;
  /** By offer id. */
  devices: Map<DeviceReport['offer'], DeviceReport>;
  slots: (ServiceSlot & { id: number })[];
  /** Newest first, like all lists below. */
  services: StoredService[];
  applications: StoredApplication[];
  /** Applications that were sent with one press. They have no hiring stages. */
  applicants: StoredApplicant[];
  appointments: StoredAppointment[];
  brokerReviews: StoredBrokerReview[];
  /** By account id, like `brokers`. */
  employers: Map<number, Omit<EmployerProfile, 'teamSize'>>;
  brokers: Map<number, NonNullable<BrokerProfile['profile']>>;
  /** Requests for services about a listing. */
  journeys: StoredJourney[];
  /** The services that each listing offers, by listing id. */
  journeySettings: Map<number, JourneySettings>;
  /** Members' decision files: notes and checks before a purchase or another decision. */
  expert: ExpertState;
}

/** `canReview` depends on the viewer, so it isn't stored. */
export type StoredApplication = Omit<JobApplication, 'canReview'>;

export type StoredApplicant = ApplicantEntry & {
  owner: number;
  candidate: number;
  /** Missing if the job was deleted. */
  listing?: number;
};

/** The host's response time is calculated from the two times. */
export type StoredAppointment = SpecialistAppointment & { askedAt: number; answeredAt?: number };

/** The appointment is stored as the id of one of the seller's slots. */
export type StoredService = Omit<DeviceServiceRequest, 'appointment'> & { slot?: number };

type StoredBrokerReview = BrokerProfile['reviews'][number] & {
  appointment: SpecialistAppointment['id'];
  owner: number;
};

/** The app gets no `client`: the viewer is always the client or the provider. */
export type StoredJourney = JourneyRequest & { client: number };

export const emptySpecialistData = (): SpecialistData => ({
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
  journeySettings: new Map(),
  expert: emptyExpert(),
});

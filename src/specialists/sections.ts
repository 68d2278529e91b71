/*
 * Maps the key of each section to its tab label and the component that shows it. The keys also
 * serve as the `section` parameter in the page's address, as in
 * `/specialists?section=appointments`, so renaming one breaks the links to it.
 */
import type { SectionTable } from '@/kit/frames/Sections';

import { ApplicationsSection } from './applications/ApplicationsSection';
import { AppointmentsSection } from './appointments/AppointmentsSection';
import { CvSection } from './cv/CvSection';
import { DevicesSection } from './devices/DevicesSection';
import { JobsSection } from './jobs/JobsSection';
import { PropertiesSection } from './properties/PropertiesSection';
import { ServicesSection } from './services/ServicesSection';

/** The sections of the specialists' page, in the order of their tabs. */
export const SECTIONS = {
  jobs: { label: 'الوظائف', Section: JobsSection },
  cv: { label: 'سيرتي', Section: CvSection },
  applications: { label: 'التوظيف', Section: ApplicationsSection },
  properties: { label: 'العقارات', Section: PropertiesSection },
  appointments: { label: 'المواعيد', Section: AppointmentsSection },
  devices: { label: 'الأجهزة', Section: DevicesSection },
  services: { label: 'الصيانة والاستبدال', Section: ServicesSection },
} satisfies SectionTable;

/**
 * Follows the table by itself, because `satisfies` checks the entries without widening their keys
 * to string.
 */
export type SectionKey = keyof typeof SECTIONS;

/*
 * Joins the field maps of the sibling modules into one flat reader and derives the document's type
 * from it, so a field added to a part's map reaches both without a change here.
 */
import { record, type Read } from '@/lib/read';

import { readNow } from '../now';
import { appointmentFields } from './appointments';
import { brokerFields } from './brokers';
import { careerFields } from './careers';
import { deviceFields } from './devices';
import { employerFields } from './employers';
import { expertFields } from './expert';
import { hiringFields } from './hiring';
import { journeyFields } from './journeys';
import { listingFields } from './listings';
import { propertyFields } from './properties';
import { vehicleFields } from './vehicles';

/** The member's document for specialists, "/api/m/specialists". Each part has a file of its own. */
export type SpecialistsState = Read<typeof readSpecialists>;
/**
 * Spreading puts all parts on one level, so their keys must be unique: a second `services` in
 * `careerFields`, say, would silently replace the reader from `deviceFields`.
 */
export const readSpecialists = record({
  now: readNow,
  ...listingFields,
  ...hiringFields,
  ...appointmentFields,
  ...propertyFields,
  ...deviceFields,
  ...vehicleFields,
  ...expertFields,
  ...journeyFields,
  ...employerFields,
  ...brokerFields,
  ...careerFields,
});

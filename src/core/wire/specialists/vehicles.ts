import { asNumber, list, maybe, number, or, record, table, text, type Read } from '@/lib/read';

/** The seller's statements about the condition of a car. */
export type VehicleReport = Read<typeof readVehicle>;
const readVehicle = record({
  listing: number,
  /** In kilometres. */
  odometer: or(asNumber, 0),
  /** "YYYY-MM-DD", or empty. */
  inspectedAt: or(text, ''),
  lastService: or(text, ''),
  defects: or(text, ''),
  /** For the owner only. */
  privateVin: or(text, ''),
  /** "pass", "fail" or "unknown" for each part. */
  checks: table(text),
  /** "preview_requested" or "preview_checked". */
  status: maybe(text),
});

export const vehicleFields = { vehicles: list(readVehicle) };

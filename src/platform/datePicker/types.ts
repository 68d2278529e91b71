/**
 * Opens the device's calendar, and for the kind 'moment' also its clock. `value` is the current one. Values
 * are local times: "2026-05-31" or "2026-05-31T18:30". A browser calls `onPick` for each part that changes.
 */
export type PickDate = (
  kind: 'date' | 'moment',
  value: string,
  onPick: (text: string) => void,
) => void;

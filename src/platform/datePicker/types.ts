/**
 * Opens the device's calendar, for a moment also its clock. `now` and the picked text are local times:
 * "2026-05-31", or "2026-05-31T18:30". A browser calls `onPick` for each part that the user changes.
 */
export type PickDate = (
  kind: 'date' | 'moment',
  now: string,
  onPick: (text: string) => void,
) => void;

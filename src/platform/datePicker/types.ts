/**
 * Opens the device's own calendar, and its clock for a moment. Takes and gives texts in the phone's
 * own time: "2026-05-31", or "2026-05-31T18:30". A browser tells each step of a choice.
 */
export type PickDate = (
  kind: 'date' | 'moment',
  now: string,
  onPick: (text: string) => void,
) => void;

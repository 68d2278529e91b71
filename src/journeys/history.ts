import { JOURNEY_STEPS } from './steps';

/** The texts for events in the history of a request that aren't steps. */
export const HISTORY_EVENTS = {
  asked: 'طلب الخدمة',
  placeFree: 'شغر الموعد',
  holdExpired: 'انتهت مهلة تأكيد الموعد',
  rated: 'تقييم المعاملة',
  corrected: 'طلب تصحيح التقييم',
} as const;

/** The text of a history entry: the event, and below it the user's own note. */
export const historyNote = (event: string, userNote: string): string =>
  userNote ? `${event}\n${userNote}` : event;

/** Splits an entry into the event, which can be translated, and the user's own note. */
export function readHistoryNote(note: string): { event: string; userNote: string } {
  const [firstLine = '', ...otherLines] = note.split('\n');
  if (!EVENTS.has(firstLine)) return { event: '', userNote: note };
  return { event: firstLine, userNote: otherLines.join('\n') };
}

const EVENTS: ReadonlySet<string> = new Set([
  ...JOURNEY_STEPS.map(({ historyText }) => historyText),
  ...Object.values(HISTORY_EVENTS),
]);

import { JOURNEY_STEPS } from './steps';

/** The texts for events in the history of a request that aren't steps. */
export const HISTORY_EVENTS = {
  asked: 'طلب الخدمة',
  placeFree: 'شغر الموعد',
  holdOver: 'انتهت مهلة تأكيد الموعد',
  rated: 'تقييم المعاملة',
  corrected: 'طلب تصحيح التقييم',
} as const;

/** The text of a history entry: the event, and below it the user's own note. */
export const historyNote = (said: string, words: string): string =>
  words ? `${said}\n${words}` : said;

/** Splits an entry into the event, which can be translated, and the user's own note. */
export function readHistoryNote(note: string): { said: string; words: string } {
  const [first = '', ...rest] = note.split('\n');
  return KNOWN.has(first) ? { said: first, words: rest.join('\n') } : { said: '', words: note };
}

const KNOWN: ReadonlySet<string> = new Set([
  ...JOURNEY_STEPS.map(({ said }) => said),
  ...Object.values(HISTORY_EVENTS),
]);

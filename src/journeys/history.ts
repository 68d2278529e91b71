import { JOURNEY_STEPS } from './steps';

/** What happens to a request besides its steps, as its history calls it. */
export const NEWS = {
  asked: 'طلب الخدمة',
  placeFree: 'شغر الموعد',
  holdOver: 'انتهت مهلة تأكيد الموعد',
  rated: 'تقييم المعاملة',
  corrected: 'طلب تصحيح التقييم',
} as const;

/** An entry says what happened, and under it what somebody wrote about it. */
export const historyNote = (said: string, words: string): string =>
  words ? `${said}\n${words}` : said;

/** The two parts again: the first is the app's own and can be translated. */
export function readHistoryNote(note: string): { said: string; words: string } {
  const [first = '', ...rest] = note.split('\n');
  return KNOWN.has(first) ? { said: first, words: rest.join('\n') } : { said: '', words: note };
}

const KNOWN: ReadonlySet<string> = new Set([
  ...JOURNEY_STEPS.map(({ said }) => said),
  ...Object.values(NEWS),
]);

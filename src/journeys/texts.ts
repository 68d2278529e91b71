import { momentText } from '@/kit/format';
import { say } from '@/locale/say';

/** From when to when, the arrow in the direction of reading. */
export const periodText = ({ start = '', end = '' }: { start?: string; end?: string }): string =>
  `${momentText(start)} ${say('←', '→')} ${momentText(end)}`;

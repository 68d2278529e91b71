import { momentText } from '@/kit/look/format';
import { say } from '@/locale/say';

/** From when to when, the arrow in the direction of reading. A line breaks only between the two. */
export const periodText = ({ start = '', end = '' }: { start?: string; end?: string }): string =>
  [`${momentText(start)} ${say('←', '→')}`, momentText(end)]
    .map((moment) => moment.replace(/ /g, '\u00A0'))
    .join(' ');

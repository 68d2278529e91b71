import { momentText } from '@/kit/look/format';
import { say } from '@/locale/say';

/** A period, with an arrow in the reading direction. A line breaks only between the two times. */
export const periodText = ({ start = '', end = '' }: { start?: string; end?: string }): string =>
  [`${momentText(start)} ${say('←', '→')}`, momentText(end)]
    .map((moment) => moment.replace(/ /g, '\u00A0'))
    .join(' ');

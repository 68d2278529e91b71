import { num } from '@/kit/format';
import { say } from '@/locale/say';

/** A rating as it is written; halves of the last digit go up. */
export const oneDecimal = (value: number): string => (Math.round(value * 10) / 10).toFixed(1);

export const reviewsText = (count: number): string => counted(count, 'تقييم', 'review');

export const dealsText = (count: number): string => counted(count, 'تعامل مكتمل', 'completed deal');

export const activeListingsText = (count: number): string =>
  counted(count, 'إعلان نشط', 'active listing');

const counted = (count: number, arabic: string, english: string): string =>
  `${num(count)} ${say(arabic, count === 1 ? english : `${english}s`)}`;

import { minor } from '@/core/amounts';
import { readAmount } from '@/lib/digits';

export interface Stage {
  title: string;
  /** In minor units. */
  amount: number;
}

/** Reads lines "title | amount". A title may contain "|", too. */
export const readStages = (lines: readonly string[]): Stage[] =>
  lines.map((line) => {
    const bar = line.lastIndexOf('|');
    return {
      title: line.slice(0, Math.max(0, bar)).trim(),
      amount: bar < 0 ? NaN : minor(readAmount(line.slice(bar + 1)) ?? 0),
    };
  });

/** A message about the first line that can't be read; undefined if all can. */
export function stagesFault(lines: readonly string[]): string | undefined {
  const index = readStages(lines).findIndex(({ title, amount }) => !title || !(amount >= 0));
  return index < 0
    ? undefined
    : `السطر ${index + 1}: اكتب عنوان المرحلة ثم | ثم مبلغها، مثل 1500 أو 12.50.`;
}

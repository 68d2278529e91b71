import { minor } from '@/core/amounts';
import { readAmount } from '@/lib/digits';

export interface Stage {
  title: string;
  /** Minor units. */
  amount: number;
}

/** "title | amount" in each line; a title may hold more of these bars. */
export const readStages = (lines: readonly string[]): Stage[] =>
  lines.map((line) => {
    const bar = line.lastIndexOf('|');
    return {
      title: line.slice(0, Math.max(0, bar)).trim(),
      amount: bar < 0 ? NaN : minor(readAmount(line.slice(bar + 1)) ?? 0),
    };
  });

/** Names the first line that can't be sent. */
export function stagesFault(lines: readonly string[]): string | undefined {
  const at = readStages(lines).findIndex(({ title, amount }) => !title || !(amount >= 0));
  return at < 0
    ? undefined
    : `السطر ${at + 1}: اكتب عنوان المرحلة ثم | ثم مبلغها، مثل 1500 أو 12.50.`;
}

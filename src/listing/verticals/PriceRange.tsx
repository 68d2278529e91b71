import { fmt } from '@/core/amounts';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

interface PriceRangeProps {
  label?: string;
  /** In whole Egyptian pounds. */
  low: number;
  high: number;
  median: number;
}

/** The range of most prices. A line break never splits an amount. */
export function PriceRange({ label = '', low, high, median }: PriceRangeProps) {
  return (
    <Text size={15}>
      {label ? `${translate(label)} ` : null}
      <Text weight="bold" size={16}>
        {keepTogether(`${fmt(low)} – ${fmt(high)} ج.م`)}
      </Text>{' '}
      <Text color={colors.ink2}>{keepTogether(`(الوسيط ${fmt(median)} ج.م)`)}</Text>
    </Text>
  );
}

const keepTogether = (text: string) => translate(text).replace(/ /g, '\u00A0');

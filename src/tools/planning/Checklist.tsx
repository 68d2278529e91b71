/*
 * Shows a list of steps to tick off, under a count of the finished ones. It keeps no state: a
 * toggle passes a changed list of ticked texts to `onChange`.
 */
import { Card } from '@/kit/content/Card';
import { CheckRow } from '@/kit/controls/CheckRow';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { toggled } from '@/lib/collections';

interface ChecklistProps {
  /**
   * The texts identify the ticks and serve as React keys, so they must be unique.
   */
  items: readonly string[];
  checkedItems: readonly string[];
  onChange: (checkedItems: string[]) => void;
}

export function Checklist({ items, checkedItems, onChange }: ChecklistProps) {
  return (
    <Card gap={8}>
      <Text weight="bold" color={colors.ok}>
        {`${checkedItems.length} من ${items.length} خطوات مكتملة`}
      </Text>
      {items.map((item) => (
        <CheckRow
          key={item}
          label={item}
          checked={checkedItems.includes(item)}
          onToggle={() => onChange(toggled(checkedItems, item))}
        />
      ))}
    </Card>
  );
}

import { Card } from '@/kit/content/Card';
import { CheckRow } from '@/kit/controls/CheckRow';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { toggled } from '@/lib/collections';

interface ChecklistProps {
  items: readonly string[];
  checked: readonly string[];
  onChange: (checked: string[]) => void;
}

export function Checklist({ items, checked, onChange }: ChecklistProps) {
  return (
    <Card gap={8}>
      <Text weight="bold" color={colors.ok}>
        {`${checked.length} من ${items.length} خطوات مكتملة`}
      </Text>
      {items.map((item) => (
        <CheckRow
          key={item}
          label={item}
          checked={checked.includes(item)}
          onToggle={() => onChange(toggled(checked, item))}
        />
      ))}
    </Card>
  );
}

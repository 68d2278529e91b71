import { Choice } from '@/kit/controls/Choice';
import { Scroll } from '@/kit/look/primitives';

import type { SearchQuery } from '../query';
import { patch } from '../queryChanges';

const QUICK_FILTERS: { label: string; set: SearchQuery }[] = [
  { label: 'مجاني وهدايا', set: { free: 1 } },
  { label: 'يقبل البدل', set: { swap: 1 } },
  { label: 'مزادات', set: { auction: 1 } },
  { label: 'البائع يوصّل', set: { delivery: 'seller' } },
  { label: 'يوجد شحن', set: { delivery: 'shipping' } },
];

/** Chips for filters that are simply on or off. */
export function QuickFilterChips({
  value,
  onChange,
}: {
  value: SearchQuery;
  onChange: (next: SearchQuery) => void;
}) {
  return (
    <Scroll horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {QUICK_FILTERS.map(({ label, set }) => {
        const [key = 'q'] = Object.keys(set) as (keyof SearchQuery)[];
        const isOn = value[key] === set[key];
        return (
          <Choice
            key={label}
            label={label}
            selected={isOn}
            onPress={() => onChange(patch(value, isOn ? { [key]: undefined } : set))}
          />
        );
      })}
    </Scroll>
  );
}

const styles = { row: { gap: 8 } } as const;

/*
 * Shows a row of chips that each switch one filter of the query. Whether a chip is on is read from
 * the query itself, and a press hands a changed query to the parent.
 */
import { Choice } from '@/kit/controls/Choice';
import { Scroll } from '@/kit/look/primitives';

import type { SearchQuery } from '../query';
import { patch } from '../queryChanges';

/**
 * Each entry needs exactly one filter, as only its first key is compared and cleared.
 */
const QUICK_FILTERS: { label: string; filters: SearchQuery }[] = [
  { label: 'مجاني وهدايا', filters: { free: 1 } },
  { label: 'يقبل البدل', filters: { swap: 1 } },
  { label: 'مزادات', filters: { auction: 1 } },
  { label: 'البائع يوصّل', filters: { delivery: 'seller' } },
  { label: 'يوجد شحن', filters: { delivery: 'shipping' } },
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
      {QUICK_FILTERS.map(({ label, filters }) => {
        const [key = 'q'] = Object.keys(filters) as (keyof SearchQuery)[];
        // Compares the value too: with delivery 'seller', the 'shipping' chip is off, and pressing
        // it replaces 'seller'.
        const isOn = value[key] === filters[key];
        return (
          <Choice
            key={label}
            label={label}
            selected={isOn}
            onPress={() => onChange(patch(value, isOn ? { [key]: undefined } : filters))}
          />
        );
      })}
    </Scroll>
  );
}

const styles = { row: { gap: 8 } } as const;

/*
 * Shows the controls that narrow the list of businesses: a search box, a choice between all and
 * followed ones, and pickers for category and city. The parent owns the chosen filters, and each
 * control reports its change through `onChange`. Only the search text being typed is kept here,
 * until it is submitted.
 */
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { Choices } from '@/kit/controls/Choice';
import { Picker } from '@/kit/controls/Picker';
import { SearchBox } from '@/kit/controls/SearchBox';
import { Box } from '@/kit/look/primitives';
import { say } from '@/locale/say';

export interface Filters {
  q: string;
  /** A category's slug; empty for all. */
  cat: string;
  /** 0 means all cities. */
  city: number;
  /** Only businesses that the viewer follows. */
  following: boolean;
}

interface StoreFiltersProps {
  value: Filters;
  /**
   * Receives the complete set of filters, not just the one that changed.
   */
  onChange: (filters: Filters) => void;
  /**
   * The city picker shows only for 'EG'.
   */
  market: string;
}

export function StoreFilters({ value, onChange, market }: StoreFiltersProps) {
  // Starts from `value.q` once. A later change of `value.q` from outside does not reach the box.
  const [search, setSearch] = useState(value.q);
  const meta = useSession((session) => session.meta);
  // Lays one change over the current filters: `{ cat: 'cars' }` keeps the search text, the city
  // and the followed choice.
  const change = (next: Partial<Filters>) => onChange({ ...value, ...next });
  const categories = [
    { value: '', label: 'كل الفئات' },
    ...meta.cats.map(({ slug, name }) => ({ value: slug, label: name })),
  ];
  // Puts the cities of all `govs` into one flat list, after an entry whose 0 stands for no city
  // filter.
  const cities = [
    { value: 0, label: 'كل المدن' },
    ...meta.govs.flatMap((gov) => gov.cities.map(({ id, name }) => ({ value: id, label: name }))),
  ];
  return (
    <Box style={styles.column}>
      <SearchBox value={search} onChange={setSearch} onSubmit={(q) => change({ q: q.trim() })} />
      <Choices
        value={value.following}
        onChange={(following) => change({ following })}
        items={[
          { value: false, label: 'كل الأنشطة' },
          { value: true, label: 'أتابعها' },
        ]}
      />
      <Box style={styles.row}>
        <Box style={styles.half}>
          <Picker
            label={say('الفئة', 'Category')}
            value={value.cat}
            items={categories}
            onChange={(cat) => change({ cat })}
          />
        </Box>
        {market === 'EG' ? (
          <Box style={styles.half}>
            <Picker
              label="المدينة"
              value={value.city}
              items={cities}
              onChange={(city) => change({ city })}
            />
          </Box>
        ) : null}
      </Box>
    </Box>
  );
}

const styles = {
  column: { gap: 12, paddingBottom: 16 },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1, minWidth: 0 },
} as const;

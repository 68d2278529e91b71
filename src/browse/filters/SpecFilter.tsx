/*
 * Draws the control for one spec field and turns the user's input into a changed query. The
 * current filters come from `query.specs`; a number field without options gets two bounds, another
 * field gets a single value. Both branches report through `edit` and `editSpec`, so this component
 * keeps no copy of the filter itself.
 */
import { use } from 'react';

import { vehicleOptions } from '@/classifieds/carMakes';
import { SpecControl } from '@/classifieds/SpecControl';
import type { SpecField } from '@/core/wire/meta';
import { FirstFieldContext } from '@/kit/forms/firstField';
import { RangeFields } from '@/kit/forms/RangeFields';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { joined } from '@/locale/joined';

import type { SearchQuery } from '../query';
import type { Edit } from '../queryChanges';
import { editSpec } from './model';

interface SpecFilterProps {
  field: SpecField;
  query: SearchQuery;
  edit: Edit;
  /** Used in a sheet of its own, whose title shows the field's name and unit. */
  inOwnSheet?: boolean;
}

/** The filter for one spec field: a range for numbers without a list of options, a value for the rest. */
export function SpecFilter({ field, query, edit, inOwnSheet = false }: SpecFilterProps) {
  const { key, label, type, unit } = field;
  const firstField = use(FirstFieldContext);
  const ref = inOwnSheet ? firstField : undefined;
  const sub = query.cat ?? '';
  const entries = query.specs ?? [];
  // Holds the values of all filtered fields, because the options of one field are looked up with
  // the others at hand. An entry that has only bounds gives undefined here.
  const values = Object.fromEntries(entries.map((entry) => [entry.key, entry.value]));
  const isRange = type === 'number' && !vehicleOptions(sub, key, values);
  if (!isRange) {
    // The inner `query` is the one `edit` passes in, so a change doesn't build on the query
    // captured by this render.
    return (
      <SpecControl
        isFilter
        inOwnSheet={inOwnSheet}
        ref={ref}
        sub={sub}
        field={field}
        values={values}
        onChange={(value) => edit((query) => editSpec(query, key, { value }))}
      />
    );
  }
  // A field without an entry has neither bound, and the range starts out empty.
  const { min, max } = entries.find((entry) => entry.key === key) ?? {};
  return (
    <Box style={styles.column}>
      {inOwnSheet ? null : (
        <Text userContent weight="medium">
          {joined([label, unit])}
        </Text>
      )}
      <RangeFields
        decimal
        ref={ref}
        min={min}
        max={max}
        onChange={(bound) => edit((query) => editSpec(query, key, bound))}
      />
    </Box>
  );
}

const styles = { column: { gap: 8 } } as const;

/*
 * Lists the spec fields that the searched category offers, under a heading that folds and unfolds
 * them. A press changes `open` at once, while the costly list follows the deferred `unfolded`.
 * Each field sends its change through `edit`, and the resulting `query.specs` decides the count in
 * the heading, which fields are listed and whether the clear button appears.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { useDeferredValue, useState } from 'react';

import { Button } from '@/kit/controls/Button';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { type SearchQuery } from '../query';
import { withSpecs, type Edit } from '../queryChanges';
import { searchFields } from '../specFilters';
import { useOnceTrue } from '../useOnceTrue';
import { MAX_SPECS } from './model';
import { SpecFilter } from './SpecFilter';

/** The spec filters of the chosen category, collapsed until the user opens them. */
export function SpecFilters({ query, edit }: { query: SearchQuery; edit: Edit }) {
  // The hooks have to stay above the early return below: a category without fields would otherwise
  // change the number of hooks between renders.
  const [open, setOpen] = useState(false);
  // Turns the arrow first: rendering up to thirty fields takes a moment.
  const unfolded = useDeferredValue(open);
  // Collapsed fields stay mounted: one may hold text that isn't a valid value yet.
  const wasUnfolded = useOnceTrue(unfolded);
  const fields = searchFields(query.cat);
  if (!fields.length) return null;

  const usedKeys = (query.specs ?? []).map(({ key }) => key);
  // With eight filters set, only their own fields remain, so a ninth can't be started here.
  // Removing one brings the other fields back.
  const shownFields =
    usedKeys.length < MAX_SPECS ? fields : fields.filter(({ key }) => usedKeys.includes(key));
  // Folding only switches the inner box to `display: 'none'`. The category is part of each field's
  // key, so choosing another category mounts new fields instead of reusing the text typed for a
  // field with the same key.
  return (
    <Box style={styles.column}>
      <Tap expanded={open} onPress={() => setOpen(!open)} style={[ui.field, ui.row]}>
        <Text weight="bold" size={16} color={colors.navy} style={styles.title}>
          {usedKeys.length ? `مواصفات القسم · ${usedKeys.length} محددة` : 'مواصفات القسم'}
        </Text>
        <Icon of={open ? ChevronUp : ChevronDown} size={20} color={colors.ink3} />
      </Tap>
      {wasUnfolded ? (
        <Box style={unfolded ? styles.column : styles.folded}>
          <Text size={13} color={colors.ink2}>
            أضف حتى 8 مواصفات. الإعلان الذي لا يذكر المعلومة لن يدخل نتائج هذا الفلتر.
          </Text>
          {shownFields.map((field) => (
            <SpecFilter key={`${query.cat} ${field.key}`} field={field} query={query} edit={edit} />
          ))}
          {usedKeys.length ? (
            <Button
              outline
              title="مسح مواصفات القسم"
              onPress={() => edit((query) => withSpecs(query, []))}
            />
          ) : null}
        </Box>
      ) : null}
    </Box>
  );
}

const styles = { column: { gap: 16 }, title: { flex: 1 }, folded: { display: 'none' } } as const;
